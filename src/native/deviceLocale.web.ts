/** The module of the phones also works out calendars and currencies, which a start has no time for. */
export const deviceLocale = (): string => navigator.language;
