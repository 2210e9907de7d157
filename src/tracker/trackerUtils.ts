// What sync controls say: when the tracker was last synced, how the sync stands, what the button does.
import {AppConfig} from '../core/appConfig';
import {convertToDefaultZoneWithFormat, dayjs, ISO_DATE} from '../core/dates';
import {TRACKER_STATE} from '../core/sharedTypes';
import {translate} from '../i18n/i18n';
import {COMMON, TRACKER_MANAGEMENT} from '../i18n/namespaces';
import {Alert} from '../native/alert';
import {platformUtils} from '../native/platform';
import type {ActiveTracker} from './activeTracker';
import {parseTrackerSyncingMode, TrackerSyncingMode} from './syncingMode';
import type {TrackerModelInfo} from './trackerApi';
import {SyncLinkButtonText, SyncStatusText, TrackerModels} from './vocabulary';

const SINGAPORE_MINUTES = 8 * 60;

/** Today's time, or how many days ago. A sync on a later day, by a clock that goes ahead, counts as today's. */
export function formatDate(lastSyncedAt: string, now = Date.now()): {time: string; isToday: boolean} {
  // Takes the calendar date in the default zone and reads it as midnight UTC, so the difference
  // counts dates, not spans of 24 hours, and summer time on the phone can't shift it: 23:59:59
  // yesterday is one day ago at 18:00 today.
  const dayOf = (instant: string | number) => dayjs.utc(convertToDefaultZoneWithFormat(instant, ISO_DATE));
  const daysAgo = dayOf(now).diff(dayOf(lastSyncedAt), 'day');
  if (daysAgo > 0) return {time: String(daysAgo), isToday: false};
  // Compares offsets, not zone names: a phone in Perth, also 480 minutes ahead of UTC, gets no
  // "(SGT)", while one in London does. The time itself is in the default zone either way.
  const isPhoneElsewhere = dayjs(now).utcOffset() !== SINGAPORE_MINUTES;
  const time = convertToDefaultZoneWithFormat(lastSyncedAt, 'h:mm A');
  return {time: isPhoneElsewhere ? `${time} (SGT)` : time, isToday: true};
}

/** For the translation of home's texts. */
export function getTraslatedDateForTracker(lastSyncedAt: string): string {
  const {time, isToday} = formatDate(lastSyncedAt);
  // The $t(...) parts are nested keys that i18next fills in when the whole string is translated;
  // shown untranslated, they would appear literally.
  const updated = '$t(Home-DailyProgress-Label-Updated)';
  if (isToday) return `${updated} $t(Home-DailyProgress-Label-Today), ${time}`;
  const unit = time === '1' ? 'DayAgo' : 'DaysAgo';
  return `${updated} ${time} $t(Home-DailyProgress-Label-${unit})`;
}

export const isInErrorTrackerState = (state: TRACKER_STATE): boolean =>
  state === TRACKER_STATE.ERROR_TRACKER_NOT_FOUND || state === TRACKER_STATE.ERROR_GENERIC;

export interface SyncInfo {
  /** A key of home's texts, or such a text with keys in it. */
  statusText: string;
  /**
   * A key from getSyncStatusBarInfo, but finished text from the two soft-paired functions, so the
   * caller must know which one it asked before translating.
   */
  actionLinkText: string;
}

/**
 * Needs an entry for each mode, as the idle case looks its text up without a fallback. A tracker
 * with deviceIndex 2, registered at 10:00:00 and last synced at 09:59:59, gets
 * SYNC_NEW_TRACKER_NOW.
 */
const idleActions = {
  [TrackerSyncingMode.READY_FOR_FIRST_TRACKER_INITIAL_SYNC]: SyncLinkButtonText.NO_LAST_SYNC,
  [TrackerSyncingMode.READY_FOR_SUCCESSIVE_TRACKER_INITIAL_SYNC]: SyncLinkButtonText.SYNC_NEW_TRACKER_NOW,
  [TrackerSyncingMode.READY_FOR_SUBSEQUENT_SYNC]: SyncLinkButtonText.SYNC_NOW,
};

/** For home, which translates both texts. */
export function getSyncStatusBarInfo(state: TRACKER_STATE, tracker?: ActiveTracker | null): SyncInfo {
  // Without a tracker both texts are empty in whatever state, errors included.
  if (!tracker) return {statusText: '', actionLinkText: ''};
  const lastSync = tracker.lastSyncedAt ? getTraslatedDateForTracker(tracker.lastSyncedAt) : '';
  const {TRY_AGAIN, SYNCING} = SyncLinkButtonText;
  switch (state) {
    case TRACKER_STATE.IDLE:
      return {statusText: lastSync, actionLinkText: idleActions[parseTrackerSyncingMode(tracker)]};
    case TRACKER_STATE.SYNCING:
      return {statusText: lastSync, actionLinkText: SYNCING};
    case TRACKER_STATE.ERROR_TRACKER_NOT_FOUND:
      return {statusText: SyncStatusText.TRACKER_NOT_FOUND, actionLinkText: TRY_AGAIN};
    case TRACKER_STATE.ERROR_GENERIC:
      return {statusText: SyncStatusText.GENERIC_ERROR, actionLinkText: TRY_AGAIN};
    default:
      return {statusText: 'UNKNOWN', actionLinkText: 'UNKNOWN'};
  }
}

