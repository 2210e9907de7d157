import React, {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {joinWithDelimiter, removeSpaces} from '../../core/text';
import {ParaSmallest} from '../text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../theme/theme';
import {AnalyticsTouchableOpacity, TouchArea} from '../buttons/Touchable';

interface ToggleProps {
  items: string[];
  /** Only the first; later changes are not taken. */
  selectedIndex: number;
  onSelected: (index: number) => void;
  widthOfItem?: number;
  testID?: string;
}

/** A row of small pills, of which one is always chosen. */
export function Toggle({items, selectedIndex, onSelected, widthOfItem, testID}: ToggleProps) {
  const [selected, select] = useState(selectedIndex);
  return (
    <View style={styles.row} testID={testID}>
      {items.map((item, index) => {
        const isSelected = index === selected;
        return (
          <AnalyticsTouchableOpacity
            key={index}
            activeOpacity={1}
            accessibilityState={{selected: isSelected}}
            style={[
              styles.pill,
              widthOfItem ? {width: widthOfItem} : styles.natural,
              isSelected && styles.selected,
            ]}
            appAnalyticsId={joinWithDelimiter(['StoryBook', 'Toggle', removeSpaces(item)])}
            appAnalyticsParams={{toggleItemId: index}}
            onPress={() => {
              select(index);
              onSelected(index);
            }}
          >
            <TouchArea vertical={10} />
            <ParaSmallest
              weight={FontWeight.SemiBold}
              color={defaultColor(ColorType.Base, isSelected ? 5 : 2)}
              text={item}
              textAlign="center"
            />
          </AnalyticsTouchableOpacity>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', height: 24},
  pill: {
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: defaultSpacing(SpacingType.Small),
    backgroundColor: defaultColor(ColorType.Base, 5),
  },
  natural: {minWidth: 60, paddingHorizontal: defaultSpacing(SpacingType.Medium)},
  selected: {backgroundColor: defaultColor(ColorType.Secondary, 1)},
});
