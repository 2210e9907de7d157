// Turns HTML from outside into a tree of known elements. Nothing of it is ever run or inserted: the
// renderer looks each name up in its own list and ignores the rest.

export interface HtmlElement {
  tag: string;
  /**
   * Names are in lower case and values decoded, so `COLSPAN="2"` is found as `colspan`.
   */
  attributes: Record<string, string>;
  children: HtmlNode[];
}
export type HtmlNode = string | HtmlElement;

export const elementsOf = (nodes: HtmlNode[]): HtmlElement[] =>
  nodes.filter(node => typeof node !== 'string');

export const textOf = (node: HtmlNode): string =>
  typeof node === 'string' ? node : node.children.map(textOf).join('');

/**
 * These have no end tag; left open, they would take in everything that follows them.
 */
const EMPTY_ELEMENTS = new Set(['br', 'img', 'hr', 'input', 'meta', 'link']);
/** Dropped with everything inside them. */
const DROPPED = new Set(['script', 'style', 'iframe', 'object', 'head', 'title', 'noscript', 'template']);

const namedCharacters: Record<string, string> = {
  amp: '&',
  lt: '<',
  gt: '>',
  quot: '"',
  apos: "'",
  nbsp: '\u00a0',
  ndash: '–',
  mdash: '—',
  lsquo: '‘',
  rsquo: '’',
  ldquo: '“',
  rdquo: '”',
  bull: '•',
  hellip: '…',
  copy: '©',
  reg: '®',
  trade: '™',
  deg: '°',
};

/**
 * One pass only, so `&amp;lt;` becomes the text `&lt;` and not a bracket.
 */
const decode = (text: string): string =>
  text.replace(/&(?:#x([\da-f]+)|#(\d+)|(\w+));/gi, (all, hex?: string, decimal?: string, name?: string) => {
    if (name) return namedCharacters[name] ?? all;
    const code = hex ? parseInt(hex, 16) : parseInt(decimal!, 10);
    // Beyond this limit `String.fromCodePoint` throws, so such a reference stays as written.
    return code > 0 && code <= 0x10ffff ? String.fromCodePoint(code) : all;
  });

/**
 * Comments come first, or a `>` inside one would end it early. Quoted values may hold a `>` too.
 * The lone `<` at the end keeps a stray bracket as text.
 */
const TOKEN = /<!--[\s\S]*?-->|<(\/?)([a-zA-Z][\w-]*)((?:"[^"]*"|'[^']*'|[^'">])*)>|<![^>]*>|[^<]+|</g;
const ATTRIBUTE = /([\w-]+)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'>]+))/g;

/**
 * Attributes without a value are left out; of two with the same name the later wins.
 */
const attributesOf = (text: string) =>
  Object.fromEntries(
    [...text.matchAll(ATTRIBUTE)].map(([, name, double, single, bare]) => [
      name!.toLowerCase(),
      decode(double ?? single ?? bare ?? ''),
    ]),
  );

export function parseHtml(html: string): HtmlNode[] {
  const root: HtmlElement = {tag: '', attributes: {}, children: []};
  // The path from the root to the innermost open element. Elements join the tree when they open,
  // so one that is never closed still stays in it.
  let open = [root];
  let dropping = '';
  for (const [all, slash, name, attributes = ''] of html.matchAll(TOKEN)) {
    const tag = name?.toLowerCase();
    if (dropping) {
      if (slash && tag === dropping) dropping = '';
      continue;
    }
    if (!tag) {
      if (!all.startsWith('<!')) open.at(-1)!.children.push(decode(all));
      continue;
    }
    if (slash) {
      const index = open.findLastIndex(element => element.tag === tag);
      // Also closes what is still open inside: in `<b><i>x</b>` both end. An end tag that matches
      // nothing gives -1 and is ignored.
      if (index > 0) open = open.slice(0, index);
      continue;
    }
    const isClosed = attributes.endsWith('/') || EMPTY_ELEMENTS.has(tag);
    if (DROPPED.has(tag)) {
      if (!isClosed) dropping = tag;
      continue;
    }
    const element = {tag, attributes: attributesOf(attributes), children: []};
    open.at(-1)!.children.push(element);
    if (!isClosed) open.push(element);
  }
  return root.children;
}
