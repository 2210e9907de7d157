/*
 * Shows a bottom sheet that asks the user to update the emergency contact. Two feature flags and
 * the kind of event decide whether it can be put off: if so, there is a second button that ends
 * the reminders, and cancelling postpones them by a week. Otherwise the update is the one button,
 * and cancelling just closes the sheet. Whichever way is taken, the sheet is told to hide before
 * anything else happens.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {joinWithDelimiter} from '../../core/text';
import {AppAssets} from '../../assets/AppAssets';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {userService} from '../../api/userService';
import {useTranslation} from '../../i18n/useTranslation';
import {BottomModal} from '../../ui/overlays/BottomModal';
import {SheetMessage} from '../../ui/overlays/SheetMessage';

interface EmergencyContactUpdateModalProps {
  showModal: boolean;
  /**
   * The parent owns the visibility; this component just ever passes false.
   */
  setShowModal: (isShown: boolean) => void;
  /** The user moves at home, in front of a screen. */
  isVirtualPhysicalEvent?: boolean;
  screenName: string;
}

/**
 * Sent when the user cancels a reminder that can be silenced.
 */
const WEEK = {extendExpiryInDays: 7};

/** Asks whom to call when something happens during an event. */
export function EmergencyContactUpdateModal({
  showModal,
  setShowModal,
  isVirtualPhysicalEvent = false,
  screenName,
}: EmergencyContactUpdateModalProps) {
  const {t} = useTranslation();
  const navigation = useScreenNavigation();
  const isV2 = useFeatureFlag(featureToggleNames.emergencyContactModalV2Toggle);
  // The flag is read before the event is looked at. With the operands swapped, the hook would be
  // skipped for other events, and React needs the same hooks in the same order on every render.
  const isNeeded = useFeatureFlag(featureToggleNames.vpeEcReminderToggle) && isVirtualPhysicalEvent;
  // Either reason alone takes away the silence button and the postponing: the V2 flag for all
  // events, the other flag for virtual physical ones.
  const canBeSilenced = !isV2 && !isNeeded;
  const [postpone] = usePostApiEffect(userService.updateUserEmergencyExpiry);

  // Hides first and then runs the follow-up, so the sheet doesn't wait for a request or stay up
  // over the next screen.
  const close = (then?: () => void) => {
    setShowModal(false);
    then?.();
  };
  const update = {
    text: t('Global-CTA-UpdateInformation'),
    accessibilityText: 'Update now',
    appAnalyticsId: 'EmergencyContactModel-Update',
    onPress: () => close(() => navigation.navigate(Navigation.EventUserSecondaryInformation)),
  };
  // Without a number of days the reminder never comes back.
  const silence = {
    text: t('Global-CTA-DoNotAskAgain'),
    appAnalyticsId: 'EmergencyContactModal-DoNotAskAgain',
    // The request is not awaited; the sheet is already told to close when it goes out.
    onPress: () => close(() => void postpone({})),
  };

  // Without the right to silence, nothing is posted, so the expiry stays as it was.
  const cancel = () => close(canBeSilenced ? () => void postpone(WEEK) : undefined);

  return (
    <View style={styles.overBookingSheet}>
      <BottomModal
        show={showModal}
        showCancelButton
        onCancel={cancel}
        appAnalyticsId={joinWithDelimiter([screenName, 'EmergencyContactUpdatePopup'])}
      >
        <SheetMessage
          picture={AppAssets.images.icons.emergencyContact}
          title={t(isV2 ? 'Global-Modal-EmergencyContact-Title2' : 'Global-Modal-EmergencyContact-Title')}
          text={t(
            isVirtualPhysicalEvent
              ? 'Global-Modal-EmergencyContact-Desc2'
              : 'Global-Modal-EmergencyContact-Desc',
          )}
          buttons={canBeSilenced ? [update, silence] : [update]}
          screenName="EmergencyContactModal"
        />
      </BottomModal>
    </View>
  );
}

/**
 * With box-none the full-size layer takes no touches itself, though its children do. Otherwise it
 * would block the page beneath even while the sheet is hidden.
 */
const styles = StyleSheet.create({
  // Above both the sheet and its button.
  overBookingSheet: {...StyleSheet.absoluteFill, zIndex: 1020, pointerEvents: 'box-none'},
});
