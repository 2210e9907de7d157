import React from 'react';
import {StyleSheet, View} from 'react-native';
import {BackgroundType, ScreenContainer} from '../../ui/page/ScreenContainer';
import {Loader} from '../../ui/states/Loader';

/** A whole page, on the same ground as what follows it. */
export const ScanLoader = () => (
  <ScreenContainer backgroundType={BackgroundType.light}>
    <View testID="loader" role="progressbar" aria-label="Loading" style={styles.page}>
      <Loader />
    </View>
  </ScreenContainer>
);

const styles = StyleSheet.create({page: {flex: 1}});
