/** Screen readers choose their voice by it, and browsers the regional forms of Chinese characters. */
export const setPageLanguage = (language: string): void => {
  document.documentElement.lang = language;
};

export const spokenIn = (language: string): object => ({lang: language});
