/*
 * Maps the route names of sign-up, one-time codes, Singpass, help and terms to their screens. Each
 * value is a function that hands back the component, so an import is read when the function is
 * called, not while the table is built. That matters if a screen's module leads back to this one
 * through its imports: a direct reference could be read before it is set.
 */
import {Navigation} from '../core/routeNames';
import type {ScreenTable} from '../core/screenProps';
import {SingpassConsentScreen} from './singpass/SingpassConsentScreen';
import {OtpScreen} from './otp/OtpScreen';
import {SignUpScreen} from './signUp/SignUpScreen';
import {AccountLockedScreen} from './AccountLockedScreen';
import {LoggedOutScreen} from './LoggedOutScreen';
import {GetHelpScreen} from './help/GetHelpScreen';
import {ChangeMobileNumberScreen} from './help/ChangeMobileNumberScreen';
import {ContactUsScreen} from './help/ContactUsScreen';
import {SingpassDataUsageScreen} from './singpass/SingpassDataUsageScreen';
import {SingpassAuthScreen} from './singpass/SingpassAuthScreen';
import {SingpassPersonalInformationScreen} from './singpass/SingpassPersonalInformationScreen';
import {SingpassValidationErrorScreen} from './singpass/SingpassValidationErrorScreen';
import {SingpassSessionExpiredScreen} from './singpass/SingpassSessionExpiredScreen';
import {SingpassUpdateSuccessScreen} from './singpass/SingpassUpdateSuccessScreen';
import {
  SingpassPrimaryInformationScreen,
  SingpassPrimaryInfoReadOnlyScreen,
} from './singpass/primaryInformationScreens';
import {TnCSummaryScreen} from './terms/TnCSummaryScreen';
import {TermsAndConditionsScreen} from './terms/TermsAndConditionsScreen';

/**
 * One function under two route names, so a change to SingpassConsentScreen shows under both.
 */
const consentScreen = () => SingpassConsentScreen;

// "Welcome" and "Login" stand in src/app/navigation/screens.ts, for starts begin there.
export const accountRoutes: ScreenTable = {
  // Its params are OtpRouteParams; opened without a flow flag, the screen treats the code as a
  // login.
  [Navigation.Otp]: () => OtpScreen,
  [Navigation.SignUp]: () => SignUpScreen,
  // Reached when the token exchange or a resend says the account is locked, and when a
  // registration's code is.
  [Navigation.AccountLocked]: () => AccountLockedScreen,
  [Navigation.LoggedOut]: () => LoggedOutScreen,

  [Navigation.GetHelp]: () => GetHelpScreen,
  [Navigation.ChangeMobileNumberScreen]: () => ChangeMobileNumberScreen,
  [Navigation.ContactUsScreen]: () => ContactUsScreen,

  [Navigation.SingpassConsentScreen]: consentScreen,
  [Navigation.SingpassUpdateConsentScreen]: consentScreen,
  [Navigation.SingpassDataUsageScreen]: () => SingpassDataUsageScreen,
  [Navigation.SingpassAuthScreen]: () => SingpassAuthScreen,
  [Navigation.SingpassPersonalInformationScreen]: () => SingpassPersonalInformationScreen,
  [Navigation.SingpassValidationErrorScreen]: () => SingpassValidationErrorScreen,
  // useOtpEffect comes here when a Singpass state mismatch can't be put down to an earlier try
  // that got no answer.
  [Navigation.SingpassSessionExpiredScreen]: () => SingpassSessionExpiredScreen,
  [Navigation.SingpassUpdateSuccessScreen]: () => SingpassUpdateSuccessScreen,
  [Navigation.SingpassPrimaryInformation]: () => SingpassPrimaryInformationScreen,
  [Navigation.SingpassPrimaryInfoReadOnly]: () => SingpassPrimaryInfoReadOnlyScreen,

  [Navigation.TnCSummaryScreen]: () => TnCSummaryScreen,
  [Navigation.TermsAndConditionsScreen]: () => TermsAndConditionsScreen,
};
