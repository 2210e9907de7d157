/** As the reader's own setting does; gives the operation that ends it. */
export function enlargeTexts(scale: number): () => void {
  const {style} = document.documentElement;
  style.fontSize = `${100 * scale}%`;
  return () => style.removeProperty('font-size');
}
