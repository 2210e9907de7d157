/*
 * Drives the one-time-password screen, from the entered digits to home, a lock-out page or the
 * caller's protected request. A login takes its code straight to the token exchange; a
 * registration first makes the account and then exchanges the same code; an elevation sends the
 * waiting write again. Handlers run after an answer arrives, so the entered code and what earlier
 * tries left behind sit in refs, while messages, focus and loading are state. The token of the
 * latest code comes from useSentCodeEffect, and a refusal here may renew it.
 */
import {useRef, useState} from 'react';
import {useAppStateSetters} from '../../core/appState';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {BFFErrorCodes, type ApiErrorBody} from '../../api/errorCodes';
import {TimeoutError} from '../../api/errors';
import type {ApiResult} from '../../api/httpClient';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {userService} from '../../api/userService';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useLanguageEffect} from '../../i18n/useLanguageEffect';
import {useTranslation} from '../../i18n/useTranslation';
import {hasKeyboardOnScreen} from '../../native/keyboardOnScreen';
import {BannerNotification} from '../../ui/overlays/banners';
import {whileLoading} from '../../ui/overlays/FullScreenLoader';
import {manualAccountBody, singpassAccountBody, type EnteredCode} from './accountBodies';
import {finishLogin} from './finishLogin';
import {handleWhenAccountLocked} from './handleWhenAccountLocked';
import {maskMobileNumber} from './maskedNumber';
import type {OtpRouteParams} from './otpRoute';
import {useSentCodeEffect, type SentCode} from './useSentCodeEffect';

type CodeRefusal = ApiErrorBody & Partial<SentCode> & {otpValidationStatus?: string};

interface TokenRefusal {
  error?: string;
  error_description?: string;
}

/** Makes the account, or elevates the session. Logging in needs no such step before the token exchange. */
async function completeFlow(params: OtpRouteParams, code: EnteredCode): Promise<ApiResult<object>> {
  if (params.isRegistrationFlow) return userService.createUser(manualAccountBody(params, code));
  if (params.isSingpassRegistrationFlow)
    return userService.createUserV2(await singpassAccountBody(params, code));
  // Reached by elevation alone, for onInputComplete sends a login to the exchange. With a code
  // this call hands it in; without one, useSentCodeEffect uses it to ask for another.
  return userService.elevateSession(code);
}

/** What the user is told once the account stands. A brand-new account needs no words. */
function accountNews(params: OtpRouteParams) {
  // Comes first because a number change also runs as a Singpass registration and could meet the
  // condition below too.
  if (params.isMobileNumberUpdateFlow) return 'Global-Notification-ProfileUpdated';
  const isConverted =
    params.isSingpassRegistrationFlow && params.userId && params.isSingpassVerified === false;
  return isConverted ? 'Global-Notification-ProfileVerified' : undefined;
}

