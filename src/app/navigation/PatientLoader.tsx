import React, {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {Loader} from '../../ui/Loader';
import {ColorType, defaultColor} from '../../ui/theme';

/** An empty page at first: a loader that flashes for a moment looks like a fault. */
export function PatientLoader({delayMs}: {delayMs: number}) {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), delayMs);
    return () => clearTimeout(timer);
  }, [delayMs]);
  return <View style={styles.page}>{isLate ? <Loader /> : null}</View>;
}

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: defaultColor(ColorType.Base, 4)},
});
