/*
 * Checks a reviewed personal record with the back end and picks what comes next from the flow. The
 * record gets its defaults, goes through the check and reaches `goOn`, which saves it, asks for a
 * sign-up code or opens the terms page. A refusal over the mobile number stays here as state,
 * other business errors open an error page. The save of the update flow has its own hook below,
 * with its own success, refusal and restriction steps.
 */
import {useState} from 'react';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {SingpassUserFlow} from '../../core/sharedTypes';
import {BFFErrorCodes, type ApiErrorBody} from '../../api/errorCodes';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {translate} from '../../i18n/i18n';
import {temporarilyRestricted} from '../otp/temporarilyRestricted';
import {usePostApiWithOtpValidationEffect} from '../otp/usePostApiWithOtpValidationEffect';
import {withDefaults, yearOfBirth} from './personalInformation';
import {saveWithSingpass} from './saveWithSingpass';
import {singpassApi, type PersonalInformation} from './singpassApi';
import {showRefusedSave} from './singpassFlows';
import {useSignUpCode} from './useSignUpCode';

/** Has the back end check the reviewed record, then goes on as the flow asks. */
export function useSingpassValidationEffect(userFlow: SingpassUserFlow, isMobileNumberUpdateFlow = false) {
  const navigation = useScreenNavigation();
  const [mobileNumberValidationError, setMobileNumberValidationError] = useState<string[]>();
  const sendSignUpCode = useSignUpCode();
  const updatePrimaryInfo = useUpdateWithSingpass();

  const goOn = (person: PersonalInformation) => {
    if (userFlow === SingpassUserFlow.UPDATE) {
      // This path goes past the terms page, so the consent is set here.
      return void updatePrimaryInfo({...person, termsAndConditionsConsent: true});
    }
    const isSignupFlow = userFlow === SingpassUserFlow.SIGNUP;
    // A sign-up goes straight to the code when the record has a `userId` and is verified; with
    // either one missing it takes the terms page below, like the remaining flows.
    if (isSignupFlow && person.userId && person.isSingpassVerified) {
      const body = {...person, yearOfBirth: yearOfBirth(person), termsAndConditionsConsent: true};
      return void sendSignUpCode({body, person, isMobileNumberUpdateFlow});
    }
    navigation.navigate(Navigation.TnCSummaryScreen, {
      userPersonalInfo: person,
      userFlow,
      isSignupFlow: isSignupFlow || undefined,
      isMobileNumberUpdateFlow,
    });
  };

  const [validate] = usePostApiEffect(
    async (person: PersonalInformation) => {
      await singpassApi.validateSingpassPersonalInformationV2({...person, userFlow});
      // The answer of the check is dropped and the same person handed on, so that `goOn` works
      // with exactly the record that was checked.
      return {data: person};
    },
    {
      showsLoader: true,
      didReceiveDataHandler: goOn,
      didReceiveBusinessErrorHandler(businessError: ApiErrorBody) {
        if (businessError.code === BFFErrorCodes.SINGPASS_MOBILE_NUMBER_MAX_USAGE_ERROR) {
          // The message of the back end wins; without one, the translation key stands in. No
          // navigation takes place.
          return setMobileNumberValidationError([businessError.message ?? 'validation.Mobile']);
        }
        navigation.navigate(Navigation.SingpassValidationErrorScreen, {businessError, userFlow});
      },
    },
  );

  const validateAndNavigateHandler = (person: PersonalInformation) => void validate(withDefaults(person));
  return [mobileNumberValidationError, {validateAndNavigateHandler, setMobileNumberValidationError}] as const;
}

function useUpdateWithSingpass() {
  const navigation = useScreenNavigation();
  const isReadOnly = useFeatureFlag(featureToggleNames.profileInfoUpdateWithSingpassToggle);
  // Where the restriction prompt leads back to: the flag decides between the two primary
  // information pages.
  const flowStart = isReadOnly
    ? Navigation.SingpassPrimaryInfoReadOnly
    : Navigation.SingpassPrimaryInformation;
  const [update] = usePostApiWithOtpValidationEffect(
    saveWithSingpass,
    {
      showsLoader: true,
      didReceiveDataHandler: () => navigation.navigate(Navigation.SingpassUpdateSuccessScreen),
      didReceiveBusinessErrorHandler: businessError =>
        showRefusedSave({businessError, userFlow: SingpassUserFlow.UPDATE}, navigation.navigate),
    },
    temporarilyRestricted({
      text: translate('Global-CTA-GoBack'),
      onPress: () => navigation.navigate(flowStart),
    }),
  );
  return update;
}
