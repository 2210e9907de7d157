import React, {useState, type ReactNode} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {SuccessStarIllustration} from '../../challenges/partners/SuccessStarIllustration';
import {COMMON} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkMedButton, NormalPrimaryButton} from '../../ui/buttons/buttons';
import {Page} from '../../ui/page/Page';
import {BackgroundType} from '../../ui/page/ScreenContainer';
import type {ApiFetchState} from '../../ui/states/fetchState';
import {Header1} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {leaveScan} from './ScanMessage';

interface Way {
  text: string;
  appAnalyticsId: string;
  onPress: () => void;
  testID?: string;
}

interface RewardPageProps {
  /** "Amazing!" when missing. */
  title?: string;
  /** A star when it is missing, or can't be loaded. */
  imageUrl?: string;
  request?: ApiFetchState;
  children?: ReactNode;
  button: Way;
  link?: Way;
  screenName: string;
}

/** A scan that has brought something. Back leads home: the scanner below would read the same code again. */
export function RewardPage({title, imageUrl, request, children, button, link, screenName}: RewardPageProps) {
  const {t} = useTranslation(COMMON);
  const [lostImage, setLostImage] = useState<string>();
  return (
    <Page
      title=""
      screenName={screenName}
      backgroundColor={ColorName.White}
      hideShadow
      backgroundType={BackgroundType.light}
      request={request}
      onBack={() => leaveScan()}
      contentStyle={styles.page}
    >
      <Header1
        weight={FontWeight.ExtraBold}
        text={title || t('Global-Success-Title-Amazing')}
        textAlign="center"
      />
      <View style={styles.picture}>
        {imageUrl && imageUrl !== lostImage ? (
          <Image
            source={{uri: imageUrl}}
            style={styles.image}
            resizeMode="contain"
            onError={() => setLostImage(imageUrl)}
            accessibilityIgnoresInvertColors
          />
        ) : (
          <SuccessStarIllustration />
        )}
      </View>
      {children}
      <NormalPrimaryButton {...button} layout={styles.button} />
      {link ? <LinkMedButton {...link} /> : null}
    </Page>
  );
}

const styles = StyleSheet.create({
  page: {alignItems: 'center'},
  picture: {alignItems: 'center', marginVertical: defaultSpacing(SpacingType.Medium)},
  image: {width: 180, height: 180},
  button: {alignSelf: 'stretch', marginTop: defaultSpacing(SpacingType.Medium)},
});
