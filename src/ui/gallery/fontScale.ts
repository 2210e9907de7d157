/** Phones enlarge texts by their own font-size setting. */
export const enlargeTexts =
  (_scale: number): (() => void) =>
  () =>
    undefined;
