/*
 * Lists the help topics for somebody who can't log in, each row leading to its own screen: one for
 * a changed mobile number, one for contacting support.
 */
import React from 'react';
import {StyleSheet} from 'react-native';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {SingpassUserFlow} from '../../core/sharedTypes';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {ListRow, ListSectionHeader} from '../../ui/cards/ListRow';
import {Page} from '../../ui/page/Page';

/**
 * Each row shows its text in the app's language but takes its accessibility text in English
 * through `lng`. The row for a changed number starts the next screen with the SIGNUP flow, which
 * that screen hands to its Singpass hook.
 */
export function GetHelpScreen({navigation}: ScreenProps<'GetHelp'>) {
  const {t} = useTranslation(USER_MANAGEMENT);
  return (
    <Page title={t('GetHelp-AppHeader')} screenName="GetHelpScreen" contentStyle={styles.rows}>
      <ListSectionHeader text={t('GetHelp-Heading-UnableToLogIn')} />
      <ListRow
        text={t('GetHelp-ListItem-ChangedMobile')}
        accessibilityText={t('GetHelp-ListItem-ChangedMobile', {lng: 'en'})}
        appAnalyticsId="GetHelpScreen-MobileNumberChanged"
        onPress={() =>
          navigation.navigate(Navigation.ChangeMobileNumberScreen, {userFlow: SingpassUserFlow.SIGNUP})
        }
      />
      <ListRow
        text={t('GetHelp-ListItem-ContactUs')}
        accessibilityText={t('GetHelp-ListItem-ContactUs', {lng: 'en'})}
        appAnalyticsId="GetHelpScreen-ContactUs"
        onPress={() => navigation.navigate(Navigation.ContactUsScreen)}
      />
    </Page>
  );
}

/**
 * Sets the page's content padding and gap to zero, so that rows run from edge to edge and touch.
 */
const styles = StyleSheet.create({rows: {padding: 0, gap: 0}});
