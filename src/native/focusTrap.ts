// Phones know no view that holds a screen reader by itself: TalkBack doesn't read `aria-modal`, and VoiceOver
// leaves out its direct neighbours only. So whatever lies around an open overlay is hidden from them.
import {useEffect, useRef, type RefObject} from 'react';
import type {View} from 'react-native';

/** What a reference to a view can do beyond its type. */
interface PhoneView {
  tagName: string;
  parentElement: PhoneView | null;
  children: Iterable<PhoneView>;
  contains(other: PhoneView): boolean;
  setNativeProps(props: object): void;
}
const viewOf = (view?: RefObject<View | null>) => view?.current as unknown as PhoneView | null | undefined;

// Overlays can lie on each other; only the newest counts.
let overlays: (() => PhoneView[])[] = [];
let hidden: PhoneView[] = [];

function hideAroundNewest(): void {
  const hide = (isHidden: boolean) =>
    hidden.forEach(view =>
      view.setNativeProps({
        importantForAccessibility: isHidden ? 'no-hide-descendants' : 'auto',
        accessibilityElementsHidden: isHidden,
      }),
    );
  hide(false);
  hidden = overlays.at(-1)?.() ?? [];
  hide(true);
}

const alwaysRead = new WeakSet<object>();
/** The reference of a view that is read also while an overlay is open. */
export const readAlways = (view: View | null): void => void (view && alwaysRead.add(view));

/** The neighbours of an overlay and of all that it stands in, up to its screen: the navigator hides the others. */
function viewsAround(overlay: PhoneView, alsoInside?: PhoneView | null): PhoneView[] {
  const parent = overlay.parentElement;
  if (!parent || /Screen$/.test(overlay.tagName)) return [];
  const neighbours = Array.from(parent.children).filter(
    view => view !== overlay && !alwaysRead.has(view) && !(alsoInside && view.contains(alsoInside)),
  );
  return [...neighbours, ...viewsAround(parent, alsoInside)];
}

/**
 * Keeps keyboard and screen reader inside an overlay while it is shown: give the reference to the overlay's
 * view. Views in `alsoInside` stay reachable too.
 */
export function useFocusTrap(isActive: boolean, alsoInside?: RefObject<View | null>): RefObject<View | null> {
  const overlay = useRef<View>(null);

  useEffect(() => {
    if (!isActive) return;
    const around = () => {
      const view = viewOf(overlay);
      return view ? viewsAround(view, viewOf(alsoInside)) : [];
    };
    overlays = [...overlays, around];
    hideAroundNewest();
    return () => {
      overlays = overlays.filter(other => other !== around);
      hideAroundNewest();
    };
  }, [isActive, alsoInside]);

  return overlay;
}
