const MASK = '****';

/** An eight-digit number shows its last four digits. */
export const maskMobileNumber = (number?: string): string => (number ? `${MASK}${number.slice(4)}` : '');

export const isMaskedField = (value: unknown): boolean => String(value).startsWith(MASK);

/**
 * The number that begins with a first keystroke in a field that shows a mask: what was typed or pasted,
 * wherever the caret stood. A deletion leaves nothing.
 */
export function typedOverMask(mask: string, text: string): string {
  if (!isMaskedField(text)) return text.replace(/\*/g, '');
  const typed = text.length - mask.length;
  let start = 0;
  while (start < mask.length && text[start] === mask[start]) start++;
  return typed > 0 ? text.slice(start, start + typed) : '';
}
