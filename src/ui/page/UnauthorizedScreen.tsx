import React from 'react';
import {Image, StyleSheet, type ImageSourcePropType} from 'react-native';
import {Navigation, type RouteName} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {COMMON} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {platformUtils} from '../../native/platform';
import {TavrLibSettings} from '../../native/systemSettings';
import {BannerNotification} from '../overlays/banners';
import {FullScreen} from './FullScreen';
import {NavigationBar} from './NavigationBar';
import {BackgroundType, ScreenContainer} from './ScreenContainer';
import {ColorType, defaultColor} from '../theme/theme';

/** The missing permission. Anything else means the camera's. */
export type UnauthorizedScreenType =
  'photoLibrary' | 'geoLocationNotGranted' | 'geoLocationNotAccessible' | 'androidNearbyDevice';

export interface UnauthorizedParams {
  screenType?: UnauthorizedScreenType;
  /** These two replace the texts of the two location types only. */
  heading?: string;
  subHeading?: string;
  icon?: ImageSourcePropType;
  /** Where the link leads, and what it says: home without them. */
  navigationRoute?: RouteName;
  navigationLabel?: string;
}

declare module '../../core/screenProps' {
  interface RouteParams {
    Unauthorized: UnauthorizedParams;
    CameraUnauthorized: UnauthorizedParams;
  }
}

const cameraTexts = {
  heading: 'Global-Unauthorized-Heading-CameraUnauthorized',
  subHeading: 'Global-Unauthorized-SubHeading-CameraUnauthorized',
} as const;
const texts = {
  photoLibrary: {
    heading: 'Global-Unauthorized-Heading-PhotoLibraryUnauthorized',
    subHeading: 'Global-Unauthorized-SubHeading-PhotoLibraryUnauthorized',
  },
  geoLocationNotGranted: {
    heading: 'Global-Unauthorized-Heading-GeoLocationNotGrantedLegacy',
    subHeading: 'Global-Unauthorized-SubHeading-GeoLocationNotGrantedLegacy',
  },
  geoLocationNotAccessible: {
    heading: 'Global-Unauthorized-Heading-GeoLocationNotAccessibleLegacy',
    subHeading: 'Global-Unauthorized-SubHeading-GeoLocationNotAccessibleLegacy',
  },
  androidNearbyDevice: {
    heading: 'Global-Unauthorized-Heading-AndroidNearbyDevice',
    subHeading: 'Global-Unauthorized-SubHeading-AndroidNearbyDevice',
  },
} as const;

interface UnauthorizedScreenProps {
  /** For screens that draw this one inside themselves; the route's own wins. */
  screenType?: UnauthorizedScreenType;
  route?: {params?: UnauthorizedParams};
}

/** Tells which permission is missing and leads to the phone's settings. */
export function UnauthorizedScreen({route, ...props}: UnauthorizedScreenProps) {
  const {t} = useTranslation(COMMON);
  const navigation = useScreenNavigation();
  const {
    screenType = props.screenType,
    heading,
    subHeading,
    icon = AppAssets.images.icons.qrCode,
    navigationRoute = Navigation.HomeScreen,
    navigationLabel = t('Global-CTA-GoToHome'),
  } = route?.params ?? {};

  const own = (screenType && texts[screenType]) ?? cameraTexts;
  const isLocation = screenType === 'geoLocationNotGranted' || screenType === 'geoLocationNotAccessible';
  const openSettings = () =>
    screenType === 'geoLocationNotAccessible' && platformUtils.isAndroid()
      ? TavrLibSettings.openLocationServices()
      : TavrLibSettings.openSettings();

  return (
    <ScreenContainer>
      <NavigationBar
        title=""
        backgroundColor={defaultColor(ColorType.Base, 5)}
        showBackButton
        screenName="UnauthorizedScreen"
      />
      <FullScreen
        backgroundType={BackgroundType.light}
        screenName="UnauthorizedScreen"
        icon={<Image source={icon} style={styles.icon} accessibilityIgnoresInvertColors />}
        headerText={(isLocation && heading) || t(own.heading)}
        subheaderText={(isLocation && subHeading) || t(own.subHeading)}
        buttonText={t('Global-CTA-GoToSettings')}
        onPress={() => void openSettings().catch(() => BannerNotification.genericError())}
        link={{text: navigationLabel, onPress: () => navigation.navigate(navigationRoute)}}
      />
    </ScreenContainer>
  );
}

const styles = StyleSheet.create({
  icon: {width: 180, height: 180},
});
