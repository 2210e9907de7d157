/** A browser shows the blank page meanwhile. */
export const TavrSplash = {hide: (): void => undefined};
