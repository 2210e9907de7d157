/*
 * Requests the one-time code for a new account and carries the reviewed record over to the screen
 * where the code is entered. The request's answer is joined with the account data that was passed
 * in, so the handler works with what was actually sent, not with what the form holds by then.
 */
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {userService} from '../../api/userService';
import {BannerNotification} from '../../ui/overlays/banners';
import {yearOfBirth} from './personalInformation';
import type {PersonalInformation} from './singpassApi';

interface SignUpCodeRequest {
  /** What the back end is sent. */
  body: object;
  person: PersonalInformation;
  termsAndConditionsId?: string;
  isMobileNumberUpdateFlow: boolean;
}

/** Sends a new account's first one-time code, and opens the screen that takes it. */
export function useSignUpCode() {
  const navigation = useScreenNavigation();
  const [send] = usePostApiEffect(
    async ({body, ...account}: SignUpCodeRequest) => {
      const {data} = await userService.sendUserRegistrationOTPV2(body);
      return {data: {challenge: data, ...account}};
    },
    {
      showsLoader: true,
      didReceiveDataHandler({challenge, person, termsAndConditionsId, isMobileNumberUpdateFlow}) {
        // An empty answer has no challenge to enter a code for, so the code screen stays closed.
        if (!challenge) return BannerNotification.genericError();
        // Later entries win: a field of the same name in the record replaces the challenge's, and
        // the named ones below replace both.
        navigation.navigate(Navigation.Otp, {
          ...challenge,
          ...person,
          yearOfBirth: yearOfBirth(person),
          termsAndConditionsConsent: true,
          termsAndConditionsId,
          isSingpassRegistrationFlow: true,
          isMobileNumberUpdateFlow,
        });
      },
      didReceiveBusinessErrorHandler({accountLocked, message}: {accountLocked?: boolean; message?: string}) {
        if (accountLocked) navigation.navigate(Navigation.AccountLocked);
        else BannerNotification.genericError(message);
      },
    },
  );
  return send;
}
