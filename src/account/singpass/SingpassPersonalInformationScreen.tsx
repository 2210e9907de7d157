/*
 * Fetches a person's details with the result of the Singpass login, lets the user complete them
 * and passes them on for validation. The token, state and flow from the route make up the request;
 * its answer fills the page, while certain failures lead to the error screen. Edits come back from
 * the editable section into edited, and the bottom button submits that copy rather than the
 * fetched person. If validation objects to the mobile number, its message travels back down to the
 * section as a prop.
 */
import React, {useCallback, useMemo, useState} from 'react';
import {StyleSheet} from 'react-native';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {SingpassUserFlow} from '../../core/sharedTypes';
import {
  BFFErrorCodes,
  isBusinessRejection,
  SingpassErrorMessages,
  type ApiErrorBody,
} from '../../api/errorCodes';
import {InternalServerError} from '../../api/errors';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Alert} from '../../native/alert';
import {usePreventHardwareBackPressEffect, useResetNavigationEffect} from '../../ui/page/backButtonEffects';
import {LargePrimaryButton} from '../../ui/buttons/buttons';
import {Page} from '../../ui/page/Page';
import {Header2, ParaMed} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {SingpassNonEditablePersonalInfoSection} from './NonEditablePersonalInfoSection';
import {singpassApi, type PersonalInformation} from './singpassApi';
import {SingpassEditablePersonalInfoSection} from './SingpassEditablePersonalInfoSection';
import {leaveSingpassFlow} from './singpassFlows';
import {useAccountCheck} from './useAccountCheck';
import {useSingpassValidationEffect} from './useSingpassValidationEffect';

/**
 * Also the route's key in ScreenProps and the start of the analytics ids, as in
 * SingpassPersonalInformationScreen-Next, so renaming it touches all three.
 */
const SCREEN_NAME = 'SingpassPersonalInformationScreen';

/** What the error page shows, or nothing when the failure belongs on this screen. */
function errorPageOf(failure: unknown): ApiErrorBody | undefined {
  const body = isBusinessRejection(failure) ? failure.error : undefined;
  // A code wins even if invalidParams came along, and the body is shown unchanged.
  if (body?.code) return body;
  // Rejected parameters without a code, and internal server errors, are both turned into the
  // technical error. Anything else, such as a rejection with neither code nor parameters, gives
  // undefined and opens no error page.
  if (!body?.invalidParams && !(failure instanceof InternalServerError)) return undefined;
  return {
    code: BFFErrorCodes.SINGPASS_TECHNICAL_ERROR,
    message: SingpassErrorMessages.TECHNICAL_ERROR_MESSAGE,
  };
}

export function SingpassPersonalInformationScreen({navigation, route}: ScreenProps<typeof SCREEN_NAME>) {
  const {
    userFlow = SingpassUserFlow.SIGNUP,
    authToken = '',
    state = '',
    isMobileNumberUpdateFlow = false,
  } = route.params ?? {};
  const {t} = useTranslation(USER_MANAGEMENT);
  const {resetNavigation} = useResetNavigationEffect();
  usePreventHardwareBackPressEffect();

  // Kept as one object between renders, because a new object each time could look to
  // useGetApiEffect like a new request.
  const login = useMemo(() => ({authToken, state, userFlow}), [authToken, state, userFlow]);
  const [person, fetch] = useGetApiEffect(
    singpassApi.fetchPersonalInformationFromSingpass,
    login,
    undefined,
    failure => {
      const businessError = errorPageOf(failure);
      if (businessError)
        navigation.navigate(Navigation.SingpassValidationErrorScreen, {businessError, userFlow});
    },
  );
  // Called before there is a person too, since hooks must run on each render in the same order;
  // person is empty until the fetch succeeds.
  useAccountCheck(person, {userFlow, isMobileNumberUpdateFlow});

  const [mobileNumberError, {validateAndNavigateHandler}] = useSingpassValidationEffect(
    userFlow,
    isMobileNumberUpdateFlow,
  );
  // Starts out invalid, which keeps the button disabled until the section has reported a valid
  // person.
  const [edited, setEdited] = useState<{person?: PersonalInformation; isInvalid: boolean}>({isInvalid: true});
  // A report without a second argument counts as invalid. The callback keeps its identity, so
  // effects that depend on it don't run again just because this screen rendered.
  const onChange = useCallback(
    (changed?: PersonalInformation, isInvalid = true) => setEdited({person: changed, isInvalid}),
    [],
  );

  const cancel = () => {
    // A sign-up that came from changing the mobile number returns to that screen, with Login and
    // GetHelp listed before it, instead of taking the usual way out below.
    if (userFlow === SingpassUserFlow.SIGNUP && isMobileNumberUpdateFlow) {
      return resetNavigation([
        {routeName: Navigation.Login},
        {routeName: Navigation.GetHelp},
        {routeName: Navigation.ChangeMobileNumberScreen, params: {userFlow}},
      ]);
    }
    // Two screens are to be closed from here; the validation error screen, which is opened on top
    // of this one, asks for three.
    leaveSingpassFlow({userFlow, navigation, resetNavigation, screensToClose: 2});
  };
  // The first answer has no handler, so it just closes the prompt and leaves the edits alone.
  const askToCancel = () =>
    Alert.alert(t('Global-Prompt-Title-CancelVerification'), t('Global-Prompt-Desc-CancelVerification'), [
      {text: t('Global-CTA-No')},
      {text: t('Global-CTA-YesCancel'), style: 'destructive', onPress: cancel},
    ]);

  const isUpdate = userFlow === SingpassUserFlow.UPDATE;
  // Until the person arrives there is neither content nor button. The press handler tests
  // edited.person again because the state's type allows it to be missing.
  return (
    <Page
      title={t('PersonalInfo-AppHeader')}
      screenName={SCREEN_NAME}
      // Pulling down would put back what the user has just changed.
      request={person ? undefined : fetch}
      onBack={askToCancel}
      contentStyle={styles.content}
      bottom={
        person ? (
          <LargePrimaryButton
            text={isUpdate ? t('Global-CTA-Confirm') : t('Global-CTA-Next')}
            disabled={edited.isInvalid}
            appAnalyticsId={`${SCREEN_NAME}-${isUpdate ? 'Confirm' : 'Next'}`}
            onPress={() => edited.person && validateAndNavigateHandler(edited.person)}
          />
        ) : null
      }
    >
      {person ? (
        <>
          <Header2
            weight={FontWeight.ExtraBold}
            text={t('PersonalInfo-Greeting-Title', {name: person.userName})}
          />
          <ParaMed weight={FontWeight.SemiBold} text={t('PersonalInfo-Desc')} />
          <SingpassEditablePersonalInfoSection
            personalInfo={person}
            userPersonalInfoChange={onChange}
            mobileNumberAPIValidationError={mobileNumberError}
          />
          <SingpassNonEditablePersonalInfoSection personalInfo={person} />
        </>
      ) : null}
    </Page>
  );
}

const styles = StyleSheet.create({
  content: {gap: defaultSpacing(SpacingType.Small)},
});
