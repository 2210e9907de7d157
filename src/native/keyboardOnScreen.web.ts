/**
 * Takes a coarse main pointer for a keyboard on screen; without matchMedia the answer is true.
 */
const finger = globalThis.matchMedia?.('(pointer: coarse)');

export const hasKeyboardOnScreen = (): boolean => finger?.matches ?? true;
