// What a browser does when it opens a page, and a page that changes its screens has to do itself: its title
// names the screen, and keyboards and screen readers go on at its beginning, or where they had left it.
const HEADING = 'h1, h2, h3, h4, h5, h6, [role="heading"]';
const LOOK_EVERY_MS = 100;
/** A heading can come with the screen's data. */
const LONGEST_MS = 5000;

const appName = document.title;
const lastFocus = new Map<string, HTMLElement>();
let current = '';

document.addEventListener('focusin', ({target}) => lastFocus.set(current, target as HTMLElement));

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

function focus(heading: HTMLElement, key: string): void {
  // A field or a sheet may have taken it.
  if (isShown(document.activeElement)) return;
  const before = lastFocus.get(key);
  if (before && isShown(before)) return before.focus({preventScroll: true});
  focusOn(heading);
}

/** A control can go with what its press replaced, as "Please try again" does. */
function bringBackFocus(): void {
  const last = lastFocus.get(current);
  // The browser's own bar may have it, too.
  if (!last || last.isConnected || !document.hasFocus() || isShown(document.activeElement)) return;
  const heading = headingIn(document.body);
  if (heading) focusOn(heading);
}

let looksAgain: ReturnType<typeof setTimeout> | undefined;
new MutationObserver(() => {
  // What takes its place may take the focus, too.
  looksAgain ??= setTimeout(() => {
    looksAgain = undefined;
    bringBackFocus();
  }, LOOK_EVERY_MS);
}).observe(document.body, {subtree: true, childList: true});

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
    if (heading) focus(heading, key);
    else if (Date.now() < end) setTimeout(look, LOOK_EVERY_MS);
  };
  // Once the screen before is hidden.
  requestAnimationFrame(look);
}
