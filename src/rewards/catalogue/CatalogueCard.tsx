/*
 * Draws one catalogue item as a pressable picture card with its name and, if it has one, its price
 * in Zestcoins. It holds no state: the caller supplies the data and decides what a press does.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {CardTitle} from '../../ui/cards/cardParts';
import {ImageCard, useIsNarrow} from '../../ui/cards/imageCards';
import {HeartIcon} from '../../ui/icons/marks';
import {ParaMed} from '../../ui/text/text';
import {FontWeight} from '../../ui/theme/theme';

interface CatalogueCardProps {
  /** The item's name. */
  merchantInfo: string;
  /** Without it, the item has no price. */
  zestCoins?: number;
  imageSource: {uri?: string};
  onPress: () => void;
}

/**
 * The price is compared with undefined, so an item that costs 0 shows "0" and keeps the plain
 * analytics id. useIsNarrow is a hook called among the props, so it mustn't move into a condition.
 */
export const CatalogueCard = ({merchantInfo, zestCoins, imageSource, onPress}: CatalogueCardProps) => (
  <ImageCard
    behaviour={{onPress}}
    imageSource={imageSource}
    imageWidth={120}
    imageHeight={80}
    isPictureAbove={useIsNarrow()}
    resizeMode="contain"
    appAnalyticsId={`CatalogueListScreen-ImageCard${zestCoins === undefined ? '-WithoutPoints' : ''}`}
    appAnalyticsParams={{catalogueItem: merchantInfo}}
  >
    <CardTitle text={merchantInfo} numberOfLines={2} />
    {zestCoins === undefined ? null : (
      <View style={styles.price}>
        <ParaMed
          weight={FontWeight.SemiBold}
          text={String(zestCoins)}
          accessibilityText={`${zestCoins} Zestcoins`}
        />
        <HeartIcon verticalAlignWith="ParaMed" />
      </View>
    )}
  </ImageCard>
);

const styles = StyleSheet.create({price: {flexDirection: 'row', alignItems: 'center', gap: 4, marginTop: 4}});
