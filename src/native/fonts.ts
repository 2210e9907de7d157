import {loadAsync, type FontSource} from 'expo-font';

/** Phones don't redraw a text whose font arrives late. */
export const textsWaitForFonts = true;

/** Resolves when texts can be drawn. */
export const loadFonts = (files: Record<string, FontSource>): Promise<void> => loadAsync(files);
