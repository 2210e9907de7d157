/*
 * Draws the star that marks a food as a favourite and toggles it when pressed. It holds no state:
 * the star changes only when the parent passes a new `isFavourite`.
 */
import React from 'react';
import {Image, StyleSheet} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {SymbolButton} from '../../ui/buttons/buttons';

interface FavouriteStarProps {
  isFavourite: boolean;
  /** The food's. */
  name: string;
  appAnalyticsId: string;
  onPress: () => void;
}

/**
 * The label tells what a press will do, while the picture shows how things stand now.
 */
export const FavouriteStar = ({isFavourite, name, ...button}: FavouriteStarProps) => (
  <SymbolButton
    {...button}
    accessibilityText={isFavourite ? `Remove ${name} from favourites` : `Add ${name} to favourites`}
  >
    <Image
      source={AppAssets.images.icons[isFavourite ? 'starFilled' : 'starUnfilled']}
      style={styles.star}
      accessibilityIgnoresInvertColors
    />
  </SymbolButton>
);

const styles = StyleSheet.create({star: {width: 24, height: 24}});
