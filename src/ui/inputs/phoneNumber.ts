/** Copied numbers often begin with it; the app's own do without. */
export const withoutCountryCode = (number: string): string => number.replace(/^\+65/, '');
