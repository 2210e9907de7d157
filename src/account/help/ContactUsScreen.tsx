import React from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {useAppStateContext} from '../../core/appState';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {NavigationBar} from '../../ui/page/NavigationBar';
import {ScreenContainer} from '../../ui/page/ScreenContainer';
import {ParaMed} from '../../ui/text/text';
import {TextWithLabel} from '../../ui/text/TextWithLabel';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';

export function ContactUsScreen() {
  const {t} = useTranslation(USER_MANAGEMENT);
  const {TAVR_APP_NEED_HELP_CONTACT_US_EMAIL: email, TAVR_APP_NEED_HELP_CONTACT_US_PHONE: phone} =
    useAppStateContext().publicExternalConfigs;
  return (
    <ScreenContainer>
      <NavigationBar title={t('ContactUs-AppHeader')} showBackButton screenName="ContactUsScreen" />
      <ScrollView contentContainerStyle={styles.content}>
        <ParaMed weight={FontWeight.SemiBold} text={t('ContactUs-Desc')} />
        {email ? <TextWithLabel label={t('ContactUs-Resource-Email')} text={email} /> : null}
        {phone ? <TextWithLabel label={t('ContactUs-Resource-Call')} text={phone} /> : null}
      </ScrollView>
    </ScreenContainer>
  );
}

const styles = StyleSheet.create({
  content: {padding: defaultSpacing(SpacingType.Medium), gap: defaultSpacing(SpacingType.Small)},
});
