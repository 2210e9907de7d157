import type {ResultScreenParams} from '../../ui/page/ResultScreen';

type Go = () => void;

/** What the one-time-password screen needs; the flags choose the flow, none of them means login. */
export interface OtpRouteParams {
  otpToken: string;
  /** How many more codes may be asked for; missing when the back end doesn't say. */
  resendRemaining?: number;
  mobileNumber?: string;
  nric?: string;
  isRegistrationFlow?: boolean;
  isSingpassRegistrationFlow?: boolean;
  /** Together with the Singpass registration: the account's mobile number changes. */
  isMobileNumberUpdateFlow?: boolean;
  isElevateSessionFlow?: boolean;
  userId?: string;
  isSingpassVerified?: boolean;
  state?: string;
  userName?: string;
  dateOfBirth?: string;
  yearOfBirth?: string;
  postalCode?: string;
  gender?: string;
  address?: string;
  unitNo?: string;
  maritalStatus?: string;
  ethnicity?: string;
  email?: string;
  emergencyContactNumber?: string;
  termsAndConditionsConsent?: boolean;
  termsAndConditionsId?: string;
  /** Sends the protected request again once the session is elevated. Resolves with its outcome handled. */
  recallFunc?: (closeOtpScreen: Go) => Promise<void>;
  overrideNavParamFuncWhenAccLocked?: OverrideLockedOutPage;
  overrideBackButtonAction?: Go;
}

export type OverrideLockedOutPage = (page: ResultScreenParams) => ResultScreenParams;

declare module '../../core/screenProps' {
  interface RouteParams {
    Otp: OtpRouteParams;
  }
}
