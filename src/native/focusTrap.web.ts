// Keyboard and screen reader stay in an open overlay, begin at its heading and at each next one, and return to
// where they were. The page around can't be reached meanwhile.
import {useEffect, useLayoutEffect, useRef, type RefObject} from 'react';
import type {View} from 'react-native';
import type {FocusTrapOptions} from './focusTrap';
import {viewsAround} from './overlaySurroundings';
import {controlInPlace, focusOn, focusOnScreen, headingIn, isShown, lastFocused} from './screenChange.web';

export {readAlways} from './overlaySurroundings';

interface Overlay {
  view(): HTMLElement | null | undefined;
  around(): HTMLElement[];
  /** Brings the focus to a new heading, and back when the focused control has gone, or is there again. */
  lead(): void;
}

const elementOf = (view?: RefObject<View | null>) =>
  view?.current as unknown as HTMLElement | null | undefined;

let overlays: Overlay[] = [];
let closedOff = new Set<HTMLElement>();

/** Overlays can lie on each other, and under another screen. */
const newest = () => overlays.findLast(({view}) => isShown(view()));

function closeOffTheRest(): void {
  // What readers don't know of can still take a press, as what lies beside an alert does.
  const isOpen = (view: HTMLElement) =>
    closedOff.has(view) || !(view.inert || view.getAttribute('aria-hidden') === 'true');
  const next = new Set(newest()?.around().filter(isOpen));
  for (const view of closedOff) if (!next.has(view)) view.inert = false;
  for (const view of next) if (!closedOff.has(view)) view.inert = true;
  closedOff = next;
}

const changes = new MutationObserver(() => {
  closeOffTheRest();
  newest()?.lead();
});

function setOverlays(next: Overlay[]): void {
  overlays = next;
  closeOffTheRest();
  // The navigator marks the screens that it hides.
  const watched = {subtree: true, childList: true, characterData: true, attributeFilter: ['aria-hidden']};
  if (next.length) changes.observe(document.body, watched);
  else changes.disconnect();
}

const isOutermost = ({parentElement}: HTMLElement) => parentElement === document.body;

const spokenName = (control: Element) => control.getAttribute('aria-label') ?? control.textContent;
const namesake = (gone: Element, part: HTMLElement): HTMLElement | undefined =>
  Array.from(part.querySelectorAll<HTMLElement>('button')).find(
    control => isShown(control) && spokenName(control) === spokenName(gone),
  );

let named = 0;
/** Without a heading, the overlay's own label counts. */
function nameAfter(heading: HTMLElement, overlay: HTMLElement): void {
  heading.id ||= `heading-${++named}`;
  overlay.setAttribute('aria-labelledby', heading.id);
}

export function useFocusTrap(
  isActive: boolean,
  {alsoInside, isMoving = false}: FocusTrapOptions = {},
): RefObject<View | null> {
  const overlay = useRef<View>(null);
  // On its way out it would be read once more.
  const holdsFocus = useRef(false);
  useLayoutEffect(() => {
    holdsFocus.current = !isMoving;
  }, [isMoving]);

  useEffect(() => {
    if (!isActive) return;
    const opener = document.activeElement as HTMLElement | null;
    let title: string | null | undefined;
    /** Until the user moves on: a loader can stand in its place for a while. */
    let gone: Element | undefined;
    const own: Overlay = {
      view: () => elementOf(overlay),
      around() {
        const view = elementOf(overlay);
        return view ? viewsAround(view, isOutermost, elementOf(alsoInside)) : [];
      },
      lead() {
        const view = elementOf(overlay);
        if (!view) return;
        const heading = headingIn(view);
        const isNew = title === undefined || (!!heading && heading.textContent !== title);
        // A field that came with the heading has taken it, and is read with the overlay's name.
        const isTyping =
          document.activeElement instanceof HTMLInputElement && view.contains(document.activeElement);
        // A calendar tells its month by itself, and the focus stays on the arrow.
        const isLed = isNew && !isTyping && !(title && heading?.closest('[aria-live]'));
        if (isNew) title = heading?.textContent ?? '';
        if (heading) nameAfter(heading, view);
        // The browser's own bar may have it, too.
        const isLost = holdsFocus.current && document.hasFocus() && !isShown(document.activeElement);
        const isWaiting = document.activeElement === view || document.activeElement === heading;
        if (isLost) gone = lastFocused();
        else if (isLed || !isWaiting) gone = undefined;
        const again = gone && !isLed && (namesake(gone, view) ?? (isLost ? controlInPlace() : undefined));
        if (again) again.focus({preventScroll: true});
        else if (isLed || isLost) focusOn(heading ?? view);
      },
    };
    setOverlays([...overlays, own]);
    own.lead();
    return () => {
      const parts = [overlay, alsoInside].map(elementOf);
      setOverlays(overlays.filter(other => other !== own));
      const now = document.activeElement as HTMLElement | null;
      // Unless the focus has gone on to something else meanwhile.
      if (!isShown(now) || parts.some(part => part?.contains(now))) {
        const back = [opener, now].find(isShown);
        if (back) back.focus({preventScroll: true});
        else focusOnScreen();
      }
      newest()?.lead();
    };
  }, [isActive, alsoInside]);

  return overlay;
}

/** The focus tells a browser where it was. */
export const notePressed = (_event?: object): void => {};
export const noteGone = (): void => {};
/** Browsers find headings by themselves. */
export const useHeading = (_text: unknown): undefined => undefined;
