import {useRef} from 'react';
import {Keyboard} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {sha256Hex} from '../../core/signing';
import {useGoOnEffect} from '../../core/useGoOnEffect';
import {tryOnce} from '../../api/attempts';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {
  creditApi,
  type MvlCreditPaymentRequest,
  type MvlCreditPaymentResult,
} from '../../rewards/credit/creditApi';
import {BannerNotification} from '../../ui/overlays/banners';

/**
 * Without an answer nobody knows whether the money has gone: the same payment then keeps its key, with which it
 * is charged once. The page's own key, once it has one, stays for as long as the page.
 */
const payOnce = (request: MvlCreditPaymentRequest, pageKey: {current?: string}) =>
  tryOnce({
    wish: `payment ${sha256Hex(JSON.stringify(request))}`,
    key: pageKey.current,
    send(key) {
      pageKey.current = key;
      return creditApi.makePayment(request, key);
    },
  });

export function useMvlCreditPaymentEffect(payment: MvlCreditPaymentRequest): () => void {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const navigation = useScreenNavigation();
  const goOn = useGoOnEffect();
  const key = useRef<string>(undefined);
  const [pay] = usePostApiEffect((request: MvlCreditPaymentRequest) => payOnce(request, key), {
    showsLoader: true,
    didReceiveDataHandler({amount, paymentReferenceText, merchantName, dateTime}: MvlCreditPaymentResult) {
      // A link may have led elsewhere meanwhile, and this page may be gone with its receipt.
      if (!navigation.isFocused()) BannerNotification.success(t('MVLCreditsWallet-Success-Payment-Title'));
      // In place of this page, so that no way leads back to paying again.
      navigation.replace(Navigation.MvlCreditTransactionSuccessScreen, {
        amount,
        paymentRefText: paymentReferenceText,
        merchant: merchantName,
        dateTime,
      });
    },
    didReceiveBusinessErrorHandler() {
      BannerNotification.genericError(t('MVLCreditsWallet-BannerError-PaymentNotSuccessful'));
      goOn(() => navigation.navigate(Navigation.MvlCreditWallet));
    },
  });
  return () => {
    Keyboard.dismiss();
    void pay(payment);
  };
}
