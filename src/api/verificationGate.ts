// A logged-in user must be verified through Singpass and have accepted the current terms before
// using the main stack. The gate runs at launch, after login and on every return to the app.
import {KTLRNLogger} from '../core/logger';
import {NavigationService} from '../core/navigationService';
import {Navigation, type RouteName} from '../core/routeNames';
import {SingpassUserFlow, UserTnCFlow} from '../core/sharedTypes';
import {AsyncStorageUtils, remember, StorageKeys} from '../core/storage';
import {BottomModalBox} from '../ui/overlays/BottomModalBox';
import {
  AuthenticationError,
  InternalServerError,
  NetworkError,
  SystemMaintenanceError,
  TimeoutError,
} from './errors';
import {watchForPages} from './failureRouting';
import {client} from './httpClient';

export interface VerifiedStatus {
  isSingpassVerified: boolean;
}

export interface TermsStatus {
  /** New terms ask for consent. */
  consentRequired?: boolean;
  /** A summary of changed terms asks to be read. */
  showSummary?: boolean;
}

const openToUnverifiedUsers = new Set<string>([
  Navigation.SingpassConsentScreen,
  Navigation.ChangeLanguageScreen,
  Navigation.SingpassAuthScreen,
  Navigation.SingpassDataUsageScreen,
  Navigation.SingpassPersonalInformationScreen,
  Navigation.TnCSummaryScreen,
  Navigation.TermsAndConditionsScreen,
  Navigation.SingpassValidationErrorScreen,
  Navigation.Otp,
  Navigation.Login,
  Navigation.LoggedOut,
  Navigation.Welcome,
  Navigation.AccountLocked,
  Navigation.MaintenanceScreen,
  Navigation.ErrorScreen,
]);

/** A stored "verified" is believed; anything else is asked anew. */
async function askWhetherVerified(): Promise<boolean> {
  try {
    const stored = await AsyncStorageUtils.getObject<VerifiedStatus>(StorageKeys.USER_VERIFIED_STATUS);
    if (stored?.isSingpassVerified === true) return true;
    const {data} = await client().get<VerifiedStatus>('/users/verified-status');
    await remember(StorageKeys.USER_VERIFIED_STATUS, data);
    return !!data?.isSingpassVerified;
  } catch (error) {
    KTLRNLogger.error('Brisko', {message: 'Failed to get user verified status', error});
    throw error;
  }
}

/** The screen where the user settles what is still open, with its parameters. */
async function findDebt(): Promise<Parameters<typeof NavigationService.reset> | undefined> {
  if (!(await askWhetherVerified())) {
    return [Navigation.SingpassConsentScreen, {userFlow: SingpassUserFlow.VERIFY}];
  }
  const {consentRequired, showSummary} = await verificationGate.isUserTnCAcknowledgementRequired();
  if (!consentRequired && !showSummary) return undefined;
  const userFlow = consentRequired ? UserTnCFlow.TNC_CONSENT : UserTnCFlow.TNC_SUMMARY;
  return [Navigation.TnCSummaryScreen, {userFlow}];
}

export const verificationGate = {
  isAllowedScreenForUnverifiedUsers: (route: string): boolean => openToUnverifiedUsers.has(route),

  clearCachedUserVerifiedStatus: () => AsyncStorageUtils.removeObject(StorageKeys.USER_VERIFIED_STATUS),

  /** Never fails: whoever can't be checked counts as not verified. */
  isUserVerifiedBySingpass: (): Promise<boolean> => askWhetherVerified().catch(() => false),

  fetchUserTnCAcknowledgementStatus: () =>
    client().get<TermsStatus | ''>('/users/terms-and-conditions/acknowledgement'),

  /** Fails with `NetworkError`, `InternalServerError` or one of the two errors that have a page of their own. */
  async isUserTnCAcknowledgementRequired(): Promise<TermsStatus> {
    try {
      const {data} = await verificationGate.fetchUserTnCAcknowledgementStatus();
      return data || {consentRequired: true, showSummary: true};
    } catch (error) {
      KTLRNLogger.error('Brisko', {message: 'Failed to get user TnC acknowledgement status', error});
      if (error instanceof AuthenticationError || error instanceof SystemMaintenanceError) throw error;
      const isNetworkFailure =
        error instanceof NetworkError ||
        error instanceof TimeoutError ||
        (error instanceof Error && error.message === 'Network Error');
      throw isNetworkFailure
        ? new NetworkError('Network Error occured')
        : new InternalServerError('Something went wrong');
    }
  },

  /**
   * Opens the target when the user owes nothing, else the screen where it is settled. Without a target the
   * user is in the middle of something: then a question that fails moves nobody.
   */
  async validateUserStatusAndNavigateTo(target?: RouteName): Promise<void> {
    const leadsToItsPage = watchForPages();
    try {
      const debt = await findDebt();
      if (debt) {
        // A sheet of the page that was open would cover it.
        BottomModalBox.hideModal();
        // Nor may the pages of the login lie under it: the code that saving asks for would open in theirs.
        NavigationService.reset(...debt);
      } else if (target) NavigationService.navigate(target);
    } catch (error) {
      // Maintenance and an ended login are neither the user's debt nor a fault to try again.
      if ((await leadsToItsPage(error)) || !target) return;
      const isNetworkError = error instanceof NetworkError || error instanceof TimeoutError || undefined;
      NavigationService.navigate(Navigation.ErrorScreen, {isNetworkError});
    }
  },
};
