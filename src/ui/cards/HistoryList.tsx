import React, {type ComponentProps} from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {RefreshableSectionList} from '../states/RefreshableLists';
import {ParaLarge} from '../text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../theme/theme';

export interface HistorySection<Item> {
  /** The day, as it is shown. */
  title: string;
  data: readonly Item[];
}

type HistoryListProps<Item> = ComponentProps<typeof RefreshableSectionList<Item, HistorySection<Item>>> & {
  /** Of the box around each day. */
  dayLayout?: StyleProp<ViewStyle>;
};

/** What happened, by day, newest first: a list that follows its request, with a `HistoryRow` for each item. */
export const HistoryList = <Item,>({dayLayout, ...list}: HistoryListProps<Item>) => (
  <RefreshableSectionList
    stickySectionHeadersEnabled={false}
    renderSectionHeader={({section}) => (
      <View style={[styles.day, dayLayout]}>
        <ParaLarge weight={FontWeight.ExtraBold} text={section.title} accessibilityRole="heading" />
      </View>
    )}
    {...list}
  />
);

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  day: {paddingHorizontal: medium, paddingTop: medium, paddingBottom: 4},
});
