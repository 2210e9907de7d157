/** The codes stand in local storage, on the back end and in the look-ups. */
export const SupportedLanguages = {EN: 'en', ZH: 'zh', MS: 'ms', TA: 'ta'} as const;
export type SupportedLanguages = (typeof SupportedLanguages)[keyof typeof SupportedLanguages];

export const LANGUAGES = [SupportedLanguages.TA, SupportedLanguages.ZH, SupportedLanguages.MS];
export const fallBackLanguage = [SupportedLanguages.EN];
export const fallBackOsLanguage = SupportedLanguages.EN;
