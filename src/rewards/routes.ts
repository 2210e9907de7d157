import {Navigation} from '../core/routeNames';
import type {ScreenTable} from '../core/screenProps';

export const rewardsRoutes: ScreenTable = {
  [Navigation.ResultScreen]: () => import('../ui/page/ResultScreen').then(m => m.ResultScreen),

  [Navigation.MyWallet]: () => import('./wallet/MyWalletScreen').then(m => m.MyWalletScreen),
  [Navigation.ZCTransactionHistory]: () =>
    import('./history/ZCTransactionHistoryScreen').then(m => m.ZCTransactionHistoryScreen),

  [Navigation.RewardDetail]: () => import('./vouchers/RewardDetailScreen').then(m => m.RewardDetailScreen),
  [Navigation.VoucherClaim]: () => import('./vouchers/VoucherClaimScreen').then(m => m.VoucherClaimScreen),
  [Navigation.RewardsHistory]: () =>
    import('./vouchers/RewardsHistoryScreen').then(m => m.RewardsHistoryScreen),
  [Navigation.RewardTerms]: () => import('./vouchers/RewardTermsScreen').then(m => m.RewardTermsScreen),

  [Navigation.MvlCreditWallet]: () =>
    import('./credit/MvlCreditWalletScreen').then(m => m.MvlCreditWalletScreen),
  [Navigation.MvlCreditMerchants]: () =>
    import('./credit/MvlCreditMerchantsScreen').then(m => m.MvlCreditMerchantsScreen),
  [Navigation.MvlCreditTermsScreen]: () =>
    import('./credit/MvlCreditTermsScreen').then(m => m.MvlCreditTermsScreen),
  [Navigation.MvlCreditTransactionHistory]: () =>
    import('./credit/MvlCreditTransactionHistoryScreen').then(m => m.MvlCreditTransactionHistoryScreen),

  [Navigation.Catalogue]: () => import('./catalogue/CatalogueListScreen').then(m => m.CatalogueListScreen),
  [Navigation.CatalogueItemDetail]: () =>
    import('./catalogue/CatalogueItemDetailScreen').then(m => m.CatalogueItemDetailScreen),
  [Navigation.CatalogueItemMerchants]: () =>
    import('./catalogue/CatalogueItemMerchantsScreen').then(m => m.CatalogueItemMerchantsScreen),

  [Navigation.AutoRedemptionCatalogue]: () =>
    import('./cards/AutoRedemptionCatalogueScreen').then(m => m.AutoRedemptionCatalogueScreen),
  [Navigation.CardDetails]: () => import('./cards/CardDetailsScreen').then(m => m.CardDetailsScreen),

  [Navigation.ThirdPartyRedemptionCardDetails]: () =>
    import('./thirdParty/ThirdPartyRedemptionCardDetailsScreen').then(
      m => m.ThirdPartyRedemptionCardDetailsScreen,
    ),
  [Navigation.CanIDSingpassVerificationScreen]: () =>
    import('./thirdParty/CanIDSingpassVerificationScreen').then(m => m.CanIDSingpassVerificationScreen),
  [Navigation.SingpassTokenValidationScreen]: () =>
    import('./thirdParty/SingpassTokenValidationScreen').then(m => m.SingpassTokenValidationScreen),
  [Navigation.SingpassCanIDValidationErrorScreen]: () =>
    import('./thirdParty/SingpassCanIDValidationErrorScreen').then(m => m.SingpassCanIDValidationErrorScreen),
};
