import {useRef} from 'react';
import {Keyboard} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {onLoginEnd} from '../../api/personalData';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {randomUUID} from '../../native/random';
import {
  creditApi,
  type MvlCreditPaymentRequest,
  type MvlCreditPaymentResult,
} from '../../rewards/credit/creditApi';
import {BannerNotification} from '../../ui/overlays/banners';

// Without an answer nobody knows whether the money has gone. The same payment then keeps its key, also when
// the user has been to the amount and back: with another one they could pay twice. But not for long: who buys
// the same again tomorrow has to pay for it.
let unsettled: {payment: string; key: string; sentAt: number} | undefined;
const RETRY_MS = 10 * 60_000;
onLoginEnd(() => {
  unsettled = undefined;
});

/** The page's own key, once it has one, stays for as long as the page. */
function keyFor(request: MvlCreditPaymentRequest, ownKey?: string): string {
  const payment = JSON.stringify(request);
  const sentAt = Date.now();
  const earlier =
    unsettled?.payment === payment && sentAt - unsettled.sentAt < RETRY_MS ? unsettled.key : undefined;
  const key = ownKey ?? earlier ?? randomUUID();
  unsettled = {payment, key, sentAt};
  return key;
}

export function useMvlCreditPaymentEffect(payment: MvlCreditPaymentRequest): () => void {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const navigation = useScreenNavigation();
  const key = useRef<string>(undefined);
  const [pay] = usePostApiEffect(
    (request: MvlCreditPaymentRequest) => {
      key.current = keyFor(request, key.current);
      return creditApi.makePayment(request, key.current);
    },
    {
      showsLoader: true,
      didReceiveDataHandler({amount, paymentReferenceText, merchantName, dateTime}: MvlCreditPaymentResult) {
        unsettled = undefined;
        // In place of this page, so that no way leads back to paying again.
        navigation.replace(Navigation.MvlCreditTransactionSuccessScreen, {
          amount,
          paymentRefText: paymentReferenceText,
          merchant: merchantName,
          dateTime,
        });
      },
      didReceiveBusinessErrorHandler() {
        unsettled = undefined;
        BannerNotification.genericError(t('MVLCreditsWallet-BannerError-PaymentNotSuccessful'));
        navigation.navigate(Navigation.MvlCreditWallet);
      },
    },
  );
  return () => {
    Keyboard.dismiss();
    void pay(payment);
  };
}
