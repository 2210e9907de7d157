/*
 * Provides two screens of a user's primary information, one with inputs and one for reading only.
 * Both hand a render function to a shared frame, which takes the user from the route or fetches
 * it, maps it to a person and draws the content once there is one. The frame also adds the button
 * that starts the Singpass update flow.
 */
import React, {useMemo, type ReactNode} from 'react';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation, type ScreenProps} from '../../core/screenProps';
import {SingpassUserFlow} from '../../core/sharedTypes';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {userApi, type UserProfile} from '../../api/userApi';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {NormalSecondaryButton} from '../../ui/buttons/buttons';
import {Page} from '../../ui/page/Page';
import {Header3} from '../../ui/text/text';
import {FontWeight} from '../../ui/theme/theme';
import {PersonalInfoRows, SingpassNonEditablePersonalInfoSection} from './NonEditablePersonalInfoSection';
import {mapUserToPersonalInformation, type ShownField} from './personalInformation';
import type {PersonalInformation} from './singpassApi';
import {SingpassEditablePersonalInfoSection} from './SingpassEditablePersonalInfoSection';

interface FrameProps {
  screenName: string;
  /** Missing when the page was opened by its name alone: then the back end is asked. */
  user?: UserProfile;
  /**
   * Called only with a person, so the screens needn't handle a missing one.
   */
  children: (person: PersonalInformation) => ReactNode;
}

function PrimaryInformationFrame({screenName, user: given, children}: FrameProps) {
  const {t} = useTranslation(USER_MANAGEMENT);
  const navigation = useScreenNavigation();
  // A user passed in makes the automatic fetch unnecessary, and that user is also preferred to a
  // fetched one below.
  const [fetched, fetch] = useGetApiEffect(userApi.fetchUserProfile, undefined, {autoFetch: !given});
  const user = given ?? fetched;
  // The person stays the same object until the user changes. A new one on each render could look
  // like new data to the editable section and cost the user their edits.
  const person = useMemo(() => user && mapUserToPersonalInformation(user), [user]);
  // The update button doesn't wait for the person, so it can be used even if the fetch fails.
  return (
    <Page
      title={t('PrimaryInformationScreen.PersonalInfo-Title-AppHeader')}
      screenName={screenName}
      // Pulling down would put back what the user has just changed.
      request={person ? undefined : fetch}
    >
      <Header3
        weight={FontWeight.ExtraBold}
        text={t('PrimaryInformationScreen.PersonalInfo-Title-PrimaryInfo')}
      />
      {person ? children(person) : null}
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

/**
 * The section requires a callback, but on this page it sends the update itself. Being defined
 * once, the function also keeps its identity between renders.
 */
const nothing = () => undefined;

export const SingpassPrimaryInformationScreen = ({route}: ScreenProps<'SingpassPrimaryInformation'>) => (
  <PrimaryInformationFrame screenName="SingpassPrimaryInformationScreen" user={route.params?.user}>
    {person => (
      <>
        <SingpassEditablePersonalInfoSection
          personalInfo={person}
          userPersonalInfoChange={nothing}
          showUpdateButton
        />
        <SingpassNonEditablePersonalInfoSection personalInfo={person} />
      </>
    )}
  </PrimaryInformationFrame>
);

/**
 * Includes the email, mobile number and marital status, which the other screen shows as inputs.
 */
const readOnlyRows: ShownField[][] = [
  ['userName'],
  ['email'],
  ['mobileNumber', 'nric'],
  ['dateOfBirth', 'gender'],
  ['ethnicity', 'maritalStatus'],
  ['unitNo', 'postalCode'],
  ['address'],
];

/**
 * Uses the rows directly, without the editable section, so there is no form state and the Singpass
 * button is the way to change something.
 */
export const SingpassPrimaryInfoReadOnlyScreen = ({route}: ScreenProps<'SingpassPrimaryInfoReadOnly'>) => (
  <PrimaryInformationFrame screenName="SingpassPrimaryInfoReadOnlyScreen" user={route.params?.user}>
    {person => <PersonalInfoRows personalInfo={person} rows={readOnlyRows} />}
  </PrimaryInformationFrame>
);
