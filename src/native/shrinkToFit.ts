/** Draws a text of one line smaller, down to half, before its end is cut. */
export const shrinkToFit = {adjustsFontSizeToFit: true, minimumFontScale: 0.5};
/** The React key of such a text. Phones fit new words by themselves. */
export const keyOfFitted = (_text?: string | number): undefined => undefined;
