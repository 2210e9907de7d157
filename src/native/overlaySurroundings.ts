// What lies around an overlay. On phones, too, references to views can be walked like a document's elements.
interface Element<Own> {
  parentElement: Own | null;
  children: ArrayLike<unknown>;
  contains(other: Own): boolean;
}

const alwaysRead = new WeakSet<object>();
/** The reference of a view that is read also while an overlay is open. */
export const readAlways = (view: object | null): void => void (view && alwaysRead.add(view));

/** The neighbours of an overlay and of all that it stands in, up to the outermost view. */
export function viewsAround<View extends Element<View>>(
  overlay: View | null | undefined,
  isOutermost: (view: View) => boolean,
  alsoInside?: View | null,
): View[] {
  const parent = overlay?.parentElement;
  if (!parent || isOutermost(overlay)) return [];
  const neighbours = Array.from(parent.children as ArrayLike<View>).filter(
    view => view !== overlay && !alwaysRead.has(view) && !(alsoInside && view.contains(alsoInside)),
  );
  return [...neighbours, ...viewsAround(parent, isOutermost, alsoInside)];
}
