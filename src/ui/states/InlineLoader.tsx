import React from 'react';
import {StyleSheet, View} from 'react-native';
import {ThreeDots} from './Loader';
import {defaultSpacing, SpacingType} from '../theme/theme';

/** Three dots in a row of their own, among other content. */
export const InlineLoader = () => (
  <View testID="loader" role="progressbar" aria-label="Loading" style={styles.row}>
    <ThreeDots />
  </View>
);

const styles = StyleSheet.create({
  row: {alignItems: 'center', marginVertical: defaultSpacing(SpacingType.Largest)},
});
