/*
 * Checks what a fresh dashboard record sets off outside the home page: banners, stored values,
 * calls to the app's state and the offer of a new tracker. Each test passes a small record through
 * reactTo, which runs the reactions against mocks and returns those mocks for inspection. Storage
 * is real enough to carry values between two calls within a test, and is emptied before the next
 * one.
 */
import {NavigationService} from '../core/navigationService';
import {AsyncStorageUtils, StorageKeys} from '../core/storage';
import {BannerNotification} from '../ui/overlays/banners';
import {DashboardDataStatus, type DashboardData} from './dashboardData';
import {DISMISSED_SESSION_KEY, reactToFreshRecord, type Surroundings} from './dashboardReactions';

const {OK, ERROR} = DashboardDataStatus;
const tracker = (deviceId: string) => ({softPairedTracker: {deviceId, name: 'New', model: 'RUDIV4'}});
const session = {id: '7301', eventId: 'e', sessionId: 's', eventName: 'Zumba', startTime: '', dateLabel: ''};

let complain: jest.SpyInstance;

/**
 * Builds fresh mocks on every call, so a second call in the same test counts its navigations from
 * zero.
 */
async function reactTo(record: DashboardData, isNewTrackerOfferedByTabBar = false) {
  const appState = {
    setHasTrackerDataReady: jest.fn(),
    setUnreadMessagesCount: jest.fn(),
    setAppointmentBookingTogglesConfiguration: jest.fn(),
    setIsUserGAQFit: jest.fn(),
    setRewardsCategoriesSummary: jest.fn(),
  };
  const navigate = jest.fn();
  const setSessionToRate = jest.fn();
  reactToFreshRecord(record, {
    appState: appState as Partial<Surroundings['appState']> as Surroundings['appState'],
    navigation: {navigate, isFocused: () => true},
    setSessionToRate,
    isNewTrackerOfferedByTabBar,
  });
  // The reactions return nothing to wait for, though some of them read storage first. A turn of
  // the timer lets these finish before the mocks are looked at.
  await new Promise(resolve => setTimeout(resolve, 0));
  return {...appState, navigate, setSessionToRate};
}

beforeEach(async () => {
  // A new tracker is offered only while HomeScreen is on top, so the current route is given that
  // name.
  jest.spyOn(NavigationService, 'currentRoute').mockReturnValue({key: 'home-1', name: 'HomeScreen'});
  complain = jest.spyOn(BannerNotification, 'genericError').mockReturnValue(undefined);
  // The id of the last offered tracker and the dismissed session are kept in storage and would
  // otherwise decide the outcome of the next test.
  await AsyncStorageUtils.removeKeys(await AsyncStorageUtils.allKeys());
});

test.each([
  ['zestCoins', 'Error loading your Zestcoins. Please check again later.'],
  ['activeRewardsCount', 'Error loading your Rewards. Please check again later.'],
  ['unreadMessagesCount', 'Pull to refresh your new messages'],
])('a failed %s section is told, and no other', async (section, text) => {
  await reactTo({[section]: {status: ERROR}});
  expect(complain.mock.calls).toEqual([[text]]);
});

// Zero is a real count and replaces the 5, while null, a failed section and a missing one leave it
// alone.
test.each([
  [{status: OK, data: 23}, '23'],
  [{status: OK, data: 0}, '0'],
  [{status: OK, data: null}, '5'],
  [{status: ERROR}, '5'],
  [undefined, '5'],
])('of 5 known unread messages, %j leaves %s', async (unreadMessagesCount, expected) => {
  await AsyncStorageUtils.setObject(StorageKeys.UNREAD_MESSAGES_COUNT, 5);
  const {setUnreadMessagesCount} = await reactTo({unreadMessagesCount});
  expect(await AsyncStorageUtils.getText(StorageKeys.UNREAD_MESSAGES_COUNT)).toBe(expected);
  // An expected '5' means nothing was written, so the app's state must not have been called
  // either.
  expect(setUnreadMessagesCount.mock.calls).toEqual(expected === '5' ? [] : [[Number(expected)]]);
});

// Ids that a conversion to numbers would change: '0012' would become 12 and '12E4' 120000, and the
// longest would lose digits. The stored id would then no longer match, and the offer would come
// again.
test.each(['9001', '0012', '12E4', '12345678901234567890'])(
  'the new tracker %s is offered once',
  async id => {
    expect((await reactTo(tracker(id))).navigate).toHaveBeenCalledTimes(1);
    expect((await reactTo(tracker(id))).navigate).not.toHaveBeenCalled();
    // One id is remembered, that of the last offer, so a different tracker is offered at once.
    expect((await reactTo(tracker('another'))).navigate).toHaveBeenCalledTimes(1);
  },
);

test('the tab bar’s own sheet takes over the offer of a new tracker', async () => {
  const {navigate, setHasTrackerDataReady} = await reactTo(tracker('9001'), true);
  expect(navigate).not.toHaveBeenCalled();
  expect(setHasTrackerDataReady).toHaveBeenCalledWith(true);
});

// The session in the record has the id 7301. Dismissing that one yields null, while a dismissed
// 7300 leaves the session to be rated.
test.each([
  ['7301', null],
  ['7300', session],
])('after session %s was dismissed', async (dismissed, expected) => {
  await AsyncStorageUtils.setObject(DISMISSED_SESSION_KEY, dismissed);
  const {setSessionToRate} = await reactTo({sessionToRate: session});
  expect(setSessionToRate).toHaveBeenCalledWith(expected);
});
