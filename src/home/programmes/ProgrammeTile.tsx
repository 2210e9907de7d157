/*
 * Lays out one programme as a card, with a remote picture on top and the name below it, cut after
 * two lines. The caller sets the sizes and may add content under the name. The props that are not
 * taken apart here, the press handler and the analytics ones, go on to NudeInfoCard as they are.
 */
import React, {type ReactNode} from 'react';
import {StyleSheet, View, type ImageResizeMode, type ImageSourcePropType} from 'react-native';
import {NudeInfoCard} from '../../ui/cards/Card';
import {RemotePicture} from '../../ui/cards/RemotePicture';
import {ParaMed} from '../../ui/text/text';
import {defaultShadow, FontWeight, Radius} from '../../ui/theme/theme';

interface ProgrammeTileProps {
  /**
   * Sets both the card and the picture, which therefore spans the card from side to side.
   */
  width: number;
  pictureHeight: number;
  /**
   * When left out, RemotePicture still gets a source, one whose uri is undefined.
   */
  pictureUrl?: string;
  /** Where there is no picture, or not yet. */
  placeholder: ImageSourcePropType;
  placeholderMode?: ImageResizeMode;
  name: string;
  children?: ReactNode;
  onPress: () => void;
  appAnalyticsId: string;
  appAnalyticsParams: Record<string, unknown>;
}

/** A programme as one of a row: its picture above its name. */
export const ProgrammeTile = ({
  width,
  pictureHeight,
  pictureUrl,
  placeholder,
  placeholderMode,
  name,
  children,
  ...card
}: ProgrammeTileProps) => (
  <NudeInfoCard {...card} layout={[styles.tile, {width}]}>
    <RemotePicture
      source={{uri: pictureUrl}}
      placeholder={placeholder}
      placeholderMode={placeholderMode}
      style={{width, height: pictureHeight}}
    />
    <View style={styles.text}>
      <ParaMed weight={FontWeight.ExtraBold} text={name} numberOfLines={2} />
      {children}
    </View>
  </NudeInfoCard>
);

/**
 * The hidden overflow makes the picture follow the card's rounded corners, as the card has no
 * padding to keep it away from them.
 */
const styles = StyleSheet.create({
  // The picture reaches the edges.
  tile: {padding: 0, borderRadius: Radius.Small, overflow: 'hidden', ...defaultShadow},
  text: {gap: 2, padding: 8},
});
