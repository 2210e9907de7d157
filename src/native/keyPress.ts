/** A phone's own keyboard support needs no help. */
export const pressByKey = (_role?: string): object | undefined => undefined;

export const slideByKey = (_nudge: (by: 1 | -1) => void): object | undefined => undefined;
