/*
 * Pins down what the sync controls say and decide: how a last sync is dated, which sync is due,
 * the texts of status line and button, and which models follow sleep. Table rows feed the first
 * two tests; the others call the functions directly. Dates are compared with a fixed moment or the
 * shared tracker's registration, so the real clock decides nothing.
 */
import {AppConfig} from '../core/appConfig';
import {TRACKER_STATE} from '../core/sharedTypes';
import type {ActiveTracker} from './activeTracker';
import {parseTrackerSyncingMode, TrackerSyncingMode} from './syncingMode';
import {
  formatDate,
  getSoftPairedSyncInfo,
  getSoftPairedSyncInfoV2,
  getSyncStatusBarInfo,
  isSleepCompatibleTracker,
} from './trackerUtils';

const {IDLE, SYNCING, ERROR_GENERIC, ERROR_TRACKER_NOT_FOUND} = TRACKER_STATE;
/**
 * Has neither lastSyncedAt nor deviceIndex, so as it stands it counts as never synced.
 */
const tracker: ActiveTracker = {
  deviceId: '1',
  name: 'A',
  model: 'RUDIV3',
  registeredAt: '2026-06-01T10:00:00Z',
};

// People abroad read whose time it is.
test.each([
  {lastSync: '2026-06-10T15:05:00+08:00', time: '3:05 PM', isToday: true, zone: 'Asia/Singapore'},
  {lastSync: '2026-06-09T16:00:00Z', time: '12:00 AM (SGT)', isToday: true},
  {lastSync: '2026-06-10T15:05:00.123+08:00', time: '3:05 PM (SGT)', isToday: true},
  {lastSync: '2026-06-09T23:59:59+08:00', time: '1', isToday: false},
  {lastSync: '2026-06-06T08:00:00+08:00', time: '4', isToday: false},
  {lastSync: '2026-06-12T09:00:00+08:00', time: '9:00 AM (SGT)', isToday: true},
])('a sync of $lastSync reads $time', ({lastSync, zone = 'Europe/London', ...label}) => {
  takePhoneTo(zone);
  // Now is 18:00 on 10 June in Singapore. 16:00Z on the 9th is already midnight of the 10th there,
  // hence today, while 23:59:59 on the 9th is one day ago after only 18 hours.
  expect(formatDate(lastSync, Date.parse('2026-06-10T18:00:00+08:00'))).toEqual(label);
});

test.each([
  {what: 'none', tracker: undefined, mode: 0},
  {what: 'never synced', tracker, mode: 0},
  {what: 'a replacement', deviceIndex: 2, lastSyncedAt: '2026-06-01T09:59:59Z', mode: 1},
  {what: 'the same second', deviceIndex: 2, lastSyncedAt: '2026-06-01T10:00:00.900Z', mode: 2},
  {what: 'the first tracker', deviceIndex: 0, lastSyncedAt: '2026-05-01T10:00:00Z', mode: 2},
])('the sync that is due: $what', ({what, mode, ...changes}) => {
  // The word "none" is a switch as well as a title: under another title the row would get mode 0
  // too, but no longer cover the missing tracker.
  const source = what === 'none' ? undefined : {...tracker, ...changes};
  expect(TrackerSyncingMode[parseTrackerSyncingMode(source)]).toBe(TrackerSyncingMode[mode]);
});

test('sync controls say how the sync stands and what a press does', () => {
  // Gives [statusText, actionLinkText], in the order in which the function writes its keys.
  const home = (state: TRACKER_STATE, source?: ActiveTracker) =>
    Object.values(getSyncStatusBarInfo(state, source));
  expect(home(IDLE)).toEqual(['', '']);
  expect(home(IDLE, tracker)).toEqual(['', 'Global-CTA-NoLastSync']);
  expect(home(SYNCING, tracker)).toEqual(['', 'Global-CTA-Syncing']);
  expect(home(ERROR_GENERIC, tracker)).toEqual([
    'Home-DailyProgress-Error-SthWentWrong',
    'Global-CTA-TryAgain',
  ]);
  expect(home(9 as TRACKER_STATE, tracker)).toEqual(['UNKNOWN', 'UNKNOWN']);

  const actions = [IDLE, SYNCING, ERROR_TRACKER_NOT_FOUND].map(state => [
    getSoftPairedSyncInfo(state, false).actionLinkText,
    getSoftPairedSyncInfoV2(state, false).actionLinkText,
  ]);
  expect(actions).toEqual([
    ['Sync current fitness device', 'Sync current fitness tracker'],
    ['Syncing', 'Syncing'],
    ['Try again', 'Sync again'],
  ]);
  expect(getSoftPairedSyncInfo(IDLE, true).actionLinkText).toBe('Sync completed');
});

test('whether a model follows sleep matters only to those who may track it', () => {
  const models = ['RUDIV3', 'HealthKit', 'twice', 'twice'].map(trackerModel => ({
    trackerModel,
    isSleepSupported: true,
  }));
  const follows = (model: string, isEligible = true) => isSleepCompatibleTracker(model, models, isEligible);
  expect(['RUDIV3', 'HealthKit', 'twice', 'other'].map(model => follows(model))).toEqual([
    true,
    false,
    false,
    false,
  ]);
  expect(follows('other', false)).toBe(true);
  // Comes last, because the list above expects false for HealthKit with the toggle unmocked. The
  // mock is a string, as the code compares with 'true'.
  jest.spyOn(AppConfig, 'healthkitSleepDataToggle', 'get').mockReturnValue('true');
  expect(follows('HealthKit')).toBe(true);
});
