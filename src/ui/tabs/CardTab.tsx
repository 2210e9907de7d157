import React, {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {joinWithDelimiter} from '../../core/text';
import {DEVICE_SIZE} from '../theme/deviceMetrics';
import {defaultSpacing, SpacingType} from '../theme/theme';
import {ScrollingTabs, type ScrollingTabsProps} from './ScrollingTabs';

const LEAST = defaultSpacing(SpacingType.Small);

/** Tabs inside a card, each padded by a share of the screen's width, or by less where its texts are long. */
export function CardTab({appAnalyticsId, ...tabs}: ScrollingTabsProps) {
  const sides = 2 * tabs.items.length;
  const [room, setRoom] = useState(Infinity);
  const [texts, setTexts] = useState(0);
  const usual = DEVICE_SIZE.width / (LEAST + tabs.items.length);
  const paddingHorizontal = Math.min(usual, Math.max(LEAST, Math.floor((room - texts) / sides)));
  return (
    <View style={styles.room} onLayout={({nativeEvent}) => setRoom(nativeEvent.layout.width)}>
      <ScrollingTabs
        {...tabs}
        onContentSizeChange={width => setTexts(Math.ceil(width - sides * paddingHorizontal))}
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
  room: {flex: 1, alignItems: 'center'},
});
