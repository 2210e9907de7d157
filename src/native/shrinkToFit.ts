/** Draws a text of one line smaller, down to seven tenths, before its end is cut. */
export const shrinkToFit = {adjustsFontSizeToFit: true, minimumFontScale: 0.7};
