import React from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import type {EventGenre} from '../../api/recommendationsApi';
import {AppAssets} from '../../assets/AppAssets';
import {joinWithDelimiter} from '../../core/text';
import {RemotePicture} from '../../ui/cards/RemotePicture';
import {Touchable} from '../../ui/buttons/Touchable';
import {Header3, ParaSmallest} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';

interface GenreCardProps {
  genre?: EventGenre;
  /** From 0. */
  position: number;
  onPress?: () => void;
  layout?: StyleProp<ViewStyle>;
  screenName: string;
}

/** A kind of events that suits the user. */
export function GenreCard({genre, position, onPress, layout, screenName}: GenreCardProps) {
  if (!genre?.title) return null;
  return (
    <Touchable
      testID={`genre-card-${genre.title}`}
      onPress={onPress}
      isControl={!!onPress}
      static={!onPress}
      appAnalyticsId={joinWithDelimiter([screenName, `GenreCard${position + 1}`])}
      style={[styles.card, layout]}
    >
      <View style={styles.texts}>
        <Header3 text={genre.title} weight={FontWeight.ExtraBold} />
        <ParaSmallest text={genre.description} weight={FontWeight.SemiBold} />
      </View>
      <RemotePicture
        source={{uri: genre.imageUri}}
        placeholder={AppAssets.images.event.strongBig}
        style={styles.picture}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: ColorName.Linen,
  },
  picture: {width: 97, height: 93},
  texts: {
    flex: 1,
    gap: defaultSpacing(SpacingType.Smallest),
    padding: defaultSpacing(SpacingType.Medium),
  },
});
