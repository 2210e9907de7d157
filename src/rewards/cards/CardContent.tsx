/*
 * Draws a card-shaped panel with the reward's picture above an input for the card number. It holds
 * no state: the text, the error and the change handler belong to the caller. The background image
 * lies under the content because it is placed absolutely and comes first.
 */
import React from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {RemotePicture} from '../../ui/cards/RemotePicture';
import {UserInput} from '../../ui/inputs/UserInput';
import {defaultShadow, defaultSpacing, Radius, SpacingType} from '../../ui/theme/theme';

interface CardContentProps {
  value: string;
  /**
   * Without an address the picture's frame stays in place, only invisible. If it were dropped, the
   * field would be the sole child of the `space-between` column and move to its top.
   */
  imageUrl?: string;
  maxLength: number;
  label: string;
  placeholder: string;
  onUserInputChange: (text: string) => void;
  /**
   * An empty text means no error: the input then gets undefined instead of a list with a blank
   * message.
   */
  errorMessage: string;
  /** Letters may be typed as well. */
  isCapitaStarState?: boolean;
}

/** A card with its picture and a field for its number. */
export const CardContent = ({imageUrl, errorMessage, isCapitaStarState, ...input}: CardContentProps) => (
  <View style={styles.shadow}>
    <View accessibilityIgnoresInvertColors>
      <Image
        source={AppAssets.images.icons.cardDetailsBackground}
        resizeMode="stretch"
        style={styles.ground}
      />
      <View style={styles.card}>
        <View style={[styles.picture, !imageUrl && styles.unseen]}>
          {imageUrl ? (
            <RemotePicture
              source={{uri: imageUrl}}
              placeholder={AppAssets.images.icons.rewardsCataloguePlaceHolder}
              resizeMode="contain"
              style={styles.picture}
            />
          ) : null}
        </View>
        <UserInput
          value={input.value}
          label={input.label}
          placeholder={input.placeholder}
          maxLength={input.maxLength}
          onChange={input.onUserInputChange}
          keyboardType={isCapitaStarState ? 'default' : 'numeric'}
          errors={errorMessage ? [errorMessage] : undefined}
        />
      </View>
    </View>
  </View>
);

/**
 * `picture` serves both the frame and the image in it, so the two share one size of 80 by 55. The
 * card is at least 200 high and can grow with its content, and the background follows at 100%.
 */
const styles = StyleSheet.create({
  shadow: {...defaultShadow, borderRadius: Radius.Medium},
  card: {minHeight: 200, justifyContent: 'space-between', padding: defaultSpacing(SpacingType.Medium)},
  // Phones measure it without its parent's padding, so that stands in a view of its own.
  ground: {position: 'absolute', width: '100%', height: '100%', borderRadius: Radius.Medium},
  picture: {width: 80, height: 55, borderRadius: Radius.Small, overflow: 'hidden'},
  unseen: {opacity: 0},
});
