/** Draws a text of one line smaller, down to half, before its end is cut. */
export const shrinkToFit = {adjustsFontSizeToFit: true, minimumFontScale: 0.5};
