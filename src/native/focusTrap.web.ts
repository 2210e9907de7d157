// Keyboard and screen reader stay in the newest overlay: the page around can't be reached meanwhile.
import {useEffect, useLayoutEffect, useRef, type RefObject} from 'react';
import type {View} from 'react-native';
import type {FocusTrapOptions} from './focusTrap';
import {viewsAround} from './overlaySurroundings';
import {followOverlay, isShown, type OpenOverlay} from './readingPlace.web';

export {readAlways} from './overlaySurroundings';

const elementOf = (view?: RefObject<View | null>) =>
  view?.current as unknown as HTMLElement | null | undefined;
const isOutermost = ({parentElement}: HTMLElement) => parentElement === document.body;

let overlays: OpenOverlay[] = [];
let closedOff = new Set<HTMLElement>();

function closeOffTheRest(): void {
  // Overlays can lie on each other, and under another screen.
  const newest = overlays.findLast(({view}) => isShown(view()));
  // What readers don't know of can still take a press, as what lies beside an alert does.
  const isOpen = (view: HTMLElement) =>
    closedOff.has(view) || !(view.inert || view.getAttribute('aria-hidden') === 'true');
  const next = new Set(newest?.around().filter(isOpen));
  for (const view of closedOff) if (!next.has(view)) view.inert = false;
  for (const view of next) if (!closedOff.has(view)) view.inert = true;
  closedOff = next;
  followOverlay(newest);
}

const changes = new MutationObserver(closeOffTheRest);

function setOverlays(next: OpenOverlay[]): void {
  overlays = next;
  closeOffTheRest();
  // The navigator marks the screens that it hides.
  if (next.length)
    changes.observe(document.body, {subtree: true, childList: true, attributeFilter: ['aria-hidden']});
  else changes.disconnect();
}

export function useFocusTrap(
  isActive: boolean,
  {alsoInside, isMoving = false}: FocusTrapOptions = {},
): RefObject<View | null> {
  const overlay = useRef<View>(null);
  const isOnItsWay = useRef(isMoving);
  useLayoutEffect(() => {
    isOnItsWay.current = isMoving;
    // A low window can't show all of it.
    const focused = document.activeElement;
    if (!isMoving && elementOf(overlay)?.contains(focused)) focused?.scrollIntoView({block: 'nearest'});
  }, [isMoving]);

  useEffect(() => {
    if (!isActive) return;
    const view = () => elementOf(overlay);
    const own: OpenOverlay = {
      view,
      isMoving: () => isOnItsWay.current,
      around: () => viewsAround(view(), isOutermost, elementOf(alsoInside)),
    };
    setOverlays([...overlays, own]);
    return () => setOverlays(overlays.filter(other => other !== own));
  }, [isActive, alsoInside]);

  return overlay;
}
