/*
 * Provides the feature toggles to the app, which starts with the built-in ones and replaces them
 * as better ones come in. The hook reads the stored set, shows it, waits for an idle moment and
 * then hands it to `fetchFeatureToggle`, which compares it with the server's and stores the latter
 * if it differs.
 */
import {useEffect, useState} from 'react';
import {isDeepEqual} from '../core/equality';
import {initToggles, type FeatureToggles} from '../core/featureToggles';
import {getDefaultIfFails} from '../core/getDefaultIfFails';
import {KTLRNLogger} from '../core/logger';
import {AsyncStorageUtils, remember, StorageKeys} from '../core/storage';
import {whenIdle} from '../native/idle';
import {recordWith} from './answers';
import {client} from './httpClient';

const TAG = 'useFetchFeatureToggleEffect';

export const featureToggleApi = {
  /** The server's set, taken whole, else the cached one. Never fails. Also called before login. */
  async fetchFeatureToggle(cached: FeatureToggles | null = {}): Promise<FeatureToggles | null> {
    try {
      const answer = await client().get<FeatureToggles>('/app-toggles');
      const data = recordWith(answer.data);
      if (!data) return cached;
      KTLRNLogger.info(TAG, 'fetch feature toggles');
      if (!isDeepEqual(data, cached)) {
        // Not awaited: the toggles are returned without waiting for the storage.
        void remember(StorageKeys.APP_TOGGLES, data);
      }
      return data;
    } catch {
      KTLRNLogger.error(TAG, 'error occurred while fetching toggles');
      return cached;
    }
  },
};

/** Built-in toggles first, then the cached set, then the server's. */
export function useFetchFeatureToggleEffect(): [FeatureToggles] {
  const [toggles, setToggles] = useState<FeatureToggles>(initToggles);
  useEffect(() => {
    void (async () => {
      const cached = await getDefaultIfFails(
        () => AsyncStorageUtils.getObject<FeatureToggles>(StorageKeys.APP_TOGGLES),
        null,
      );
      if (cached) setToggles(cached);
      await whenIdle();
      const latest = await featureToggleApi.fetchFeatureToggle(cached);
      setToggles(current => {
        // With neither an answer nor a stored set `latest` is null, and the built-in toggles stay.
        // An empty record from the server leads back to them too, even if a stored set was
        // showing.
        const next = latest && Object.keys(latest).length ? latest : initToggles;
        // Handing back the same object lets React skip the update.
        return isDeepEqual(next, current) ? current : next;
      });
    })();
  }, []);
  return [toggles];
}
