/*
 * Holds the selection for one catalogue item, derives its cost from the balance, and sends the
 * redemption down one of three paths. Vouchers are redeemed here by quantity and end on the result
 * screen. MVL credit is also redeemed here, but by cost, and other slider items continue on a page
 * that asks for card details. The cost is worked out anew on each render, so it follows both the
 * selection and the balance.
 */
import {useState} from 'react';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {BFFErrorCodes} from '../../api/errorCodes';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {BannerNotification} from '../../ui/overlays/banners';
import {useZestcoinsBalance} from '../balance';
import {useThirdPartyRedemptionEffect} from '../thirdParty/useThirdPartyRedemptionEffect';
import {RewardType} from '../vocabulary';
import {firstSelection, isSliderItem, zestcoinsToSpend} from './amounts';
import {catalogueApi, type CatalogueItem, type VoucherRedemption} from './catalogueApi';
import {generateRedemptionSuccessNavigationParams} from './redemptionSuccess';
import {useRedemptionEffect} from './useRedemptionEffect';

/** What is selected of an item, what it costs, and redeeming it. */
export function useCatalogueItemDetailEffect(item: CatalogueItem) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const {navigate} = useScreenNavigation();
  const knownBalance = useZestcoinsBalance();
  // An unknown balance is reckoned as 0, and `isBalanceKnown` lets the caller tell that from a
  // purse that is really empty.
  const balance = knownBalance ?? 0;
  const initialSelectedQuantity = firstSelection(item);
  const [selectedQuantity, setSelectedQuantity] = useState(initialSelectedQuantity);
  const cost = zestcoinsToSpend(item, selectedQuantity, balance);

  const [redeemVouchers] = useRedemptionEffect<VoucherRedemption>(catalogueApi.redeemCatalogueItem, {
    name: item.name,
    // Priced from the quantity in the request, not from the current selection, so that the bill
    // matches what is sent.
    priceOf: ({quantity}) => zestcoinsToSpend(item, quantity, balance),
    onRedeemed: (newBalance, {quantity}) =>
      navigate(
        Navigation.ResultScreen,
        generateRedemptionSuccessNavigationParams(navigate, quantity, item.name, newBalance),
      ),
    // Only a lack of Zestcoins has a text of its own here; other codes pass undefined to the
    // generic error.
    onRefused: ({code}) =>
      BannerNotification.genericError(
        code === BFFErrorCodes.INSUFFICIENT_USER_ZESTCOINS_BALANCE
          ? t('RewardDetails-BannerError-NotEnoughZestcoins')
          : undefined,
      ),
  });
  const {sendRequest: redeemCredit} = useThirdPartyRedemptionEffect(
    newBalance =>
      navigate(Navigation.ResultScreen, {
        header: t('RewardDetails-Success-Title'),
        message: t('RewardDetails-Success-MVLCredit$-Desc'),
        iconSource: AppAssets.images.rewards.cardSuccess,
        zestcoinsBalance: newBalance,
      }),
    item.name,
  );

  function submit(): Promise<void> | void {
    const {id, name, imageUrl, rewardType} = item;
    if (!isSliderItem(item)) return redeemVouchers({id, quantity: selectedQuantity});
    // Credit goes by the Zestcoins it costs, where vouchers go by their number. The card details
    // page below likewise gets the cost, under the name `selectedQuantity`.
    if (rewardType === RewardType.MVL_CREDIT$) return redeemCredit({id, pointsRedeemed: cost, rewardType});
    navigate(Navigation.ThirdPartyRedemptionCardDetails, {
      name,
      imageUrl,
      catalogueId: id,
      selectedQuantity: cost,
      rewardType,
    });
  }

  return {
    userZestcoinsBalance: balance,
    isBalanceKnown: knownBalance !== null,
    cost,
    selectedQuantity,
    setSelectedQuantity,
    resetSelection: () => setSelectedQuantity(initialSelectedQuantity),
    submit,
  };
}
