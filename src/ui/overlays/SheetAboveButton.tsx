import React, {useRef, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {Loader} from '../states/Loader';
import {defaultSpacing, SpacingType} from '../theme/theme';
import {BottomModal, type BottomModalProps} from './BottomModal';

interface SheetAboveButtonProps extends Pick<
  BottomModalProps,
  'show' | 'showCancelButton' | 'onCancel' | 'onHideComplete' | 'appAnalyticsId'
> {
  /** What the sheet holds. */
  content?: ReactNode;
  /** Of the sheet. -1 and 0 give it its content's own. */
  height?: number;
  /** The sheet shows a loader in place of its content. */
  isLoading?: boolean;
  /** Shown just above the button. */
  accessibleBanner?: ReactNode;
  /** The button, which stays in sight and in reach while the sheet is open. */
  children: ReactNode;
}

/**
 * The foot of a page: its button, and a sheet that stands on it. Goes into the `bottom` of a `Page`. What
 * the button does at which moment is up to the caller; `BottomModalWithActionButton` leads it through steps.
 */
export function SheetAboveButton({
  content,
  height,
  isLoading,
  accessibleBanner,
  children,
  ...sheet
}: SheetAboveButtonProps) {
  const footer = useRef<View>(null);
  return (
    <>
      <BottomModal {...sheet} newContentHeight={height} appearVerticallyAboveRef={footer}>
        {isLoading ? (
          <View style={[styles.loader, !accessibleBanner && styles.aboveButton]}>
            <Loader />
          </View>
        ) : (
          <View style={styles.content}>{content}</View>
        )}
      </BottomModal>
      <View ref={footer} collapsable={false}>
        {accessibleBanner}
        {children}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  content: {flexGrow: 1, paddingHorizontal: defaultSpacing(SpacingType.Medium)},
  loader: {flexGrow: 1},
  aboveButton: {paddingBottom: defaultSpacing(SpacingType.Largest)},
});
