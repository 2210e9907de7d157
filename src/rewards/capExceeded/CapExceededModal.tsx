/*
 * Renders the message that a category has reached its earning cap, with one button to accept it
 * and one to read more. Both end in `onButtonPress`, for which `CapExceededSheet` passes its
 * acknowledgement. Either button therefore settles the notice.
 */
import React from 'react';
import {useAppState} from '../../core/appState';
import {ExternalConfigs} from '../../core/externalConfigs';
import {AppAssets} from '../../assets/AppAssets';
import {DASHBOARD_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {SheetMessage} from '../../ui/overlays/SheetMessage';
import {openLink} from '../../ui/web/openLink';

interface CapExceededModalProps {
  /** Its name. */
  category: string;
  onButtonPress: () => void;
}

/** The content of the sheet that tells of a reached earning cap. */
export function CapExceededModal({category, onButtonPress}: CapExceededModalProps) {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  const externalConfigs = useAppState('externalConfigs');
  // The link is not awaited, so the notice is acknowledged without waiting for the page to open.
  // The address from the app state comes first, and the built-in one steps in when that is null or
  // undefined.
  const findOutMore = () => {
    void openLink(externalConfigs.TAVR_APP_REWARD_FAQ ?? ExternalConfigs.TAVR_APP_REWARD_FAQ);
    onButtonPress();
  };
  return (
    <SheetMessage
      picture={AppAssets.images.icons.capMilestone}
      title={t('MVL-Capping-CapExceeded-Modal-Title')}
      text={t('MVL-Capping-CapExceeded-Modal-Body', {category})}
      buttons={[
        {
          text: t('MVL-Capping-CapExceeded-Modal-Button'),
          appAnalyticsId: 'CapExceeded-BottomModal-Okay',
          onPress: onButtonPress,
        },
        {
          text: t('MVL-Capping-CapExceeded-Modal-Link'),
          appAnalyticsId: 'CapExceeded-BottomModal-FindOutMore',
          onPress: findOutMore,
        },
      ]}
      screenName="CapExceeded-BottomModal"
    />
  );
}
