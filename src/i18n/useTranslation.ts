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
    () => i18n.getFixedT(language, bound.split(',')) as unknown as Translate<Bound>,
    [language, bound],
  );
  return {t, i18n};
}

const currentLanguage = () => i18n.language;

function onLanguageChange(drawAgain: () => void) {
  i18n.on('languageChanged', drawAgain);
  return () => i18n.off('languageChanged', drawAgain);
}
