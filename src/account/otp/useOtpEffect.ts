import {useEffect, useRef, useState} from 'react';
import {useAppStateContext} from '../../app/core/appState';
import {useFeatureFlag} from '../../app/core/featureFlags';
import {featureToggleNames} from '../../app/core/featureToggles';
import {Navigation} from '../../app/core/routeNames';
import {useScreenNavigation} from '../../app/core/screenProps';
import {BFFErrorCodes, type ApiErrorBody} from '../../api/errorCodes';
import {TimeoutError} from '../../api/errors';
import type {ApiResult} from '../../api/httpClient';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {userService, type OtpChallenge} from '../../api/userService';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useLanguageEffect} from '../../i18n/useLanguageEffect';
import {useTranslation} from '../../i18n/useTranslation';
import {BannerNotification} from '../../ui/banners';
import {FullScreenLoader} from '../../ui/FullScreenLoader';
import {manualAccountBody, resendBody, singpassAccountBody} from './accountBodies';
import {finishLogin} from './finishLogin';
import {handleWhenAccountLocked} from './handleWhenAccountLocked';
import {maskMobileNumber} from './maskedNumber';
import type {OtpRouteParams} from './otpRoute';

const RESEND_LOCK_MS = 30_000;

interface EnteredCode {
  otpToken: string;
  otpInput: string;
}

type CodeRefusal = ApiErrorBody &
  Partial<OtpChallenge> & {otpValidationStatus?: string; accountLocked?: boolean};

interface TokenRefusal {
  error?: string;
  error_description?: string;
}

/** Makes the account, or elevates the session. Logging in needs no such step before the token exchange. */
async function completeFlow(params: OtpRouteParams, code: EnteredCode): Promise<ApiResult<object>> {
  if (params.isRegistrationFlow) return userService.createUser(manualAccountBody(params, code));
  if (params.isSingpassRegistrationFlow)
    return userService.createUserV2(await singpassAccountBody(params, code));
  return userService.elevateSession(code);
}

function sendAgain(params: OtpRouteParams): Promise<ApiResult<OtpChallenge>> {
  const isRegistration = params.isRegistrationFlow || params.isSingpassRegistrationFlow;
  if (isRegistration) return userService.sendUserRegistrationOTPV2(resendBody(params));
  if (params.isElevateSessionFlow) return userService.elevateSession();
  return userService.sendLoginOTP({nric: params.nric ?? '', mobileNumber: params.mobileNumber ?? ''});
}

