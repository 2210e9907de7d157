// What follows a token answer: the tokens are kept, the app takes over the user's language and
// switches, and the gate decides where the user may go.
import {readCachedAppRecord} from '../../core/cachedAppRecord';
import type {FeatureToggles} from '../../core/featureToggles';
import {Navigation} from '../../core/routeNames';
import {AsyncStorageUtils, remember, StorageKeys} from '../../core/storage';
import {authTokenStore} from '../../api/authTokenStore';
import {noteChange} from '../../api/changes';
import {isBusinessRejection} from '../../api/errorCodes';
import {NetworkError} from '../../api/errors';
import {featureToggleApi} from '../../api/featureToggleApi';
import {tellLanguageFailure} from '../../api/tellLanguageFailure';
import {welcomePerson} from '../../api/personalData';
import {userService, type TokenAnswer} from '../../api/userService';
import {getAppLanguage} from '../../i18n/i18n';
import {DeviceEvents} from '../../native/deviceEvents';
import {TavrBriskoNotificationHandler} from '../../native/pushToken';
import {BannerNotification} from '../../ui/overlays/banners';

interface LoginFacts {
  /** Of the person who logs in. */
  nric?: string;
  isMultilingual: boolean;
  /** The program registration of this login is made elsewhere. */
  isMigratedElsewhere: boolean;
  /** A registration for somebody who had no account yet. */
  isNewAccount: boolean;
  changeAppLanguage: (language?: string) => Promise<void>;
  setFeatureToggles: (toggles: FeatureToggles) => void;
}

export async function finishLogin(tokens: TokenAnswer | null, facts: LoginFacts): Promise<void> {
  if (!tokens?.access_token) throw new Error('The answer holds no tokens');
  // Not waited for: home registers this phone again.
  void TavrBriskoNotificationHandler.deregisterNotificationToken();
  await welcomePerson(facts.nric);
  await authTokenStore.saveAccessToken(tokens.access_token);
  await authTokenStore.saveRefreshToken(tokens.refresh_token);
  // What the app asked for before is answered to somebody unknown.
  noteChange();
  DeviceEvents.emit('login_success', facts.isMigratedElsewhere);

  if (facts.isMultilingual) await syncLanguage(facts);

  const cached = await AsyncStorageUtils.getObject<FeatureToggles>(StorageKeys.APP_TOGGLES);
  const toggles = await featureToggleApi.fetchFeatureToggle(cached);
  if (toggles) facts.setFeatureToggles(toggles);

  await userService.validateUserStatusAndNavigateTo(Navigation.Home);
}

/** On a phone that has been used before, the account's language comes first; else the phone's goes to the account. */
async function syncLanguage({isNewAccount, changeAppLanguage}: LoginFacts): Promise<void> {
  const isFirstUse = !(await readCachedAppRecord());
  if (!isFirstUse && !isNewAccount) {
    let preferred: string | undefined;
    try {
      preferred = (await userService.getLanguagePreference()).data?.languagePreference;
    } catch (error) {
      tellLanguageFailure('get', error);
      return;
    }
    if (preferred) {
      await remember(StorageKeys.APP_LANGUAGE, preferred);
      return changeAppLanguage(preferred);
    }
  }
  const languagePreference = await getAppLanguage();
  await userService.updateLanguagePreference({languagePreference}).catch(tellFailedUpdate);
  await remember(StorageKeys.APP_LANGUAGE, languagePreference);
}

function tellFailedUpdate(error: unknown): void {
  if (error instanceof NetworkError) return BannerNotification.networkError();
  if (isBusinessRejection(error)) return BannerNotification.genericError();
  tellLanguageFailure('update', error);
}
