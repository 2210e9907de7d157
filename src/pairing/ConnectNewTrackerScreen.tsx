import React from 'react';
import {Navigation, type RouteName} from '../core/routeNames';
import {useScreenNavigation, type ScreenProps} from '../core/screenProps';
import {joinWithDelimiter} from '../core/text';
import {useAppStateEffect} from '../core/useAppStateEffect';
import {isOnTop, notePlace} from '../api/presence';
import {AppAssets} from '../assets/AppAssets';
import {TRACKER_MANAGEMENT} from '../i18n/namespaces';
import {useTranslation} from '../i18n/useTranslation';
import {devicePermissions} from '../native/devicePermissions';
import {IllustrationCard} from '../ui/cards/imageCards';
import {Page} from '../ui/page/Page';
import {PermissionUtils} from '../ui/page/permissions';
import {Header1, ParaMed} from '../ui/text/text';
import {FontWeight} from '../ui/theme/theme';

const {qrCode, bluetooth} = AppAssets.images.icons;

function useCameraPermissionsEffect(granted: RouteName, refused: RouteName) {
  const navigation = useScreenNavigation();

  // The page about the refusal leads to the phone's settings. Whoever allows the camera there may go on.
  const checkAgain = async () => {
    if (!isOnTop(refused)) return;
    if ((await devicePermissions.camera.check()) !== 'granted' || !isOnTop(refused)) return;
    navigation.navigate(Navigation.ConnectNewTracker);
    navigation.navigate(granted);
  };
  useAppStateEffect({onForeground: () => void checkAgain().catch(() => undefined)});

  return async () => {
    const isStillHere = notePlace();
    const isGranted = await PermissionUtils.gotCameraPermissions().catch(() => false);
    if (isStillHere()) navigation.navigate(isGranted ? granted : refused);
  };
}

/** Two ways to pair one of the agency's trackers. */
export function ConnectNewTrackerScreen({navigation}: ScreenProps<'ConnectNewTracker'>) {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  const scan = useCameraPermissionsEffect('ScanTrackerQR', 'CameraUnauthorized');
  const idOf = (title: string) => joinWithDelimiter(['Connect', 'Tracker', title.replace(/\s/g, '')]);
  return (
    <Page title={t('TrackerModeSelection-AppHeader')} screenName="ConnectNewTrackerScreen">
      <Header1 weight={FontWeight.ExtraBold} text={t('ConnectNewTracker-Title')} />
      <ParaMed weight={FontWeight.Regular} text={t('ConnectNewTracker-Desc')} />
      <IllustrationCard
        behaviour={{onPress: () => void scan()}}
        imageSource={qrCode as number}
        title={t('ConnectNewTracker-QR-Title')}
        description={t('ConnectNewTracker-QR-Desc')}
        appAnalyticsId={idOf(t('ConnectNewTracker-QR-Title'))}
      />
      <IllustrationCard
        behaviour={{onPress: () => navigation.navigate(Navigation.PairViaBluetooth)}}
        imageSource={bluetooth as number}
        title={t('ConnectNewTracker-Bluetooth-Title')}
        description={t('ConnectNewTracker-Bluetooth-Desc')}
        appAnalyticsId={idOf(t('ConnectNewTracker-Bluetooth-Title'))}
      />
    </Page>
  );
}
