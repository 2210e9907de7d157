import type {LayoutChangeEvent} from 'react-native';

/** In percent. */
const SMALLEST = 50;
/** Before a word is broken. */
const SMALLEST_WORD = 60;

const STEP = 2;

/** Of one line its end is missing, of several lines the last ones. */
function isCut(text: HTMLElement): boolean {
  const words = document.createRange();
  words.selectNodeContents(text);
  const [needed, given] = [words.getBoundingClientRect(), text.getBoundingClientRect()];
  const mostLines = Number(getComputedStyle(text).webkitLineClamp) || Infinity;
  // The text's own height says nothing: a row stretches it. The blank at a line's end has no width.
  const parts = Array.from(words.getClientRects()).filter(({width}) => width > 0);
  const lines = new Set(parts.map(({top}) => Math.round(top))).size;
  return needed.width > given.width || lines > mostLines;
}

// In steps, as letters don't shrink evenly: a text that fits by calculation can still lose its end.
function shrink(text: HTMLElement, smallest: number): boolean {
  for (let percent = 100; percent >= smallest; percent -= STEP) {
    text.style.zoom = percent < 100 ? String(percent / 100) : '';
    if (!isCut(text)) return true;
  }
  return false;
}

function fit(text: HTMLElement): void {
  // A word that may not break is wider than its place, and counts as cut.
  text.style.overflowWrap = 'normal';
  if (shrink(text, SMALLEST_WORD)) return;
  text.style.overflowWrap = '';
  shrink(text, SMALLEST);
}

/** As on phones. */
export const shrinkToFit = {
  onLayout({nativeEvent}: LayoutChangeEvent): void {
    const text = (nativeEvent as unknown as {target: HTMLElement}).target;
    fit(text);
    // Until then another font stands in.
    void document.fonts.ready.then(() => fit(text));
  },
};

/** Drawn anew with new words: those of the same width would pass unmeasured. */
export const keyOfFitted = (text?: string | number): string | number | undefined => text;
