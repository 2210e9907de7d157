/*
 * Draws an amount of coins with a plus sign and the heart icon. The row is a single accessible
 * image whose label speaks the amount and the unit, so the parts aren't read out separately.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {BalanceHeartIcon} from '../ui/icons/marks';
import {Head0} from '../ui/text/text';
import {FontWeight} from '../ui/theme/theme';

/** "+20" and the heart of Zestcoins, large. */
export const EarnedCoins = ({zestCoins}: {zestCoins: number}) => (
  <View style={styles.row} accessible role="img" aria-label={`+${zestCoins} Zestcoins`}>
    <Head0 weight={FontWeight.SemiBold} text={`+${zestCoins}`} />
    <BalanceHeartIcon width={35} height={29} />
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8},
});
