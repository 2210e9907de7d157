// Names and storage of what the phone keeps between runs. Texts and numbers are stored plain and
// everything else as JSON text, so a text that looks like a number comes back as a number.
import {keyValueStore} from '../native/keyValueStore';
import {KTLRNLogger} from './logger';

export enum StorageKeys {
  CACHED_APP_META_INFO = 'CACHED_APP_META_INFO',
  APP_LANGUAGE = 'APP_LANGUAGE',
  PREFERENCE_CALENDAR = 'PREFERENCE_CALENDAR',
  TOTAL_ZEST_COINS = 'TOTAL_ZEST_COINS',
  UNREAD_MESSAGES_COUNT = 'UNREAD_MESSAGES_COUNT',
  USER_DEVICE_INFO = 'USER_DEVICE_INFO',
  DASHBOARD_DATA = 'DASHBOARD_DATA',
  SOFT_PAIRED_TRACKER_ID = 'SOFT_PAIRED_TRACKER_ID',
  LEADERBOARD_CHALLENGE_PROGRESS = 'LEADERBOARD_CHALLENGE_PROGRESS',
  USER_CONSENT_POP_UP_SHOWN = 'USER_CONSENT_POP_UP_SHOWN',
  USER_CONSENT_POP_UP_SHOWN_SLEEP_PERMISSION_MODAL = 'USER_CONSENT_POP_UP_SHOWN_SLEEP_PERMISSION_MODAL',
  USER_VERIFIED_STATUS = 'USER_VERIFIED_STATUS',
  LAST_AUTO_ENROLL_CHALLENGE_ATTEMPT = 'LAST_AUTO_ENROLL_CHALLENGE_ATTEMPT',
  GAQ_POP_UP_LAST_SHOWN_TIMESTAMP = 'GAQ_POP_UP_LAST_SHOWN_TIMESTAMP',
  APP_TOGGLES = 'APP_TOGGLES',
  QUICK_LINKS = 'QUICK_LINKS',
  SERIES_PROGRESS_BAR = 'SERIES_PROGRESS_BAR',
  REWARDS_CATEGORIES_SUMMARY = 'REWARDS_CATEGORIES_SUMMARY',
  GAQ_UNFIT_DAYS = 'GAQ_UNFIT_DAYS',
  FITBIT_LOGIN_BEGUN_AT = 'FITBIT_LOGIN_BEGUN_AT',
  /** What has been sent without an answer. It outlives a log-out, and ends when somebody else logs in. */
  UNSETTLED_ATTEMPTS = 'UNSETTLED_ATTEMPTS',
}

export const StorageKeyMap = {
  /** Removed at logout and after an app update. */
  UserKeys: [
    StorageKeys.PREFERENCE_CALENDAR,
    StorageKeys.TOTAL_ZEST_COINS,
    StorageKeys.UNREAD_MESSAGES_COUNT,
    StorageKeys.USER_DEVICE_INFO,
    StorageKeys.DASHBOARD_DATA,
    StorageKeys.SOFT_PAIRED_TRACKER_ID,
    StorageKeys.LEADERBOARD_CHALLENGE_PROGRESS,
    StorageKeys.USER_CONSENT_POP_UP_SHOWN,
    StorageKeys.LAST_AUTO_ENROLL_CHALLENGE_ATTEMPT,
    StorageKeys.GAQ_POP_UP_LAST_SHOWN_TIMESTAMP,
    StorageKeys.QUICK_LINKS,
    StorageKeys.SERIES_PROGRESS_BAR,
    StorageKeys.REWARDS_CATEGORIES_SUMMARY,
    StorageKeys.GAQ_UNFIT_DAYS,
    StorageKeys.FITBIT_LOGIN_BEGUN_AT,
  ],
  /** Kept through both, and for whoever logs in next. */
  AppKeys: [StorageKeys.CACHED_APP_META_INFO, StorageKeys.APP_LANGUAGE, StorageKeys.APP_TOGGLES],
};

keyValueStore.shareBetweenLogins(StorageKeyMap.AppKeys);

type StoreCallback<Value> = (error?: Error | null, value?: Value) => void;

function report<Value>(operation: Promise<Value>, callback?: StoreCallback<Value>): Promise<Value> {
  if (callback) operation.then(value => callback(null, value), callback);
  return operation;
}

export const AsyncStorageUtils = {
  async setObject(key: string, value: unknown, callback?: StoreCallback<void>): Promise<void> {
    const isPlain = typeof value === 'string' || typeof value === 'number';
    const text = isPlain ? String(value) : (JSON.stringify(value) ?? '');
    await report(keyValueStore.setItem(key, text), callback);
  },

  /** Null when nothing is stored; a text that isn't JSON comes back as it stands. */
  async getObject<Value>(key: string, callback?: StoreCallback<string | null>): Promise<Value | null> {
    const text = await report(keyValueStore.getItem(key), callback);
    if (!text) return null;
    try {
      return JSON.parse(text) as Value;
    } catch {
      return text as Value;
    }
  },

  /** As it was stored. For identifiers and other texts that must not turn into numbers. */
  getText: (key: string): Promise<string | null> => keyValueStore.getItem(key),

  removeObject: (key: string): Promise<void> => keyValueStore.removeItem(key),
  removeKeys: (keys: readonly string[]): Promise<void> => keyValueStore.multiRemove(keys),
  /** Those that begin with this text; without it, all. */
  allKeys: async (start = ''): Promise<string[]> =>
    (await keyValueStore.getAllKeys()).filter(key => key.startsWith(start)),
};

/**
 * Keeps a copy of what the app can get again. Never fails: a full storage costs the copy, not what the
 * user was doing. Whatever exists nowhere else goes through `AsyncStorageUtils.setObject`.
 */
export async function remember(key: string, value: unknown): Promise<void> {
  try {
    await AsyncStorageUtils.setObject(key, value);
  } catch (error) {
    KTLRNLogger.error('Brisko', {message: `Could not remember ${key}`, error});
  }
}
