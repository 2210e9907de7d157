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
// the user has been to the amount and back: with another one they could pay twice.
let unsettled: {payment: string; key: string} | undefined;
onLoginEnd(() => {
  unsettled = undefined;
});

const keyFor = (payment: MvlCreditPaymentRequest): string => {
  const text = JSON.stringify(payment);
  if (unsettled?.payment !== text) unsettled = {payment: text, key: randomUUID()};
  return unsettled.key;
};

export function useMvlCreditPaymentEffect(payment: MvlCreditPaymentRequest): () => void {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const navigation = useScreenNavigation();
  const [pay] = usePostApiEffect(
    (request: MvlCreditPaymentRequest) => creditApi.makePayment(request, keyFor(request)),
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