export function useOtpEffect(params: OtpRouteParams) {
  const {t} = useTranslation(USER_MANAGEMENT);
  const navigation = useScreenNavigation();
  const {setFeatureToggles} = useAppStateContext();
  const isMultilingual = useFeatureFlag(featureToggleNames.multilingualToggle);
  const isMigratedElsewhere = useFeatureFlag(featureToggleNames.plenzaMigrationRegisterUserToggle);
  const {changeAppLanguage} = useLanguageEffect(isMultilingual);

  const {otpToken, resendRemaining, isElevateSessionFlow} = params;
  const isRegistration = !!(params.isRegistrationFlow || params.isSingpassRegistrationFlow);
  const [challenge, setChallenge] = useState<OtpChallenge>({otpToken, resendRemaining: resendRemaining!});
  useEffect(() => setChallenge({otpToken, resendRemaining: resendRemaining!}), [otpToken, resendRemaining]);

  const [inputError, setInputError] = useState('');
  const [inputAutoFocus, setInputAutoFocus] = useState(true);
  const [isReplaying, setIsReplaying] = useState(false);
  const [resendLock, setResendLock] = useState({isLocked: true, count: 0});
  useEffect(() => {
    const timer = setTimeout(() => setResendLock(lock => ({...lock, isLocked: false})), RESEND_LOCK_MS);
    return () => clearTimeout(timer);
  }, [resendLock.count]);

  // Once the account exists, a new code goes to the token exchange alone.
  const hasCreatedAccount = useRef(false);
  const entered = useRef<EnteredCode>({otpToken, otpInput: ''});

  const showBoxesAgain = (error: Error) => {
    FullScreenLoader.hide();
    if (error instanceof TimeoutError) setInputAutoFocus(true);
  };

  const [exchange, exchanging] = usePostApiEffect(userService.exchangeForAccessToken, {
    async didReceiveDataHandler(tokens) {
      FullScreenLoader.hide();
      if (!tokens) return BannerNotification.genericError();
      const isNewAccount = isRegistration && !params.userId;
      const facts = {isMultilingual, isMigratedElsewhere, isNewAccount, changeAppLanguage, setFeatureToggles};
      await finishLogin(tokens, facts).catch(() => BannerNotification.genericError());
    },
    didReceiveBusinessErrorHandler({error, error_description}: TokenRefusal) {
      FullScreenLoader.hide();
      if (error === 'ACCOUNT_LOCKED') navigation.navigate(Navigation.AccountLocked);
      else setInputError(error_description ?? t('Global-BannerError-Generic'));
    },
    didReceiveInternalErrorHandler: showBoxesAgain,
  });
  const exchangeCode = (code: EnteredCode) =>
    exchange({client_id: 'tavr', grant_type: 'password', otp_value: code.otpInput, otp_token: code.otpToken});

  const [complete, completing] = usePostApiEffect((code: EnteredCode) => completeFlow(params, code), {
    didReceiveDataHandler(data) {
      if (isElevateSessionFlow) {
        FullScreenLoader.hide();
        return params.recallFunc?.(setIsReplaying, navigation.goBack);
      }
      if (!data) {
        FullScreenLoader.hide();
        return BannerNotification.genericError();
      }
      if (params.isMobileNumberUpdateFlow)
        BannerNotification.success(t('Global-Notification-ProfileUpdated'));
      else if (params.isSingpassRegistrationFlow && params.userId && params.isSingpassVerified === false) {
        BannerNotification.success(t('Global-Notification-ProfileVerified'));
      }
      hasCreatedAccount.current = true;
      void userService.saveDeviceInfo();
      void exchangeCode(entered.current);
    },
    didReceiveBusinessErrorHandler(refusal: CodeRefusal) {
      FullScreenLoader.hide();
      setInputError(refusal.message ?? t('Global-BannerError-Generic'));
      if (refusal.code === BFFErrorCodes.SINGPASS_STATE_MISMATCH_ERROR) {
        return navigation.navigate(Navigation.SingpassSessionExpiredScreen);
      }
      if (refusal.otpValidationStatus === 'LOCKED') {
        // The lock-out page speaks of redemptions: nobody who is signing up may see it.
        if (isRegistration) return navigation.navigate(Navigation.AccountLocked);
        const override = params.overrideNavParamFuncWhenAccLocked;
        return handleWhenAccountLocked(refusal.message ?? '', navigation.navigate, override);
      }
      takeChallenge(refusal);
    },
    didReceiveInternalErrorHandler: showBoxesAgain,
  });

  const takeChallenge = (answer: Partial<OtpChallenge> | null | undefined): boolean => {
    if (!answer?.otpToken) return false;
    setChallenge({otpToken: answer.otpToken, resendRemaining: answer.resendRemaining!});
    return true;
  };
  const [resend, resending] = usePostApiEffect(sendAgain, {
    didReceiveDataHandler(answer) {
      FullScreenLoader.hide();
      if (takeChallenge(answer)) BannerNotification.success(t('VerifyOTP-Banner-NewCodeSent'));
    },
    didReceiveBusinessErrorHandler(refusal: CodeRefusal) {
      FullScreenLoader.hide();
      if (refusal.accountLocked) return navigation.navigate(Navigation.AccountLocked);
      const isSent = isElevateSessionFlow && takeChallenge(refusal);
      if (isSent) BannerNotification.success(t('VerifyOTP-Banner-NewCodeSent'));
      else BannerNotification.genericError();
    },
    didReceiveInternalErrorHandler: () => FullScreenLoader.hide(),
  });

  return {
    state: {
      isLoading: completing.isLoading || exchanging.isLoading || resending.isLoading || isReplaying,
      mobileNumber: maskMobileNumber(params.mobileNumber),
      inputAutoFocus,
      inputError,
      resendBtnDisabled: resendLock.isLocked,
      resendRemaining: challenge.resendRemaining,
    },
    actions: {
      clearInputError: () => setInputError(''),
      onInputComplete(digits: string[]) {
        FullScreenLoader.show();
        setInputAutoFocus(false);
        entered.current = {otpToken: challenge.otpToken, otpInput: digits.join('')};
        const needsNoStepBefore = hasCreatedAccount.current || !(isRegistration || isElevateSessionFlow);
        void (needsNoStepBefore ? exchangeCode(entered.current) : complete(entered.current));
      },
      onResendBtnPress() {
        FullScreenLoader.show();
        setResendLock(({count}) => ({isLocked: true, count: count + 1}));
        void resend(params);
      },
    },
  };
}
