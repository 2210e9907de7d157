import {useEffect, useState} from 'react';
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

export type SentCode = Pick<OtpRouteParams, 'otpToken' | 'resendRemaining'>;

function sendAgain(params: OtpRouteParams): Promise<ApiResult<SentCode>> {
  const isRegistration = params.isRegistrationFlow || params.isSingpassRegistrationFlow;
  if (isRegistration) return userService.sendUserRegistrationOTPV2(resendBody(params));
  if (params.isElevateSessionFlow) return userService.elevateSession();
  return userService.sendLoginOTP({nric: params.nric ?? '', mobileNumber: params.mobileNumber ?? ''});
}

/** The code that the user waits for, and the way to another one. */
export function useSentCodeEffect(params: OtpRouteParams) {
  const {t} = useTranslation(USER_MANAGEMENT);
  const navigation = useScreenNavigation();
  const {otpToken, resendRemaining} = params;
  const [sent, setSent] = useState<SentCode>({otpToken, resendRemaining});
  // A protected request may ask for another code while the screen is open.
  useEffect(() => setSent({otpToken, resendRemaining}), [otpToken, resendRemaining]);

  const [resendLock, setResendLock] = useState({isLocked: true, count: 0});
  useEffect(() => {
    const timer = setTimeout(() => setResendLock(lock => ({...lock, isLocked: false})), RESEND_LOCK_MS);
    return () => clearTimeout(timer);
  }, [resendLock.count]);

  /** Refusals may bring a new code too. */
  const takeSentCode = (answer?: Partial<SentCode> | null): boolean => {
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
      tellOutcome(params.isElevateSessionFlow ? refusal : undefined, refusal.message);
    },
  });

  return {
    sent,
    takeSentCode,
    isResending,
    resendBtnDisabled: resendLock.isLocked,
    onResendBtnPress() {
      setResendLock(({count}) => ({isLocked: true, count: count + 1}));
      void resend(params);
    },
  };
}
