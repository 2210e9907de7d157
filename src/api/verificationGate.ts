// A logged-in user must be verified through Singpass and have accepted the current terms before
// using the main stack. The gate runs at launch, after login and on every return to the app.
import {KTLRNLogger} from '../core/logger';
import {NavigationService} from '../core/navigationService';
import {Navigation, type RouteName} from '../core/routeNames';
import {SingpassUserFlow, UserTnCFlow} from '../core/sharedTypes';
import {AsyncStorageUtils, StorageKeys} from '../core/storage';
import {
  AuthenticationError,
  InternalServerError,
  NetworkError,
  SystemMaintenanceError,
  TimeoutError,
} from './errors';
import {watchForPages} from './failureRouting';
import {AuthorizedHttpClient} from './httpClient';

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
    const {data} = await new AuthorizedHttpClient().get<VerifiedStatus>('/users/verified-status');
    await AsyncStorageUtils.setObject(StorageKeys.USER_VERIFIED_STATUS, data);
    return !!data?.isSingpassVerified;
  } catch (error) {
    KTLRNLogger.error('Brisko', {message: 'Failed to get user verified status', error});
    throw error;
  }
}

export const verificationGate = {
  isAllowedScreenForUnverifiedUsers: (route: string): boolean => openToUnverifiedUsers.has(route),

  clearCachedUserVerifiedStatus: () => AsyncStorageUtils.removeObject(StorageKeys.USER_VERIFIED_STATUS),

  /** Never fails: whoever can't be checked counts as not verified. */
  isUserVerifiedBySingpass: (): Promise<boolean> => askWhetherVerified().catch(() => false),

  fetchUserTnCAcknowledgementStatus: () =>
    new AuthorizedHttpClient().get<TermsStatus | ''>('/users/terms-and-conditions/acknowledgement'),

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

  /** Opens the target when the user owes nothing, else the screen where it is settled. */
  async validateUserStatusAndNavigateTo(target?: RouteName): Promise<void> {
    // Maintenance and an ended login are neither the user's debt nor a fault to try again.
    const leadsToItsPage = watchForPages();
    let isVerified = false;
    try {
      isVerified = await askWhetherVerified();
    } catch (error) {
      if (await leadsToItsPage(error)) return;
    }
    if (!isVerified) {
      return NavigationService.navigate(Navigation.SingpassConsentScreen, {
        userFlow: SingpassUserFlow.VERIFY,
      });
    }
    let terms: TermsStatus;
    try {
      terms = await verificationGate.isUserTnCAcknowledgementRequired();
    } catch (error) {
      if (await leadsToItsPage(error)) return;
      const isNetworkError = error instanceof NetworkError || undefined;
      return NavigationService.navigate(Navigation.ErrorScreen, {isNetworkError});
    }
    if (terms.consentRequired || terms.showSummary) {
      const userFlow = terms.consentRequired ? UserTnCFlow.TNC_CONSENT : UserTnCFlow.TNC_SUMMARY;
      return NavigationService.navigate(Navigation.TnCSummaryScreen, {userFlow});
    }
    if (target) NavigationService.navigate(target);
  },
};
