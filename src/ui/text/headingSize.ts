// Tamil has words longer than a heading's line, and in a large font every language has. Phones and browsers
// would break them anywhere; so the whole heading is drawn smaller.
import type {ScaledSize} from 'react-native';
import {KTL_MAX_FONT_SIZE_MULTIPLIER} from '../theme/theme';

/** On pages that say one thing, which leave their heading the least room. */
const MARGINS = 96;

// Chinese breaks between any two of its signs.
const UNBROKEN = /[^\s\u2E80-\uFFEF]+/g;
const TAMIL = /[\u0B80-\u0BFF]/;
const TAMIL_ABOVE_OR_BELOW = /[\u0BBF-\u0BC2\u0BCD]/;

/** In shares of the font size, as the bold fonts measure on average. */
function widthOf(letter: string): number {
  if (TAMIL_ABOVE_OR_BELOW.test(letter)) return 0.1;
  return TAMIL.test(letter) ? 1.05 : 0.6;
}

export function headingSize(text: string, size: number, {width, fontScale}: ScaledSize): number {
  const words = text.match(UNBROKEN) ?? [];
  const longest = Math.max(0, ...words.map(word => [...word].reduce((sum, sign) => sum + widthOf(sign), 0)));
  const room = (width - MARGINS) / Math.min(fontScale, KTL_MAX_FONT_SIZE_MULTIPLIER);
  return Math.min(size, Math.floor(room / longest));
}
