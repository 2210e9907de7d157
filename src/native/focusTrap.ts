import {useRef, type RefObject} from 'react';
import type {View} from 'react-native';

/**
 * Keeps the keyboard inside an overlay while it is shown: give the reference to the overlay's view.
 * Views in `alsoInside` stay reachable too. Phones keep to the overlay by its `aria-modal`.
 */
export const useFocusTrap = (
  _isActive: boolean,
  _alsoInside?: RefObject<View | null>,
): RefObject<View | null> => useRef<View>(null);
