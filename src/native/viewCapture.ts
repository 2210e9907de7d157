import type {RefObject} from 'react';
import type {View} from 'react-native';

/** Gives what a view shows as a PNG, in a data address. Android must not flatten it: `collapsable={false}`. */
export async function captureView(view: RefObject<View | null>): Promise<string> {
  const {captureRef} = await import('react-native-view-shot');
  return captureRef(view, {format: 'png', quality: 0.7, result: 'data-uri'});
}
