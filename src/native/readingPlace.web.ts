// Where keyboards and screen readers go on when a page changes by itself: the README has the rule. And its title
// names the screen, as when a browser opens another page.
import type {OpenOverlay as OverlayOf} from './readingPlace';
import {hasKeyboardOnScreen} from './keyboardOnScreen.web';

const HEADING = 'h1, h2, h3, h4, h5, h6, [role="heading"]';
const LOOK_EVERY_MS = 100;
/** A heading can come with the screen's data. */
const LONGEST_MS = 5000;

export type OpenOverlay = OverlayOf<HTMLElement>;

/** The last focus in a screen or an overlay. */
interface Place {
  element: HTMLElement;
  /** Unlike a text, on which the focus only waits. */
  control: HTMLElement;
  /** Stays where it is when what it holds has gone. */
  range: Range;
}

const appName = document.title;
let screen = '';
let overlay: OpenOverlay | undefined;
const places = new Map<string | OpenOverlay, Place>();
const lastPlace = () => places.get(overlay ?? screen);

export const isShown = (element?: Element | null): boolean =>
  !!element?.isConnected && element !== document.body && element.checkVisibility();
const isReachable = (element?: Element | null): boolean => isShown(element) && !element?.closest('[inert]');
const headingIn = (part: HTMLElement): HTMLElement | undefined =>
  Array.from(part.querySelectorAll<HTMLElement>(HEADING)).find(isShown);

/** A field below an overlay that wants the focus. */
let asking: HTMLElement | undefined;
const noteWish = (field: HTMLElement): void => {
  if (field.closest('[inert]')) asking = field;
};
// Browsers would forget it: a code page opens while the loader still covers it.
for (const {prototype} of [HTMLInputElement, HTMLTextAreaElement]) {
  const {focus} = prototype;
  prototype.focus = function (options) {
    noteWish(this);
    focus.call(this, options);
  };
}

function noteFocus(target: EventTarget | null): void {
  if (!(target instanceof HTMLElement)) return;
  if (!overlay) asking = undefined;
  const range = document.createRange();
  range.selectNode(target);
  const control = (target.tabIndex < 0 && lastPlace()?.control) || target;
  places.set(overlay ?? screen, {element: target, control, range});
}
document.addEventListener('focusin', ({target}) => noteFocus(target));
// A control can go before the focus has arrived, as "Cancel" does when its search box is left.
document.addEventListener('focusout', ({relatedTarget}) => noteFocus(relatedTarget), {capture: true});

function focusOn(element: HTMLElement): void {
  // No control, and so not marked.
  if (element.tabIndex < 0) {
    element.tabIndex = -1;
    element.style.outline = 'none';
  }
  element.focus({preventScroll: true});
}

const controlAround = (text: HTMLElement) =>
  text.closest<HTMLElement>('button:enabled, a[href], [tabindex="0"]:not([role="region"])');

/** A text whose changes are told would be read twice. */
const isRead = (element: HTMLElement): boolean =>
  (element.role === 'progressbar' ||
    Array.from(element.childNodes).some(child => child instanceof Text && child.data.trim())) &&
  isReachable(element) &&
  !element.closest('[aria-hidden="true"]') &&
  (!element.closest('[aria-live]') || !!controlAround(element));

/** What has taken a place, or else stands near it. */
function nextTo(range: Range, around = range.startContainer as HTMLElement | null): HTMLElement | undefined {
  const end = overlay?.view()?.parentElement ?? document.body;
  if (!around || around === end) return undefined;
  const texts = Array.from(around.querySelectorAll<HTMLElement>('*')).filter(isRead);
  const next = texts.find(text => range.comparePoint(text, 0) >= 0) ?? texts[0];
  return next ? (controlAround(next) ?? next) : nextTo(range, around.parentElement);
}

