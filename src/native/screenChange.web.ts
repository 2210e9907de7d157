// What a browser does when it opens a page, and a page that changes its screens has to do itself: its title
// names the screen, and keyboards and screen readers go on at its beginning, or where they had left it.
import {hasKeyboardOnScreen} from './keyboardOnScreen.web';

const HEADING = 'h1, h2, h3, h4, h5, h6, [role="heading"]';
const LOOK_EVERY_MS = 100;
/** A heading can come with the screen's data. */
const LONGEST_MS = 5000;

const appName = document.title;
const lastFocus = new Map<string, HTMLElement>();
let current = '';

/** Of the last focus. A range stays in its place when what it holds has gone. */
const place = document.createRange();

function noteFocus(target: EventTarget | null): void {
  if (!(target instanceof HTMLElement)) return;
  lastFocus.set(current, target);
  place.selectNode(target);
}
document.addEventListener('focusin', ({target}) => noteFocus(target));
// A control can go before the focus has arrived, as "Cancel" does when its search box is left.
document.addEventListener('focusout', ({relatedTarget}) => noteFocus(relatedTarget), {capture: true});

export const lastFocused = (): HTMLElement | undefined => lastFocus.get(current);

export const isShown = (element: Element | null | undefined): boolean =>
  !!element?.isConnected && element !== document.body && element.checkVisibility();

export const headingIn = (part: HTMLElement): HTMLElement | undefined =>
  Array.from(part.querySelectorAll<HTMLElement>(HEADING)).find(isShown);

/** For what is no control, and so isn't marked. */
export function focusOn(text: HTMLElement): void {
  text.tabIndex = -1;
  text.style.outline = 'none';
  text.focus({preventScroll: true});
}

/** Where the screen had been left, or else at its beginning. */
export function focusOnScreen(): void {
  const before = lastFocused();
  if (before && isShown(before)) return before.focus({preventScroll: true});
  const heading = headingIn(document.body);
  if (heading) focusOn(heading);
}

const controlAround = (text: HTMLElement) =>
  text.closest<HTMLElement>('button:enabled, a[href], [tabindex="0"]:not([role="region"])');

/** A text whose changes are told would be read twice. */
const isRead = (element: HTMLElement): boolean =>
  (element.role === 'progressbar' ||
    Array.from(element.childNodes).some(child => child instanceof Text && child.data.trim())) &&
  isShown(element) &&
  !element.closest('[aria-hidden="true"], [inert]') &&
  (!element.closest('[aria-live]') || !!controlAround(element));

/** Drawn anew, as a day is that has been chosen. */
export function controlInPlace(): HTMLElement | undefined {
  const now = place.startContainer.childNodes[place.startOffset];
  if (!(now instanceof HTMLElement)) return undefined;
  const control = now.matches('button') ? now : now.querySelector('button');
  return control && isShown(control) ? control : undefined;
}

/** What has taken the place of the last focus, or else stands after it. */
function nearestToPlace(): HTMLElement | undefined {
  const around = place.startContainer as HTMLElement;
  if (around === document.body) return undefined;
  const texts = Array.from(around.querySelectorAll<HTMLElement>('*')).filter(isRead);
  return texts.find(text => place.comparePoint(text, 0) >= 0) ?? texts[0];
}

/** A control can go with its press, as "Please try again" and "Remove" do. */
function bringBackFocus(): void {
  const last = lastFocused();
  // The browser's own bar may have it, too.
  if (!last || last.isConnected || !document.hasFocus() || isShown(document.activeElement)) return;
  const next = nearestToPlace() ?? headingIn(document.body);
  const control = next && controlAround(next);
  if (control) control.focus({preventScroll: true});
  else if (next) focusOn(next);
}

let looksAgain: ReturnType<typeof setTimeout> | undefined;
new MutationObserver(() => {
  // What takes its place may take the focus, too.
  looksAgain ??= setTimeout(() => {
    looksAgain = undefined;
    bringBackFocus();
  }, LOOK_EVERY_MS);
}).observe(document.body, {subtree: true, childList: true});

// A field lets go of the focus after Enter, so that a keyboard on the screen goes away. No other has to.
document.addEventListener(
  'keydown',
  ({key, target}) => {
    if (key !== 'Enter' || !(target instanceof HTMLInputElement) || hasKeyboardOnScreen()) return;
    const keep = () => {
      if (!isShown(document.activeElement) && isShown(target)) target.focus({preventScroll: true});
    };
    // The field does it in a timer of its own, which begins after this event.
    setTimeout(() => setTimeout(keep));
  },
  {capture: true},
);

export function followScreen(key: string): void {
  if (key === current) return;
  current = key;
  // A low window may show the end of the screen before.
  scrollTo(0, 0);
  for (const [known, element] of lastFocus) if (!element.isConnected) lastFocus.delete(known);

  const end = Date.now() + LONGEST_MS;
  const look = () => {
    if (key !== current) return;
    const heading = headingIn(document.body);
    document.title = heading ? `${heading.innerText} – ${appName}` : appName;
    if (!heading) return void (Date.now() < end && setTimeout(look, LOOK_EVERY_MS));
    // A field or a sheet may have taken it.
    if (!isShown(document.activeElement)) focusOnScreen();
  };
  // Once the screen before is hidden.
  requestAnimationFrame(look);
}
