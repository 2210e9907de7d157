import React from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {AppConfig} from '../core/appConfig';
import {USER_MANAGEMENT} from '../i18n/namespaces';
import {useTranslation} from '../i18n/useTranslation';
import {NavigationBar} from '../ui/page/NavigationBar';
import {ScreenContainer} from '../ui/page/ScreenContainer';
import {Header2, ParaMed} from '../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../ui/theme/theme';

export function AboutScreen() {
  const {t} = useTranslation(USER_MANAGEMENT);
  const {appVersion} = AppConfig;
  return (
    <ScreenContainer>
      <NavigationBar title={t('Settings-Heading-About')} showBackButton screenName="AboutScreen" />
      <ScrollView contentContainerStyle={styles.content}>
        <ParaMed
          weight={FontWeight.SemiBold}
          color={ColorName.LinenDark}
          text={t('About-Label-AppVersion', {appVersion})}
        />
        <Header2 weight={FontWeight.ExtraBold} text={t('About-Title')} />
        <ParaMed weight={FontWeight.Regular} text={`${t('About-Desc-Para1')}\n\n${t('About-Desc-Para2')}`} />
      </ScrollView>
    </ScreenContainer>
  );
}

const styles = StyleSheet.create({
  content: {padding: defaultSpacing(SpacingType.Medium), gap: defaultSpacing(SpacingType.Medium)},
});