const spokenName = (control: Element) => control.getAttribute('aria-label') ?? control.textContent;
const namesake = (gone: Element, part: HTMLElement): HTMLElement | undefined =>
  Array.from(part.querySelectorAll('button')).find(
    control => isReachable(control) && spokenName(control) === spokenName(gone),
  );

let named = 0;
/** Without a heading, the overlay's own label counts. */
function nameAfter(heading: HTMLElement, view: HTMLElement): void {
  heading.id ||= `heading-${++named}`;
  view.setAttribute('aria-labelledby', heading.id);
}

/** True when an overlay has come to another heading, where it is read from. */
function readHeading(): boolean {
  const view = overlay?.view();
  if (!overlay || !view) return false;
  const heading = headingIn(view);
  if (heading) nameAfter(heading, view);
  const {title} = overlay;
  if (title !== undefined && (!heading || heading.textContent === title)) return false;
  overlay.title = heading?.textContent ?? '';
  // A calendar tells its month by itself, and the focus stays on the arrow.
  if (title && heading?.closest('[aria-live]')) return false;
  // A field that came with the heading has taken it, and is read with the overlay's name.
  if (document.activeElement instanceof HTMLInputElement && view.contains(document.activeElement))
    return true;
  places.delete(overlay);
  focusOn(heading ?? view);
  return true;
}

function goOn(): void {
  const last = lastPlace();
  const part = overlay?.view() ?? document.body;
  // Drawn anew, perhaps after a loader, as a calendar's arrow is.
  const again = overlay && last && !last.control.isConnected ? namesake(last.control, part) : undefined;
  if (!again && isReachable(document.activeElement)) return;
  const before = [asking, last?.element].find(isReachable);
  const next = again ?? before ?? (last && nextTo(last.range)) ?? headingIn(part) ?? overlay?.view();
  if (next) focusOn(next);
}

/** Tells which overlay lies on top, if any. */
export function followOverlay(newest: OpenOverlay | undefined): void {
  if (newest === overlay) return;
  overlay = newest;
  if (!readHeading()) goOn();
}

let looksAgain: ReturnType<typeof setTimeout> | undefined;
new MutationObserver(() => {
  // What takes the place of a control may take the focus, too.
  looksAgain ??= setTimeout(() => {
    looksAgain = undefined;
    const last = lastPlace();
    const isGone = !!last && !(overlay ? last.control : last.element).isConnected;
    // The browser's own bar may have the focus.
    if (!readHeading() && isGone && !overlay?.isMoving() && document.hasFocus()) goOn();
  }, LOOK_EVERY_MS);
}).observe(document.body, {subtree: true, childList: true, characterData: true});

// A field lets go of the focus after Enter, so that a keyboard on the screen goes away. No other has to.
document.addEventListener(
  'keydown',
  ({key, target}) => {
    if (key !== 'Enter' || !(target instanceof HTMLInputElement) || hasKeyboardOnScreen()) return;
    target.blur = () => {};
    // The field does it in a timer of its own, which begins after this event.
    setTimeout(() => setTimeout(() => Reflect.deleteProperty(target, 'blur')));
  },
  {capture: true},
);

export function followScreen(key: string): void {
  if (key === screen) return;
  screen = key;
  // A low window may show the end of the screen before.
  scrollTo(0, 0);
  for (const [part, {element}] of places) if (!element.isConnected) places.delete(part);

  const end = Date.now() + LONGEST_MS;
  const look = () => {
    if (key !== screen) return;
    const heading = headingIn(document.body);
    document.title = heading ? `${heading.innerText} – ${appName}` : appName;
    if (heading) goOn();
    else if (Date.now() < end) setTimeout(look, LOOK_EVERY_MS);
  };
  // Once the screen before is hidden.
  requestAnimationFrame(look);
}

/** The focus tells a browser where it was. */
export const notePressed = (_event?: object): void => {};
export const noteGone = (): void => {};
/** Browsers find headings by themselves. */
export const useHeading = (_text: unknown): undefined => undefined;
