/** A phone's own keyboard support needs no help. */
export const pressByKey = (_role?: string): object | undefined => undefined;

export const slideByKey = (_nudge: (steps: number) => void): object | undefined => undefined;

export const scrollByKey = (_name: string): object | undefined => undefined;

/** Whether a control that has the focus now was reached by key. */
export const isReachedByKey = (_focus: object): boolean => true;
