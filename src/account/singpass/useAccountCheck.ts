/*
 * Checks, for a record whose identity number already has an account, which kind of account that
 * is, and shows the alert that fits. The request's answer itself is unused: success stands for an
 * ordinary account, one particular error code for a Lite account, and other failures end the flow.
 * The buttons either close the alert or leave the flow.
 */
import {useEffect, useRef} from 'react';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {SingpassUserFlow} from '../../core/sharedTypes';
import {BFFErrorCodes, isBusinessRejection} from '../../api/errorCodes';
import {userService} from '../../api/userService';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Alert} from '../../native/alert';
import {useResetNavigationEffect} from '../../ui/page/backButtonEffects';
import type {PersonalInformation} from './singpassApi';

export const HIGH_TECH_USER_PROFILE_EXIST_ALERT_TITLE = 'Global-Prompt-Title-ProfileAlreadyExists';
export const HIGH_TECH_USER_PROFILE_EXIST_ALERT_MESSAGE = 'Global-Prompt-Desc-ProfileAlreadyExists';
export const HIGH_TECH_USER_NEED_HELP_MOBILE_NUMBER_UPDATE_ALERT_TITLE =
  'SingPass-Alert-MobileNumberUpdate-Title';
export const HIGH_TECH_USER_NEED_HELP_MOBILE_NUMBER_UPDATE_ALERT_MESSAGE =
  'SingPass-Alert-MobileNumberUpdate-Desc';

const LIGHT_EDITION_MESSAGE =
  'Your NRIC/FIN is registered with a Tavrin Lite account. You will not receive MVPA rewards from Stridexa events after converting to the Tavrin App account, and the daily cap for MVPA reward is 20ZCs.\n\nWould you like to proceed?';

interface AccountCheck {
  userFlow: SingpassUserFlow;
  isMobileNumberUpdateFlow: boolean;
}

/** Tells the user, once, what having an account already means for this flow. */
export function useAccountCheck(
  person: PersonalInformation | null,
  {userFlow, isMobileNumberUpdateFlow}: AccountCheck,
): void {
  const {t} = useTranslation(USER_MANAGEMENT);
  const navigation = useScreenNavigation();
  const {resetNavigation} = useResetNavigationEffect();
  // A ref, because setting it must not render again and has to be visible to the very next run of
  // the effect.
  const isChecked = useRef(false);

  // An update runs inside the app, where the login page would look like a log-out.
  const leave = () => {
    if (userFlow === SingpassUserFlow.UPDATE) navigation.pop(2);
    else resetNavigation([{routeName: Navigation.Login}]);
  };

  const tell = async ({nric, staged}: PersonalInformation) => {
    const okay = [{text: t('Global-CTA-Okay')}];
    try {
      await userService.isVeroZivoUser(nric);
      // The mobile number flow comes first, so its alert appears even for a staged record; staged
      // silences just the "already exists" one.
      if (isMobileNumberUpdateFlow) {
        const title = t(HIGH_TECH_USER_NEED_HELP_MOBILE_NUMBER_UPDATE_ALERT_TITLE);
        Alert.alert(title, t(HIGH_TECH_USER_NEED_HELP_MOBILE_NUMBER_UPDATE_ALERT_MESSAGE), okay);
      } else if (!staged) {
        const title = t(HIGH_TECH_USER_PROFILE_EXIST_ALERT_TITLE);
        Alert.alert(title, t(HIGH_TECH_USER_PROFILE_EXIST_ALERT_MESSAGE), okay);
      }
    } catch (failure) {
      if (isBusinessRejection(failure) && failure.error.code === BFFErrorCodes.ZT_USER_ERROR_CODE) {
        // "Proceed" has no handler: it closes the alert and the user carries on with the review.
        Alert.alert('Important', LIGHT_EDITION_MESSAGE, [
          {text: 'Cancel', onPress: leave},
          {text: 'Proceed'},
        ]);
      } else {
        const message = 'We are sorry, this service is temporarily unavailable, please try again later.';
        Alert.alert('Something went wrong', message, [{text: 'Go back', onPress: leave}]);
      }
    }
  };

  useEffect(() => {
    // A record without userId leaves the check open, so a later one that has it is still checked.
    if (!person?.userId || isChecked.current) return;
    // Set before the request starts: a new person object arriving while it runs would otherwise
    // send a second request and show a second alert.
    isChecked.current = true;
    void tell(person);
  }, [person]); // eslint-disable-line react-hooks/exhaustive-deps -- once per screen
}
