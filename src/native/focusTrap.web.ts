import {useEffect, useRef, type RefObject} from 'react';
import type {View} from 'react-native';

// Overlays can lie on each other; only the newest holds the keyboard.
let traps: object[] = [];

const elementOf = (view?: RefObject<View | null>) =>
  view?.current as unknown as HTMLElement | null | undefined;

const CONTROLS = ':is(button, input, textarea, iframe, [tabindex="0"]):not(:disabled, [tabindex="-1"])';

/** A banner is announced by its `aria-live`, whatever is open. */
export const readAlways = undefined;

/** While active, the Tab key goes round within the overlay, and the focus returns to where it was. */
export function useFocusTrap(isActive: boolean, alsoInside?: RefObject<View | null>): RefObject<View | null> {
  const overlay = useRef<View>(null);

  useEffect(() => {
    if (!isActive) return;
    const trap = {};
    traps = [...traps, trap];
    const before = document.activeElement as HTMLElement | null;
    const parts = () => [overlay, alsoInside].map(elementOf).filter(part => !!part);
    const isInside = (target: Node) => parts().some(part => part.contains(target));
    const enter = () => {
      const element = elementOf(overlay);
      if (!element) return;
      element.tabIndex = -1;
      // The overlay itself is no control to be marked.
      element.style.outline = 'none';
      element.focus({preventScroll: true});
    };

    let isGoingBack = false;
    const noteDirection = ({shiftKey}: KeyboardEvent) => {
      isGoingBack = shiftKey;
    };
    const keepInside = ({target}: FocusEvent) => {
      // An alert above the overlays keeps the keyboard by itself.
      const isInAlert = (target as Element).closest?.('[role="alertdialog"]');
      if (traps.at(-1) !== trap || isInAlert || isInside(target as Node)) return;
      const controls = parts().flatMap(part => Array.from(part.querySelectorAll<HTMLElement>(CONTROLS)));
      const next = controls.at(isGoingBack ? -1 : 0);
      if (next) next.focus();
      else enter();
    };

    if (!before || !isInside(before)) enter();
    document.addEventListener('keydown', noteDirection, true);
    document.addEventListener('focusin', keepInside);
    return () => {
      document.removeEventListener('keydown', noteDirection, true);
      document.removeEventListener('focusin', keepInside);
      traps = traps.filter(other => other !== trap);
      // Only if the focus hasn't gone on to something else meanwhile.
      const now = document.activeElement;
      if (!now || now === document.body || isInside(now)) before?.focus({preventScroll: true});
    };
  }, [isActive, alsoInside]);

  return overlay;
}
