declare global {
  var __TAVR_BUILD_CONFIG__: Readonly<Record<string, unknown>> | undefined;
}

/** The page's host sets the constants before it loads the app. */
export const RNTavrLibConfig = (): Readonly<Record<string, unknown>> | undefined =>
  globalThis.__TAVR_BUILD_CONFIG__;
