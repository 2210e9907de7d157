/*
 * Draws the animated dots that stand for loading. ThreeDots is the animation alone at a fixed
 * size, and Loader centres it in a box that fills its parent, unless loaderStyle, which is applied
 * last, says otherwise.
 */
import React from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {AnimationPlayer} from '../../native/animationPlayer';

/** Three dots in the middle of whatever space there is. */
export const Loader = ({loaderStyle}: {loaderStyle?: StyleProp<ViewStyle>}) => (
  <View style={[styles.box, loaderStyle]}>
    <ThreeDots />
  </View>
);

/**
 * Has no role or label of its own; InlineLoader and LoaderWithRetry put those on the view around
 * it.
 */
export const ThreeDots = () => (
  <AnimationPlayer
    source={AppAssets.images.animations.threeDotsThreeColours}
    style={styles.dots}
    testID="loading-dots"
  />
);

const styles = StyleSheet.create({
  box: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  dots: {width: 120, height: 24},
});
