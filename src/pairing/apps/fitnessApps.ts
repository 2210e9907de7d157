/*
 * Holds the table of fitness apps that can be connected and turns the back end's offer into the
 * entries of the selection list. An entry carries what the list draws as well as the route and
 * token need that steer its connection, so a new app needs a row here and an entry in
 * trackerAndFitnessAppDetail.
 */
import type {ImageSourcePropType} from 'react-native';
import {Navigation, type RouteName} from '../../core/routeNames';
import {platformUtils} from '../../native/platform';
import type {TrackerModelInfo} from '../../tracker/trackerApi';
import {trackerAndFitnessAppDetail} from '../../tracker/trackerModels';
import {TrackerModels} from '../../tracker/vocabulary';

export interface FitnessApp {
  model: string;
  title: string;
  picture: ImageSourcePropType;
  /** The page that connects it. Samsung Health is set up first. */
  route?: RouteName;
  /** Its login page needs a good access token. */
  needsToken?: boolean;
}

const {ACTXA, FITBIT, GARMIN, POLAR, HUAWEI_HEALTH, HEALTH_KIT, SAMSUNG_HEALTH} = TrackerModels;

const connections: {model: string; route?: RouteName; needsToken?: boolean}[] = [
  {model: ACTXA, route: Navigation.ConnectActxa},
  {model: FITBIT, route: Navigation.ConnectFitbit, needsToken: true},
  {model: GARMIN, route: Navigation.ConnectGarmin, needsToken: true},
  {model: POLAR, route: Navigation.ConnectPolar, needsToken: true},
  {model: HUAWEI_HEALTH, route: Navigation.ConnectHuawei, needsToken: true},
];

/** What the back end offers and this phone can read, by title. */
export function offeredApps(offered: readonly TrackerModelInfo[]): FitnessApp[] {
  const ofPhone = platformUtils.isiOS()
    ? {model: HEALTH_KIT, route: Navigation.ConnectAppleHealth}
    : {model: SAMSUNG_HEALTH};
  // An app must be in this table and in the offer. If the offer is Polar and Apple Health, an
  // iPhone lists both and an Android phone only Polar.
  return [...connections, ofPhone]
    .filter(({model}) => offered.some(({trackerModel}) => trackerModel === model))
    .map(app => {
      // The `!` relies on each model above having its details. Without them the destructuring
      // throws and the list can't be drawn.
      const {trackerName: title, trackerImage: picture} = trackerAndFitnessAppDetail[app.model]!;
      return {...app, title, picture};
    })
    .sort((a, b) => (a.title < b.title ? -1 : 1));
}
