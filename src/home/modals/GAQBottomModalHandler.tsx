/*
 * Draws the questionnaire and, once an answer has been accepted, the sheet that confirms it.
 * `useGAQModalEffect` holds the state and decides what is due, and the component picks the sheet
 * by `modalType`. The turn ends either in the hook, when nothing is due or the user skips, or
 * here, when the confirmation has gone.
 */
import React, {useState} from 'react';
import {useScreenNavigation} from '../../core/screenProps';
import {HealthDeclaration} from '../../activity/health/healthDeclaration';
import {HealthDeclarationSection} from '../../activity/health/HealthDeclarationSection';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {BottomModal} from '../../ui/overlays/BottomModal';
import {SheetMessage} from '../../ui/overlays/SheetMessage';
import {GAQSuccessIllustration} from './GAQSuccessIllustration';
import type {ModalEntryProps} from './modalEntry';
import {GAQModalType, useGAQModalEffect} from './useGAQModalEffect';

export function GAQBottomModalHandler({nextModal}: ModalEntryProps) {
  const navigation = useScreenNavigation();
  const [{healthDeclaration, isGaqPopup, modalType}, actions] = useGAQModalEffect(nextModal);
  // `isGaqPopup` stays false until the check has found a new declaration due, so nothing flashes
  // up before. `NONE` hides the questionnaire while the leave alert asks; going on brings it back
  // with the answer chosen before, because the hook keeps that.
  if (!isGaqPopup || modalType === GAQModalType.NONE) return null;
  if (modalType === GAQModalType.INFORMATION_MODAL) {
    return (
      <InformationBottomModal isFit={healthDeclaration !== HealthDeclaration.unfit} onHidden={nextModal} />
    );
  }
  return (
    <BottomModal
      show
      showCancelButton
      hasOwnScrolling
      newContentHeight={-1}
      onCancel={actions.handleCancel}
      appAnalyticsId="GAQ-HealthDeclarationPopup"
    >
      <HealthDeclarationSection
        isGAQFlow
        showConfirmButton
        navigation={navigation}
        healthDeclaration={healthDeclaration}
        setHealthDeclaration={actions.setHealthDeclaration}
        confirmBtnHandler={actions.declareHealthStatus}
      />
    </BottomModal>
  );
}

function InformationBottomModal({isFit, onHidden}: {isFit: boolean; onHidden: () => void}) {
  const {t} = useTranslation(USER_MANAGEMENT);
  // Closing takes two steps: `hide` only turns `show` off, and `onHidden` follows when the sheet
  // has finished hiding. Calling `onHidden` at once would start the next entry and unmount this
  // sheet midway.
  const [isShown, setIsShown] = useState(true);
  const hide = () => setIsShown(false);
  return (
    <BottomModal
      show={isShown}
      showCancelButton
      newContentHeight={-1}
      onCancel={hide}
      onHideComplete={onHidden}
      appAnalyticsId="GAQ-InformationPopup"
    >
      <SheetMessage
        picture={<GAQSuccessIllustration />}
        title={
          isFit ? t('GetActiveQuestionnaire-Success-Title') : t('Global-BannerSuccess-HealthStatusUpdated')
        }
        buttons={[
          {
            text: isFit ? t('GetActiveQuestionnaire-Success-Button') : t('Global-CTA-Okay'),
            onPress: hide,
            appAnalyticsId: 'GAQ-HealthDeclaration-Success',
          },
        ]}
        screenName="GAQ-InformationPopup"
      />
    </BottomModal>
  );
}
