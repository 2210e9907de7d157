import {FontDisplay, loadAsync, type FontSource} from 'expo-font';

/** A browser swaps a font in when it arrives, so nothing waits for it. */
export async function loadFonts(files: Record<string, FontSource>): Promise<void> {
  const swapping = Object.fromEntries(
    Object.entries(files).map(([family, uri]) => [family, {uri, display: FontDisplay.SWAP} as FontSource]),
  );
  void loadAsync(swapping).catch(() => undefined);
}
