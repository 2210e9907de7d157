// Browsers tell what changes in a region that they know.
const region = document.createElement('div');
region.ariaLive = 'polite';
region.style.cssText = 'position: absolute; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)';
document.body.append(region);

/** The region may have come only now. */
const A_FEW_FRAMES_MS = 50;
/** Readers have taken them by then, and who reads on to the page's end shouldn't meet them. */
const TAKEN_MS = 2000;

export function announce(message: string): void {
  // The same words again are told again.
  const words = document.createElement('span');
  words.textContent = message;
  setTimeout(() => region.replaceChildren(words), A_FEW_FRAMES_MS);
  setTimeout(() => words.remove(), TAKEN_MS);
}
