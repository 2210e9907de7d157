import {useState} from 'react';
import {Keyboard} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {currencyFormat} from '../../core/text';
import {useGoOnEffect} from '../../core/useGoOnEffect';
import {UnsettledError} from '../../api/attempts';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {randomUUID} from '../../native/random';
import type {MvlCreditPaymentRequest, MvlCreditPaymentResult} from '../../rewards/credit/creditApi';
import {BannerNotification} from '../../ui/overlays/banners';
import {payOnce} from './payOnce';

interface Outcome {
  receipt: MvlCreditPaymentResult;
  /** The receipt is that of an earlier payment, and nothing more was paid. */
  isEarlier?: boolean;
}

export function useMvlCreditPaymentEffect(payment: MvlCreditPaymentRequest): () => void {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const navigation = useScreenNavigation();
  const goOn = useGoOnEffect();
  const [key] = useState(randomUUID);
  const openWallet = () => goOn(() => navigation.navigate(Navigation.MvlCreditWallet));

  async function send(request: MvlCreditPaymentRequest): Promise<{data: Outcome}> {
    const {data: receipt, isEarlier} = await payOnce(request, key);
    return {data: {receipt, isEarlier}};
  }
  const [pay] = usePostApiEffect(send, {
    showsLoader: true,
    didReceiveDataHandler({receipt, isEarlier}: Outcome) {
      const {amount, paymentReferenceText, merchantName, dateTime} = receipt;
      if (isEarlier) {
        const earlier = {amount: currencyFormat(amount), merchant: merchantName};
        BannerNotification.info(t('MVLCreditsWallet-Banner-EarlierPaymentWorked', earlier));
        return openWallet();
      }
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
      openWallet();
    },
    overrideGenericInternalErrorHandler(failure) {
      if (failure instanceof UnsettledError) {
        const wait = failure.isRepeatable ? '' : '-Wait';
        BannerNotification.info(t(`MVLCreditsWallet-Banner-PaymentUnsettled${wait}`));
      } else BannerNotification.genericError();
    },
  });
  return () => {
    Keyboard.dismiss();
    void pay(payment);
  };
}
