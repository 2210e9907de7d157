// Rewards that are paid into an account outside the app.
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {BFFErrorCodes} from '../../api/errorCodes';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {BannerNotification} from '../../ui/overlays/banners';
import {catalogueApi, type ThirdPartyRedeemRequest} from '../catalogue/catalogueApi';
import {useRedemptionEffect} from '../catalogue/useRedemptionEffect';
import {RewardsName} from '../vocabulary';

/**
 * The short name is local; the value is still the back end's code.
 */
const {
  INSUFFICIENT_USER_ZESTCOINS_BALANCE: NOT_ENOUGH,
  CARD_NUMBER_VALIDATION_FAILED,
  CHECKOUT_CATALOGUE_ITEM_FAILED,
} = BFFErrorCodes;

/** Opens the page that tells why a redemption was refused; its button leads to the wallet. */
export function useRefusalPage(partner = '') {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const {navigate} = useScreenNavigation();
  // Three outcomes: too few Zestcoins, a card or checkout that failed, and one general text for
  // any other code or none.
  const textOf = (code?: string) => {
    if (code === NOT_ENOUGH) return t('RewardDetails-BannerError-NotEnoughZestcoins');
    if (code === CARD_NUMBER_VALIDATION_FAILED || code === CHECKOUT_CATALOGUE_ITEM_FAILED) {
      // The Singpass path names no partner, so partner is '' there and it gets the second text.
      return partner === RewardsName.CAPITA_STAR
        ? t('CardDetails-Error-RedemptionUnsuccessful-Desc-Generic')
        : t('CardDetails-Error-RedemptionUnsuccessful-Desc');
    }
    return t('CardDetails-Error-RedemptionUnsuccessful-Desc-SthWentWrong');
  };
  return (code?: string) =>
    navigate(Navigation.ResultScreen, {
      header: t('CardDetails-Error-RedemptionUnsuccessful-Title'),
      message: textOf(code),
      iconSource: AppAssets.images.icons.userError,
    });
}

/**
 * Sends a third-party redemption and sorts its refusals. The caller gives the partner's name,
 * which labels the redemption and picks the refusal's wording, and is handed the new balance, if
 * known, through onRedeemed.
 */
export function useThirdPartyRedemptionEffect(onRedeemed: (balance?: number) => void, partner: string) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const openRefusalPage = useRefusalPage(partner);
  const [sendRequest, {isLoading}] = useRedemptionEffect<ThirdPartyRedeemRequest>(
    catalogueApi.redeemThirdParty,
    {
      name: partner,
      // The points are the whole price, with no quantity to multiply by.
      priceOf: ({pointsRedeemed}) => pointsRedeemed,
      onRedeemed,
      onRefused({code}) {
        // Stays on the card's page with a banner, so the number typed there is kept in view. Only
        // other codes leave for the refusal page; the Singpass path has no such page to stay on
        // and sends this code there as well.
        if (code === NOT_ENOUGH) {
          BannerNotification.genericError(t('RewardDetails-BannerError-NotEnoughZestcoins'));
        } else openRefusalPage(code);
      },
    },
  );
  return {sendRequest, isLoading};
}
