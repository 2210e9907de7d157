import React from 'react';
import {AppConfig} from '../core/appConfig';
import {USER_MANAGEMENT} from '../i18n/namespaces';
import {useTranslation} from '../i18n/useTranslation';
import {Page} from '../ui/page/Page';
import {Header2, ParaMed} from '../ui/text/text';
import {ColorName, FontWeight} from '../ui/theme/theme';

export function AboutScreen() {
  const {t} = useTranslation(USER_MANAGEMENT);
  const {appVersion} = AppConfig;
  return (
    <Page title={t('Settings-Heading-About')} screenName="AboutScreen">
      <ParaMed
        weight={FontWeight.SemiBold}
        color={ColorName.LinenDark}
        text={t('About-Label-AppVersion', {appVersion})}
      />
      <Header2 weight={FontWeight.ExtraBold} text={t('About-Title')} />
      <ParaMed weight={FontWeight.Regular} text={`${t('About-Desc-Para1')}\n\n${t('About-Desc-Para2')}`} />
    </Page>
  );
}
