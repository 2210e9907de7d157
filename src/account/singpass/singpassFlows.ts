/*
 * Holds what the screens of the Singpass flows have in common: their titles, their route
 * parameters and the ways out. The flow value travels along as a route parameter and decides the
 * title, and where cancelling leads. A refused save either stays on its page with a banner or
 * moves on to the error page, which gets the same flow value.
 */
import {Navigation} from '../../core/routeNames';
import type {ScreenNavigation} from '../../core/screenProps';
import type {ResetEntry} from '../../core/navigationService';
import {SingpassUserFlow} from '../../core/sharedTypes';
import {BFFErrorCodes, type ApiErrorBody} from '../../api/errorCodes';
import {BannerNotification} from '../../ui/overlays/banners';

/** Title of the navigation bar, by flow. */
export const SINGPASS_PAGE_TITLE_MAP = {
  [SingpassUserFlow.SIGNUP]: 'SingPassConsentScreen.NavbarTitle',
  [SingpassUserFlow.VERIFY]: 'SingPassConsentScreen.VerifyFlowNavbarTitle',
  [SingpassUserFlow.UPDATE]: 'SingPassConsentScreen.UpdateFlowNavbarTitle',
  [SingpassUserFlow.DEPENDENTS_AUTH]: 'SingPassConsentScreen.DependentFlowNavbarTitle',
} as const;

export interface SingpassValidationErrorParams {
  businessError: ApiErrorBody;
  userFlow?: SingpassUserFlow;
}

interface ConsentParams {
  userFlow: SingpassUserFlow;
  showBackButton?: boolean;
}

/**
 * Merges these routes into the app's own parameter list, so that the compiler checks them wherever
 * it is used. It has no effect at run time.
 */
declare module '../../core/screenProps' {
  interface RouteParams {
    SingpassConsentScreen: ConsentParams;
    SingpassUpdateConsentScreen: ConsentParams;
    SingpassDataUsageScreen: {userFlow: SingpassUserFlow};
    SingpassAuthScreen: {userFlow?: SingpassUserFlow};
    ChangeMobileNumberScreen: {userFlow: SingpassUserFlow};
    SingpassPersonalInformationScreen: {
      userFlow: SingpassUserFlow;
      authToken: string;
      state: string;
      isMobileNumberUpdateFlow: boolean;
    };
    SingpassValidationErrorScreen: SingpassValidationErrorParams;
  }
}

const consent = (userFlow: SingpassUserFlow): ResetEntry => ({
  routeName: Navigation.SingpassConsentScreen,
  params: {userFlow},
});

/**
 * The login page lies beneath the consent page, so going back from there ends at the login.
 */
export const signUpStart: ResetEntry[] = [{routeName: Navigation.Login}, consent(SingpassUserFlow.SIGNUP)];

interface LeaveFlow {
  userFlow: SingpassUserFlow | undefined;
  navigation: ScreenNavigation;
  resetNavigation: (entries: ResetEntry[]) => void;
  /** Screens of the update flow that lie above the page where it began. */
  screensToClose: number;
}

/** Back to where the flow began. */
export function leaveSingpassFlow({userFlow, navigation, resetNavigation, screensToClose}: LeaveFlow): void {
  // Sign-up, verification and dependents rebuild the stack, so it doesn't matter how many screens
  // are open. An update, or a missing flow, closes screens by count instead, and screensToClose
  // must match what was opened above the start.
  if (userFlow === SingpassUserFlow.SIGNUP) resetNavigation(signUpStart);
  else if (userFlow === SingpassUserFlow.VERIFY) resetNavigation([consent(SingpassUserFlow.VERIFY)]);
  else if (userFlow === SingpassUserFlow.DEPENDENTS_AUTH) {
    resetNavigation([{routeName: Navigation.BottomTab}, {routeName: Navigation.DependentsList}]);
  } else navigation.pop(screensToClose);
}

/** The back end refused to save the reviewed record. Once the Singpass login has ended, only a new one helps. */
export function showRefusedSave(
  {businessError, userFlow}: SingpassValidationErrorParams,
  navigate: ScreenNavigation['navigate'],
): void {
  // With any other code the reviewed record stays open under the banner, and the user can try
  // again from there.
  if (businessError.code !== BFFErrorCodes.SINGPASS_STATE_MISMATCH_ERROR) {
    return BannerNotification.genericError();
  }
  navigate(Navigation.SingpassValidationErrorScreen, {businessError, userFlow});
}
