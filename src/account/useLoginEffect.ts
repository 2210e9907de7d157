import {useRef, useState} from 'react';
import {CustomerService} from '../core/customerService';
import {Navigation} from '../core/routeNames';
import {useScreenNavigation} from '../core/screenProps';
import {BFFErrorCodes} from '../api/errorCodes';
import {usePostApiEffect} from '../api/usePostApiEffect';
import {userService} from '../api/userService';
import {USER_MANAGEMENT} from '../i18n/namespaces';
import {useTranslation} from '../i18n/useTranslation';
import {BannerNotification} from '../ui/overlays/banners';
import {FullScreenLoader} from '../ui/overlays/FullScreenLoader';
import {debouncedValidateMobileNumber, debouncedValidateNric} from './debouncedValidators';
import {mobileNumberValidator, nricValidator, type ValidationResult} from './validators';

/** Why no code was sent. The fields are read for truth, in this order. */
interface AccountStateError {
  accountLocked?: unknown;
  accountSuspended?: unknown;
  accountWithdrawn?: unknown;
  accountDeceased?: unknown;
  authentication?: unknown;
  nric?: unknown;
  mobileNumber?: unknown;
}

function accountStateMessage(refusal: AccountStateError) {
  if (refusal.accountSuspended) return 'LoginScreen-Error-AccountSuspended';
  if (refusal.accountWithdrawn) return 'LoginScreen-Error-AccountWithdrawn';
  if (refusal.accountDeceased) return 'LoginScreen-Error-AccountDeactivated';
  const isWrongInput = refusal.authentication || refusal.nric || refusal.mobileNumber;
  return isWrongInput ? 'LoginScreen-Error-InvalidNRICMobile' : undefined;
}

const IDENTITY_LENGTH = 9;
/** Marks a field without a text of its own. */
const MARKED = [' '];

export function useLoginEffect() {
  const {t} = useTranslation(USER_MANAGEMENT);
  const navigation = useScreenNavigation();
  const [nricValue, setNricValue] = useState('');
  const [mobileNumberValue, setMobileNumberValue] = useState('');
  const [nricErrors, setNricErrors] = useState<ValidationResult>();
  const [mobileNumberErrors, setMobileNumberErrors] = useState<ValidationResult>();
  const [isLightEdition, setIsLightEdition] = useState(false);
  // A refused request keeps the button off until a field changes.
  const [isRefused, setIsRefused] = useState(false);
  const hasAccountError = useRef(false);

  const [checkLightEdition] = usePostApiEffect(userService.isVeroZivoUser, {
    didReceiveDataHandler: data => setIsLightEdition(!!data?.isVeroZivoUser),
    didReceiveBusinessErrorHandler({code}) {
      const isLight = code === BFFErrorCodes.ZT_USER_ERROR_CODE;
      setIsLightEdition(isLight);
      if (!isLight) return;
      const hotline = CustomerService.HOTLINE;
      BannerNotification.veroZivoGenericError(t('SignIn-BannerError-TavrinLiteUser', {hotline}));
    },
  });

  const showAccountError = (message: string) => {
    hasAccountError.current = true;
    BannerNotification.genericError(message);
    setNricErrors(MARKED);
    setMobileNumberErrors(MARKED);
  };

  const [sendCode] = usePostApiEffect(userService.sendLoginOTP, {
    didReceiveDataHandler(challenge) {
      FullScreenLoader.hide();
      if (!challenge) return BannerNotification.genericError();
      navigation.navigate(Navigation.Otp, {...challenge, nric: nricValue, mobileNumber: mobileNumberValue});
      setNricValue('');
      setMobileNumberValue('');
    },
    didReceiveBusinessErrorHandler(refusal: AccountStateError) {
      FullScreenLoader.hide();
      if (refusal.accountLocked) return navigation.navigate(Navigation.AccountLocked);
      const message = accountStateMessage(refusal);
      if (message) showAccountError(t(message));
      else BannerNotification.genericError();
    },
    didReceiveInternalErrorHandler() {
      FullScreenLoader.hide();
      setIsRefused(false);
    },
  });

  const isComplete = !!nricValue && !!mobileNumberValue;
  const isValid = !nricValidator(nricValue) && !mobileNumberValidator(mobileNumberValue);

  return {
    state: {
      nricValue,
      mobileNumberValue,
      nricErrors,
      mobileNumberErrors,
      submitBtnEnable: isComplete && isValid && !isLightEdition && !isRefused,
    },
    actions: {
      nricChanged(text: string) {
        if (hasAccountError.current) setMobileNumberErrors(undefined);
        hasAccountError.current = false;
        if (text !== nricValue) {
          // The last answer was about another person. Until the next one, or without it, the rules decide.
          setIsLightEdition(false);
          if (text.length === IDENTITY_LENGTH) void checkLightEdition(text);
        }
        setIsRefused(false);
        setNricValue(text);
        debouncedValidateNric(text, setNricErrors);
      },
      mobileNumberChanged(digits: string) {
        if (hasAccountError.current) setNricErrors(undefined);
        hasAccountError.current = false;
        setIsRefused(false);
        setMobileNumberValue(digits);
        debouncedValidateMobileNumber(digits, setMobileNumberErrors);
      },
      async submitBtnHandler() {
        FullScreenLoader.show();
        debouncedValidateMobileNumber.flush();
        debouncedValidateNric.flush();
        setIsRefused(true);
        await sendCode({nric: nricValue, mobileNumber: mobileNumberValue});
      },
    },
  };
}
