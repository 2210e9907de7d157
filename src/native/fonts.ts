import {loadAsync, type FontSource} from 'expo-font';

/** Resolves when texts can be drawn. Phones don't redraw a text whose font arrives late, so this waits. */
export const loadFonts = (files: Record<string, FontSource>): Promise<void> => loadAsync(files);
