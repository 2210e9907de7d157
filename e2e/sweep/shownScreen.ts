/** What somebody has before them. Runs in the page, so it can't use anything from outside. */
export function shownScreen() {
  const shown = (selector: string) =>
    Array.from(document.querySelectorAll<HTMLElement>(selector)).filter(element =>
      element.checkVisibility({visibilityProperty: true}),
    );
  const tabBar = shown('[role="tablist"]').at(-1)?.innerText ?? '';
  const text = document.body.innerText.replace(tabBar, '').trim();
  const barHeight = 44;
  const isInBar = (heading: HTMLElement) => heading.getBoundingClientRect().bottom <= barHeight;
  const title = shown('h1, h2, h3, h4, h5, h6, [role="heading"]').find(isInBar)?.innerText ?? '';
  const loaders = '[role="progressbar"]:not([aria-valuenow]), [data-testid="loading-dots"]';
  const controls = ':is(button, a[href], input, textarea, [role="button"], [role="link"], [role="tab"])';
  return {
    text,
    /** Without the title, which stands there before all else. */
    content: text.replace(title, ''),
    isLoading: shown(loaders).length > 0,
    hasWayOut: shown(`${controls}:not(:disabled, [aria-disabled="true"])`).length > 0,
  };
}
