import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {ExternalConfigs, type ExternalConfigValues} from '../core/externalConfigs';
import {KTLRNLogger} from '../core/logger';
import {useAppStateEffect} from '../core/useAppStateEffect';
import {recordWith} from './answers';
import {client, HttpClient} from './httpClient';

const TAG = 'useFetchExternalConfigsEffect';

export const fetchExternalConfigs = () => client().get<ExternalConfigValues>('external-configs');

export const fetchPublicExternalConfigs = () =>
  new HttpClient().get<ExternalConfigValues>('external-configs/public');

/** The server's values as sent; an empty record when they can't be had. Never fails. */
export async function getExternalConfigs({isPublic} = {isPublic: false}): Promise<ExternalConfigValues> {
  try {
    const {data} = await (isPublic ? fetchPublicExternalConfigs() : fetchExternalConfigs());
    KTLRNLogger.info(TAG, 'successfully fetched external configs');
    return recordWith(data) ?? {};
  } catch {
    KTLRNLogger.error(TAG, 'error occurred while fetching external configs');
    return {};
  }
}

export const getPublicExternalConfigs = () => getExternalConfigs({isPublic: true});

/** Asks once, and again at each return to the app for as long as that has failed: some start without a network. */
export function useConfigsEffect(
  ask: () => Promise<ExternalConfigValues>,
  take: (served: ExternalConfigValues) => void,
): void {
  const isMissing = useRef(false);
  const run = async () => {
    isMissing.current = false;
    const served = await ask();
    isMissing.current = Object.keys(served).length === 0;
    take(served);
  };
  const start = useEffectEvent(run);
  useEffect(() => void start(), []);
  useAppStateEffect({
    onForeground() {
      if (isMissing.current) void run();
    },
  });
}

/** The built-in values under the server's. Empty until the server has answered or failed. */
export function useFetchExternalConfigsEffect(): ExternalConfigValues {
  const [configs, setConfigs] = useState<ExternalConfigValues>({});
  useConfigsEffect(getExternalConfigs, served => setConfigs({...ExternalConfigs, ...served}));
  return configs;
}
