import React from 'react';
import {Image, ScrollView, StyleSheet, View} from 'react-native';
import {BIG_DATE, convertToDefaultZoneWithFormat, TWELVE_HOUR_TIME_FORMAT} from '../../core/dates';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {currencyFormat} from '../../core/text';
import {AppAssets} from '../../assets/AppAssets';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {NormalPrimaryButton} from '../../ui/buttons/buttons';
import {usePreventHardwareBackPressEffect} from '../../ui/page/backButtonEffects';
import {ScreenContainer} from '../../ui/page/ScreenContainer';
import {Header1, ParaLarge} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';

declare module '../../core/screenProps' {
  interface RouteParams {
    MvlCreditTransactionSuccessScreen: {
      amount: number;
      paymentRefText?: string;
      merchant?: string;
      dateTime?: string;
    };
  }
}

/** To be shown at the till. It can be left by its button only. */
export function MvlCreditTransactionSuccessScreen({
  navigation,
  route,
}: ScreenProps<'MvlCreditTransactionSuccessScreen'>) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  usePreventHardwareBackPressEffect();
  // A link brings the amount as a text.
  const {amount = 0, paymentRefText, merchant = '', dateTime} = route.params ?? {};
  const paidAt =
    dateTime && convertToDefaultZoneWithFormat(dateTime, `${BIG_DATE}, ${TWELVE_HOUR_TIME_FORMAT}`);
  const lines = [
    t('MVLCreditsWallet-Success-Payment-Label-PaidTo'),
    `${t('MVLCreditsWallet-Success-Payment-Label-Merchant')} ${merchant}`,
    ...(paymentRefText ? [`${t('MVLCreditsWallet-Success-Payment-Label-Ref')} ${paymentRefText}`] : []),
    ...(paidAt ? [`${t('MVLCreditsWallet-Success-Payment-Label-Date')} ${paidAt}`] : []),
  ];
  return (
    <ScreenContainer>
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.above} />
        <Header1
          weight={FontWeight.ExtraBold}
          text={t('MVLCreditsWallet-Success-Payment-Title')}
          textAlign="center"
        />
        <Image source={AppAssets.images.rewards.mvlCreditPaymentSuccess} accessibilityIgnoresInvertColors />
        <Header1 weight={FontWeight.SemiBold} text={currencyFormat(Number(amount))} textAlign="center" />
        <View>
          {lines.map(line => (
            <ParaLarge key={line} weight={FontWeight.SemiBold} text={line} textAlign="center" />
          ))}
        </View>
        <NormalPrimaryButton
          text={t('Rewards-CTA-GoToMVLCreditsWallet')}
          appAnalyticsId="MyWalletScreen-MVLCreditTransactionSuccess-GoToMVLCreditWallet"
          layout={styles.button}
          onPress={() => navigation.navigate(Navigation.MvlCreditWallet)}
        />
        <View style={styles.below} />
      </ScrollView>
    </ScreenContainer>
  );
}

const large = defaultSpacing(SpacingType.Large);

const styles = StyleSheet.create({
  page: {flexGrow: 1, alignItems: 'center', gap: large, padding: large},
  above: {flex: 0.75},
  below: {flex: 1},
  button: {alignSelf: 'stretch'},
});
