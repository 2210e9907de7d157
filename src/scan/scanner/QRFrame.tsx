import React from 'react';
import {StyleSheet, View} from 'react-native';
import {useScreenNavigation} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {COMMON} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {AccessibilityLabels} from '../../ui/icons/accessibilityLabels';
import {NavigationBar} from '../../ui/page/NavigationBar';
import {ParaLarge} from '../../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';

interface QRFrameProps {
  qrFrameMessage: string;
  showImageUploadButton: boolean;
  selectImageFromGallery: () => void;
}

const {uploadQRImage, whiteCross} = AppAssets.images.icons;
const white = defaultColor(ColorType.Base, 5);

/** The window through which a code is aimed at; the rest of the camera's picture is darkened. */
export function QRFrame({qrFrameMessage, showImageUploadButton, selectImageFromGallery}: QRFrameProps) {
  const {t} = useTranslation(COMMON);
  const navigation = useScreenNavigation();
  const album = {
    icon: uploadQRImage,
    actionName: 'image',
    testID: 'uploadImageButton',
    accessibilityText: 'Choose a picture of a code',
    onPress: selectImageFromGallery,
  };
  const close = {
    icon: whiteCross,
    actionName: 'close',
    testID: 'closeButton',
    accessibilityText: AccessibilityLabels.QR_SCAN_CANCEL_ICON,
    onPress: () => navigation.goBack(),
  };
  return (
    <View style={StyleSheet.absoluteFill}>
      <View style={[styles.dark, styles.beside]} />
      <View style={styles.middle}>
        <View style={[styles.dark, styles.beside]} />
        <View style={styles.window} />
        <View style={[styles.dark, styles.beside]} />
      </View>
      <View style={[styles.dark, styles.beside, styles.below]}>
        <ParaLarge
          text={qrFrameMessage || 'Point your camera at the QR Code'}
          weight={FontWeight.ExtraBold}
          color={white}
          textAlign="center"
          layout={styles.message}
        />
      </View>
      <NavigationBar
        title={t('Global-ScanQR-AppHeader')}
        titleColor={white}
        backgroundColor="transparent"
        hideShadow
        screenName="ScanQRScreen"
        actionButton={showImageUploadButton ? [album, close] : [close]}
        style={styles.bar}
      />
    </View>
  );
}

const WINDOW = 240;

const styles = StyleSheet.create({
  bar: {position: 'absolute', top: 0, left: 0, right: 0},
  dark: {backgroundColor: 'rgba(0, 0, 0, .6)'},
  beside: {flex: 1},
  middle: {flexDirection: 'row', height: WINDOW},
  window: {width: WINDOW},
  below: {alignItems: 'center', paddingTop: defaultSpacing(SpacingType.Large)},
  message: {width: WINDOW},
});
