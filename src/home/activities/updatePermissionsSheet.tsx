/*
 * Opens a bottom sheet that asks the user to update a tracker's permissions, and runs the caller's
 * action once they agree.
 */
import React from 'react';
import {joinWithDelimiter} from '../../core/text';
import {SupportedLanguages} from '../../i18n/i18n';
import {COMMON} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {BottomModalBox} from '../../ui/overlays/BottomModalBox';
import {SheetMessage} from '../../ui/overlays/SheetMessage';

/** A health app keeps the user's sleep to itself: asks to allow it, and then does what is needed for that. */
export function showTrackerUpdatePermissionsModal(screenName: string, action: () => void): void {
  BottomModalBox.setupModal({
    showModal: true,
    showCancelButton: true,
    contentHeight: -1,
    closeOnBackPress: true,
    appAnalyticsId: 'TrackerUpdatePermissionsPopup',
    children: (
      <TrackerUpdatePermissionsContent
        screenName={joinWithDelimiter([screenName, 'TrackerUpdatePermissions'])}
        action={action}
      />
    ),
  });
}

interface TrackerUpdatePermissionsContentProps {
  screenName: string;
  /**
   * Called from the button's press, after the sheet has been told to hide; opening the sheet
   * doesn't call it.
   */
  action: () => void;
}

/**
 * A component of its own because it needs the translation hook, which the plain function that
 * opens the sheet can't call.
 */
function TrackerUpdatePermissionsContent({screenName, action}: TrackerUpdatePermissionsContentProps) {
  const {t} = useTranslation(COMMON);
  return (
    <SheetMessage
      title={t('Global-Modal-TrackerUpdatePermissions-Title')}
      text={t('Global-Modal-TrackerUpdatePermissions-Desc')}
      screenName={screenName}
      buttons={[
        {
          text: t('Global-CTA-UpdatePermissions'),
          accessibilityText: t('Global-CTA-UpdatePermissions', {lng: SupportedLanguages.EN}),
          onPress() {
            // Hides before acting, so that a sheet opened by the action isn't the one that gets
            // closed.
            BottomModalBox.hideModal();
            action();
          },
        },
      ]}
    />
  );
}
