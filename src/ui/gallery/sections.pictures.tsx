/*
 * Draws the app's icons, animations and pictures in grids, with the name below each. The entries
 * come from the exports of the icon modules and the groups in AppAssets, so an addition there
 * appears without a change here. One generic grid function handles the layout, and its callers say
 * how a single entry becomes an element.
 */
import React, {type ReactNode} from 'react';
import {Image, StyleSheet, View, type ImageSourcePropType} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {AnimationPlayer} from '../../native/animationPlayer';
import {BackChevronIcon} from '../icons/BackChevronIcon';
import * as chevrons from '../icons/chevrons';
import {CloseIcon} from '../icons/CloseIcon';
import * as detailIcons from '../icons/detailIcons';
import * as marks from '../icons/marks';
import * as tabIcons from '../icons/TabIcons';
import {ParaTiniest} from '../text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, Radius, SpacingType} from '../theme/theme';
import * as browserIcons from '../web/browserIcons';
import type {GalleryItem} from './Gallery';

const SIZE = 64;
/**
 * Animations need a player instead of Image, so they are split off; the remaining groups become
 * one section each.
 */
const {animations, ...pictureGroups} = AppAssets.images;

/**
 * The comma after Drawn is needed in a TSX file, where the type parameter could otherwise be read
 * as a tag. Names are object keys and so unique within a grid.
 */
const grid = <Drawn,>(group: Record<string, Drawn>, draw: (drawn: Drawn) => ReactNode) => (
  <View style={styles.grid}>
    {Object.entries(group).map(([name, drawn]) => (
      <View key={name} style={styles.cell}>
        <View style={[styles.frame, whitePictures.includes(name) && styles.dark]}>{draw(drawn)}</View>
        <ParaTiniest text={name} weight={FontWeight.Regular} textAlign="center" />
      </View>
    ))}
  </View>
);

/**
 * Matched by name in whichever group is drawn. These get the dark frame; on the light one, white
 * pictures would hardly show.
 */
const whitePictures = ['whiteTick', 'whiteCross', 'scanw', 'uploadQRImage'];

/**
 * Each export of the spread modules is rendered as a component without props, so they must export
 * nothing else at run time. If two share a name, the later spread wins.
 */
const icons = {
  BackChevronIcon,
  CloseIcon,
  ...chevrons,
  ...marks,
  ...detailIcons,
  ...tabIcons,
  ...browserIcons,
};

export const pictures: GalleryItem[] = [
  {title: 'Icons', draw: () => grid(icons, Icon => <Icon />)},
  {
    title: 'Animations',
    draw: () => grid(animations, source => <AnimationPlayer source={source} style={styles.animation} />),
  },
  ...Object.entries(pictureGroups).map(([name, group]) => ({
    title: `Pictures: ${name}`,
    // The type argument fixes the entries as image sources, which is what Image expects.
    draw: () =>
      grid<ImageSourcePropType>(group, source => (
        <Image source={source} resizeMode="contain" style={styles.picture} />
      )),
  })),
];

const styles = StyleSheet.create({
  grid: {flexDirection: 'row', flexWrap: 'wrap', gap: defaultSpacing(SpacingType.Small)},
  cell: {width: SIZE},
  frame: {
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.Small,
    backgroundColor: defaultColor(ColorType.Base, 5),
  },
  dark: {backgroundColor: defaultColor(ColorType.Base, 1)},
  animation: {width: SIZE, height: SIZE},
  // A small picture keeps its own size.
  picture: {maxWidth: SIZE, maxHeight: SIZE},
});
