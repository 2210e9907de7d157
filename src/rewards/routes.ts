/*
 * Ties the route names of the wallet, vouchers, credit, catalogue, cards and third-party
 * redemption to the screens that show them. Each entry is a function that returns the component,
 * so the table's reader has to call it to get a screen. The components are imported statically and
 * returned directly, unlike the sheet in rewardsSlots, which comes as a promise from import().
 */
import {Navigation} from '../core/routeNames';
import type {ScreenTable} from '../core/screenProps';
import {ResultScreen} from '../ui/page/ResultScreen';
import {MyWalletScreen} from './wallet/MyWalletScreen';
import {ZCTransactionHistoryScreen} from './history/ZCTransactionHistoryScreen';
import {RewardDetailScreen} from './vouchers/RewardDetailScreen';
import {VoucherClaimScreen} from './vouchers/VoucherClaimScreen';
import {RewardsHistoryScreen} from './vouchers/RewardsHistoryScreen';
import {RewardTermsScreen} from './vouchers/RewardTermsScreen';
import {MvlCreditWalletScreen} from './credit/MvlCreditWalletScreen';
import {MvlCreditMerchantsScreen} from './credit/MvlCreditMerchantsScreen';
import {MvlCreditTermsScreen} from './credit/MvlCreditTermsScreen';
import {MvlCreditTransactionHistoryScreen} from './credit/MvlCreditTransactionHistoryScreen';
import {CatalogueListScreen} from './catalogue/CatalogueListScreen';
import {CatalogueItemDetailScreen} from './catalogue/CatalogueItemDetailScreen';
import {CatalogueItemMerchantsScreen} from './catalogue/CatalogueItemMerchantsScreen';
import {AutoRedemptionCatalogueScreen} from './cards/AutoRedemptionCatalogueScreen';
import {CardDetailsScreen} from './cards/CardDetailsScreen';
import {ThirdPartyRedemptionCardDetailsScreen} from './thirdParty/ThirdPartyRedemptionCardDetailsScreen';
import {CanIDSingpassVerificationScreen} from './thirdParty/CanIDSingpassVerificationScreen';
import {SingpassTokenValidationScreen} from './thirdParty/SingpassTokenValidationScreen';
import {SingpassCanIDValidationErrorScreen} from './thirdParty/SingpassCanIDValidationErrorScreen';

export const rewardsRoutes: ScreenTable = {
  // A shared page from the ui folder, not one of the rewards' own. The redemption flows open it
  // for success and for refusal alike, and pass header, message and icon as parameters.
  [Navigation.ResultScreen]: () => ResultScreen,

  // Also the way out of a redemption that was cancelled or whose outcome is unknown. The parameter
  // defaultSelectedTab picks the tab it opens on.
  [Navigation.MyWallet]: () => MyWalletScreen,
  [Navigation.ZCTransactionHistory]: () => ZCTransactionHistoryScreen,

  [Navigation.RewardDetail]: () => RewardDetailScreen,
  [Navigation.VoucherClaim]: () => VoucherClaimScreen,
  [Navigation.RewardsHistory]: () => RewardsHistoryScreen,
  [Navigation.RewardTerms]: () => RewardTermsScreen,

  [Navigation.MvlCreditWallet]: () => MvlCreditWalletScreen,
  [Navigation.MvlCreditMerchants]: () => MvlCreditMerchantsScreen,
  [Navigation.MvlCreditTermsScreen]: () => MvlCreditTermsScreen,
  [Navigation.MvlCreditTransactionHistory]: () => MvlCreditTransactionHistoryScreen,

  [Navigation.Catalogue]: () => CatalogueListScreen,
  [Navigation.CatalogueItemDetail]: () => CatalogueItemDetailScreen,
  [Navigation.CatalogueItemMerchants]: () => CatalogueItemMerchantsScreen,

  [Navigation.AutoRedemptionCatalogue]: () => AutoRedemptionCatalogueScreen,
  [Navigation.CardDetails]: () => CardDetailsScreen,

  // These four form one path. The card's page opens the Singpass login when a changed SimplyGo
  // card needs it, the login opens the token check, and the check ends on ResultScreen, the error
  // page or the wallet.
  [Navigation.ThirdPartyRedemptionCardDetails]: () => ThirdPartyRedemptionCardDetailsScreen,
  [Navigation.CanIDSingpassVerificationScreen]: () => CanIDSingpassVerificationScreen,
  [Navigation.SingpassTokenValidationScreen]: () => SingpassTokenValidationScreen,
  [Navigation.SingpassCanIDValidationErrorScreen]: () => SingpassCanIDValidationErrorScreen,
};
