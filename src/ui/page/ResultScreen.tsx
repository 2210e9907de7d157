import React, {isValidElement, type ReactElement} from 'react';
import {Image, ScrollView, StyleSheet, View, type ImageSourcePropType} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation, type ScreenProps} from '../../core/screenProps';
import {SupportedLanguages} from '../../i18n/i18n';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {usePreventHardwareBackPressEffect} from './backButtonEffects';
import {NormalPrimaryButton} from '../buttons/buttons';
import {HeartIcon} from '../icons/marks';
import {ScreenContainer} from './ScreenContainer';
import {Header1, ParaLarge} from '../text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../theme/theme';

export interface ResultScreenParams {
  header: string;
  message: string;
  iconSource: ReactElement | ImageSourcePropType;
  /** 0 is shown too. */
  zestcoinsBalance?: number;
  /** Without one, the button opens the wallet. */
  action?: {text: string; onPress: () => void; accessibilityText?: string};
}

declare module '../../core/screenProps' {
  interface RouteParams {
    ResultScreen: ResultScreenParams;
  }
}

export const ResultScreen = ({route}: ScreenProps<'ResultScreen'>) =>
  route.params ? <ResultPage {...route.params} /> : null;

/** How something ended. It can be left by its button only. */
export function ResultPage({header, message, iconSource, zestcoinsBalance, action}: ResultScreenParams) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const navigation = useScreenNavigation();
  usePreventHardwareBackPressEffect();
  return (
    <ScreenContainer>
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.above} />
        <Header1 weight={FontWeight.ExtraBold} text={header} textAlign="center" />
        {isValidElement(iconSource) ? iconSource : <Image source={iconSource as ImageSourcePropType} />}
        <ParaLarge weight={FontWeight.SemiBold} text={message} textAlign="center" />
        {typeof zestcoinsBalance === 'number' ? (
          <View style={styles.balance}>
            <ParaLarge weight={FontWeight.ExtraBold} text={zestcoinsBalance} />
            <HeartIcon verticalAlignWith="ParaMed" />
            <ParaLarge weight={FontWeight.SemiBold} text={t('Rewards-Label-Balance')} />
          </View>
        ) : null}
        {action ? (
          <NormalPrimaryButton
            {...action}
            layout={styles.button}
            appAnalyticsId="Wallet-ResultScreen-ButtonAction"
          />
        ) : (
          <NormalPrimaryButton
            text={t('Rewards-CTA-GoToMyWallet')}
            accessibilityText={t('Rewards-CTA-GoToMyWallet', {lng: SupportedLanguages.EN})}
            layout={styles.button}
            appAnalyticsId="Wallet-ResultScreen-DefaultAction"
            onPress={() => navigation.navigate(Navigation.MyWallet, {defaultSelectedTab: 'wallet'})}
          />
        )}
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
  balance: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', gap: 4},
  button: {alignSelf: 'stretch'},
});
