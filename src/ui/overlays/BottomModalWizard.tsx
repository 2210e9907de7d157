import React, {useEffect, useImperativeHandle, useRef, useState, type ReactNode, type Ref} from 'react';
import {joinWithDelimiter} from '../../core/text';
import {LargePrimaryButton} from '../buttons/buttons';
import {SheetAboveButton} from './SheetAboveButton';

export interface ModalStage {
  id: string;
  modalContent: ReactNode;
  ctaLabel: string;
  /** The stage's content goes on by itself, with `submit`. */
  hideCta?: boolean;
  disableCta?: boolean;
  hideCancelButton?: boolean;
  /** False stays on the stage; telling why is up to it. */
  onStageSubmit?: () => Promise<boolean> | boolean | void;
}

export interface BottomModalWizardHandle {
  submit(): Promise<void>;
}

interface BottomModalWizardProps {
  /** The button's text while the sheet is closed. */
  initialLabel: string;
  /** In their order. After the last one the sheet closes. */
  stages: ModalStage[];
  appAnalyticsId: string;
  ref?: Ref<BottomModalWizardHandle>;
}

/** A page's button and the sheet above it, through which the same button leads step by step. */
export function BottomModalWizard({initialLabel, stages, appAnalyticsId, ref}: BottomModalWizardProps) {
  /** By id: the list may change under way. */
  const [currentId, setCurrentId] = useState<string>();
  const [isSubmitting, setIsSubmitting] = useState(false);
  const isBusy = useRef(false);
  const isHere = useRef(true);
  useEffect(() => {
    isHere.current = true;
    return () => {
      isHere.current = false;
    };
  }, []);

  const index = stages.findIndex(({id}) => id === currentId);
  const current = stages[index];

  const submit = async () => {
    if (isBusy.current) return;
    isBusy.current = true;
    setIsSubmitting(true);
    try {
      const isDone = (await current?.onStageSubmit?.()) !== false;
      if (!isDone || !isHere.current) return;
      setCurrentId(stages[index + 1]?.id);
    } finally {
      isBusy.current = false;
      setIsSubmitting(false);
    }
  };
  useImperativeHandle(ref, () => ({submit}));

  const label = current?.ctaLabel ?? initialLabel;
  return (
    <SheetAboveButton
      show={!!current}
      content={current?.modalContent}
      isLoading={isSubmitting}
      showCancelButton={!isSubmitting && !current?.hideCancelButton}
      onCancel={() => setCurrentId(undefined)}
      appAnalyticsId={appAnalyticsId}
    >
      {current?.hideCta ? null : (
        <LargePrimaryButton
          testID="cta-button"
          text={label}
          accessibilityText={label}
          appAnalyticsId={joinWithDelimiter([appAnalyticsId, 'PaymentPopup'])}
          disabled={isSubmitting || current?.disableCta}
          onPress={() => void submit()}
        />
      )}
    </SheetAboveButton>
  );
}
