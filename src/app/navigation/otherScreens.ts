// Every screen that no start begins with. Together they are one piece of code, so that what they share
// burdens no first screen; each module runs when its screen is first opened.
import {accountRoutes} from '../../account/routes';
import {activityRoutes} from '../../activity/routes';
import {challengesRoutes} from '../../challenges/routes';
import {eventsRoutes} from '../../events/routes';
import {homeRoutes} from '../../home/routes';
import {meallogRoutes} from '../../meallog/routes';
import {pairingRoutes} from '../../pairing/routes';
import {profileRoutes} from '../../profile/routes';
import {rewardsRoutes} from '../../rewards/routes';
import {scanRoutes} from '../../scan/routes';
import {seriesRoutes} from '../../series/routes';
import {trackerRoutes} from '../../tracker/routes';
import {Navigation} from '../../core/routeNames';
import type {ScreenTable} from '../../core/screenProps';
import {Gallery} from '../../ui/gallery/Gallery';
import {GlobalModalScreen} from '../../ui/page/GlobalModalScreen';
import {GlobalModalWithZestCoinsScreen} from '../../ui/page/GlobalModalWithZestCoinsScreen';
import {UnauthorizedScreen} from '../../ui/page/UnauthorizedScreen';
import {WebPageScreen} from '../../ui/web/WebPageScreen';
import {DebugIndexScreen} from '../debug/DebugIndexScreen';
import {ExploreHomeScreen} from '../explore/ExploreHomeScreen';
import {ErrorScreen} from '../pages/ErrorScreen';
import {MaintenanceScreen} from '../pages/MaintenanceScreen';

/**
 * Each entry is a function that returns the component, so the import is read when the entry is
 * called. Naming the component directly would read it while the table is being built, and every
 * screen's module would be needed at once.
 */
const shellRoutes: ScreenTable = {
  [Navigation.MaintenanceScreen]: () => MaintenanceScreen,
  [Navigation.ErrorScreen]: () => ErrorScreen,
  [Navigation.ExploreHome]: () => ExploreHomeScreen,
  [Navigation.DebugIndexScreen]: () => DebugIndexScreen,

  [Navigation.WebPage]: () => WebPageScreen,
  [Navigation.GlobalModalScreen]: () => GlobalModalScreen,
  [Navigation.GlobalModalWithZestCoinsScreen]: () => GlobalModalWithZestCoinsScreen,
  // Two route names lead to one component, so a change to UnauthorizedScreen shows under both.
  CameraUnauthorized: () => UnauthorizedScreen,
  Unauthorized: () => UnauthorizedScreen,
};

/**
 * The tables are merged by route name, and a name found in two of them raises no error: the later
 * spread wins, so a feature's table would replace an entry of shellRoutes. Keep the names distinct
 * across all of them.
 */
export const otherScreens: ScreenTable = {
  ...shellRoutes,
  ...accountRoutes,
  ...homeRoutes,
  ...profileRoutes,
  ...rewardsRoutes,
  ...trackerRoutes,
  ...seriesRoutes,
  ...scanRoutes,
  ...pairingRoutes,
  ...meallogRoutes,
  ...eventsRoutes,
  ...challengesRoutes,
  ...activityRoutes,
};

/**
 * Has the same shape as a table entry but stays out of otherScreens, so looking up a route name
 * there doesn't find it.
 */
export const gallery = () => Gallery;
