/** Whether a field that takes the focus brings up a keyboard that covers half of the page. */
export const hasKeyboardOnScreen = (): boolean => true;