/**
 * The two keys belong to different namespaces: start is looked up in TRACKER_MANAGEMENT, again in
 * COMMON.
 */
interface SyncBarTexts {
  start:
    | 'UpdateFitnessTracker-Label-SyncCurrentDevice'
    | 'ChangeToANewMVLFitnessTracker-SyncCurrentFitnessTracker-CTA';
  again: 'Global-CTA-TryAgain' | 'Global-CTA-SyncAgain';
}

/** The action text comes translated, the status text as a key of home's texts. */
const syncBarInfo =
  ({start, again}: SyncBarTexts) =>
  (state: TRACKER_STATE, isSyncCompleted: boolean): SyncInfo => {
    // Translated on each call: syncBarInfo itself runs as the module loads, and a text fetched
    // there would stay in the language of that moment.
    const tryAgain = translate(again, {ns: COMMON});
    switch (state) {
      case TRACKER_STATE.SYNCING:
        return {
          statusText: SyncStatusText.EMPTY,
          actionLinkText: translate(SyncLinkButtonText.SYNCING, {ns: COMMON}),
        };
      case TRACKER_STATE.ERROR_TRACKER_NOT_FOUND:
        return {statusText: SyncStatusText.TRACKER_NOT_FOUND, actionLinkText: tryAgain};
      case TRACKER_STATE.ERROR_GENERIC:
        return {statusText: SyncStatusText.GENERIC_ERROR, actionLinkText: tryAgain};
      default: {
        // A completed sync shows only in IDLE. A state not named above also lands here and gets
        // the start text, where getSyncStatusBarInfo would answer UNKNOWN.
        const isDone = isSyncCompleted && state === TRACKER_STATE.IDLE;
        const text = isDone ? 'UpdateFitnessTracker-Label-SyncCompleted' : start;
        return {
          statusText: SyncStatusText.EMPTY,
          actionLinkText: translate(text, {ns: TRACKER_MANAGEMENT}),
        };
      }
    }
  };

export const getSoftPairedSyncInfo = syncBarInfo({
  start: 'UpdateFitnessTracker-Label-SyncCurrentDevice',
  again: SyncLinkButtonText.TRY_AGAIN,
});
/** For the sheet over the tabs. */
export const getSoftPairedSyncInfoV2 = syncBarInfo({
  start: 'ChangeToANewMVLFitnessTracker-SyncCurrentFitnessTracker-CTA',
  again: SyncLinkButtonText.SYNC_AGAIN,
});

/** Whoever isn't eligible for sleep tracking misses nothing. */
export function isSleepCompatibleTracker(
  model: string,
  models: readonly TrackerModelInfo[] | null | undefined,
  isSleepEligible: boolean,
): boolean {
  if (!isSleepEligible) return true;
  const matches = (models ?? []).filter(
    ({trackerModel, isSleepSupported}) => trackerModel === model && isSleepSupported === true,
  );
  // Exactly one supporting entry is required: no entry, a null list or the same model listed twice
  // as supporting sleep all give false.
  if (matches.length !== 1) return false;
  // Apple Health and Fitbit need their toggle as well as the list. It is compared as a string, so
  // only the exact 'true' switches it on.
  if (model === TrackerModels.HEALTH_KIT) return AppConfig.healthkitSleepDataToggle === 'true';
  if (model === TrackerModels.FITBIT) return AppConfig.fitbitSleepDataToggle === 'true';
  return true;
}

const bluetoothOffTexts = {
  ios: {
    title: 'Turn on your Bluetooth',
    message: 'To allow Tavr to scan for your tracker,  Bluetooth needs to be turned on ',
  },
  android: {title: 'Turn on Bluetooth', message: 'You will need bluetooth to sync your tracker.'},
};

/** In English in every language. */
export function alertBluetoothOffError(): void {
  const {title, message} = bluetoothOffTexts[platformUtils.isiOS() ? 'ios' : 'android'];
  // With cancelable false, Android closes the alert by its button alone, not by the back key or a
  // tap outside.
  Alert.alert(title, message, [{text: 'OK'}], {cancelable: false});
}
