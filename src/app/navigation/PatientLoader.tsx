/*
 * Fills the page with the background colour from the first draw and adds the loader once useIsLate
 * turns true, which keeps quick loads free of it.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {Loader} from '../../ui/states/Loader';
import {ColorType, defaultColor} from '../../ui/theme/theme';
import {useIsLate} from '../../ui/states/useIsLate';

/** An empty page at first. */
export function PatientLoader({delayMs}: {delayMs: number}) {
  const isLate = useIsLate(true, delayMs);
  return <View style={styles.page}>{isLate ? <Loader /> : null}</View>;
}

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: defaultColor(ColorType.Base, 4)},
});
