/*
 * Keeps the code the user is waiting for and gets another on request. The token comes from the
 * route first, then from whichever answer last brought one, and useOtpEffect pairs it with the
 * digits. A clock runs beside it: the screen opens with asking locked, and each press locks it
 * again before the request goes out.
 */
import {useEffect, useLayoutEffect, useState} from 'react';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import type {ApiErrorBody} from '../../api/errorCodes';
import type {ApiResult} from '../../api/httpClient';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {userService} from '../../api/userService';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {BannerNotification} from '../../ui/overlays/banners';
import {resendBody} from './accountBodies';
import type {OtpRouteParams} from './otpRoute';

const RESEND_LOCK_MS = 30_000;
const TICK_MS = 250;

export type SentCode = Pick<OtpRouteParams, 'otpToken' | 'resendRemaining'>;

function sendAgain(params: OtpRouteParams): Promise<ApiResult<SentCode>> {
  const isRegistration = params.isRegistrationFlow || params.isSingpassRegistrationFlow;
  if (isRegistration) return userService.sendUserRegistrationOTPV2(resendBody(params));
  if (params.isElevateSessionFlow) return userService.elevateSession();
  return userService.sendLoginOTP({nric: params.nric ?? '', mobileNumber: params.mobileNumber ?? ''});
}

/** Seconds until another code may be asked for. They pass by the clock, also while the user looks for the message. */
function useResendLock() {
  const [endsAt, setEndsAt] = useState(() => Date.now() + RESEND_LOCK_MS);
  const [secondsLeft, setSecondsLeft] = useState(RESEND_LOCK_MS / 1000);
  useEffect(() => {
    // Rounding up keeps the lock and the display in step: 29,750 ms left shows 30, 1 ms left shows
    // 1, and 0 comes only when the time is over. The end is a fixed moment, so a late tick loses
    // no time.
    const count = () => setSecondsLeft(Math.max(0, Math.ceil((endsAt - Date.now()) / 1000)));
    count();
    const timer = setInterval(count, TICK_MS);
    return () => clearInterval(timer);
  }, [endsAt]);
  return {
    secondsLeft,
    lock: () => setEndsAt(Date.now() + RESEND_LOCK_MS),
    // An end in the past, which the count turns into 0 by its lower bound.
    unlock: () => setEndsAt(0),
  };
}

/** The code that the user waits for, and the way to another one. */
export function useSentCodeEffect(params: OtpRouteParams) {
  const {t} = useTranslation(USER_MANAGEMENT);
  const navigation = useScreenNavigation();
  const {otpToken, resendRemaining} = params;
  const [sent, setSent] = useState<SentCode>({otpToken, resendRemaining});
  // A protected request may ask for another code while the screen is open.
  useLayoutEffect(() => setSent({otpToken, resendRemaining}), [otpToken, resendRemaining]);

  const {secondsLeft, lock, unlock} = useResendLock();

  /** Refusals may bring a new code too. */
  const takeSentCode = (answer?: Partial<SentCode> | null): boolean => {
    // Without a token the former code stays in place, its resend count included.
    if (!answer?.otpToken) return false;
    setSent({otpToken: answer.otpToken, resendRemaining: answer.resendRemaining});
    return true;
  };
  const tellOutcome = (answer?: Partial<SentCode> | null, reason?: string) => {
    if (takeSentCode(answer)) BannerNotification.success(t('VerifyOTP-Banner-NewCodeSent'));
    else BannerNotification.genericError(reason);
  };

  const [resend, {isLoading: isResending}] = usePostApiEffect(sendAgain, {
    showsLoader: true,
    didReceiveDataHandler: tellOutcome,
    didReceiveBusinessErrorHandler(refusal: ApiErrorBody & Partial<SentCode> & {accountLocked?: boolean}) {
      if (refusal.accountLocked) return navigation.navigate(Navigation.AccountLocked);
      // An elevation's refusal may hold a new token and then counts as success; in the other flows
      // the token is left aside and the refusal's message shown.
      tellOutcome(params.isElevateSessionFlow ? refusal : undefined, refusal.message);
    },
    // Nothing is on its way that would be worth waiting for.
    didReceiveInternalErrorHandler: unlock,
  });

  return {
    sent,
    takeSentCode,
    isResending,
    secondsLeft,
    onResendBtnPress() {
      // The lock starts before the answer is known. A refusal leaves it running; an internal error
      // lifts it.
      lock();
      void resend(params);
    },
  };
}
