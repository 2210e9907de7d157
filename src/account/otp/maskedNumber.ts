const MASK = '****';

/** An eight-digit number shows its last four digits. */
export const maskMobileNumber = (number?: string): string => (number ? `${MASK}${number.slice(4)}` : '');

export const isMaskedField = (value: unknown): boolean => String(value).startsWith(MASK);

/**
 * The number that begins with the first change to a field that shows a mask: what was typed or pasted, wherever
 * the caret stood. Nothing of the mask stays, or its last digits would end the new number. A deletion leaves nothing.
 */
export function typedOverMask(mask: string, text: string): string {
  // A whole number that was put in its place may end like it.
  if (!text.includes('*') && text.length >= mask.length) return text;
  let start = 0;
  while (start < mask.length && text[start] === mask[start]) start++;
  let end = 0;
  while (end < mask.length - start && text.at(-1 - end) === mask.at(-1 - end)) end++;
  return text.slice(start, Math.max(start, text.length - end));
}
