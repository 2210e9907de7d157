// Where a screen reader goes on after a press: the README has the rule. Phones tell by themselves that another screen
// is shown; the rest is up to the app.
import {useEffect, useRef, type RefObject} from 'react';
import {
  AccessibilityInfo,
  TextInput,
  type GestureResponderEvent,
  type HostInstance,
  type Text,
} from 'react-native';

/** What a reference to a view can do beyond its type. */
export interface PhoneView {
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

export interface OpenOverlay<View = PhoneView> {
  view(): View | null | undefined;
  around(): View[];
  /** On its way in or out: a screen reader can't go to what isn't in sight. */
  isMoving(): boolean;
  /** The heading from which it has been read last. */
  title?: string;
}

let screen = '';
export function followScreen(key: string): void {
  screen = key;
}

/** The navigator hides the other screens. */
export const isScreen = ({tagName}: PhoneView) => /Screen$/.test(tagName);

/** In a part of the screen, right before the control or what holds it. */
interface Place {
  part: PhoneView;
  before: PhoneView | null;
}

interface Pressed {
  view: PhoneView;
  /** From the inside out. */
  places: Place[];
  screen: string;
}

let overlay: OpenOverlay | undefined;
let pressed: Pressed | undefined;
/** What has been pressed before an overlay was opened. */
const openers = new WeakMap<OpenOverlay, Pressed>();
/** Where the cursor has been led since the last press. */
let read: PhoneView | undefined;

function readFrom(view: PhoneView): void {
  read = view;
  AccessibilityInfo.sendAccessibilityEvent(view as unknown as HostInstance, 'focus');
}

const headings = new WeakSet<object>();
const isHeading = (view: PhoneView) => headings.has(view);
const isText = ({tagName}: PhoneView) => /:(Paragraph|Text)$/.test(tagName);
const isShownText = (view: PhoneView) => isText(view) && view.getBoundingClientRect().height > 0;

function firstIn(view: PhoneView, fits: (view: PhoneView) => boolean): PhoneView | undefined {
  if (fits(view)) return view;
  for (const child of Array.from(view.children ?? [])) {
    const found = firstIn(child, fits);
    if (found) return found;
  }
  return undefined;
}

/** True when an overlay has come to another heading, or else to its first text. */
export function readHeading(): boolean {
  const view = overlay?.isMoving() ? undefined : overlay?.view();
  const heading = view && (firstIn(view, isHeading) ?? firstIn(view, isText));
  if (!overlay || !heading || heading.textContent === overlay.title) return false;
  overlay.title = heading.textContent;
  readFrom(heading);
  return true;
}

/** The reference of a heading: an overlay that goes on to another one is read from there. */
export function useHeading(text: unknown): RefObject<Text | null> {
  const heading = useRef<Text>(null);
  useEffect(() => {
    if (heading.current) headings.add(heading.current);
    readHeading();
  }, [text]);
  return heading;
}

const placesOf = ({parentElement: part, previousElementSibling: before}: PhoneView): Place[] =>
  part ? [{part, before}, ...(isScreen(part) ? [] : placesOf(part))] : [];

/** Every control tells of its press: what it opens leads back to it. */
export function notePressed(event?: GestureResponderEvent): void {
  const view = event?.currentTarget as unknown as PhoneView | undefined;
  pressed = view && {view, places: placesOf(view), screen};
  read = undefined;
}

/** What follows a place, or else what the part begins with. */
function textAt({part, before}: Place): PhoneView | undefined {
  if (!part.isConnected) return undefined;
  const children = Array.from(part.children);
  const next = before ? children.indexOf(before) + 1 : 0;
  for (const child of [...children.slice(next), ...children.slice(0, next)]) {
    const text = firstIn(child, isShownText);
    if (text) return text;
  }
  return undefined;
}

/** To what has been pressed, or to what has taken its place. */
function readAgain({view, places}: Pressed): void {
  if (view.isConnected) return readFrom(view);
  // Whoever has gone on to type is there already.
  const field = TextInput.State.currentlyFocusedInput() as unknown as PhoneView | null;
  if (field) return read ? undefined : readFrom(field);
  const open = overlay?.view();
  // The page's title can be read beside an open overlay, and is no part of it.
  const near = places.filter(({part}) => !open || part === open || !part.contains(open));
  const text = near.reduce<PhoneView | undefined>((found, place) => found ?? textAt(place), undefined);
  if (text && !overlay?.around().some(covered => covered.contains(text))) readFrom(text);
}

const A_MOMENT_MS = 100;
/** What comes next may lead the cursor itself: another screen, or an overlay at the end of its way. */
function readAgainSoon(): void {
  const last = pressed;
  setTimeout(() => {
    const isLed = last !== pressed || last?.screen !== screen || read?.isConnected || overlay?.isMoving();
    if (last && !isLed) readAgain(last);
  }, A_MOMENT_MS);
}

/** Every control tells that it has gone. */
export function noteGone(): void {
  if (pressed && !pressed.view.isConnected) readAgainSoon();
}

/** Tells which overlay lies on top, if any, and which one has been closed. */
export function followOverlay(newest: OpenOverlay | undefined, closed?: OpenOverlay): void {
  overlay = newest;
  if (!closed) {
    if (newest && pressed) openers.set(newest, pressed);
    return;
  }
  if (readHeading()) return;
  // Not what has been pressed in the overlay.
  pressed = openers.get(closed);
  readAgainSoon();
}
