import {useEffect, useState} from 'react';
import {ExternalConfigs, type ExternalConfigValues} from '../core/externalConfigs';
import {KTLRNLogger} from '../core/logger';
import {recordWith} from './answers';
import {AuthorizedHttpClient, HttpClient} from './httpClient';

const TAG = 'useFetchExternalConfigsEffect';

export const fetchExternalConfigs = () =>
  new AuthorizedHttpClient().get<ExternalConfigValues>('external-configs');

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

/** The built-in values under the server's. Empty until the server has answered or failed. */
export function useFetchExternalConfigsEffect(): ExternalConfigValues {
  const [configs, setConfigs] = useState<ExternalConfigValues>({});
  useEffect(() => {
    void getExternalConfigs().then(served => setConfigs({...ExternalConfigs, ...served}));
  }, []);
  return configs;
}
