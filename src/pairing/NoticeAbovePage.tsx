import React, {type ReactNode} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {defaultSpacing, SpacingType} from '../ui/theme/theme';

/** Stands above a web page, and gives way when the keyboard leaves little room for both. */
export const NoticeAbovePage = ({children}: {children: ReactNode}) => (
  <ScrollView style={styles.notice} contentContainerStyle={styles.content}>
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  notice: {flexGrow: 0, flexShrink: 1},
  content: {padding: defaultSpacing(SpacingType.Medium)},
});
