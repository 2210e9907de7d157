const MASK = '****';

/** An eight-digit number shows its last four digits. */
export const maskMobileNumber = (number?: string): string => (number ? `${MASK}${number.slice(4)}` : '');

export const isMaskedField = (value: unknown): boolean => String(value).startsWith(MASK);