export function useOtpEffect(params: OtpRouteParams) {
  const {t} = useTranslation(USER_MANAGEMENT);
  const navigation = useScreenNavigation();
  const {setFeatureToggles} = useAppStateSetters();
  const isMultilingual = useFeatureFlag(featureToggleNames.multilingualToggle);
  const isMigratedElsewhere = useFeatureFlag(featureToggleNames.plenzaMigrationRegisterUserToggle);
  const {changeAppLanguage} = useLanguageEffect(isMultilingual);

  const {isElevateSessionFlow} = params;
  const isRegistration = !!(params.isRegistrationFlow || params.isSingpassRegistrationFlow);
  const {sent, takeSentCode, isResending, ...resending} = useSentCodeEffect(params);
  const [inputError, setInputError] = useState('');
  const [inputAutoFocus, setInputAutoFocus] = useState(true);
  const [isFinishing, setIsFinishing] = useState(false);

  // Once the account exists, a new code goes to the token exchange alone.
  const hasCreatedAccount = useRef(false);
  /** It may have worked all the same, and used up the code or the Singpass login: the next step tells. */
  const unanswered = useRef<EnteredCode>(undefined);
  const entered = useRef<EnteredCode>({otpToken: sent.otpToken, otpInput: ''});

  /** What follows the right code can take a while; boxes in sight would ask for the code once more. */
  const finish = async (work: () => Promise<void>) => {
    setIsFinishing(true);
    // A failure ends in a banner here, so the flag is cleared on either outcome and callers may
    // drop the promise.
    await whileLoading(work).catch(() => BannerNotification.genericError());
    setIsFinishing(false);
  };
  const focusAgainWhenLate = (error: Error) => {
    if (error instanceof TimeoutError) setInputAutoFocus(true);
  };

  const [exchange, exchanging] = usePostApiEffect(userService.exchangeForAccessToken, {
    showsLoader: true,
    didReceiveDataHandler(tokens) {
      // A registration with a userId belongs to an existing account, whose stored language may
      // then win over the phone's in finishLogin.
      const isNewAccount = isRegistration && !params.userId;
      void finish(() =>
        finishLogin(tokens, {
          nric: params.nric,
          isMultilingual,
          isMigratedElsewhere,
          isNewAccount,
          changeAppLanguage,
          setFeatureToggles,
        }),
      );
    },
    didReceiveBusinessErrorHandler({error, error_description}: TokenRefusal) {
      if (error === 'ACCOUNT_LOCKED') navigation.navigate(Navigation.AccountLocked);
      else setInputError(error_description ?? t('Global-BannerError-Generic'));
    },
    didReceiveInternalErrorHandler: focusAgainWhenLate,
  });
  const exchangeCode = (code: EnteredCode) =>
    exchange({client_id: 'tavr', grant_type: 'password', otp_value: code.otpInput, otp_token: code.otpToken});

  const sendProtectedWrite = () => {
    // A refusal after this point must not be taken for the echo of a lost answer. goBack goes
    // along because the write closes the screen itself when its outcome calls for it.
    unanswered.current = undefined;
    void finish(async () => params.recallFunc?.(navigation.goBack));
  };

  const [complete, completing] = usePostApiEffect((code: EnteredCode) => completeFlow(params, code), {
    showsLoader: true,
    didReceiveDataHandler(data) {
      // Elevation needs no data, so it goes before the check; a registration answered with nothing
      // stops at the banner and exchanges no code.
      if (isElevateSessionFlow) return sendProtectedWrite();
      if (!data) return BannerNotification.genericError();
      const news = accountNews(params);
      if (news) BannerNotification.success(t(news));
      // Set before the exchange: should that refuse the code, the next digits skip completeFlow
      // and the account isn't made twice.
      hasCreatedAccount.current = true;
      void userService.saveDeviceInfo();
      void exchangeCode(entered.current);
    },
    didReceiveBusinessErrorHandler(refusal: CodeRefusal) {
      const isSessionOver = refusal.code === BFFErrorCodes.SINGPASS_STATE_MISMATCH_ERROR;
      const {current: earlier} = unanswered;
      // Say 123456 times out and the next entry is refused: the first may have made the account,
      // so the exchange is tried with the newer entry. Outside the manual registration this
      // happens only when the Singpass state no longer matches.
      if (earlier && (isSessionOver || params.isRegistrationFlow)) return void exchangeCode(entered.current);
      setInputError(refusal.message ?? t('Global-BannerError-Generic'));
      // Only the same digits count: 123456 lost and then 123456 refused may mean the session is
      // already elevated, so the write is tried; 654321 after it is an ordinary refusal.
      if (isElevateSessionFlow && earlier?.otpInput === entered.current.otpInput) return sendProtectedWrite();
      if (isSessionOver) return navigation.navigate(Navigation.SingpassSessionExpiredScreen);
      if (refusal.otpValidationStatus === 'LOCKED') {
        // The lock-out page speaks of redemptions: nobody who is signing up may see it.
        if (isRegistration) return navigation.navigate(Navigation.AccountLocked);
        const override = params.overrideNavParamFuncWhenAccLocked;
        return handleWhenAccountLocked(refusal.message ?? '', navigation.navigate, override);
      }
      // A refusal without a token changes nothing here, so the code sent before stays in use for
      // the next try.
      takeSentCode(refusal);
    },
    didReceiveInternalErrorHandler(error) {
      // Any internal error counts, not just a timeout; only a timeout brings the focus back.
      unanswered.current = entered.current;
      focusAgainWhenLate(error);
    },
  });

  return {
    state: {
      isLoading: completing.isLoading || exchanging.isLoading || isResending || isFinishing,
      mobileNumber: maskMobileNumber(params.mobileNumber),
      inputAutoFocus,
      inputError,
      resendRemaining: sent.resendRemaining,
      resendBtnDisabled: resending.secondsLeft > 0,
      secondsLeft: resending.secondsLeft,
    },
    actions: {
      clearInputError: () => setInputError(''),
      onInputComplete(digits: string[]) {
        // After a wrong code, people look at the message first; where no keyboard comes up, they can type on.
        setInputAutoFocus(!hasKeyboardOnScreen());
        // Digits stay text, so 0, 1, 2 becomes 012 and keeps its zero. The token is stored beside
        // them, so both requests of a registration send one matching pair.
        entered.current = {otpToken: sent.otpToken, otpInput: digits.join('')};
        const isLogin = !isRegistration && !isElevateSessionFlow;
        void (isLogin || hasCreatedAccount.current
          ? exchangeCode(entered.current)
          : complete(entered.current));
      },
      onResendBtnPress() {
        setInputError('');
        resending.onResendBtnPress();
      },
    },
  };
}
