import {Navigation} from '../core/routeNames';
import type {ScreenTable} from '../core/screenProps';

const consentScreen = () => import('./singpass/SingpassConsentScreen').then(m => m.SingpassConsentScreen);

export const accountRoutes: ScreenTable = {
  [Navigation.Welcome]: () => import('./WelcomeScreen').then(m => m.WelcomeScreen),
  [Navigation.Login]: () => import('./LoginScreen').then(m => m.LoginScreen),
  [Navigation.Otp]: () => import('./otp/OtpScreen').then(m => m.OtpScreen),
  [Navigation.SignUp]: () => import('./signUp/SignUpScreen').then(m => m.SignUpScreen),
  [Navigation.AccountLocked]: () => import('./AccountLockedScreen').then(m => m.AccountLockedScreen),
  [Navigation.LoggedOut]: () => import('./LoggedOutScreen').then(m => m.LoggedOutScreen),

  [Navigation.GetHelp]: () => import('./help/GetHelpScreen').then(m => m.GetHelpScreen),
  [Navigation.ChangeMobileNumberScreen]: () =>
    import('./help/ChangeMobileNumberScreen').then(m => m.ChangeMobileNumberScreen),
  [Navigation.ContactUsScreen]: () => import('./help/ContactUsScreen').then(m => m.ContactUsScreen),

  [Navigation.SingpassConsentScreen]: consentScreen,
  [Navigation.SingpassUpdateConsentScreen]: consentScreen,
  [Navigation.SingpassDataUsageScreen]: () =>
    import('./singpass/SingpassDataUsageScreen').then(m => m.SingpassDataUsageScreen),
  [Navigation.SingpassAuthScreen]: () =>
    import('./singpass/SingpassAuthScreen').then(m => m.SingpassAuthScreen),
  [Navigation.SingpassPersonalInformationScreen]: () =>
    import('./singpass/SingpassPersonalInformationScreen').then(m => m.SingpassPersonalInformationScreen),
  [Navigation.SingpassValidationErrorScreen]: () =>
    import('./singpass/SingpassValidationErrorScreen').then(m => m.SingpassValidationErrorScreen),
  [Navigation.SingpassSessionExpiredScreen]: () =>
    import('./singpass/SingpassSessionExpiredScreen').then(m => m.SingpassSessionExpiredScreen),
  [Navigation.SingpassUpdateSuccessScreen]: () =>
    import('./singpass/SingpassUpdateSuccessScreen').then(m => m.SingpassUpdateSuccessScreen),
  [Navigation.SingpassPrimaryInformation]: () =>
    import('./singpass/primaryInformationScreens').then(m => m.SingpassPrimaryInformationScreen),
  [Navigation.SingpassPrimaryInfoReadOnly]: () =>
    import('./singpass/primaryInformationScreens').then(m => m.SingpassPrimaryInfoReadOnlyScreen),

  [Navigation.TnCSummaryScreen]: () => import('./terms/TnCSummaryScreen').then(m => m.TnCSummaryScreen),
  [Navigation.TermsAndConditionsScreen]: () =>
    import('./terms/TermsAndConditionsScreen').then(m => m.TermsAndConditionsScreen),
};
