// Browsers have no font-size setting that reaches this app, so the gallery enlarges the styles
// themselves, also of texts that a phone would leave alone.
interface Size {
  own: number;
  enlarged: string;
}
const sizes = {
  'font-size': new WeakMap<CSSStyleDeclaration, Size>(),
  'line-height': new WeakMap<CSSStyleDeclaration, Size>(),
};

function enlargeStyle(style: CSSStyleDeclaration, scale: number): void {
  for (const [property, known] of Object.entries(sizes)) {
    const value = style.getPropertyValue(property);
    if (!value.endsWith('px')) continue;
    const size = known.get(style);
    // Any other value than ours has been drawn since.
    const own = size?.enlarged === value ? size.own : parseFloat(value);
    const enlarged = `${own * scale}px`;
    known.set(style, {own, enlarged});
    if (enlarged !== value) style.setProperty(property, enlarged);
  }
}

function enlargeAll(scale: number): void {
  for (const sheet of Array.from(document.styleSheets)) {
    for (const rule of Array.from(sheet.cssRules)) {
      if (rule instanceof CSSStyleRule) enlargeStyle(rule.style, scale);
    }
  }
  document
    .querySelectorAll<HTMLElement>('[style*="font-size"]')
    .forEach(({style}) => enlargeStyle(style, scale));
}

/** Keeps enlarging what is drawn later; gives the operation that stops it. */
export function enlargeTexts(scale: number): () => void {
  enlargeAll(scale);
  const observer = new MutationObserver(() => enlargeAll(scale));
  observer.observe(document.body, {subtree: true, childList: true, attributeFilter: ['style']});
  return () => observer.disconnect();
}
