/** On phones the system reads each app aloud in the language that its user has set. */
export const setPageLanguage = (_language: string): void => undefined;
