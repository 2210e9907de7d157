import React, {useRef, type ReactNode, type Ref} from 'react';
import {StyleSheet, View} from 'react-native';
import {pascalCase} from '../../core/text';
import {BottomModal} from './BottomModal';
import {LargePrimaryButton} from '../buttons/buttons';
import {Loader} from '../states/Loader';
import {defaultSpacing, SpacingType} from '../theme/theme';
import {useActionButtonSteps, type ActionButtonSteps} from './useActionButtonSteps';

export {ActionButtonStage, type ActionButtonTexts} from './useActionButtonSteps';

interface BottomModalWithActionButtonProps extends ActionButtonSteps {
  content?: ReactNode;
  /** Of the sheet. -1 and 0 give it its content's own. */
  height?: number;
  /** Shown just above the button. */
  accessibleBanner?: ReactNode;
  buttonRef?: Ref<View>;
  appAnalyticsId?: string;
}

/** A screen's bottom button, and a sheet above it that the same button leads through. */
export function BottomModalWithActionButton({
  content,
  height,
  accessibleBanner,
  buttonRef,
  appAnalyticsId = '',
  ...steps
}: BottomModalWithActionButtonProps) {
  const footer = useRef<View>(null);
  const {isOpen, text, isButtonDisabled, hasCloseButton, press, cancel, onHideComplete} =
    useActionButtonSteps(steps);

  return (
    <>
      <BottomModal
        show={isOpen}
        newContentHeight={height}
        appearVerticallyAboveRef={footer}
        showCancelButton={hasCloseButton}
        onCancel={cancel}
        onHideComplete={onHideComplete}
        containerStyle={styles.sheet}
        appAnalyticsId={appAnalyticsId}
      >
        {steps.isLoading ? (
          <View style={[styles.loader, !accessibleBanner && styles.aboveButton]}>
            <Loader />
          </View>
        ) : (
          content
        )}
      </BottomModal>
      <View ref={footer} collapsable={false} style={styles.footer}>
        {accessibleBanner}
        <LargePrimaryButton
          ref={buttonRef}
          testID="cta-button"
          text={text}
          accessibilityText={text}
          appAnalyticsId={`${appAnalyticsId}-${pascalCase(text)}`}
          disabled={isButtonDisabled}
          onPress={press}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  sheet: {paddingHorizontal: defaultSpacing(SpacingType.Medium)},
  loader: {flexGrow: 1},
  aboveButton: {paddingBottom: defaultSpacing(SpacingType.Largest)},
  footer: {elevation: 1},
});
