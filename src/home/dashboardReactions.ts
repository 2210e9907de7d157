// What a freshly fetched dashboard record changes elsewhere: in the app-wide state, in storage, and by
// a banner or a screen. Nothing of this happens for the stored copy.
import type {AppStateSetters} from '../core/appState';
import {Navigation} from '../core/routeNames';
import type {ScreenNavigation} from '../core/screenProps';
import {AsyncStorageUtils, remember, StorageKeys} from '../core/storage';
import {isOnTop} from '../api/presence';
import {handleSleepPermissionPrompt} from '../tracker/sleepPermissionPrompt';
import {BannerNotification} from '../ui/overlays/banners';
import {DashboardDataStatus, type DashboardData, type SessionToRate} from './dashboardData';

/** Written by the rating sheet. Outlives the login. */
export const DISMISSED_SESSION_KEY = 'DISMISS_SESSION_ATTENDANCE_FEEDBACK';

const {ERROR} = DashboardDataStatus;

export interface Surroundings {
  appState: AppStateSetters;
  navigation: Pick<ScreenNavigation, 'navigate' | 'isFocused'>;
  setSessionToRate: (session: SessionToRate | null) => void;
  /** The tab bar has a sheet of its own for a newly issued tracker. */
  isNewTrackerOfferedByTabBar: boolean;
}

export function reactToFreshRecord(record: DashboardData, surroundings: Surroundings): void {
  const {appState, navigation, setSessionToRate, isNewTrackerOfferedByTabBar} = surroundings;

  // Whoever has gone on hears of it when they come back: home then asks again.
  const tellFailure = (text: string) => {
    if (navigation.isFocused()) BannerNotification.genericError(text);
  };

  // These wait for the phone's storage. A failure of one touches nothing else.
  void Promise.allSettled([
    sessionToRateOf(record).then(setSessionToRate),
    countUnreadMessages(record, appState, tellFailure),
    handleSleepPermissionPrompt(record.trackerInfo),
    isNewTrackerOfferedByTabBar ? appState.setHasTrackerDataReady(true) : offerNewTracker(record, navigation),
  ]);

  // In English in every language.
  if (record.zestCoins?.status === ERROR)
    tellFailure('Error loading your Zestcoins. Please check again later.');
  if (record.activeRewardsCount?.status === ERROR)
    tellFailure('Error loading your Rewards. Please check again later.');

  const {appointmentBookingTogglesConfiguration: bookingToggles} = record;
  if (bookingToggles) appState.setAppointmentBookingTogglesConfiguration(bookingToggles);
  const isUserFit = record.integratedDashboardConfiguration?.isUserFit;
  if (isUserFit !== undefined) appState.setIsUserGAQFit(isUserFit);
  appState.setRewardsCategoriesSummary(record.rewardsCategoriesSummary?.data ?? []);
}

async function sessionToRateOf({sessionToRate}: DashboardData): Promise<SessionToRate | null> {
  if (!sessionToRate) return null;
  const dismissed = await AsyncStorageUtils.getText(DISMISSED_SESSION_KEY);
  return dismissed === String(sessionToRate.id) ? null : sessionToRate;
}

async function countUnreadMessages(
  {unreadMessagesCount}: DashboardData,
  appState: AppStateSetters,
  tellFailure: (text: string) => void,
) {
  if (unreadMessagesCount?.status === ERROR) return tellFailure('Pull to refresh your new messages');
  const count = unreadMessagesCount?.data;
  if (count === undefined || count === null) return;
  await remember(StorageKeys.UNREAD_MESSAGES_COUNT, count);
  appState.setUnreadMessagesCount(count);
}

/** Each new tracker is offered once. Whoever has left home meanwhile is offered it on their return. */
async function offerNewTracker(
  {softPairedTracker, trackerInfo: currentTracker}: DashboardData,
  {navigate}: Surroundings['navigation'],
) {
  if (!softPairedTracker) return;
  const offered = await AsyncStorageUtils.getText(StorageKeys.SOFT_PAIRED_TRACKER_ID);
  const id = String(softPairedTracker.deviceId);
  if (id === offered || !isOnTop(Navigation.HomeScreen)) return;
  navigate(Navigation.ConnectSoftPairedTrackerScreen, {currentTracker, softPairedTracker});
  await remember(StorageKeys.SOFT_PAIRED_TRACKER_ID, id);
}
