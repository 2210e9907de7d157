import {TurboModuleRegistry, type TurboModule} from 'react-native';

interface Networking extends TurboModule {
  clearCookies(onCleared: (wereThereAny: boolean) => void): void;
}

/** Forgets every cookie that pages and requests have left in the app. */
export const clearCookies = (): void =>
  TurboModuleRegistry.get<Networking>('Networking')?.clearCookies(() => undefined);
