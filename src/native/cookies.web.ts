/** A page in the browser's web view has no cookies to begin with. */
export const clearCookies = (): void => undefined;
