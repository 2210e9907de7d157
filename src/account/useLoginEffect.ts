/*
 * Runs the login form: it asks for a one-time code and opens the code page with the challenge and
 * the typed account. While the identity number is typed, one of full length is also looked up for
 * the light edition, and a hit is kept in `lightNric`, where the field's own check finds it.
 * Refusals of the code are turned into a page, a banner or marks on both fields.
 */
import {useState} from 'react';
import {CustomerService} from '../core/customerService';
import {Navigation} from '../core/routeNames';
import {useScreenNavigation} from '../core/screenProps';
import {removeSpaces} from '../core/text';
import {BFFErrorCodes, isBusinessRejection} from '../api/errorCodes';
import {usePostApiEffect} from '../api/usePostApiEffect';
import {userService} from '../api/userService';
import {USER_MANAGEMENT} from '../i18n/namespaces';
import {useTranslation} from '../i18n/useTranslation';
import {useFields} from '../ui/inputs/useFields';
import {BannerNotification} from '../ui/overlays/banners';
import {fieldMessage} from './fieldMessage';
import {mobileNumberValidator, nricValidator} from './validators';

/** Why no code was sent. The flags are read for truth, in this order. */
interface AccountStateError {
  accountLocked?: unknown;
  accountSuspended?: unknown;
  accountWithdrawn?: unknown;
  accountDeceased?: unknown;
  authentication?: unknown;
  nric?: unknown;
  mobileNumber?: unknown;
  message?: string;
}

/**
 * The first flag that is set decides, so a suspended account with a wrong number is reported as
 * suspended. Locked accounts are dealt with before this is called. Undefined leaves the fields
 * unmarked.
 */
function accountStateMessage(refusal: AccountStateError) {
  if (refusal.accountSuspended) return 'LoginScreen-Error-AccountSuspended';
  if (refusal.accountWithdrawn) return 'LoginScreen-Error-AccountWithdrawn';
  if (refusal.accountDeceased) return 'LoginScreen-Error-AccountDeactivated';
  const isWrongInput = refusal.authentication || refusal.nric || refusal.mobileNumber;
  return isWrongInput ? 'LoginScreen-Error-InvalidNRICMobile' : undefined;
}

const IDENTITY_LENGTH = 9;
/** Marks a field whose message stands below the other one. */
const MARKED = [' '];

/** The answer names the number that it is about: by then, the field may hold another. */
async function askForEdition(nric: string) {
  try {
    const {data} = await userService.isVeroZivoUser(nric);
    return {data: {nric, isLight: !!data?.isVeroZivoUser, isRefused: false}};
  } catch (failure) {
    // A business rejection is an answer; other failures, such as a lost connection, are thrown on
    // to the caller.
    if (!isBusinessRejection(failure)) throw failure;
    const isLight = failure.error.code === BFFErrorCodes.ZT_USER_ERROR_CODE;
    // `isRefused` is true just for the one code that marks a light user; other rejections count as
    // an ordinary user.
    return {data: {nric, isLight, isRefused: isLight}};
  }
}

export function useLoginEffect() {
  const {t} = useTranslation(USER_MANAGEMENT);
  const navigation = useScreenNavigation();
  const [lightNric, setLightNric] = useState<string>();
  const lightEditionMessage = t('SignIn-BannerError-TavrinLiteUser', {hotline: CustomerService.HOTLINE});

  const form = useFields(
    {
      nric: {
        clean: removeSpaces,
        // The message holds while the field still has the number that was looked up; once it is
        // edited, the ordinary check applies again.
        check: nric => (nric && nric === lightNric ? [lightEditionMessage] : nricValidator(nric)),
      },
      mobileNumber: {check: number => mobileNumberValidator(number)},
    },
    {say: messages => fieldMessage(t, messages), onSubmit: account => void sendCode(account)},
  );

  const [checkEdition] = usePostApiEffect(askForEdition, {
    didReceiveDataHandler({nric, isLight, isRefused}) {
      // A late answer for an earlier number is dropped, otherwise it would overwrite what is known
      // of the current one.
      if (nric !== form.values.nric) return;
      setLightNric(isLight ? nric : undefined);
      if (isRefused) BannerNotification.veroZivoGenericError(lightEditionMessage);
    },
  });

  const [sendCode] = usePostApiEffect(userService.sendLoginOTP, {
    showsLoader: true,
    didReceiveDataHandler(challenge) {
      if (!challenge) return BannerNotification.genericError();
      // The values are read for the code page before `reset` runs, so the order matters.
      navigation.navigate(Navigation.Otp, {...challenge, ...form.values});
      form.reset();
    },
    didReceiveBusinessErrorHandler(refusal: AccountStateError) {
      if (refusal.accountLocked) return navigation.navigate(Navigation.AccountLocked);
      const message = accountStateMessage(refusal);
      BannerNotification.genericError(message ? t(message) : refusal.message);
      // Anything else, such as too many codes, passes without a change of the fields.
      if (message) form.refuse({nric: MARKED, mobileNumber: [message]}, {isShared: true});
    },
  });

  const nricField = form.field('nric');
  return {
    nricField: {
      ...nricField,
      onChange(typed: string) {
        const nric = removeSpaces(typed);
        // Spaces go first: `S123 4567D` becomes `S1234567D`, which has nine characters and is
        // looked up. Input that leaves the number the same does not ask again.
        if (nric !== form.values.nric && nric.length === IDENTITY_LENGTH) void checkEdition(nric);
        nricField.onChange(nric);
      },
    },
    mobileNumberField: form.field('mobileNumber'),
    canSubmit: form.isValid,
    submit: form.submit,
  };
}
