import React from 'react';
import {StyleSheet, useWindowDimensions, View, type StyleProp, type ViewStyle} from 'react-native';
import {joinWithDelimiter, pascalCase} from '../../core/text';
import {ParaSmall} from '../text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../theme/theme';
import {AnalyticsTouchableOpacity, TouchArea} from '../buttons/Touchable';
import {useChoice, type TabOption} from './tabOption';

interface SelectionTabProps {
  items: TabOption[];
  selectedValue: string;
  didSelect: (value: string) => void;
  layout?: StyleProp<ViewStyle>;
  /** The tabs share the width equally. */
  isStreched?: boolean;
  /** The start of the analytics identifiers. */
  screenName: string;
}

const LARGE_FONT_SCALE = 1.28;

/** Second-level groups, as a row of texts below a page bar. */
export function SelectionTab({
  items,
  selectedValue,
  didSelect,
  layout,
  isStreched,
  screenName,
}: SelectionTabProps) {
  const [selected, select] = useChoice(selectedValue);
  const {fontScale} = useWindowDimensions();
  const room = fontScale > LARGE_FONT_SCALE ? SpacingType.Medium : SpacingType.Small;
  return (
    <View
      style={[
        styles.row,
        isStreched ? styles.stretchedRow : styles.centredRow,
        {marginBottom: defaultSpacing(room)},
        layout,
      ]}
    >
      {items.map(item => (
        <SelectionTabItem
          key={item.value}
          {...item}
          isStreched={isStreched}
          screenName={screenName}
          selected={item.value === selected}
          onPress={value => {
            select(value);
            didSelect(value);
          }}
        />
      ))}
    </View>
  );
}

interface SelectionTabItemProps extends TabOption {
  selected: boolean;
  isStreched?: boolean;
  onPress: (value: string) => void;
  screenName: string;
}

export const SelectionTabItem = ({
  testID,
  value,
  label,
  selected,
  isStreched,
  onPress,
  screenName,
}: SelectionTabItemProps) => (
  <View testID={`selection-view-${testID}`} style={isStreched ? styles.cell : styles.shrinking}>
    <AnalyticsTouchableOpacity
      testID={testID}
      activeOpacity={0.8}
      style={styles.item}
      accessibilityState={{selected}}
      appAnalyticsId={joinWithDelimiter([screenName, `${pascalCase(label)}Tab`])}
      onPress={() => onPress(value)}
    >
      <TouchArea vertical={6} />
      <ParaSmall
        weight={selected ? FontWeight.ExtraBold : FontWeight.SemiBold}
        color={selected ? defaultColor(ColorType.Secondary, 1) : defaultColor(ColorType.Base, 3)}
        text={label}
        textAlign="center"
        keepsWord
      />
    </AnalyticsTouchableOpacity>
  </View>
);

const ROW_HEIGHT = 33;

const styles = StyleSheet.create({
  row: {flexDirection: 'row', justifyContent: 'space-between', minHeight: ROW_HEIGHT},
  // In a large font they take two rows, so that no word breaks.
  centredRow: {alignSelf: 'center', flexWrap: 'wrap', justifyContent: 'center'},
  stretchedRow: {alignSelf: 'stretch'},
  cell: {flex: 1, alignItems: 'center'},
  shrinking: {flexShrink: 1},
  item: {
    flexGrow: 1,
    maxWidth: '100%',
    minHeight: ROW_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: defaultSpacing(SpacingType.Medium),
  },
});
