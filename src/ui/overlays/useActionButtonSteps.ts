import {useEffect, useEffectEvent, useState} from 'react';
import {dayjs} from '../../core/dates';
import {KTLRNLogger} from '../../core/logger';
import {COMMON, EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Alert} from '../../native/alert';

/** The button's texts: before the sheet opens, at each step while it is open, and after the last step. */
export interface ActionButtonTexts {
  initial: string;
  active: {text: string; disableButton?: boolean}[];
  /** Without it the sheet closes right after the last step. */
  submitted?: string;
}

export enum ActionButtonStage {
  /** Closed. */
  INITIAL = 0,
  /** Open, walking the steps. */
  ACTIVE = 1,
  /** The last step has been sent. */
  SUBMITTED = 2,
}

type Opener = (open: () => void) => void | Promise<void>;

export interface ActionButtonSteps {
  buttonText: ActionButtonTexts;
  /** One action for each active step. One that fails leaves the sheet on its step; telling why is up to it. */
  onSubmit?: (() => unknown)[];
  /** These two run on the first press in place of opening the sheet, and open it when they are ready. */
  intialStateAction?: Opener;
  onPrecheck?: Opener;
  /** From then on the first press asks whether to go on, because cancelling will cost a penalty. */
  cancellationLeadTimeExpiryDateTime?: string;
  /** The last step didn't succeed: stay on it for another try. */
  isRetrySubmissionRequired?: boolean;
  autoCloseModal?: boolean;
  autoCloseModalDelayInMilliseconds?: number;
  onShowModal?: () => void;
  onHideModal?: () => void;
  onSubmitted?: () => void;
  /** What the close button reports in place of `onHideModal`. */
  cancelModal?: () => void;
  isLoading?: boolean;
  isDisabled?: boolean;
  withoutCloseButton?: boolean;
}

const {INITIAL, ACTIVE, SUBMITTED} = ActionButtonStage;

/** Walks one button through its sheet: open, the steps, submitted. */
export function useActionButtonSteps(props: ActionButtonSteps) {
  const {
    buttonText,
    isLoading = false,
    isDisabled = false,
    autoCloseModal,
    withoutCloseButton = false,
  } = props;
  const {t} = useTranslation([EVENT_MANAGEMENT, COMMON]);
  const [flow, setFlow] = useState({
    isOpen: false,
    stage: INITIAL,
    // Outlives the sheet: opened again, it goes on where it was left.
    step: 0,
    isSending: false,
    isCloseHidden: withoutCloseButton,
  });
  const {isOpen, stage, isSending} = flow;
  const lastStep = buttonText.active.length - 1;
  const stepIndex = Math.min(flow.step, lastStep);
  const step = buttonText.active[stepIndex];

  const isSent = stage === SUBMITTED && !isSending;
  const isDone = isSent && !isLoading;
  // While drawing, not after it: the submitted text must not flash up.
  if (isOpen && isDone && props.isRetrySubmissionRequired && buttonText.submitted) {
    setFlow({...flow, stage: ACTIVE, isCloseHidden: false});
  }

  const open = () => {
    setFlow(now => ({...now, isOpen: true, stage: ACTIVE}));
    props.onShowModal?.();
  };
  const close = () => {
    setFlow(now => ({...now, isOpen: false}));
    props.onHideModal?.();
  };

  const closeByItself = useEffectEvent(close);
  const closesAtOnce = isOpen && isSent && !buttonText.submitted;
  useEffect(() => {
    if (closesAtOnce) closeByItself();
  }, [closesAtOnce]);
  const closesSoon = isOpen && isDone && !closesAtOnce && !!autoCloseModal;
  const delay = props.autoCloseModalDelayInMilliseconds || 1000;
  useEffect(() => {
    if (!closesSoon) return;
    const timer = setTimeout(() => closeByItself(), delay);
    return () => clearTimeout(timer);
  }, [closesSoon, delay]);

  function start(): void {
    const {intialStateAction, onPrecheck, cancellationLeadTimeExpiryDateTime: expiry} = props;
    const opener = intialStateAction ?? onPrecheck;
    if (opener) void opener(open);
    else if (expiry && !dayjs().isBefore(expiry)) {
      Alert.alert(
        t('EventDetails-Alert-CancellationLeadTimeExpiry-Title'),
        t('EventDetails-Alert-CancellationLeadTimeExpiry-Desc'),
        [
          {text: t('Global-CTA-Cancel'), style: 'cancel'},
          {
            text: t('EventDetails-Alert-CancellationLeadTimeExpiry-CTA-Proceed'),
            style: 'destructive',
            onPress: open,
          },
        ],
        {cancelable: false},
      );
    } else open();
  }

  async function send(): Promise<void> {
    const isLast = stepIndex === lastStep;
    setFlow(now => ({...now, isSending: true, stage: isLast ? SUBMITTED : ACTIVE}));
    try {
      await props.onSubmit?.[stepIndex]?.();
      setFlow(now => ({...now, isSending: false, step: isLast ? stepIndex : stepIndex + 1}));
    } catch (error) {
      KTLRNLogger.error('BottomModalWithActionButton', {step: stepIndex, error: String(error)});
      setFlow(now => ({...now, isSending: false, stage: now.isOpen ? ACTIVE : now.stage}));
    }
  }

  return {
    isOpen,
    text: stage === INITIAL ? buttonText.initial : (isDone && buttonText.submitted) || step?.text || '',
    isButtonDisabled:
      isDisabled || isLoading || isSending || closesSoon || (stage === ACTIVE && !!step?.disableButton),
    hasCloseButton: !(isLoading || isDisabled || closesSoon || (flow.isCloseHidden && !isDone)),
    press(): void {
      if (stage === INITIAL) start();
      // A sheet that is sinking away takes no more presses.
      else if (isOpen && stage === ACTIVE) void send();
      else if (isOpen) close();
    },
    cancel(): void {
      setFlow(now => ({...now, isOpen: false}));
      (props.cancelModal ?? props.onHideModal)?.();
    },
    onHideComplete(): void {
      if (isSent && !props.isRetrySubmissionRequired) props.onSubmitted?.();
      setFlow(now => (now.isOpen ? now : {...now, stage: INITIAL, isCloseHidden: withoutCloseButton}));
    },
  };
}
