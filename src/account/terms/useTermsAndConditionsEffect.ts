/*
 * Carries out the answer to the terms for the flow the user came from. Plain consent and a seen
 * summary are acknowledged and lead home. The Singpass flows work on the reviewed record instead:
 * a verification saves it, after a one-time code if needed, and the others ask for a sign-up code.
 * The tick of the agreement box is kept here too, but the caller must hold its button back until
 * it is set.
 */
import {useState} from 'react';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {SingpassUserFlow, UserTnCFlow} from '../../core/sharedTypes';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {userService} from '../../api/userService';
import {translate} from '../../i18n/i18n';
import {BannerNotification} from '../../ui/overlays/banners';
import {useResetNavigationEffect} from '../../ui/page/backButtonEffects';
import {temporarilyRestricted} from '../otp/temporarilyRestricted';
import {usePostApiWithOtpValidationEffect} from '../otp/usePostApiWithOtpValidationEffect';
import {yearOfBirth} from '../singpass/personalInformation';
import {saveWithSingpass} from '../singpass/saveWithSingpass';
import type {PersonalInformation} from '../singpass/singpassApi';
import {showRefusedSave} from '../singpass/singpassFlows';
import {useSignUpCode} from '../singpass/useSignUpCode';

export interface TnCSummaryParams {
  userFlow: UserTnCFlow | SingpassUserFlow;
  /** The reviewed record, in the Singpass flows. */
  userPersonalInfo?: PersonalInformation;
  isSignupFlow?: boolean;
  isMobileNumberUpdateFlow?: boolean;
}

declare module '../../core/screenProps' {
  interface RouteParams {
    TnCSummaryScreen: TnCSummaryParams;
    TermsAndConditionsScreen: {fullTnCHtmlLink: string};
  }
}

/** What agreeing to the terms, or having seen their summary, sets going in each flow. */
export function useTermsAndConditionsEffect(params: TnCSummaryParams) {
  const {userFlow, userPersonalInfo: person, isMobileNumberUpdateFlow = false} = params;
  const navigation = useScreenNavigation();
  const {resetNavigation} = useResetNavigationEffect();
  const [agreeBtnEnable, setAgreeBtnEnable] = useState(false);
  const goHome = () => navigation.navigate(Navigation.Home);

  const [acknowledge] = usePostApiEffect(userService.saveTermsAndConditionsAcknowledgement, {
    showsLoader: true,
    didReceiveDataHandler: goHome,
  });

  const sendSignUpCode = useSignUpCode();

  const [saveVerified] = usePostApiWithOtpValidationEffect(
    saveWithSingpass,
    {
      showsLoader: true,
      didReceiveDataHandler() {
        BannerNotification.success(translate('Global-Notification-ProfileVerified'));
        goHome();
      },
      didReceiveBusinessErrorHandler: businessError =>
        showRefusedSave({businessError, userFlow: SingpassUserFlow.VERIFY}, navigation.navigate),
    },
    temporarilyRestricted({
      text: translate('Global-CTA-GoBack'),
      onPress: () =>
        resetNavigation([
          {routeName: Navigation.SingpassConsentScreen, params: {userFlow: SingpassUserFlow.VERIFY}},
        ]),
    }),
  );

  const agreeWithSingpass = (termsAndConditionsId: string) => {
    // Without a reviewed record there is nothing to save or sign up with, so the press does
    // nothing.
    if (!person) return;
    const termsAndConditionsConsent = true;
    if (userFlow === SingpassUserFlow.VERIFY) {
      // The whole person is sent, with the consent and the id of the accepted terms added to the
      // same object.
      void saveVerified({...person, isVerifyFlow: true, termsAndConditionsConsent, termsAndConditionsId});
      return;
    }
    // The body names its fields one by one, so the rest of the record stays out of it. The year of
    // birth is worked out from the person, who is passed on whole beside the body.
    const {userName, nric, mobileNumber, gender, postalCode} = person;
    const account = {userName, nric, mobileNumber, gender, postalCode, yearOfBirth: yearOfBirth(person)};
    const body = {...account, termsAndConditionsConsent, isMobileNumberUpdateFlow};
    void sendSignUpCode({body, person, termsAndConditionsId, isMobileNumberUpdateFlow});
  };

  const state = {agreeBtnEnable};
  const actions = {
    setAgreeBtnEnable,
    // Seeing is reported without `consentAcknowledged`, which sets it apart from agreeing below.
    summarySeenBtnHandler: (termsAndConditionsId: string) =>
      void acknowledge({termsAndConditionsId, summarySeen: true}),
    agreeBtnHandler(termsAndConditionsId: string) {
      // Anything but plain consent counts as a Singpass flow here; a summary must therefore go
      // through `summarySeenBtnHandler`.
      if (userFlow !== UserTnCFlow.TNC_CONSENT) return agreeWithSingpass(termsAndConditionsId);
      void acknowledge({termsAndConditionsId, summarySeen: true, consentAcknowledged: true});
    },
  };
  return [state, actions] as const;
}
