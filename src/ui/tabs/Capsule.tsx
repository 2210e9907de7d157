import React, {useEffect} from 'react';
import {StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle} from 'react-native';
import {joinWithDelimiter, removeSpaces} from '../../core/text';
import {ParaMed} from '../text/text';
import {ColorName, defaultShadow, defaultSpacing, FontWeight, SpacingType} from '../theme/theme';
import {AnalyticsTouchableOpacity, TouchArea} from '../buttons/Touchable';
import {useChoice} from './tabOption';

interface CapsuleProps {
  items: {filterLabel: string}[];
  /** Called with the pill's index, or with -1 when a second tap clears the filter. */
  onSelected: (index: number) => void;
  selectedIndex?: number;
  /** While set, taps are reported but no pill stays selected. */
  clearFilter?: boolean;
  customCapsuleLabelStyle?: StyleProp<TextStyle>;
  customCapsuleViewStlye?: StyleProp<ViewStyle>;
  customCapsuleContainerStyle?: StyleProp<ViewStyle>;
  appAnalyticsId: string;
}

const NONE = -1;

/** A row of filter pills. */
export function Capsule({
  items,
  onSelected,
  selectedIndex = NONE,
  clearFilter = false,
  customCapsuleLabelStyle,
  customCapsuleViewStlye,
  customCapsuleContainerStyle,
  appAnalyticsId,
}: CapsuleProps) {
  const [selected, select] = useChoice(Math.max(selectedIndex, NONE));
  useEffect(() => {
    if (clearFilter) select(NONE);
  }, [clearFilter, selected, select]);

  return (
    <View style={[styles.row, customCapsuleViewStlye]}>
      {items.map(({filterLabel}, index) => {
        const isSelected = index === selected && !clearFilter;
        return (
          <View key={filterLabel} style={[styles.cell, customCapsuleContainerStyle]}>
            <AnalyticsTouchableOpacity
              testID={`capsule-${index}`}
              accessibilityState={{selected: isSelected}}
              style={[styles.pill, isSelected && styles.selected]}
              appAnalyticsId={joinWithDelimiter([appAnalyticsId, removeSpaces(filterLabel)])}
              onPress={() => {
                const next = isSelected ? NONE : index;
                onSelected(next);
                select(next);
              }}
            >
              <TouchArea vertical={7} />
              <ParaMed
                weight={FontWeight.SemiBold}
                text={filterLabel}
                layout={[styles.label, customCapsuleLabelStyle]}
              />
            </AnalyticsTouchableOpacity>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', justifyContent: 'space-between'},
  cell: {
    minHeight: 40,
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: defaultSpacing(SpacingType.Small),
    marginHorizontal: defaultSpacing(SpacingType.Smallest),
  },
  pill: {borderRadius: 50, backgroundColor: ColorName.White, ...defaultShadow},
  selected: {backgroundColor: ColorName.DelightGreen},
  label: {marginHorizontal: 10, marginVertical: 5},
});
