/*
 * Shows the terms of use as bullet lines under a heading, taking the text from the route and
 * requesting nothing itself.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import type {ScreenProps} from '../../core/screenProps';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {BulletLines} from '../../ui/text/BulletLines';
import {ParaLarge} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';

/**
 * The terms travel as a route parameter because the wallet screen already has them with the
 * account.
 */
declare module '../../core/screenProps' {
  interface RouteParams {
    MvlCreditTermsScreen: {termsOfUse?: string};
  }
}

/**
 * Whoever opens this screen must pass the terms along: without them the heading stands above an
 * empty text, and no error is shown.
 */
export function MvlCreditTermsScreen({route}: ScreenProps<'MvlCreditTermsScreen'>) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  return (
    <Page title={t('Global-CTA-TermsConditions')} screenName="MvlCreditTermsScreen" route={route}>
      <ParaLarge
        weight={FontWeight.ExtraBold}
        text={t('Rewards-Heading-TermsOfUse')}
        accessibilityRole="heading"
      />
      <View style={styles.terms}>
        <BulletLines text={route.params?.termsOfUse ?? ''} />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  terms: {gap: defaultSpacing(SpacingType.Small), paddingHorizontal: defaultSpacing(SpacingType.Small)},
});
