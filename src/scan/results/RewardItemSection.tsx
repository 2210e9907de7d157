import React from 'react';
import {StyleSheet, View} from 'react-native';
import {EmailIcon} from '../../ui/icons/detailIcons';
import {BalanceHeartIcon} from '../../ui/icons/marks';
import {RewardTabIcon} from '../../ui/icons/TabIcons';
import {ParaLarge} from '../../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, Radius, SpacingType} from '../../ui/theme/theme';

/** What a scan can bring, as the back end names it. Anything else looks like a voucher. */
export const RewardItemType = {Zestcoin: 'zestcoin', Voucher: 'voucher', HealthTip: 'healthTip'} as const;

interface RewardItemSectionProps {
  itemType: string;
  name: string;
  quantity: number;
}

export function RewardItemSection({itemType, name, quantity}: RewardItemSectionProps) {
  const isTip = itemType === RewardItemType.HealthTip;
  return (
    <View style={styles.row}>
      <View style={[styles.box, styles.count]}>
        {isTip ? null : <ParaLarge weight={FontWeight.ExtraBold} text={quantity} />}
        <View style={styles.icon}>
          {isTip ? <EmailIcon width={20} height={20} fill="black" /> : null}
          {itemType === RewardItemType.Zestcoin ? <BalanceHeartIcon width={20} /> : null}
          {!isTip && itemType !== RewardItemType.Zestcoin ? (
            <RewardTabIcon color={defaultColor(ColorType.Secondary, 1)} />
          ) : null}
        </View>
      </View>
      <View style={[styles.box, styles.name]}>
        <ParaLarge weight={FontWeight.SemiBold} text={name} />
      </View>
    </View>
  );
}

const small = defaultSpacing(SpacingType.Small);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 4, alignSelf: 'stretch'},
  box: {
    minHeight: 48,
    padding: small,
    justifyContent: 'center',
    borderRadius: Radius.Small,
    backgroundColor: defaultColor(ColorType.Base, 4),
  },
  count: {flex: 3, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 4},
  name: {flex: 7},
  icon: {width: 32, height: 32, alignItems: 'center', justifyContent: 'center'},
});
