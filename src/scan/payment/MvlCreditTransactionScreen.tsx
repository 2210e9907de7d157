import React, {useState} from 'react';
import {StyleSheet} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import type {GovWalletMerchantDetail} from '../../rewards/credit/creditApi';
import {NormalPrimaryButton} from '../../ui/buttons/buttons';
import {UserInput} from '../../ui/inputs/UserInput';
import {Page} from '../../ui/page/Page';
import {BackgroundType} from '../../ui/page/ScreenContainer';
import {ColorName} from '../../ui/theme/theme';
import {errorOfAmount, fieldLengthFor, readAmount} from './amount';
import {PaymentHeader} from './PaymentHeader';

interface MvlCreditTransactionScreenProps {
  merchantDetail: GovWalletMerchantDetail;
  /** The scanned code. */
  qrData: string;
  balance?: number;
}

/** How much to pay. A code may have said that already. */
export function MvlCreditTransactionScreen({
  merchantDetail: {merchantId, merchantName, transactionAmount},
  qrData,
  balance,
}: MvlCreditTransactionScreenProps) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const {navigate} = useScreenNavigation();
  // A code without an amount may say "0.00".
  const isFixed = !!transactionAmount && Number(transactionAmount) !== 0;
  const [amount, setAmount] = useState(isFixed ? String(transactionAmount) : undefined);
  const error = amount === undefined ? undefined : errorOfAmount(amount, balance);
  const canGoOn = amount !== undefined && !error;
  const goOn = () =>
    navigate(Navigation.MvlCreditTransactionReviewScreen, {
      merchantId,
      merchantName,
      balance,
      inputAmount: amount,
      qrData,
    });
  return (
    <Page
      title={t('MyRewards-Card-MVLCreditsWallet-Title')}
      screenName="MvlCreditTransactionScreen"
      backgroundType={BackgroundType.light}
    >
      <PaymentHeader merchantName={merchantName} balance={balance} />
      <UserInput
        label={t('MVLCreditsWallet-Payment-InputLabel-Pay')}
        placeholder={t('MVLCreditsWallet-Payment-InputText-EnterAmt')}
        inputTestID="payment-amount"
        keyboardType="numeric"
        formatUserInput={false}
        maxLength={fieldLengthFor(amount)}
        value={amount ? `$ ${amount}` : ''}
        onChange={typed => setAmount(readAmount(typed))}
        errors={error && [t(error)]}
        onSubmitEditing={canGoOn ? goOn : undefined}
        editable={!isFixed}
        disabledInput={isFixed}
        disabledInputStyle={styles.fixed}
      />
      <NormalPrimaryButton
        text={t('Global-CTA-Next')}
        appAnalyticsId="MyWalletScreen-MVLCreditTransaction-Next"
        disabled={!canGoOn}
        onPress={goOn}
      />
    </Page>
  );
}

const styles = StyleSheet.create({fixed: {color: ColorName.LinenDark}});
