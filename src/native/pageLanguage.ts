/** On phones the system reads each app aloud in the language that its user has set. */
export const setPageLanguage = (_language: string): void => undefined;

/** Properties of a view whose words are in another language than the app's. Only iPhones listen. */
export const spokenIn = (language: string): object => ({accessibilityLanguage: language});
