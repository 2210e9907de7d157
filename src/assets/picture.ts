/** Phones take the file for their screen by themselves; browsers need the twin of this file. */
export const picture = <Source>(source: Source): Source => source;
