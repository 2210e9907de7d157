import type {LayoutChangeEvent} from 'react-native';

const SMALLEST = 0.5;

const STEP = 0.02;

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
function fit(text: HTMLElement): void {
  text.style.zoom = '';
  for (let size = 1 - STEP; size >= SMALLEST && isCut(text); size -= STEP) text.style.zoom = String(size);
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
