// Just enough of how Kotlin, Swift and TypeScript are written to find blocks and names in them.

export interface Source {
  text: string;
  /** The same length, but comments and quoted texts are blank, so that brackets can be counted. */
  outline: string;
}

const blank = (text: string) => text.replace(/[^\n]/g, ' ');

/** Comments are gone from both. */
export function withoutComments(original: string): Source {
  const parts = /"""[\s\S]*?"""|"(?:\\.|[^"\\\n])*"|'(?:\\.|[^'\\\n])'|\/\*[\s\S]*?\*\/|\/\/[^\n]*/g;
  const isComment = (part: string) => part.startsWith('/');
  return {
    text: original.replace(parts, part => (isComment(part) ? blank(part) : part)),
    outline: original.replace(parts, blank),
  };
}

/** Where the bracket closes that opens at `from`. */
export function blockAfter({outline}: Source, from: number, bracket: '(' | '{'): number {
  const closing = bracket === '(' ? ')' : '}';
  let depth = 0;
  for (let at = from; at < outline.length; at++) {
    if (outline[at] === bracket) depth++;
    else if (outline[at] === closing && --depth === 0) return at;
  }
  return outline.length;
}

export const quotedIn = (text: string): string[] =>
  [...text.matchAll(/"([^"]*)"/g)].map(found => found[1] ?? '');
