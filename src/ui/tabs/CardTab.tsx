import React, {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {joinWithDelimiter} from '../../core/text';
import {DEVICE_SIZE} from '../theme/deviceMetrics';
import {defaultSpacing, SpacingType} from '../theme/theme';
import {ScrollingTabs, type ScrollingTabsProps} from './ScrollingTabs';

const SHARE = defaultSpacing(SpacingType.Small);
const LEAST = defaultSpacing(SpacingType.Smallest);

/** The font size of a tab's text, and the smallest that can be read. */
const [USUAL, SMALLEST] = [12, 9];

/**
 * Tabs inside a card, each padded by a share of the screen's width, or by less where its texts are long. Those that
 * still lack room are drawn smaller; what can't be read any more scrolls.
 */
export function CardTab({appAnalyticsId, ...tabs}: ScrollingTabsProps) {
  const sides = 2 * tabs.items.length;
  const [room, setRoom] = useState(Infinity);
  /** All texts together, in shares of the font size. */
  const [length, setLength] = useState(1);
  const fitting = Math.min(USUAL, (room - sides * LEAST) / length);
  const fontSize = fitting < SMALLEST ? USUAL : fitting;
  const usual = DEVICE_SIZE.width / (SHARE + tabs.items.length);
  const paddingHorizontal = Math.min(usual, Math.max(LEAST, Math.floor((room - length * fontSize) / sides)));
  return (
    <View style={styles.room} onLayout={({nativeEvent}) => setRoom(nativeEvent.layout.width)}>
      <ScrollingTabs
        {...tabs}
        // Rounded, or each size would ask for another one.
        onContentSizeChange={width =>
          setLength(Math.ceil((10 * (width - sides * paddingHorizontal)) / fontSize) / 10)
        }
        look={({label}) => ({
          label,
          appAnalyticsId: joinWithDelimiter([appAnalyticsId, `${label}Tab`]),
          layout: {paddingHorizontal},
          fontSize,
        })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  room: {flex: 1, alignItems: 'center'},
});
