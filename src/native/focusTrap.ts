// Phones know no view that holds a screen reader by itself: TalkBack doesn't read `aria-modal`, and VoiceOver
// leaves out its direct neighbours only. So whatever lies around an open overlay is hidden from them, and their
// cursor is led: to the heading, to each next one, and back to the control that was pressed. If that has gone, on
// a page or in an overlay, the cursor goes to what has taken its place.
import {useEffect, useRef, type RefObject} from 'react';
import {
  AccessibilityInfo,
  TextInput,
  type GestureResponderEvent,
  type HostInstance,
  type Text,
  type View,
} from 'react-native';
import {viewsAround} from './overlaySurroundings';
import {shownScreen} from './screenChange';

export {readAlways} from './overlaySurroundings';

/** What a reference to a view can do beyond its type. */
interface PhoneView {
  tagName: string;
  textContent: string;
  isConnected: boolean;
  parentElement: PhoneView | null;
  previousElementSibling: PhoneView | null;
  children: ArrayLike<PhoneView>;
  contains(other: PhoneView): boolean;
  getBoundingClientRect(): {height: number};
  setNativeProps(props: object): void;
}
const viewOf = (view?: RefObject<View | null>) => view?.current as unknown as PhoneView | null | undefined;

interface Overlay {
  around(): PhoneView[];
  isMoving(): boolean;
  /** Its heading, or else its first text, unless that has been read already. */
  newHeading(): PhoneView | undefined;
}

// Overlays can lie on each other; only the newest counts.
let overlays: Overlay[] = [];
let hidden: PhoneView[] = [];

function hideAroundNewest(): void {
  const hide = (isHidden: boolean) =>
    hidden.forEach(view =>
      view.setNativeProps({
        importantForAccessibility: isHidden ? 'no-hide-descendants' : 'auto',
        accessibilityElementsHidden: isHidden,
      }),
    );
  hide(false);
  hidden = overlays.at(-1)?.around() ?? [];
  hide(true);
}

/** The navigator hides the other screens. */
const isScreen = ({tagName}: PhoneView) => /Screen$/.test(tagName);

/** Where the cursor has been led since the last press. */
let read: PhoneView | undefined;
function readFrom(view?: PhoneView): void {
  if (!view?.isConnected) return;
  read = view;
  AccessibilityInfo.sendAccessibilityEvent(view as unknown as HostInstance, 'focus');
}

const headings = new WeakSet<object>();
const isHeading = (view: PhoneView) => headings.has(view);
const isText = ({tagName}: PhoneView) => /:(Paragraph|Text)$/.test(tagName);

function firstIn(view: PhoneView, fits: (view: PhoneView) => boolean): PhoneView | undefined {
  if (fits(view)) return view;
  for (const child of Array.from(view.children ?? [])) {
    const found = firstIn(child, fits);
    if (found) return found;
  }
  return undefined;
}

/** The reference of a heading: an overlay that goes on to another one is read from there. */
export function useHeading(text: unknown): RefObject<Text | null> {
  const heading = useRef<Text>(null);
  useEffect(() => {
    if (heading.current) headings.add(heading.current);
    readFrom(overlays.at(-1)?.newHeading());
  }, [text]);
  return heading;
}

interface Place {
  part: PhoneView;
  /** In this part, right before the control or what holds it. */
  before: PhoneView | null;
}

interface Pressed {
  view: PhoneView;
  /** Where it stands in each part of its screen, from the inside out. */
  places: Place[];
  screen: string;
}
let pressed: Pressed | undefined;
/** Every control tells of its press: what it opens leads back to it. */
export function notePressed(event?: GestureResponderEvent): void {
  const view = event?.currentTarget as unknown as PhoneView | undefined;
  pressed = view && {view, places: placesOf(view), screen: shownScreen()};
  read = undefined;
}

function placesOf({parentElement: part, previousElementSibling: before}: PhoneView): Place[] {
  return part ? [{part, before}, ...(isScreen(part) ? [] : placesOf(part))] : [];
}

const isShownText = (view: PhoneView) => isText(view) && view.getBoundingClientRect().height > 0;

/** What follows a place, or else what the part begins with. */
function textAt({part, before}: Place): PhoneView | undefined {
  const children = Array.from(part.children);
  const next = before ? children.indexOf(before) + 1 : 0;
  for (const child of [...children.slice(next), ...children.slice(0, next)]) {
    const text = firstIn(child, isShownText);
    if (text) return text;
  }
  return undefined;
}

/** Or what has taken its place. */
function readAgain({view, places, screen}: Pressed): void {
  if (screen !== shownScreen()) return;
  if (view.isConnected) return readFrom(view);
  // Whoever has gone on to type is there already.
  const field = TextInput.State.currentlyFocusedInput() as unknown as PhoneView | null;
  if (field) return read ? undefined : readFrom(field);
  for (const place of places) {
    const text = place.part.isConnected ? textAt(place) : undefined;
    if (text) return hidden.some(other => other.contains(text)) ? undefined : readFrom(text);
  }
}

const A_MOMENT_MS = 100;
/** What comes next may lead the cursor itself: another screen, or an overlay at the end of its way. */
function readAgainSoon(): void {
  const last = pressed;
  setTimeout(() => {
    const isMoving = overlays.some(overlay => overlay.isMoving());
    if (last && last === pressed && !read?.isConnected && !isMoving) readAgain(last);
  }, A_MOMENT_MS);
}

/** Every control tells that it has gone. */
export function noteGone(): void {
  if (pressed && !pressed.view.isConnected) readAgainSoon();
}

export interface FocusTrapOptions {
  /** Stays reachable too. */
  alsoInside?: RefObject<View | null>;
  /** On its way in or out: a screen reader can't go to what isn't in sight. */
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
    const opener = pressed;
    let readTitle = '';
    const own: Overlay = {
      around() {
        const view = viewOf(overlay);
        return view ? viewsAround(view, isScreen, viewOf(alsoInside)) : [];
      },
      isMoving: () => !isStill.current,
      newHeading() {
        const view = isStill.current && viewOf(overlay);
        const heading = view ? (firstIn(view, isHeading) ?? firstIn(view, isText)) : undefined;
        if (!heading || heading.textContent === readTitle) return undefined;
        readTitle = heading.textContent;
        return heading;
      },
    };
    overlays = [...overlays, own];
    hideAroundNewest();
    return () => {
      overlays = overlays.filter(other => other !== own);
      hideAroundNewest();
      const heading = overlays.at(-1)?.newHeading();
      if (heading) return readFrom(heading);
      // Not what has been pressed in the overlay.
      pressed = opener;
      readAgainSoon();
    };
  }, [isActive, alsoInside]);

  useEffect(() => {
    isStill.current = isActive && !isMoving;
    if (isStill.current) readFrom(overlays.at(-1)?.newHeading());
  }, [isActive, isMoving]);

  return overlay;
}
