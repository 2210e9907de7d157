// The agency's trackers as the back end lists them, and the newest firmware of each.
import {createHash} from 'node:crypto';
import type {TrackerFirmware} from '../../../src/tracker/trackerApi';
import type {World} from '../../state/types';

interface Model {
  name: string;
  /** The beginning of its Bluetooth names. */
  prefix: string;
  /**
   * Also decides on sleep tracking, see `isSleepSupported`.
   */
  season: number;
  /**
   * Both what the back end offers and what `updateFirmware` installs, so raising it here makes an
   * update available for the model.
   */
  firmware: string;
}

export const models: Readonly<Record<string, Model>> = {
  RUDIV_FIT: {name: 'Rudiv Fit', prefix: 'RUDIV_', season: 4, firmware: '1.0.4'},
  RUDIV_FIT_2: {name: 'Rudiv Fit 2', prefix: 'RUDIV2_', season: 5, firmware: '1.0.4'},
  RUDIV3: {name: 'Rudiv Fit 3', prefix: 'RUDIV3_', season: 6, firmware: '1.1.0'},
  RUDIV4: {name: 'Rudiv Fit 4', prefix: 'RUDIV4_', season: 6, firmware: '2.0.1'},
  '1810': {name: 'Tempo 2 (HR)', prefix: '1810-', season: 4, firmware: '3.2'},
  '1811': {name: 'Tempo 3C (HR)', prefix: '1811-', season: 5, firmware: '3.2'},
  '1963': {name: 'Tempo 4C', prefix: '1963-', season: 6, firmware: '4.7'},
  '2228': {name: 'Tempo 5C', prefix: '2228-', season: 6, firmware: '5.0'},
  'WP-809': {name: 'Careeach HR', prefix: 'WP-809-', season: 4, firmware: '0.9'},
  BX02: {name: 'Glide HR', prefix: 'BX02-', season: 4, firmware: '0.9'},
};

const apps: Readonly<Record<string, string>> = {
  SamsungHealth: 'Samsung Health',
  HuaweiHealth: 'HUAWEI Health',
  HealthKit: 'Apple Health',
  Garmin: 'Garmin Connect',
  Polar: 'Polar Flow',
  Actxa: 'Actxa',
  Fitbit: 'Fitbit',
};

/**
 * An unknown model is shown by its own key.
 */
export const displayNameOf = (model: string): string => models[model]?.name ?? apps[model] ?? model;

/**
 * Fitness apps and unknown models aren't in `models`, count as season 6 and so support sleep.
 * RUDIV_FIT_2 with season 5 doesn't; RUDIV3 with season 6 does.
 */
export const isSleepSupported = (model: string): boolean => (models[model]?.season ?? 6) >= 6;

/** What the update downloads; a real file holds the program. */
export const firmwareFile = (model: string, version: string): string =>
  `Firmware ${version} of ${displayNameOf(model)}\n`.repeat(400);

export function latestFirmwareOf({apiBase}: World, model: string): TrackerFirmware | undefined {
  const version = models[model]?.firmware;
  if (!version) return undefined;
  // Computed from the same function that serves the download, so the checksum fits the file as
  // long as both get the same model and version.
  const checksum = createHash('md5').update(firmwareFile(model, version)).digest('hex');
  // The path has to match the route 'GET /firmware/:/:', which reads model and version back from
  // it in this order.
  return {version, firmwareUrl: `${apiBase}/firmware/${model}/${version}`, checksum};
}
