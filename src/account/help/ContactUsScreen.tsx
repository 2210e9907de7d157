/*
 * Shows a short description and, below it, the email address and phone number for support. Both
 * come from the app's external configuration, not from the translations, so a change there needs
 * no new text.
 */
import React from 'react';
import {StyleSheet} from 'react-native';
import {useAppState} from '../../core/appState';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {ParaMed} from '../../ui/text/text';
import {TextWithLabel} from '../../ui/text/TextWithLabel';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';

export function ContactUsScreen() {
  const {t} = useTranslation(USER_MANAGEMENT);
  // Either value may be missing or empty. Its row, label included, is then left out, and with
  // neither the description stands alone.
  const {TAVR_APP_NEED_HELP_CONTACT_US_EMAIL: email, TAVR_APP_NEED_HELP_CONTACT_US_PHONE: phone} =
    useAppState('publicExternalConfigs');
  return (
    <Page title={t('ContactUs-AppHeader')} screenName="ContactUsScreen" contentStyle={styles.content}>
      <ParaMed weight={FontWeight.SemiBold} text={t('ContactUs-Desc')} />
      {email ? <TextWithLabel label={t('ContactUs-Resource-Email')} text={email} /> : null}
      {phone ? <TextWithLabel label={t('ContactUs-Resource-Call')} text={phone} /> : null}
    </Page>
  );
}

const styles = StyleSheet.create({
  content: {gap: defaultSpacing(SpacingType.Small)},
});
