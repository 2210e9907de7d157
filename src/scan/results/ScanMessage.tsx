import React, {type ReactNode} from 'react';
import {Image, StyleSheet, View, type ImageSourcePropType} from 'react-native';
import {NavigationService} from '../../core/navigationService';
import {Navigation, type RouteName} from '../../core/routeNames';
import {EVENT_MANAGEMENT, SCAN_QR_DATA_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {RemotePicture} from '../../ui/cards/RemotePicture';
import {FullScreen} from '../../ui/page/FullScreen';
import {BackgroundType} from '../../ui/page/ScreenContainer';
import {defaultSpacing, SpacingType} from '../../ui/theme/theme';

interface ScanMessageProps {
  picture: ImageSourcePropType;
  /** The back end's own picture. Until it has come, the other one stands there. */
  imageUrl?: string;
  /** The key of a text, or the back end's own words; like the text. */
  title: string;
  text?: string;
  children?: ReactNode;
  button: {text: string; onPress: () => void};
  link?: {text: string; onPress: () => void};
  screenName: string;
}

/** What came of a scan, where one sentence says it. */
export function ScanMessage({
  picture,
  imageUrl,
  title,
  text,
  button,
  link,
  children,
  screenName,
}: ScanMessageProps) {
  const {t} = useTranslation([SCAN_QR_DATA_MANAGEMENT, EVENT_MANAGEMENT]);
  return (
    <FullScreen
      backgroundType={BackgroundType.light}
      headerText={title && t(title)}
      subheaderText={text && t(text)}
      icon={
        imageUrl ? (
          <RemotePicture
            source={{uri: imageUrl}}
            placeholder={picture}
            resizeMode="contain"
            style={styles.image}
          />
        ) : (
          <Image source={picture} accessibilityIgnoresInvertColors />
        )
      }
      buttonText={t(button.text)}
      onPress={button.onPress}
      link={link && {text: t(link.text), onPress: link.onPress}}
      screenName={screenName}
    >
      {children ? <View style={styles.more}>{children}</View> : null}
    </FullScreen>
  );
}

const styles = StyleSheet.create({
  image: {width: 180, height: 180},
  more: {marginBottom: defaultSpacing(SpacingType.Large)},
});

/** Leaves nothing of the scan behind: neither the scanner nor its result. Pages may follow on top. */
export const leaveScan = (...pages: {routeName: RouteName; params?: object}[]) =>
  NavigationService.resetTo([{routeName: Navigation.BottomTab}, ...pages]);

export const goHome = {text: 'Global-CTA-GoToHome', onPress: () => leaveScan()};
export const maybeLater = {text: 'Global-CTA-MaybeLater', onPress: () => leaveScan()};
