import React from 'react';
import type {ScreenProps} from '../../core/screenProps';
import {currencyFormat} from '../../core/text';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LargePrimaryButton} from '../../ui/buttons/buttons';
import {Page} from '../../ui/page/Page';
import {BackgroundType} from '../../ui/page/ScreenContainer';
import {TextWithLabel} from '../../ui/text/TextWithLabel';
import {centsOf} from './amount';
import {PaymentHeader} from './PaymentHeader';
import {useMvlCreditPaymentEffect} from './useMvlCreditPaymentEffect';

declare module '../../core/screenProps' {
  interface RouteParams {
    MvlCreditTransactionReviewScreen: {
      merchantId: string;
      merchantName: string;
      balance?: number;
      /** Dollars, as typed. */
      inputAmount?: string;
      qrData: string;
    };
  }
}

export function MvlCreditTransactionReviewScreen({route}: ScreenProps<'MvlCreditTransactionReviewScreen'>) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const {merchantId = '', merchantName = '', balance, inputAmount = '', qrData = ''} = route.params ?? {};
  const cents = centsOf(inputAmount);
  const pay = useMvlCreditPaymentEffect({
    qrString: qrData,
    merchantMid: merchantId,
    merchantName,
    amount: cents,
  });
  return (
    <Page
      title={t('MyRewards-Card-MVLCreditsWallet-Title')}
      screenName="MvlCreditTransactionReviewScreen"
      backgroundType={BackgroundType.light}
      bottom={
        <LargePrimaryButton
          text={t('Global-CTA-ConfirmPayment')}
          appAnalyticsId="MvlCreditTransactionReviewScreen-ConfirmPayment"
          disabled={!cents || !qrData}
          onPress={pay}
        />
      }
    >
      <PaymentHeader merchantName={merchantName} balance={balance} />
      <TextWithLabel
        label={t('MVLCreditsWallet-Payment-InputLabel-Pay')}
        text={currencyFormat(Number(inputAmount))}
      />
    </Page>
  );
}
