// Browsers have no font-size setting that reaches this app, so the gallery enlarges the style rules.
const sizes = new WeakMap<CSSStyleRule, {fontSize: number; lineHeight: number}>();

function enlarge(scale: number): void {
  const rules = Array.from(document.styleSheets).flatMap(sheet => Array.from(sheet.cssRules));
  for (const rule of rules) {
    if (!(rule instanceof CSSStyleRule)) continue;
    const {style} = rule;
    const size = sizes.get(rule) ?? {
      fontSize: parseFloat(style.fontSize),
      lineHeight: style.lineHeight.endsWith('px') ? parseFloat(style.lineHeight) : NaN,
    };
    sizes.set(rule, size);
    if (size.fontSize) style.fontSize = `${size.fontSize * scale}px`;
    if (size.lineHeight) style.lineHeight = `${size.lineHeight * scale}px`;
  }
}

/** Keeps enlarging what is drawn later; gives the operation that stops it. */
export function enlargeTexts(scale: number): () => void {
  enlarge(scale);
  const observer = new MutationObserver(() => enlarge(scale));
  observer.observe(document.body, {childList: true, subtree: true});
  return () => observer.disconnect();
}
