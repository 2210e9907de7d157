import {useCallback} from 'react';
import {applyLanguage} from './applyLanguage';
import {getAppLanguage} from './i18n';

/**
 * Applies a language to every text; without one, the language that `getAppLanguage` gives. Does nothing while
 * the multilingual toggle is off. Storing the choice and sending it to the back end is up to the caller.
 */
export function useLanguageEffect(multilingualToggle: boolean) {
  const changeAppLanguage = useCallback(
    async (language?: string) => {
      if (multilingualToggle) await applyLanguage(language ?? (await getAppLanguage()));
    },
    [multilingualToggle],
  );
  return {changeAppLanguage};
}
