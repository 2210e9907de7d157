import {useEffect, useRef, type RefObject} from 'react';
import type {View} from 'react-native';

// Overlays can lie on each other; only the newest holds the keyboard.
let traps: object[] = [];

const elementOf = (view?: RefObject<View | null>) =>
  view?.current as unknown as HTMLElement | null | undefined;

export function useFocusTrap(isActive: boolean, alsoInside?: RefObject<View | null>): RefObject<View | null> {
  const overlay = useRef<View>(null);

  useEffect(() => {
    if (!isActive) return;
    const trap = {};
    traps = [...traps, trap];
    const before = document.activeElement as HTMLElement | null;
    const isInside = (target: Node) =>
      elementOf(overlay)?.contains(target) || elementOf(alsoInside)?.contains(target);
    const enter = () => {
      const element = elementOf(overlay);
      if (element) element.tabIndex = -1;
      element?.focus({preventScroll: true});
    };
    const keepInside = ({target}: FocusEvent) => {
      // An alert above the overlays keeps the keyboard by itself.
      const isInAlert = (target as Element).closest?.('[role="alertdialog"]');
      if (traps.at(-1) === trap && !isInAlert && !isInside(target as Node)) enter();
    };

    if (!before || !isInside(before)) enter();
    document.addEventListener('focusin', keepInside);
    return () => {
      document.removeEventListener('focusin', keepInside);
      traps = traps.filter(other => other !== trap);
      // Only if the focus hasn't gone on to something else meanwhile.
      const now = document.activeElement;
      if (!now || now === document.body || isInside(now)) before?.focus({preventScroll: true});
    };
  }, [isActive, alsoInside]);

  return overlay;
}
