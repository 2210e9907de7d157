import type {View} from 'react-native';

/** What a reference to a view can do beyond its type. */
interface PhoneView {
  parentElement: PhoneView | null;
  scrollTop: number;
  getBoundingClientRect(): {top: number};
  /** Of scroll views alone. */
  scrollTo?(place: {y: number}): void;
}

/**
 * Brings the view into sight. The keyboard may lie over the lower half of a page, so the view goes to its top, with
 * `roomAbove` for what else has to be seen.
 */
export function scrollToView(view: View, roomAbove: number): void {
  const target = view as unknown as PhoneView;
  let page = target.parentElement;
  while (page && !page.scrollTo) page = page.parentElement;
  if (!page) return;
  const below = target.getBoundingClientRect().top - page.getBoundingClientRect().top;
  page.scrollTo?.({y: Math.max(0, page.scrollTop + below - roomAbove)});
}
