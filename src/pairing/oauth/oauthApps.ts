// Four fitness apps whose users log in on the app's own pages. The back end keeps their tokens, and ends
// each login with a link into the app.
import {Deeplink} from '../../core/linkMessages';
import {quietly} from '../../api/httpClient';
import {garminApi} from '../../tracker/sync/syncApi';
import {TrackerModels} from '../../tracker/vocabulary';

export type OAuthAppName = 'Fitbit' | 'Garmin' | 'Polar' | 'Huawei';

export interface OAuthApp {
  name: OAuthAppName;
  displayName: string;
  model: string;
  returnPath: string;
  /** Names the user's id at the app, in the return link. */
  userIdKey: string;
  /** Without the id nothing can be registered. */
  needsUserId: boolean;
  /** The app lets one account count for one person only, so a refused one has to be given free again. */
  revokeAuthorization?: () => Promise<unknown>;
  /** As an answer without tracker and reason names the app. */
  nameWhenInUse?: string;
}

export const oauthApps: Readonly<Record<OAuthAppName, OAuthApp>> = {
  Fitbit: {
    name: 'Fitbit',
    displayName: 'Fitbit',
    model: TrackerModels.FITBIT,
    returnPath: Deeplink.FitbitOAuthCallback,
    userIdKey: 'fitbitUserId',
    needsUserId: true,
    nameWhenInUse: 'Fitbit',
  },
  Garmin: {
    name: 'Garmin',
    displayName: 'Garmin Connect',
    model: TrackerModels.GARMIN,
    returnPath: Deeplink.GarminOAuthCallback,
    userIdKey: 'garminUserId',
    needsUserId: false,
    revokeAuthorization: () => garminApi.revokeAuthorization(),
  },
  Polar: {
    name: 'Polar',
    displayName: 'Polar Flow',
    model: TrackerModels.POLAR,
    returnPath: Deeplink.PolarOAuthCallback,
    userIdKey: 'polarUserId',
    needsUserId: false,
    revokeAuthorization: () => quietly().delete('/polar/revoke-authorization'),
  },
  Huawei: {
    name: 'Huawei',
    displayName: 'HUAWEI Health',
    model: TrackerModels.HUAWEI_HEALTH,
    returnPath: Deeplink.HuaweiOAuthCallback,
    userIdKey: 'huaweiUserId',
    needsUserId: true,
    nameWhenInUse: 'HUAWEI',
  },
};
