// What the loader and the holder share: while one is shown, the hardware back button does nothing.
import {BackHandler} from '../../native/backButton';

export interface OverlayHandle {
  display(isShown: boolean): void;
}

/**
 * Shows do not nest: one `hide` ends every `show` before it, whoever called it. Nothing ends an overlay
 * by itself, so hide it on every outcome.
 */
export function createBlockingOverlay() {
  let overlay: OverlayHandle | null = null;
  let subscription: {remove(): void} | undefined;
  const swallowBackPress = () => true;

  return {
    setRef(handle: OverlayHandle | null): void {
      overlay = handle;
    },
    show(): void {
      subscription = BackHandler.addEventListener('hardwareBackPress', swallowBackPress);
      overlay?.display(true);
    },
    hide(): void {
      subscription?.remove();
      overlay?.display(false);
    },
  };
}
