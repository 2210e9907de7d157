import type {i18n as Localisation} from 'i18next';
import {KTLRNLogger} from '../core/logger';
import {AsyncStorageUtils, StorageKeys} from '../core/storage';
import {nativeDeviceUtils, platformUtils} from '../native/platform';
import {setPageLanguage} from '../native/pageLanguage';
import {createI18n} from './createI18n';
import {fallBackOsLanguage, SupportedLanguages} from './languages';
import {en} from './messages/en';
import type {Translate} from './textKeys';

export {SupportedLanguages} from './languages';

/** The app's one localisation instance. Its language is English until `changeAppLanguage` applies another. */
export const i18n = createI18n({en}) as Omit<Localisation, 't'> & {t: Translate};

i18n.on('languageChanged', setPageLanguage);

/** For texts outside screens. Screens take theirs from `useTranslation`, to follow a change of language. */
export const translate = i18n.t;

/** The language that the user chose, else the device's if the app speaks it, else English. Never fails. */
export async function getAppLanguage(): Promise<string> {
  const chosen = await AsyncStorageUtils.getObject<string>(StorageKeys.APP_LANGUAGE).catch(error => {
    KTLRNLogger.error('Brisko', `Error while reading the app language: ${asJson(error)}`);
  });
  if (chosen) return chosen;
  const language = getDeviceLanguage();
  return Object.values<string>(SupportedLanguages).includes(language) ? language : fallBackOsLanguage;
}

/** The first two letters of the device's language, whether the app speaks it or not. */
export function getDeviceLanguage(): string {
  try {
    const locale = platformUtils.isiOS()
      ? nativeDeviceUtils.getDeviceLocaleForiOS()
      : nativeDeviceUtils.getDeviceLocaleForAndroid();
    if (!locale) throw new Error('The device names no language');
    return locale.slice(0, 2);
  } catch (error) {
    KTLRNLogger.error('Brisko', `Error while fetching OS language: ${asJson(error)}`);
    return fallBackOsLanguage;
  }
}

// An Error has no fields of its own that JSON would show.
const asJson = (error: unknown) => JSON.stringify(error instanceof Error ? {message: error.message} : error);
