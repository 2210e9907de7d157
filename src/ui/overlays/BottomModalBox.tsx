// The one app-wide sheet. Setups add up until the sheet has closed; the next one opens from the first
// settings again.
import React, {useEffect, useImperativeHandle, useRef, useState, type ReactNode, type Ref} from 'react';
import {useNewest} from '../../core/useNewest';
import {BackHandler} from '../../native/backButton';
import {BottomModal, CLOSE_ROW_HEIGHT, NOTCH_MARGIN} from './BottomModal';
import {isiPhoneX} from '../theme/deviceMetrics';
import {defaultSpacing, SpacingType} from '../theme/theme';
import {useSystemButtonsHeight} from '../theme/useSystemButtonsHeight';

/** Sheets that an area brings, and others open by name. */
export enum ModalContentType {
  IncompatibleTrackerModal = 0,
}

/** A content and its own height. */
export type GetChildren = (
  type: ModalContentType,
  hide: () => void,
) => {children?: ReactNode; height: number};

export interface BottomModalBoxSetup {
  /** True opens the sheet. */
  showModal?: boolean;
  showCancelButton?: boolean;
  children?: ReactNode;
  /** -1 and 0 give the sheet its content's own height. */
  contentHeight?: number;
  /** The content scrolls by itself. */
  hasOwnScrolling?: boolean;
  closeOnBackPress?: boolean;
  appAnalyticsId?: string;
  /** What the close button runs; closing the sheet when missing. */
  onCancel?: () => void;
  /** Runs once the sheet has closed. */
  hideComplete?: () => void;
}

export interface BottomModalBoxHandle {
  setupModal(setup: BottomModalBoxSetup): void;
  showModal(type: ModalContentType): void;
  hideModal(): void;
  isShowComplete(): boolean;
}

let host: BottomModalBoxHandle | null = null;

/** Callable from anywhere; does nothing before the root has mounted the host. */
export const BottomModalBox = {
  setRef(handle: BottomModalBoxHandle | null): void {
    host = handle;
  },
  setupModal: (setup: BottomModalBoxSetup): void => host?.setupModal(setup),
  showModal: (type: ModalContentType): void => host?.showModal(type),
  hideModal: (): void => host?.hideModal(),
  /** The sheet stands open, its animation over. */
  isShowComplete: (): boolean | undefined => host?.isShowComplete(),
};

const firstSettings: BottomModalBoxSetup = {
  showModal: false,
  showCancelButton: true,
  contentHeight: 0,
  closeOnBackPress: false,
  appAnalyticsId: 'AppBottomPopup',
};

interface BottomModalBoxProps {
  ref?: Ref<BottomModalBoxHandle>;
  getChildren?: GetChildren;
}

/** Mounted once at the root. */
export function BottomModalBoxComponent({ref, getChildren = () => ({height: 0})}: BottomModalBoxProps) {
  const [settings, setSettings] = useState(firstSettings);
  const sheet = useRef({isRequested: false, isVisible: false, isShowComplete: false});
  // Setups that came while the sheet before them was on its way out.
  const waiting = useRef<BottomModalBoxSetup[]>([]);

  const setupModal = (setup: BottomModalBoxSetup) => {
    const {isVisible, isRequested} = sheet.current;
    if (isVisible && !isRequested) {
      waiting.current.push(setup);
      return;
    }
    sheet.current.isRequested = setup.showModal ?? isRequested;
    setSettings(now => ({...now, ...setup}));
  };
  const hideModal = () => setupModal({showModal: false});
  const showModal = (type: ModalContentType) => {
    const {children, height} = getChildren(type, hideModal);
    const contentHeight = calculateHeight(height, settings.showCancelButton);
    setupModal({children, contentHeight, showModal: true});
  };
  useImperativeHandle(ref, () => ({
    setupModal,
    showModal,
    hideModal,
    isShowComplete: () => sheet.current.isShowComplete,
  }));

  const systemButtons = useSystemButtonsHeight();
  const {contentHeight = 0} = settings;

  const closesOnBackPress = settings.closeOnBackPress && settings.showModal;
  const hideNewest = useNewest(hideModal);
  useEffect(() => {
    if (!closesOnBackPress) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      hideNewest.current();
      return true;
    });
    return () => subscription.remove();
  }, [closesOnBackPress, hideNewest]);

  return (
    <BottomModal
      show={settings.showModal ?? false}
      showCancelButton={settings.showCancelButton}
      onCancel={settings.onCancel ?? hideModal}
      closeOnBackPress={false}
      hasOwnScrolling={settings.hasOwnScrolling}
      newContentHeight={contentHeight > 0 ? contentHeight + systemButtons : contentHeight}
      containerStyle={systemButtons ? {paddingBottom: systemButtons} : undefined}
      appAnalyticsId={settings.appAnalyticsId || 'BottomPopup'}
      onShowStart={() => {
        sheet.current.isVisible = true;
      }}
      onShowComplete={() => {
        sheet.current.isShowComplete = true;
      }}
      onHideComplete={() => {
        sheet.current.isVisible = false;
        sheet.current.isShowComplete = false;
        setSettings(firstSettings);
        settings.hideComplete?.();
        waiting.current.splice(0).forEach(setupModal);
      }}
    >
      {settings.children}
    </BottomModal>
  );
}

export const calculateHeight = (contentHeight: number, hasCloseButton = false): number =>
  contentHeight +
  defaultSpacing(SpacingType.Medium) +
  (hasCloseButton ? CLOSE_ROW_HEIGHT : 0) +
  (isiPhoneX() ? NOTCH_MARGIN : 0);
