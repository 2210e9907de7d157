import React from 'react';
import {Image, StyleSheet, View, type ImageSourcePropType} from 'react-native';
import {AppAssets} from '../../../assets/AppAssets';
import {Touchable} from '../../../ui/buttons/Touchable';
import {ParaSmallest} from '../../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../../ui/theme/theme';
import type {PassportStamp} from '../progressApi';
import {passportPicture} from './passportPictures';
import {NtvoStampTypes} from './passportRules';

interface StampsDisplayProps {
  metric: string;
  stamps: PassportStamp[];
  /** Only a bonus that is still to be had can be chosen. */
  onSelect: (stamp: PassportStamp) => void;
}

export const StampsDisplay = ({metric, stamps, onSelect}: StampsDisplayProps) => (
  <View style={styles.stamps}>
    {stamps.map((stamp, index) => (
      <View key={index} style={styles.fifth}>
        <Stamp metric={metric} stamp={stamp} onSelect={() => onSelect(stamp)} />
      </View>
    ))}
  </View>
);

interface StampProps {
  metric: string;
  stamp: PassportStamp;
  onSelect: () => void;
}

function Stamp({metric, stamp: {type, collected, number}, onSelect}: StampProps) {
  const isBonus = type === NtvoStampTypes.BONUS;
  if (collected) return <StampPicture source={passportPicture(metric, isBonus ? 'Bonus' : 'Collected')} />;
  if (!isBonus)
    return <NumberedStamp color={ColorName.Linen} number={number} numberColor={ColorName.LinenMedium} />;
  return (
    <Touchable
      onPress={onSelect}
      accessibilityText="Stamp"
      testID="Stamp"
      appAnalyticsId="ChallengeManagement-Stamps-SetSelected"
    >
      <StampPicture source={AppAssets.images.ntvo.uncollectedBonus} />
    </Touchable>
  );
}

const StampPicture = ({source}: {source: ImageSourcePropType}) => (
  <Image source={source} style={styles.picture} accessibilityIgnoresInvertColors />
);

interface NumberedStampProps {
  color: string;
  number: number;
  numberColor: string;
}

export const NumberedStamp = ({color, number, numberColor}: NumberedStampProps) => (
  <View style={[styles.circle, {backgroundColor: color}]}>
    <ParaSmallest weight={FontWeight.SemiBold} color={numberColor} text={number} disableDynamicFont />
  </View>
);

const SIZE = 42;

const styles = StyleSheet.create({
  stamps: {flexDirection: 'row', flexWrap: 'wrap'},
  fifth: {width: '20%', alignItems: 'center'},
  picture: {width: SIZE, height: SIZE, marginVertical: 9, resizeMode: 'contain'},
  circle: {
    width: SIZE,
    height: SIZE,
    marginVertical: defaultSpacing(SpacingType.Small),
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
