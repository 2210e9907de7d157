import type {LayoutChangeEvent} from 'react-native';

const SMALLEST = 0.7;

function fit(text: HTMLElement): void {
  text.style.zoom = '';
  const share = text.clientWidth / text.scrollWidth;
  if (share < 1) text.style.zoom = String(Math.max(share, SMALLEST));
}

/** As on phones. The text needs its own words as React key: new ones of the same width would pass unmeasured. */
export const shrinkToFit = {
  onLayout({nativeEvent}: LayoutChangeEvent): void {
    const text = (nativeEvent as unknown as {target: HTMLElement}).target;
    fit(text);
    // Until then another font stands in.
    void document.fonts.ready.then(() => fit(text));
  },
};
