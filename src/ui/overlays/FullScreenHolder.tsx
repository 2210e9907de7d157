import React, {useImperativeHandle, useState, type Ref} from 'react';
import {StyleSheet, View} from 'react-native';
import {useFocusTrap} from '../../native/focusTrap';
import {createBlockingOverlay, type OverlayHandle} from './blockingOverlay';
import {ColorType, defaultColor, opacityToHex} from '../theme/theme';

/** As the loader, but nothing is seen: touches no longer reach the screens. */
export const FullScreenHolder = createBlockingOverlay();

/** Mounted once at the root. */
export function FullScreenHolderComponent({ref}: {ref?: Ref<OverlayHandle>}) {
  const [isShown, setIsShown] = useState(false);
  useImperativeHandle(ref, () => ({display: setIsShown}), []);
  const overlay = useFocusTrap(isShown);

  if (!isShown) return null;
  return (
    <View
      ref={overlay}
      role="dialog"
      aria-label="Please wait"
      aria-modal
      collapsable={false}
      style={[StyleSheet.absoluteFill, styles.invisible]}
    />
  );
}

const styles = StyleSheet.create({
  // The colour is transparent, not the view: iOS lets touches through a view of opacity 0.
  invisible: {backgroundColor: `${defaultColor(ColorType.Base, 0)}${opacityToHex(0)}`},
});
