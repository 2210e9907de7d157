// What the date row and the tabs of a card have in common.
import React from 'react';
import {ScrollView, StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {isReachedByKey} from '../../native/keyPress';
import {isBrowser} from '../../native/platform';
import {scrollToView} from '../../native/scrollToView';
import {ParaSmall} from '../text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../theme/theme';
import {AnalyticsTouchableOpacity, type AnalyticsProps} from '../buttons/Touchable';
import {useChoice, type TabOption} from './tabOption';

export interface ScrollingTabsProps {
  items: TabOption[];
  selectedValue: string;
  onSelected: (value: string) => void;
  testID?: string;
  contentContainerHorizontalPadding?: number;
  onContentSizeChange?: (width: number) => void;
  appAnalyticsId: string;
}

interface TabLook extends AnalyticsProps {
  label: string;
  layout?: StyleProp<ViewStyle>;
  fontSize?: number;
}

interface Props extends Omit<ScrollingTabsProps, 'appAnalyticsId'> {
  look: (item: TabOption, index: number) => TabLook;
}

/** A row of underlined texts that scrolls sideways. */
export function ScrollingTabs({
  items,
  selectedValue,
  onSelected,
  testID,
  contentContainerHorizontalPadding = 0,
  onContentSizeChange,
  look,
}: Props) {
  const [selected, select] = useChoice(selectedValue);
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      testID={testID}
      onContentSizeChange={onContentSizeChange}
      style={styles.list}
      contentContainerStyle={{paddingHorizontal: contentContainerHorizontalPadding}}
    >
      {items.map((item, index) => {
        const {label, layout, fontSize, ...analytics} = look(item, index);
        const isSelected = item.value === selected;
        return (
          <AnalyticsTouchableOpacity
            key={item.value}
            {...analytics}
            testID={item.testID}
            activeOpacity={1}
            accessibilityState={{selected: isSelected}}
            style={[styles.tab, layout]}
            onFocus={focus => isReachedByKey(focus) && showWhole(focus.currentTarget)}
            onPress={() => {
              select(item.value);
              onSelected(item.value);
            }}
          >
            <ParaSmall
              weight={isSelected ? FontWeight.ExtraBold : FontWeight.SemiBold}
              text={label}
              textAlign="center"
              layout={[styles.label, !!fontSize && {fontSize}]}
            />
            <View style={[styles.line, isSelected && styles.selectedLine]} />
          </AnalyticsTouchableOpacity>
        );
      })}
    </ScrollView>
  );
}

/** A browser is content with the edge of what the keyboard has reached. */
const showWhole = (tab: object) => isBrowser && scrollToView(tab as View, 0);

// A scrolling row takes no touches beyond itself: it is drawn taller than its texts, and takes the
// room back from what surrounds it.
const TOUCH_ROOM = 9;

const styles = StyleSheet.create({
  list: {flexGrow: 0, maxWidth: '100%', marginVertical: -TOUCH_ROOM},
  tab: {paddingVertical: TOUCH_ROOM, paddingHorizontal: defaultSpacing(SpacingType.Small)},
  label: {marginBottom: defaultSpacing(SpacingType.Small)},
  line: {height: 3, minWidth: 60, borderRadius: 1},
  selectedLine: {backgroundColor: defaultColor(ColorType.Secondary, 1)},
});
