import React from 'react';
import {useGetApiEffect} from '../api/useGetApiEffect';
import {userService} from '../api/userService';
import {USER_MANAGEMENT} from '../i18n/namespaces';
import {useTranslation} from '../i18n/useTranslation';
import {Header3, ParaMed} from '../ui/text/text';
import {ColorName, FontWeight} from '../ui/theme/theme';
import {Page} from '../ui/page/Page';

/** Why the app asks for an emergency contact. Also opened before login, from the sign-up form. */
export function EmergencyConsentLearnMoreScreen() {
  const {t} = useTranslation(USER_MANAGEMENT);
  const [explanation, fetch] = useGetApiEffect(userService.fetchEmergencyConsentLearnDetails);
  return (
    <Page
      title={t('SecondaryInformationScreen.PersonalInfo-NudgeCard-EmergencyContact-Title')}
      screenName="EmergencyConsentLearnMoreScreen"
      request={fetch}
    >
      <Header3 weight={FontWeight.ExtraBold} color={ColorName.LinenDarkest} text={explanation?.title} />
      {explanation?.details.map((paragraph, index) => (
        <ParaMed key={index} weight={FontWeight.Regular} text={paragraph} />
      ))}
    </Page>
  );
}
