// What the second and the third step say on top.
import React, {type ReactNode} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {AccessibilityLabels} from '../../ui/icons/accessibilityLabels';
import {Header1, ParaMed, ParaSmall} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';

/**
 * The texts arrive translated; the header prints them as they are.
 */
interface InstructionsHeaderProps {
  steps: string;
  title: string;
  subtitle: string;
  /**
   * Goes below the subtitle. The model page passes nothing here, the other two a TrackerImage.
   */
  children?: ReactNode;
}

/**
 * Used by all three steps, so a change to its spacing shows on each of them.
 */
export const InstructionsHeader = ({steps, title, subtitle, children}: InstructionsHeaderProps) => (
  <View style={styles.header}>
    <ParaSmall weight={FontWeight.SemiBold} text={steps} />
    <Header1 weight={FontWeight.ExtraBold} text={title} />
    <ParaMed weight={FontWeight.Regular} text={subtitle} />
    {children}
  </View>
);

/** A tracker's face with what to look for on it. */
export function TrackerImage({text}: {text: string}) {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  // The outer view is one element for a screen reader, which reads the label with the text instead
  // of the picture and the text separately. The text ignores the phone's font size because the
  // face has a fixed size of 160 by 160 and larger letters could run over it.
  return (
    <View style={styles.example}>
      <View accessible role="img" aria-label={`${AccessibilityLabels.TRACKER_ID_EXAMPLE}: ${text}`}>
        <View style={styles.face} accessibilityIgnoresInvertColors>
          <Image source={AppAssets.images.trackers.trackerFace} style={styles.picture} />
          <ParaMed weight={FontWeight.ExtraBold} text={text} textAlign="center" disableDynamicFont />
        </View>
      </View>
      <ParaSmall weight={FontWeight.Regular} text={t('PairViaBluetooth-Label-Example')} />
    </View>
  );
}

/**
 * The picture is taken out of the layout and fills the face. That leaves the text as the only
 * child to be centred, and being the later one it is drawn on top.
 */
const styles = StyleSheet.create({
  header: {gap: defaultSpacing(SpacingType.Small)},
  example: {alignItems: 'center', gap: defaultSpacing(SpacingType.Smallest)},
  face: {width: 160, height: 160, alignItems: 'center', justifyContent: 'center'},
  picture: {position: 'absolute', width: '100%', height: '100%'},
});
