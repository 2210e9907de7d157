import {activateKeepAwakeAsync, deactivateKeepAwake} from 'expo-keep-awake';

/** Keeps the screen on. Refused by some browsers, which changes nothing else. */
export const TavrKeepAwake = {
  activate: (): void => void activateKeepAwakeAsync().catch(() => undefined),
  deactivate: (): void => void deactivateKeepAwake().catch(() => undefined),
};
