import {featureToggleNames, initToggles, type FeatureToggles} from '../core/featureToggles';
import {KTLRNLogger} from '../core/logger';
import {AsyncStorageUtils, StorageKeys} from '../core/storage';
import {getAppLanguage, i18n} from './i18n';
import {COMMON} from './namespaces';
import {AllResources} from './resources';

let wanted: string | undefined;

/**
 * Shows every text in a language, once its tables are there. Of several changes under way the newest holds.
 * Never fails: texts that can't be fetched (a browser without network) are English until the language is
 * applied again.
 */
export async function applyLanguage(language: string): Promise<void> {
  wanted = language;
  await fetchTexts(language).catch(error => {
    KTLRNLogger.error('Brisko', `No texts for the language "${language}": ${String(error)}`);
  });
  if (wanted === language) await i18n.changeLanguage(language);
}

let atStart: Promise<string> | undefined;

/**
 * What the back end is asked to answer in. Home asks before the app's own texts are there, and would keep
 * the English answers.
 */
export const languageOfAnswers = async (): Promise<string> => wanted ?? (atStart ??= readLanguage());

async function readLanguage(): Promise<string> {
  const toggles = await AsyncStorageUtils.getObject<FeatureToggles>(StorageKeys.APP_TOGGLES).catch(
    () => null,
  );
  return (toggles ?? initToggles)[featureToggleNames.multilingualToggle] ? getAppLanguage() : i18n.language;
}

async function fetchTexts(language: string): Promise<void> {
  if (i18n.hasResourceBundle(language, COMMON) || !isSupported(language)) return;
  const tables = await AllResources[language]();
  for (const [namespace, table] of Object.entries(tables)) i18n.addResourceBundle(language, namespace, table);
}

const isSupported = (language: string): language is keyof typeof AllResources => language in AllResources;
