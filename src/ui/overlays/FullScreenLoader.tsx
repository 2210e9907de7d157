import React, {useImperativeHandle, useState, type Ref} from 'react';
import {StyleSheet, View} from 'react-native';
import {useFocusTrap} from '../../native/focusTrap';
import {createBlockingOverlay, type OverlayHandle} from './blockingOverlay';
import {Announced} from '../states/Announced';
import {Loader} from '../states/Loader';
import {ColorType, defaultColor} from '../theme/theme';
import {useIsLate} from '../states/useIsLate';

/** Covers every screen while something runs that the user must not interrupt. */
export const FullScreenLoader = createBlockingOverlay();

/**
 * Covers the app until the operation has ended, well or badly. A single request says `showsLoader` in its
 * handlers instead.
 */
export const whileLoading = FullScreenLoader.whileRunning;

/** Mounted once at the root. It holds touches back at once, but darkens the screen only for a slow answer. */
export function FullScreenLoaderComponent({ref}: {ref?: Ref<OverlayHandle>}) {
  const [isShown, setIsShown] = useState(false);
  useImperativeHandle(ref, () => ({display: setIsShown}), []);
  const overlay = useFocusTrap(isShown);
  const isLate = useIsLate(isShown);

  if (!isShown) return null;
  return (
    <View ref={overlay} role="dialog" aria-label="Please wait" aria-modal style={StyleSheet.absoluteFill}>
      {isLate ? <View style={[StyleSheet.absoluteFill, styles.dim]} /> : null}
      <Announced
        message={isLate ? 'Loading' : undefined}
        role="progressbar"
        // News for Android, too.
        aria-label={isLate ? 'Loading' : undefined}
        accessible
        style={styles.content}
      >
        <View style={styles.above} />
        <Loader />
        <View style={styles.below} />
      </Announced>
    </View>
  );
}

const styles = StyleSheet.create({
  dim: {backgroundColor: defaultColor(ColorType.Base, 0), opacity: 0.6},
  content: {flex: 1},
  above: {flex: 1},
  below: {flex: 1.5},
});
