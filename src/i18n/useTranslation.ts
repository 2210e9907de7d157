import {useMemo, useSyncExternalStore} from 'react';
import {i18n} from './i18n';
import {COMMON} from './namespaces';
import type {Namespace, Translate} from './textKeys';

/**
 * The look-up of a screen, bound to one namespace or to several, searched in order and before "common".
 * The screen draws again when the language changes.
 */
export function useTranslation<Bound extends Namespace = typeof COMMON>(
  namespaces?: Bound | readonly Bound[],
) {
  const language = useSyncExternalStore(onLanguageChange, currentLanguage, currentLanguage);
  const bound = [namespaces ?? COMMON].flat().join();
  const t = useMemo(
    () => remembering(i18n.getFixedT(language, bound.split(',')), `${language} ${bound}`) as Translate<Bound>,
    [language, bound],
  );
  return {t, i18n};
}

type LookUp = (key: string, options?: object) => string;

/** Texts that were looked up by their key alone: the rows of a long list ask for the same few. */
const known = new Map<string, string>();
// Its tables may have come meanwhile.
i18n.on('languageChanged', () => known.clear());

const remembering =
  (lookUp: unknown, place: string): LookUp =>
  (key, options) => {
    if (options || typeof key !== 'string') return (lookUp as LookUp)(key, options);
    const id = `${place} ${key}`;
    const text = known.get(id) ?? (lookUp as LookUp)(key);
    known.set(id, text);
    return text;
  };

const currentLanguage = () => i18n.language;

function onLanguageChange(drawAgain: () => void) {
  i18n.on('languageChanged', drawAgain);
  return () => i18n.off('languageChanged', drawAgain);
}
