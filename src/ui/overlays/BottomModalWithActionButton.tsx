/*
 * Joins the step logic to the drawing: the hook turns the caller's texts and callbacks into the
 * button's current state, and the sheet and button only show it. Presses, cancelling and the end
 * of the hiding animation go back to the hook, which moves on from there.
 */
import React, {type ReactNode, type Ref} from 'react';
import type {View} from 'react-native';
import {pascalCase} from '../../core/text';
import {LargePrimaryButton} from '../buttons/buttons';
import {SheetAboveButton} from './SheetAboveButton';
import {useActionButtonSteps, type ActionButtonSteps} from './useActionButtonSteps';

export {ActionButtonStage, type ActionButtonTexts} from './useActionButtonSteps';

interface BottomModalWithActionButtonProps extends ActionButtonSteps {
  content?: ReactNode;
  /** Of the sheet. -1 and 0 give it its content's own. */
  height?: number;
  /** Shown just above the button. */
  accessibleBanner?: ReactNode;
  buttonRef?: Ref<View>;
  /**
   * Prefix of the button's identifier; the current text follows it, so each differently worded
   * step reports its own.
   */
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
  // `isLoading` stays inside `steps` because it is needed twice: here it disables the button,
  // below it swaps the content for a loader.
  const {isOpen, text, isButtonDisabled, hasCloseButton, press, cancel, onHideComplete} =
    useActionButtonSteps(steps);
  return (
    <SheetAboveButton
      show={isOpen}
      content={content}
      height={height}
      isLoading={steps.isLoading}
      accessibleBanner={accessibleBanner}
      showCancelButton={hasCloseButton}
      onCancel={cancel}
      onHideComplete={onHideComplete}
      appAnalyticsId={appAnalyticsId}
    >
      <LargePrimaryButton
        ref={buttonRef}
        testID="cta-button"
        text={text}
        accessibilityText={text}
        appAnalyticsId={`${appAnalyticsId}-${pascalCase(text)}`}
        disabled={isButtonDisabled}
        onPress={press}
      />
    </SheetAboveButton>
  );
}
