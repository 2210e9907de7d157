/*
 * Shows one programme as a pressable picture card with its name and, where present, a badge, a
 * date range and a short description. The item type is narrowed to the four fields that are drawn,
 * so a caller needn't have a complete recommendation.
 */
import React, {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {CardDescription, CardTitle} from '../../ui/cards/cardParts';
import {ImageCard} from '../../ui/cards/imageCards';
import {ParaSmallest} from '../../ui/text/text';
import {ColorType, defaultColor, FontWeight} from '../../ui/theme/theme';
import type {RecommendationItem} from './programme';

interface ProgrammeListCardProps {
  item: Pick<RecommendationItem, 'name' | 'description' | 'dateRange' | 'thumbnailImageUrl'>;
  badge?: ReactNode;
  onPress: () => void;
  appAnalyticsId: string;
  appAnalyticsParams: Record<string, unknown>;
}

/**
 * The rest parameter gathers the two analytics props and passes them to the card unchanged.
 */
export const ProgrammeListCard = ({item, badge, onPress, ...analytics}: ProgrammeListCardProps) => (
  <ImageCard
    {...analytics}
    behaviour={{onPress}}
    imageSource={{uri: item.thumbnailImageUrl}}
    imageWidth={88}
    imageHeight={110}
  >
    {badge ? <View style={styles.badge}>{badge}</View> : null}
    <CardTitle text={item.name} numberOfLines={3} />
    {item.dateRange ? (
      <ParaSmallest
        weight={FontWeight.ExtraBold}
        text={item.dateRange}
        color={defaultColor(ColorType.Base, 2)}
      />
    ) : null}
    {item.description ? <CardDescription text={item.description} numberOfLines={2} /> : null}
  </ImageCard>
);

/**
 * In a row the badge keeps its own width instead of stretching across the card.
 */
const styles = StyleSheet.create({badge: {flexDirection: 'row'}});
