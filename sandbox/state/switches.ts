// Every switch of the app as the sandbox starts: those of finished areas are on, the others as the app
// has them by itself. The device panel flips each one.
import {randomBytes} from 'node:crypto';
import {featureToggleNames, initToggles, type FeatureToggles} from '../../src/core/featureToggles';
import type {Slots} from './types';

/** Holds every key, also those that the app has no default for: the panel lists what is here. */
export const builtInToggles = (): FeatureToggles => ({
  ...Object.fromEntries(Object.values(featureToggleNames).map(key => [key, false])),
  ...initToggles,
});

export const startingToggles = (slots: readonly Slots[]): FeatureToggles => ({
  ...builtInToggles(),
  ...Object.fromEntries(slots.flatMap(({finished = []}) => finished).map(key => [key, true])),
});

export const APP_VERSION = '1.0.0';

/** An area says otherwise under `build`. */
export const startingBuildSwitches = (slots: readonly Slots[]): Record<string, string> => ({
  NTVO_THEMATIC: 'true',
  NTVO_ECOMMERCE: 'true',
  FW_UPDATE: 'true',
  GOV_WALLET: 'false',
  EVENTS_FILTER: 'true',
  EVENTS_MAP_VIEW: 'true',
  FITBIT_SLEEP_DATA_TOGGLE: 'true',
  HEALTHKIT_SLEEP_DATA_TOGGLE: 'false',
  STEP_TARGET_TOGGLE: 'false',
  ACCOUNT_WITHDRAWAL_V2: 'false',
  REVISED_MINIMUM_AGE_TOGGLE: 'false',
  CAPITASTAR_13_CHARACTERS_MEMBERID_TOGGLE: 'false',
  IS_ELIGIBLE_BASED_ON_COLLECTION_DATE: 'false',
  ...Object.assign({}, ...slots.map(({build}) => build)),
});

const secretSettings = [
  'TEMPO2_TRACKER_PASSWORD',
  'TEMPO4C_TRACKER_PASSWORD',
  'TEMPO5C_TRACKER_PASSWORD',
  'CAREEACHHR_TRACKER_PASSWORD',
  'AXTROFIT_TRACKER_PASSWORD',
  'AXTROFIT3_TRACKER_PASSWORD',
  'AXTROFIT4_TRACKER_PASSWORD',
  'FITBIT_CLIENT_ID',
  'POLAR_CLIENT_ID',
  'HUAWEI_CLIENT_ID',
];

/** The source has no passwords and no client ids: each sandbox makes its own. */
export const makeSecrets = (): Record<string, string> => ({
  ...Object.fromEntries(secretSettings.map(name => [name, randomBytes(8).toString('hex')])),
  ACTXA_CLIENT_ID_PIPE_SECRET: `${randomBytes(8).toString('hex')}|${randomBytes(16).toString('hex')}`,
});
