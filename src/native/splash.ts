import * as SplashScreen from 'expo-splash-screen';

void SplashScreen.preventAutoHideAsync().catch(() => undefined);

/** Covers the app until the launch decision has been taken. */
export const TavrSplash = {hide: (): void => SplashScreen.hide()};
