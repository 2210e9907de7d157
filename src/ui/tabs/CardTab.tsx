import React from 'react';
import {StyleSheet, View} from 'react-native';
import {joinWithDelimiter} from '../../core/text';
import {DEVICE_SIZE} from '../theme/deviceMetrics';
import {defaultSpacing, SpacingType} from '../theme/theme';
import {ScrollingTabs, type ScrollingTabsProps} from './ScrollingTabs';

/** Tabs inside a card, each padded by a share of the screen's width. */
export function CardTab({appAnalyticsId, ...tabs}: ScrollingTabsProps) {
  const paddingHorizontal = DEVICE_SIZE.width / (defaultSpacing(SpacingType.Small) + tabs.items.length);
  return (
    <View style={styles.room}>
      <ScrollingTabs
        {...tabs}
        look={({label}) => ({
          label,
          appAnalyticsId: joinWithDelimiter([appAnalyticsId, `${label}Tab`]),
          layout: {paddingHorizontal},
        })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  room: {flex: 1, alignSelf: 'center'},
});
