import type {View} from 'react-native';

/** Whether what has just lost the focus gives it to something else in the same view. Phones never say so. */
export function staysInside(view: View | null, blur: object): boolean {
  const {relatedTarget} = blur as {relatedTarget?: Node | null};
  return !!relatedTarget && !!(view as unknown as Node | null)?.contains(relatedTarget);
}

/** In a browser, where a view is an element. */
export const focusFieldIn = (view: View | null): void =>
  (view as unknown as Element | null)?.querySelector('input')?.focus();
