/*
 * Builds the login address of each fitness app, and a shortened form of it for the log. The user
 * id travels in the state parameter, or for Garmin in the path, since that login starts at this
 * system's own back end.
 */
import {AppConfig} from '../../core/appConfig';
import type {ExternalConfigs} from '../../core/externalConfigs';
import type {OAuthAppName} from './oauthApps';

type Configs = Record<keyof typeof ExternalConfigs, string>;

interface AddressFacts {
  /** The person's id in this system; comes back with the login. */
  userId: string;
  configs: Configs;
  isHuaweiSleepOn: boolean;
}

const HUAWEI_SLEEP = 'https://www.huawei.com/healthkit/sleep.read';

const enc = encodeURIComponent;
/**
 * Encoded as a whole, because it is itself an address inside a query value.
 */
const callback = (app: string) => enc(`${AppConfig.apiBaseUrl}/${app}-authorization-callback`);

/** Where the user logs in at the fitness app. */
export const oauthAddress: Record<OAuthAppName, (facts: AddressFacts) => string> = {
  Fitbit({userId, configs}) {
    // The leading space separates the scopes: with the toggle on, the list reads "activity
    // heartrate sleep".
    const scope = AppConfig.fitbitSleepDataToggle === 'true' ? ' sleep' : '';
    return (
      `${configs.TAVR_APP_FITBIT_BASE_URL}/oauth2/authorize?response_type=code` +
      `&client_id=${AppConfig.fitbitClientId}&redirect_uri=${callback('fitbit')}` +
      `&scope=${enc(`activity heartrate${scope}`)}&prompt=${enc('login consent')}&state=${enc(userId)}`
    );
  },
  Garmin: ({userId}) => `${AppConfig.apiBaseUrl}/garmin/oauth/${userId}`,
  Polar: ({userId, configs}) =>
    `${configs.TAVR_APP_POLAR_BASE_URL}/oauth2/authorization?response_type=code` +
    `&client_id=${AppConfig.polarClientId}&state=${enc(userId)}`,
  Huawei({userId, configs, isHuaweiSleepOn}) {
    // The first entry already holds two scopes; joining with spaces keeps the list uniform.
    const scopes = ['openid profile', configs.TAVR_APP_HUAWEI_HEARTRATE, configs.TAVR_APP_HUAWEI_STEP];
    if (isHuaweiSleepOn) scopes.push(HUAWEI_SLEEP);
    return (
      `${configs.TAVR_APP_HUAWEI_BASE_URL}/oauth2/v3/authorize?response_type=code` +
      '&display=touch&access_type=offline' +
      `&client_id=${AppConfig.huaweiClientId}&redirect_uri=${callback('huawei')}` +
      `&scope=${enc(scopes.join(' '))}&state=${enc(userId)}`
    );
  },
};

/** For the log: scheme, host and path, without what names the user. */
export const addressToLog = (app: OAuthAppName, address: string): string => {
  // Garmin's last path segment is the user id, so cutting the query isn't enough:
  // ".../garmin/oauth/42" becomes ".../garmin/oauth".
  const [path = ''] = address.split('?');
  return app === 'Garmin' ? path.replace(/\/[^/]*$/, '') : path;
};
