import {useRef} from 'react';
import {Keyboard} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {sha256Hex} from '../../core/signing';
import {AsyncStorageUtils, remember, StorageKeys} from '../../core/storage';
import {isBusinessRejection} from '../../api/errorCodes';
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
// the user has been to the amount and back, or has closed the app: with another one they could pay twice. But
// not for long: who buys the same again tomorrow has to pay for it.
type UnsettledPayments = Record<string, {key: string; sentAt: number}>;
const RETRY_MS = 10 * 60_000;

async function readUnsettled(): Promise<UnsettledPayments> {
  const stored = await AsyncStorageUtils.getObject<UnsettledPayments>(StorageKeys.UNSETTLED_PAYMENTS).catch(
    () => null,
  );
  const isRecent = ([, {sentAt}]: [string, {sentAt: number}]) => Date.now() - sentAt < RETRY_MS;
  return Object.fromEntries(Object.entries(stored ?? {}).filter(isRecent));
}
const keepUnsettled = (payments: UnsettledPayments) => remember(StorageKeys.UNSETTLED_PAYMENTS, payments);

/** The page's own key, once it has one, stays for as long as the page. */
async function payOnce(request: MvlCreditPaymentRequest, pageKey: {current?: string}) {
  const payment = sha256Hex(JSON.stringify(request));
  const {[payment]: earlier, ...others} = await readUnsettled();
  const key = (pageKey.current ??= earlier?.key ?? randomUUID());
  await keepUnsettled({...others, [payment]: {key, sentAt: Date.now()}});
  try {
    const receipt = await creditApi.makePayment(request, key);
    await keepUnsettled(others);
    return receipt;
  } catch (failure) {
    if (isBusinessRejection(failure)) await keepUnsettled(others);
    throw failure;
  }
}

export function useMvlCreditPaymentEffect(payment: MvlCreditPaymentRequest): () => void {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const navigation = useScreenNavigation();
  const key = useRef<string>(undefined);
  const [pay] = usePostApiEffect((request: MvlCreditPaymentRequest) => payOnce(request, key), {
    showsLoader: true,
    didReceiveDataHandler({amount, paymentReferenceText, merchantName, dateTime}: MvlCreditPaymentResult) {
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
      navigation.navigate(Navigation.MvlCreditWallet);
    },
  });
  return () => {
    Keyboard.dismiss();
    void pay(payment);
  };
}
