// Every step source that the app knows: its name, its picture, and for the agency's trackers the season
// in which they were issued and how their Bluetooth names begin.
import type {ImageSourcePropType} from 'react-native';
import {AppAssets} from '../assets/AppAssets';
import {CommercialTrackerSleepScope, TrackerModels, TrackerType} from './vocabulary';

/**
 * The two optional fields are filled for the agency's trackers alone, so whoever reads them from a
 * mixed list must expect undefined for a fitness app.
 */
export interface TrackerModelDetail {
  trackerModel: string;
  trackerName: string;
  trackerImage: ImageSourcePropType;
  type: string;
  trackerBFNPrefix?: string;
  season?: number;
}

const {icons, trackers} = AppAssets.images;

const app = (trackerModel: string, trackerName: string, trackerImage: ImageSourcePropType) => ({
  trackerModel,
  trackerName,
  trackerImage,
  type: TrackerType.FITNESS_APP,
});

/**
 * Prefix, season and picture go by name, and all three are required here although the interface
 * leaves two of them optional: the type check refuses a Bluetooth tracker without them.
 */
const tracker = (
  trackerModel: string,
  trackerName: string,
  {prefix, season, picture}: {prefix: string; season: number; picture: ImageSourcePropType},
) => ({
  trackerModel,
  trackerName,
  trackerImage: picture,
  type: TrackerType.MVL_TRACKER,
  trackerBFNPrefix: prefix,
  season,
});

const M = TrackerModels;

/**
 * Each model may stand here once: both maps below are built with Object.fromEntries, where a later
 * row with the same model silently replaces the earlier one. The underscore that ends a Rudiv
 * prefix keeps the generations apart, since "RUDIV2_01" doesn't begin with "RUDIV_".
 */
const allModels: TrackerModelDetail[] = [
  app(M.SAMSUNG_HEALTH, 'Samsung Health', icons.fitnessAppSamsungHealth),
  app(M.HUAWEI_HEALTH, 'HUAWEI Health', icons.fitnessAppHuawei),
  app(M.HEALTH_KIT, 'Apple Health', icons.fitnessAppAppleHealth),
  app(M.GARMIN, 'Garmin Connect', icons.fitnessAppGarmin),
  app(M.POLAR, 'Polar Flow', icons.fitnessAppPolar),
  app(M.ACTXA, 'Actxa', icons.fitnessAppActxa),
  app(M.FITBIT, 'Fitbit', icons.fitnessAppFitbit),
  tracker(M.RUDIV_FIT, 'Rudiv Fit', {prefix: 'RUDIV_', season: 4, picture: trackers.rudivFit}),
  tracker(M.RUDIV_FIT_2, 'Rudiv Fit 2', {prefix: 'RUDIV2_', season: 5, picture: trackers.rudivFit2}),
  tracker(M.RUDIV_FIT_3, 'Rudiv Fit 3', {prefix: 'RUDIV3_', season: 6, picture: trackers.rudivFit3}),
  tracker(M.RUDIV_FIT_4, 'Rudiv Fit 4', {prefix: 'RUDIV4_', season: 6, picture: trackers.rudivFit4}),
  tracker(M.ACTXA_TEMPO_2, 'Tempo 2 (HR)', {prefix: '1810-', season: 4, picture: trackers.tempo2}),
  tracker(M.ACTXA_TEMPO_3C, 'Tempo 3C (HR)', {prefix: '1811-', season: 5, picture: trackers.tempo3C}),
  tracker(M.ACTXA_TEMPO_4C, 'Tempo 4C', {prefix: '1963-', season: 6, picture: trackers.tempo4C}),
  tracker(M.ACTXA_TEMPO_5C, 'Tempo 5C', {prefix: '2228-', season: 6, picture: trackers.tempo5C}),
  tracker(M.CAREEACH_HR, 'Careeach HR', {prefix: 'WP-809-', season: 4, picture: trackers.careeachHR}),
  tracker(M.GLIDE_HR, 'Glide HR', {prefix: 'BX02-', season: 4, picture: trackers.glideHR}),
];

/**
 * The key is the stored value, not the name of the constant: "RUDIV3" finds Rudiv Fit 3,
 * "RUDIV_FIT_3" finds nothing. A model outside the table gives undefined.
 */
export const trackerAndFitnessAppDetail: Readonly<Record<string, TrackerModelDetail>> = Object.fromEntries(
  allModels.map(model => [model.trackerModel, model]),
);

export const trackerModelToImageMap: Readonly<Record<string, ImageSourcePropType>> = Object.fromEntries(
  allModels.map(({trackerModel, trackerImage}) => [trackerModel, trackerImage]),
);

/** The agency's own. */
export const trackerModels = allModels.filter(({type}) => type === TrackerType.MVL_TRACKER);

/** A fitness app whose sleep data its user must allow separately. */
export const checkIsCommercialSleepTracker = (model: string): boolean => model === M.FITBIT;

export function isNeedGiveSleepPermission(
  source: {model?: string; grantedScopes?: string[]} | null | undefined,
): boolean {
  // No source becomes an empty object, whose model matches neither test below, so the answer is
  // false. Missing scopes count as none granted.
  const {model, grantedScopes = []} = source ?? {};
  // With ["activity"] the permission is still needed, with ["activity", "sleep"] it isn't.
  if (model === M.FITBIT) return !grantedScopes.includes(CommercialTrackerSleepScope[model]!);
  // For Apple Health the answer is true whatever grantedScopes holds, as it isn't consulted.
  return model === M.HEALTH_KIT;
}

/** Trackers since the sixth season follow sleep. The back end's list decides, not the table above. */
export const checkIsPDR6Tracker = (
  model: string,
  models: readonly {trackerModel: string; season?: number}[],
): boolean => (models.find(({trackerModel}) => trackerModel === model)?.season ?? 0) >= 6;
