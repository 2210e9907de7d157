/*
 * Draws one card with a heading and a timestamp, and below it a CollapsibleTable for each table of
 * the config. On the way, the row numbers the back end wants highlighted are turned into cell
 * styles on the rows, which is the form Table understands. The card keeps no state of its own;
 * folding belongs to the single tables.
 */
import React from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {CHALLENGE_MANAGEMENT} from '../../../i18n/namespaces';
import {useTranslation} from '../../../i18n/useTranslation';
import {InfoCard} from '../../../ui/cards/Card';
import {Header3, ParaSmall, ParaSmallest} from '../../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../../ui/theme/theme';
import type {LeaderboardTableConfig, TableCardConfig, TableRow} from '../vizCard';
import {CollapsibleTable} from './CollapsibleTable';

interface LeaderboardGroupTableCardProps extends TableCardConfig {
  layout?: StyleProp<ViewStyle>;
  appAnalyticsId: string;
}

/** Rankings under one heading. */
export function LeaderboardGroupTableCard({
  title,
  subtitle,
  timestamp,
  tables,
  layout,
  appAnalyticsId,
}: LeaderboardGroupTableCardProps) {
  // Has to stay above the early return: hooks must run in the same order on each render, and
  // `tables` may be empty on one and filled on the next.
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  if (!tables.length) return null;
  // `dataSource` follows the spread so that the marked rows replace the raw ones. The first table
  // gets `false` as its layout, which React Native ignores, so just the later ones have a gap
  // above.
  return (
    <InfoCard static layout={layout} appAnalyticsId={appAnalyticsId}>
      <View style={styles.header}>
        <View style={styles.titles}>
          <Header3 weight={FontWeight.ExtraBold} text={title} lineHeight={24} />
          {subtitle ? <ParaSmall weight={FontWeight.SemiBold} text={subtitle} /> : null}
        </View>
        <ParaSmallest weight={FontWeight.SemiBold} color={ColorName.LinenDark} text={timestamp} />
      </View>
      {tables.map((table, index) => (
        <CollapsibleTable
          key={index}
          {...table}
          dataSource={highlightRows(table)}
          layout={index > 0 && styles.next}
          emptyPlaceholder={
            <ParaSmall
              weight={FontWeight.Regular}
              color={ColorName.LinenMedium}
              text={t('LeaderboardGroup-TableCard-Empty-Text')}
            />
          }
        />
      ))}
    </InfoCard>
  );
}

const highlight = {backgroundColor: ColorName.LightBrightSun};

/**
 * Indexes count from zero: [2] marks the third row, and one beyond the last row marks nothing. A
 * marked row is a copy, so the config stays as it came. The highlight replaces the row's own
 * `cellStyle` whole, and in Table it wins over the column's background.
 */
const highlightRows = ({dataSource, highlightIndexes}: LeaderboardTableConfig): TableRow[] =>
  (dataSource ?? []).map((row, index) =>
    highlightIndexes?.includes(index) ? {...row, cellStyle: highlight} : row,
  );

const medium = defaultSpacing(SpacingType.Medium);

/**
 * The titles claim at least 60% of the width; a timestamp that doesn't fit beside them wraps to a
 * line below.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: defaultSpacing(SpacingType.Small),
    marginTop: defaultSpacing(SpacingType.Small),
    marginBottom: medium,
  },
  titles: {flex: 1, minWidth: '60%'},
  next: {marginTop: medium},
});
