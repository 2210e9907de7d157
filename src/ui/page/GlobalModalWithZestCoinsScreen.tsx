import React from 'react';
import {StyleSheet, View} from 'react-native';
import type {ScreenProps} from '../../core/screenProps';
import {MessagePage} from './GlobalModalScreen';
import {BalanceHeartIcon} from '../icons/marks';
import {ParaLarge} from '../text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../theme/theme';

export function GlobalModalWithZestCoinsScreen({route}: ScreenProps<'GlobalModalWithZestCoinsScreen'>) {
  const {globalModalScreenProps: message} = route.params!;
  return (
    <MessagePage
      message={message}
      analyticsPrefix="GlobalModelWithZestCoins"
      aboveButton={
        <View style={styles.balance}>
          <ParaLarge text={message.zestCoins} weight={FontWeight.ExtraBold} />
          <BalanceHeartIcon width={23} height="70%" />
          <ParaLarge text="balance" weight={FontWeight.SemiBold} layout={styles.word} />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  balance: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: defaultSpacing(SpacingType.Large),
  },
  word: {marginLeft: defaultSpacing(SpacingType.Smallest)},
});
