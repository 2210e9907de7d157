// Tamil has words longer than a heading's line, and in a large font every language has. Phones and browsers
// would break them anywhere; so the whole heading is drawn smaller, and so is a button's text.
import type {ScaledSize} from 'react-native';
import {KTL_MAX_FONT_SIZE_MULTIPLIER} from '../theme/theme';

/** On pages that say one thing, which leave their heading the least room. */
const MARGINS = 96;

// Chinese breaks between any two of its signs.
const UNBROKEN = /[^\s\u2E80-\uFFEF]+/g;

/** In shares of the font size, as the bold fonts measure. */
const TAMIL_WIDTHS: [RegExp, number][] = [
  [/[\u0BC0\u0BCD]/, 0],
  [/[\u0BBF\u0BC1\u0BC2]/, 0.4],
  [/[\u0B85-\u0B87\u0B99\u0B9E\u0BA3\u0BA9\u0BB7-\u0BB9\u0BC6-\u0BCC]/, 1.4],
  [/[\u0B80-\u0BFF]/, 1.05],
];
const widthOf = (letter: string) => TAMIL_WIDTHS.find(([letters]) => letters.test(letter))?.[1] ?? 0.6;

const lengthOf = (text: string) => [...text].reduce((sum, sign) => sum + widthOf(sign), 0);

const sizeIn = (room: number, length: number, size: number, fontScale: number) =>
  Math.min(size, Math.floor(room / Math.min(fontScale, KTL_MAX_FONT_SIZE_MULTIPLIER) / length));

export function headingSize(
  text: string | number | undefined,
  size: number,
  {width, fontScale}: ScaledSize,
): number {
  const words = String(text ?? '').match(UNBROKEN) ?? [];
  return sizeIn(width - MARGINS, Math.max(0, ...words.map(lengthOf)), size, fontScale);
}

// Over many letters the widths even out.
const LINE_SHARE = 0.9;

/** Of a text that has one line, between margins of this width together. */
export const lineSize = (
  text: string,
  size: number,
  margins: number,
  {width, fontScale}: ScaledSize,
): number => sizeIn(width - margins, LINE_SHARE * lengthOf(text), size, fontScale);
