// Phones know no view that holds a screen reader by itself: TalkBack doesn't read `aria-modal`, and VoiceOver leaves
// out its direct neighbours only. So whatever lies around the newest overlay is hidden from them.
import {useEffect, useRef, type RefObject} from 'react';
import type {View} from 'react-native';
import {viewsAround} from './overlaySurroundings';
import {followOverlay, isScreen, readHeading, type OpenOverlay, type PhoneView} from './readingPlace';

export {readAlways} from './overlaySurroundings';

const viewOf = (view?: RefObject<View | null>) => view?.current as unknown as PhoneView | null | undefined;

let overlays: OpenOverlay[] = [];
let hidden: PhoneView[] = [];

function setOverlays(next: OpenOverlay[], closed?: OpenOverlay): void {
  overlays = next;
  const hide = (isHidden: boolean) =>
    hidden.forEach(view =>
      view.setNativeProps({
        importantForAccessibility: isHidden ? 'no-hide-descendants' : 'auto',
        accessibilityElementsHidden: isHidden,
      }),
    );
  hide(false);
  hidden = next.at(-1)?.around() ?? [];
  hide(true);
  followOverlay(next.at(-1), closed);
}

export interface FocusTrapOptions {
  /** Stays reachable too. */
  alsoInside?: RefObject<View | null>;
  /** On its way in or out. */
  isMoving?: boolean;
}

/** Keeps keyboard and screen reader inside an overlay while it is shown: give the reference to the overlay's view. */
export function useFocusTrap(
  isActive: boolean,
  {alsoInside, isMoving = false}: FocusTrapOptions = {},
): RefObject<View | null> {
  const overlay = useRef<View>(null);
  const isStill = useRef(false);

  useEffect(() => {
    if (!isActive) return;
    const view = () => viewOf(overlay);
    const own: OpenOverlay = {
      view,
      isMoving: () => !isStill.current,
      around: () => viewsAround(view(), isScreen, viewOf(alsoInside)),
    };
    setOverlays([...overlays, own]);
    return () =>
      setOverlays(
        overlays.filter(other => other !== own),
        own,
      );
  }, [isActive, alsoInside]);

  useEffect(() => {
    isStill.current = isActive && !isMoving;
    if (isStill.current) readHeading();
  }, [isActive, isMoving]);

  return overlay;
}
