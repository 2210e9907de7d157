/*
 * Explains in fixed, translated text how the retrieved data is used: paragraphs first, then a
 * bulleted list of the data fields. The consent screen opens it with the current flow, which only
 * selects the title. Nothing is fetched or stored here.
 */
import React from 'react';
import {StyleSheet} from 'react-native';
import type {ScreenProps} from '../../core/screenProps';
import {SingpassUserFlow} from '../../core/sharedTypes';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {useHardwareBackPressEffect} from '../../ui/page/backButtonEffects';
import {BulletPara} from '../../ui/text/BulletPara';
import {Page} from '../../ui/page/Page';
import {Header2, ParaMed} from '../../ui/text/text';
import {defaultSpacing, FontType, FontWeight, SpacingType} from '../../ui/theme/theme';
import {SINGPASS_PAGE_TITLE_MAP} from './singpassFlows';

/**
 * Shown in this order. Each entry is both translation key and React key, so it must appear only
 * once.
 */
const paragraphs = [
  'SingpassDataUsageScreen.Description1',
  'SingpassDataUsageScreen.Description2',
  'SingpassDataUsageScreen.Description3',
] as const;

/**
 * This list is plain text and isn't tied to PersonalInformation, so a change in the data retrieved
 * has to be carried over by hand.
 */
const fields = [
  'SingpassDataUsageScreen.Name',
  'SingpassDataUsageScreen.NRIC/FIN',
  'SingpassDataUsageScreen.DateOfBirth',
  'SingpassDataUsageScreen.Sex',
  'SingpassDataUsageScreen.Race',
  'SingpassDataUsageScreen.RegisteredAddress',
  'SingpassDataUsageScreen.MobileNumber',
  'SingpassDataUsageScreen.EmailAddress',
  'SingpassDataUsageScreen.MaritalStatus',
] as const;

export function SingpassDataUsageScreen({navigation, route}: ScreenProps<'SingpassDataUsageScreen'>) {
  const {t} = useTranslation(USER_MANAGEMENT);
  // Screens below swallow the button.
  useHardwareBackPressEffect(() => {
    navigation.goBack();
    // True marks the press as handled, so it isn't passed on to the screens beneath, whose
    // handlers would block it.
    return true;
  });
  // The heading shares its translation key with the link on the consent screen, so a change to
  // that text shows in both places.
  return (
    <Page
      title={t(SINGPASS_PAGE_TITLE_MAP[route.params?.userFlow ?? SingpassUserFlow.SIGNUP])}
      screenName="SingpassDataUsageScreen"
      contentStyle={styles.content}
    >
      <Header2 weight={FontWeight.ExtraBold} text={t('Global-Link-MyInfoDataUse', {symbol: ''})} />
      {paragraphs.map(key => (
        <ParaMed key={key} weight={FontWeight.Regular} text={t(key)} />
      ))}
      {fields.map(key => (
        <BulletPara key={key} type={FontType.ParaMed} weight={FontWeight.Regular} text={`•${t(key)}`} />
      ))}
    </Page>
  );
}

const styles = StyleSheet.create({
  content: {gap: defaultSpacing(SpacingType.Small)},
});
