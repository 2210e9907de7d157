/*
 * Shows a rank with its English ending in a circle, and a description below. The rank is first
 * made a number by readRank, and that number then decides whether anything is drawn, which ending
 * it gets and whether it is decorated as a top place. For example, '3' is read as 3, shown as 3rd,
 * and gets the laurels.
 */
import React from 'react';
import {
  Image,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import {AppAssets} from '../../../assets/AppAssets';
import {InfoCard} from '../../../ui/cards/Card';
import {ParaLarge, ParaSmallest} from '../../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../../ui/theme/theme';
import {ordinalSuffix, readRank} from './rank';

interface LeaderboardRankCardProps {
  rank: number | string;
  description?: string;
  layout?: StyleProp<ViewStyle>;
  appAnalyticsId: string;
}

/**
 * The last place that still gets laurels and the coloured circle: 5 does, 6 doesn't.
 */
const LAST_TOP_RANK = 5;

/** Where the user, or the user's team, stands. */
export function LeaderboardRankCard({rank, description, layout, appAnalyticsId}: LeaderboardRankCardProps) {
  // The back end may send a number or text. Text is read up to the first character that is no
  // digit, so '12th' gives 12.
  const place = readRank(rank);
  // Zero stands for a rank that couldn't be read, such as 'soon'. The card is then left out
  // instead of showing 0th.
  if (!place) return null;
  const isTop = place <= LAST_TOP_RANK;
  const {rankBgLeft, rankBgRight} = AppAssets.images.challenges;
  // Both laurels are drawn for lower ranks too, just without a picture, so the row has the same
  // measures for 5 and for 6. Dynamic font size is off because the circle has a fixed size and
  // larger digits could outgrow it.
  return (
    <InfoCard static layout={layout} appAnalyticsId={appAnalyticsId}>
      <View style={styles.row}>
        <Laurel picture={isTop ? rankBgLeft : undefined} />
        <View style={[styles.circle, isTop && styles.topCircle]}>
          <ParaLarge weight={FontWeight.ExtraBold} textAlign="center" disableDynamicFont>
            {place}
            <ParaSmallest weight={FontWeight.SemiBold} text={ordinalSuffix(place)} disableDynamicFont />
          </ParaLarge>
        </View>
        <Laurel picture={isTop ? rankBgRight : undefined} />
      </View>
      <ParaSmallest
        weight={FontWeight.SemiBold}
        color={ColorName.LinenDark}
        text={description}
        textAlign="center"
      />
    </InfoCard>
  );
}

/** Without a picture it keeps its place. */
const Laurel = ({picture}: {picture?: ImageSourcePropType}) => (
  <View style={styles.laurel}>
    {picture ? <Image source={picture} style={styles.picture} accessibilityIgnoresInvertColors /> : null}
  </View>
);

/**
 * Width and height in one constant; the border radius is half of it, which is what makes the
 * square a circle.
 */
const CIRCLE = 80;

/**
 * On a narrow card the laurels give way through `flexShrink`, and `contain` scales their pictures
 * with them. The circle has no such setting and React Native doesn't shrink by default, so it
 * stays round.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: defaultSpacing(SpacingType.Small),
  },
  laurel: {width: 96, height: 83, flexShrink: 1},
  picture: {width: '100%', height: '100%', resizeMode: 'contain'},
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    marginHorizontal: defaultSpacing(SpacingType.Base),
    borderWidth: 1,
    borderRadius: CIRCLE / 2,
    borderColor: ColorName.LinenMedium,
    alignItems: 'center',
    justifyContent: 'center',
  },
  topCircle: {borderColor: ColorName.BrightSun},
});
