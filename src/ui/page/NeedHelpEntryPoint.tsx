import React from 'react';
import {StyleSheet} from 'react-native';
import type {RouteName} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {joinWithDelimiter} from '../../core/text';
import {SupportedLanguages} from '../../i18n/i18n';
import type {Namespace} from '../../i18n/textKeys';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkMedButton} from '../buttons/buttons';

interface NeedHelpEntryPointProps {
  screenName: string;
  screenToNavigate: RouteName;
  translationKey: string;
  namespace: Namespace;
}

/** A link to a help page, for screens on which users get stuck. */
export function NeedHelpEntryPoint({
  screenName,
  screenToNavigate,
  translationKey,
  namespace,
}: NeedHelpEntryPointProps) {
  const {t} = useTranslation(namespace);
  const navigation = useScreenNavigation();
  return (
    <LinkMedButton
      text={t(translationKey)}
      accessibilityText={t(translationKey, {lng: SupportedLanguages.EN})}
      appAnalyticsId={joinWithDelimiter([screenName, 'NeedHelpLink'])}
      layout={screenName === 'LoginScreen' ? styles.centred : styles.aside}
      onPress={() => navigation.navigate(screenToNavigate)}
    />
  );
}

const styles = StyleSheet.create({
  centred: {alignSelf: 'center', marginVertical: 12},
  aside: {alignSelf: 'flex-start', marginVertical: 12},
});
