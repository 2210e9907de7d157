// What the loader and the holder share: while one is shown, the hardware back button does nothing.
import {BackHandler} from '../../native/backButton';
import {restFinger} from '../buttons/fingerRest';

export interface OverlayHandle {
  display(isShown: boolean): void;
}

/** Those that cover the app right now. */
export const shownOverlays = new Set<{hide(): void}>();

/**
 * `whileRunning` is the way to show one: it ends by itself, whatever becomes of the operation. Who calls
 * `show` has to `hide` on every outcome; a forgotten `hide` freezes the app.
 */
export function createBlockingOverlay() {
  let overlay: OverlayHandle | null = null;
  let subscription: {remove(): void} | undefined;
  let running = 0;
  const swallowBackPress = () => true;

  const control = {
    setRef(handle: OverlayHandle | null): void {
      overlay = handle;
    },
    show(): void {
      subscription ??= BackHandler.addEventListener('hardwareBackPress', swallowBackPress);
      shownOverlays.add(control);
      overlay?.display(true);
    },
    /** Ends every `show` before it, whoever called it. */
    hide(): void {
      subscription?.remove();
      subscription = undefined;
      if (shownOverlays.delete(control)) restFinger();
      overlay?.display(false);
    },

    /** Shown until the last of the operations that run side by side has ended. */
    async whileRunning<Result>(operation: () => Promise<Result>): Promise<Result> {
      running++;
      control.show();
      try {
        return await operation();
      } finally {
        running--;
        if (!running) control.hide();
      }
    },
  };
  return control;
}
