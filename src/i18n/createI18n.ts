import i18next, {type Resource} from 'i18next';
import {fallBackLanguage} from './languages';
import {COMMON, NAMESPACES} from './namespaces';

/** A localisation instance whose look-ups answer at once, from the tables in memory. */
export function createI18n(resources: Resource) {
  const instance = i18next.createInstance();
  void instance.init({
    resources,
    ns: NAMESPACES,
    defaultNS: COMMON,
    fallbackNS: COMMON,
    fallbackLng: fallBackLanguage,
    nsSeparator: false, // ":" belongs to the key: built texts hold times
    returnedObjectHandler: group => group, // the name of a group is no text
    interpolation: {escapeValue: false},
    initAsync: false,
    showSupportNotice: false,
  });
  // The tables mark plurals the older way, "_plural"; this also spares phones without Intl.PluralRules.
  instance.services.pluralResolver.getSuffix = (language: string, count: number) =>
    /^(en|ta)\b/.test(language) && count !== 1 ? '_plural' : '';
  return instance;
}
