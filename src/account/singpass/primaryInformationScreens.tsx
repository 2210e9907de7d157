import React, {useMemo, type ReactNode} from 'react';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation, type ScreenProps} from '../../core/screenProps';
import {SingpassUserFlow} from '../../core/sharedTypes';
import type {UserProfile} from '../../api/userApi';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {NormalSecondaryButton} from '../../ui/buttons/buttons';
import {Page} from '../../ui/page/Page';
import {Header3} from '../../ui/text/text';
import {FontWeight} from '../../ui/theme/theme';
import {PersonalInfoRows, SingpassNonEditablePersonalInfoSection} from './NonEditablePersonalInfoSection';
import {mapUserToPersonalInformation, type ShownField} from './personalInformation';
import {SingpassEditablePersonalInfoSection} from './SingpassEditablePersonalInfoSection';

interface FrameProps {
  screenName: string;
  children: ReactNode;
}

function PrimaryInformationFrame({screenName, children}: FrameProps) {
  const {t} = useTranslation(USER_MANAGEMENT);
  const navigation = useScreenNavigation();
  return (
    <Page title={t('PrimaryInformationScreen.PersonalInfo-Title-AppHeader')} screenName={screenName}>
      <Header3
        weight={FontWeight.ExtraBold}
        text={t('PrimaryInformationScreen.PersonalInfo-Title-PrimaryInfo')}
      />
      {children}
      <NormalSecondaryButton
        text={t('PrimaryInformationScreen.Update-with-Singpass')}
        appAnalyticsId="PrimaryInformationScreen-Singpass-Update"
        onPress={() =>
          navigation.navigate(Navigation.SingpassUpdateConsentScreen, {userFlow: SingpassUserFlow.UPDATE})
        }
      />
    </Page>
  );
}

const usePersonalInformation = (user: UserProfile | undefined) =>
  useMemo(() => user && mapUserToPersonalInformation(user), [user]);

const nothing = () => undefined;

export function SingpassPrimaryInformationScreen({route}: ScreenProps<'SingpassPrimaryInformation'>) {
  const person = usePersonalInformation(route.params?.user);
  return (
    <PrimaryInformationFrame screenName="SingpassPrimaryInformationScreen">
      <SingpassEditablePersonalInfoSection
        personalInfo={person}
        userPersonalInfoChange={nothing}
        showUpdateButton
      />
      <SingpassNonEditablePersonalInfoSection personalInfo={person} />
    </PrimaryInformationFrame>
  );
}

const readOnlyRows: ShownField[][] = [
  ['userName'],
  ['email'],
  ['mobileNumber', 'nric'],
  ['dateOfBirth', 'gender'],
  ['ethnicity', 'maritalStatus'],
  ['unitNo', 'postalCode'],
  ['address'],
];

export const SingpassPrimaryInfoReadOnlyScreen = ({route}: ScreenProps<'SingpassPrimaryInfoReadOnly'>) => (
  <PrimaryInformationFrame screenName="SingpassPrimaryInfoReadOnlyScreen">
    <PersonalInfoRows personalInfo={usePersonalInformation(route.params?.user)} rows={readOnlyRows} />
  </PrimaryInformationFrame>
);
