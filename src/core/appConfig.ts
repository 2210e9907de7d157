// The build configuration: what is fixed for one build. Every read looks the native value up again,
// so callers never cache one. Switches are texts; only exactly "true" is on.
import {RNTavrLibConfig} from '../native/buildConfig';

// A real build always replaces these and every address below.
const PLACEHOLDER = 'REPLACE_ME';
/**
 * Only the fallbacks of the two gateway addresses are built on this. A native value replaces the
 * whole address, path included, and not just this host.
 */
const GATEWAY = 'https://gateway.tavrin.example';

/**
 * Only undefined leads to the fallback: a native null, false or empty text is returned as it
 * stands. The cast checks nothing at run time, so a native value of another type reaches the
 * caller under the fallback's type.
 */
function setting<Value>(key: string, fallback: Value | (() => Value)): Value {
  // The optional access covers a missing native record as well as a missing key; both give
  // undefined.
  const value = RNTavrLibConfig()?.[key];
  if (value !== undefined) return value as Value;
  // A function is called only when the native value is missing, so it may read other settings
  // without cost in the ordinary case. For the same reason a function can't itself be a setting's
  // fallback value.
  return typeof fallback === 'function' ? (fallback as () => Value)() : fallback;
}

/**
 * These are getters so that the lookup happens at each read and not once when the module loads.
 * Destructuring a member keeps the value of that moment.
 */
export const AppConfig = {
  get apiBaseUrl() {
    return setting('apiBaseUrl', `${GATEWAY}/bff/v1/tavr`);
  },
  get tokenApiBaseUrl() {
    return setting('tokenApiBaseUrl', `${GATEWAY}/bff/v1/tavr/auth/ktl`);
  },
  get mapTileUrl() {
    // The braces are literal text for the map to fill in, not template expressions.
    return setting('MAP_TILE_URL', 'https://maps-{s}.tavrin.example/v3/Default/{z}/{x}/{y}.png');
  },
  get env() {
    return setting('env', PLACEHOLDER);
  },
  get tempo2TrackerPassword() {
    return setting('TEMPO2_TRACKER_PASSWORD', PLACEHOLDER);
  },
  get tempSamsungHealthTrackerPassword() {
    return setting('TEMP_SAMSUNG_HEALTH_TRACKER_PASSWORD', '');
  },
  get tempo4cTrackerPassword() {
    return setting('TEMPO4C_TRACKER_PASSWORD', PLACEHOLDER);
  },
  get tempo5cTrackerPassword() {
    return setting('TEMPO5C_TRACKER_PASSWORD', PLACEHOLDER);
  },
  get careeachHRTrackerPassword() {
    return setting('CAREEACHHR_TRACKER_PASSWORD', PLACEHOLDER);
  },
  get rudivFitTrackerPassword() {
    return setting('AXTROFIT_TRACKER_PASSWORD', PLACEHOLDER);
  },
  get rudivFit3TrackerPassword() {
    return setting('AXTROFIT3_TRACKER_PASSWORD', PLACEHOLDER);
  },
  get rudivFit4TrackerPassword() {
    return setting('AXTROFIT4_TRACKER_PASSWORD', PLACEHOLDER);
  },
  get apiEncryptionPublicKey() {
    return setting('API_ENCRYPTION_PUBLIC_KEY', PLACEHOLDER);
  },
  get fitbitClientId() {
    return setting('FITBIT_CLIENT_ID', PLACEHOLDER);
  },
  get polarClientId() {
    return setting('POLAR_CLIENT_ID', PLACEHOLDER);
  },
  get huaweiClientId() {
    return setting('HUAWEI_CLIENT_ID', PLACEHOLDER);
  },
  get appVersion() {
    return setting('APP_VERSION', '1.0.0');
  },
  get actxaClientIdPipeSecret() {
    // The fallback keeps the two-part shape, so splitting at the bar gives two parts here as well.
    return setting('ACTXA_CLIENT_ID_PIPE_SECRET', `${PLACEHOLDER}|${PLACEHOLDER}`);
  },
  get defaultTimeZone() {
    return setting('APP_DEFAULT_TIMEZONE', 'Asia/Singapore');
  },
  get wogaaEnvironment() {
    return setting('WOGAA_ENVIRONMENT', 'STAGING');
  },
  get ntvoThematic() {
    return setting('NTVO_THEMATIC', 'true');
  },
  get ntvoEcommerce() {
    return setting('NTVO_ECOMMERCE', 'true');
  },
  get firmwareUpdate() {
    // The text "false" is truthy in JavaScript, so a bare condition on this getter would take the
    // switch for on.
    return setting('FW_UPDATE', 'false');
  },
  get govWallet() {
    return setting('GOV_WALLET', 'false');
  },
  get eventsFilter() {
    return setting('EVENTS_FILTER', 'true');
  },
  get eventsMapView() {
    return setting('EVENTS_MAP_VIEW', 'true');
  },
  get fitbitSleepDataToggle() {
    return setting('FITBIT_SLEEP_DATA_TOGGLE', 'true');
  },
  get healthkitSleepDataToggle() {
    return setting('HEALTHKIT_SLEEP_DATA_TOGGLE', 'false');
  },
  get stepTargetToggle() {
    return setting('STEP_TARGET_TOGGLE', 'false');
  },
  get accountWithdrawalV2() {
    return setting('ACCOUNT_WITHDRAWAL_V2', 'false');
  },
  get revisedMinimumAgeToggle() {
    return setting('REVISED_MINIMUM_AGE_TOGGLE', 'false');
  },
  get capitaStarMemberID13CharactersToggle() {
    return setting('CAPITASTAR_13_CHARACTERS_MEMBERID_TOGGLE', 'false');
  },
  get singpassAppLaunchURL() {
    return setting('SINGPASS_APP_LAUNCH_URL', 'login.tavrin.example');
  },
  get eligibilityBasedOnCollectionDateToggle() {
    return setting('IS_ELIGIBLE_BASED_ON_COLLECTION_DATE', 'false');
  },
  get formSGUrl() {
    // This is a function because it builds on another setting: with a native apiBaseUrl of B and
    // no FORM_SG_URL it gives B/request-help/form-sg-url.
    return setting('FORM_SG_URL', () => `${AppConfig.apiBaseUrl}/request-help/form-sg-url`);
  },
  get vktAutoSearchMealDebounceTimeInMs() {
    // A number, unlike the other settings; a native text would come through unconverted.
    return setting('VKT_AUTO_SEARCH_MEAL_DEBOUNCE_TIME_IN_MS', 500);
  },
  /** As shown to people, in groups of digits. */
  get customerServiceHotline() {
    return setting('CUSTOMER_SERVICE_HOTLINE', '1800 000 0000');
  },
  get customerServiceEmail() {
    return setting('CUSTOMER_SERVICE_EMAIL', 'care@tavrin.example');
  },
};
