import React from 'react';
import {Image, StyleSheet, type ImageSourcePropType} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {Navigation, type RouteName} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {COMMON, MEAL_LOG} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {TavrLibSettings} from '../../native/systemSettings';
import {BannerNotification} from '../../ui/overlays/banners';
import {FullScreen} from '../../ui/page/FullScreen';
import {Page} from '../../ui/page/Page';
import {BackgroundType} from '../../ui/page/ScreenContainer';
import {ColorName} from '../../ui/theme/theme';

declare module '../../core/screenProps' {
  interface RouteParams {
    TakeOrUploadPhotoUnauthorized: {
      /** What is missing. Anything else than the library means the camera. */
      screenType?: 'photoLibrary';
      icon?: ImageSourcePropType;
      /** Where the link leads, and its text's key: home without them. */
      navigationRoute?: RouteName;
      navigationLabel?: string;
    };
  }
}

const texts = {
  photoLibrary: [
    'MealLog-Unauthorized-PhotoLibraryUnauthorized-Title',
    'MealLog-Unauthorized-PhotoLibraryUnauthorized-Desc',
  ],
  camera: ['MealLog-Unauthorized-CameraUnauthorized-Title', 'MealLog-Unauthorized-CameraUnauthorized-Desc'],
} as const;

const SCREEN_NAME = 'TakeOrUploadPhotoUnauthorizedScreen';

export function TakeOrUploadPhotoUnauthorizedScreen({
  route,
  navigation,
  ...props
}: ScreenProps<'TakeOrUploadPhotoUnauthorized'> & {screenType?: 'photoLibrary'}) {
  const {t} = useTranslation([MEAL_LOG, COMMON]);
  const {
    screenType = props.screenType,
    icon = AppAssets.images.icons.foodItemMealLog,
    navigationLabel = 'Global-CTA-BackToHome',
    navigationRoute = Navigation.HomeScreen,
  } = route.params ?? {};
  const [title, description] = texts[screenType === 'photoLibrary' ? 'photoLibrary' : 'camera'];
  return (
    <Page
      title=""
      screenName={SCREEN_NAME}
      route={route}
      backgroundType={BackgroundType.light}
      backgroundColor={ColorName.White}
      hasOwnScrolling
    >
      <FullScreen
        screenName={SCREEN_NAME}
        backgroundType={BackgroundType.light}
        icon={<Image source={icon} style={styles.icon} accessibilityIgnoresInvertColors />}
        headerText={t(title)}
        subheaderText={t(description)}
        buttonText={t('Global-CTA-GoToSettings')}
        onPress={() => void TavrLibSettings.openSettings().catch(() => BannerNotification.genericError())}
        link={{
          text: t(navigationLabel as 'Global-CTA-BackToHome'),
          onPress: () => navigation.navigate(navigationRoute),
        }}
      />
    </Page>
  );
}

const styles = StyleSheet.create({icon: {width: 180, height: 180}});
