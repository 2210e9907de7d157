// Tells a first run and an update apart from an ordinary start. The home screen writes the record,
// so every start counts as a first run until home has been shown once.
import {AppConfig} from './appConfig';
import {formatIsoWithOffset} from './dates';
import {AsyncStorageUtils, StorageKeys} from './storage';

export const APP_IDENTIFIER = 'viderazo';

export interface CachedAppMetaInfo {
  cachedAppIdentifier: string;
  cachedAppVersion: string;
  /** ISO 8601 with seconds and offset. */
  cacheLastUpdatedAt: string;
}

export const readCachedAppRecord = (): Promise<CachedAppMetaInfo | null> =>
  AsyncStorageUtils.getObject<CachedAppMetaInfo>(StorageKeys.CACHED_APP_META_INFO);

export async function updateCachedAppRecord(): Promise<void> {
  const {appVersion} = AppConfig;
  const record = await readCachedAppRecord();
  if (record?.cachedAppVersion === appVersion) return;
  await AsyncStorageUtils.setObject(StorageKeys.CACHED_APP_META_INFO, {
    cachedAppIdentifier: APP_IDENTIFIER,
    cachedAppVersion: appVersion,
    cacheLastUpdatedAt: formatIsoWithOffset(new Date()),
  });
}
