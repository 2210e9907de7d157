/** A phone's own keyboard support needs no help. */
export const pressByKey = (_role?: string): object | undefined => undefined;
