/*
 * Supplies the base addresses for `openMap`.
 */
import {useAppState} from '../../core/appState';
import {ExternalConfigs} from '../../core/externalConfigs';
import type {MapUrls} from './contacts';

export function useMapUrls(): MapUrls {
  // The later spread wins, so app state overrides the bundled values.
  const {TAVR_APP_IOS_MAP_URL, TAVR_APP_ANDROID_MAP_URL} = {
    ...ExternalConfigs,
    ...useAppState('externalConfigs'),
  };
  return {iosMapUrl: TAVR_APP_IOS_MAP_URL, androidMapUrl: TAVR_APP_ANDROID_MAP_URL};
}
