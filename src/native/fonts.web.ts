import type {FontSource} from 'expo-font';
import {scriptFonts} from '../assets/scriptFonts';

/** A browser swaps a font in when it arrives. */
export const textsWaitForFonts = false;

/** The browser fetches each file when a text first needs it. */
export async function loadFonts(files: Record<string, FontSource>): Promise<void> {
  // The type of the set leaves out that it can be added to.
  const fonts = document.fonts as unknown as Set<FontFace>;
  for (const [family, file] of Object.entries(files)) {
    fonts.add(new FontFace(family, `url("${String(file)}")`, {display: 'swap'}));
    const weight = /Bold|Black/.test(family) ? 'bold' : 'regular';
    for (const {unicodeRange, ...sources} of scriptFonts) {
      fonts.add(new FontFace(family, sources[weight], {unicodeRange, display: 'swap'}));
    }
  }
}
