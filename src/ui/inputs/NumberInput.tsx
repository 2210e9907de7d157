import React, {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {SymbolButton} from '../buttons/buttons';
import {MinusIcon, PlusIcon} from '../icons/signs';
import {Announced} from '../states/Announced';
import {Header2} from '../text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../theme/theme';

interface NumberInputProps {
  min?: number;
  /** 0 offers nothing. */
  max?: number;
  initialValue?: number;
  onChanged?: (value: number) => void;
}

/** A number between two bounds, changed one by one. */
export function NumberInput({
  min = -Infinity,
  max = Infinity,
  initialValue = 0,
  onChanged,
}: NumberInputProps) {
  const [value, setValue] = useState(initialValue);
  useEffect(() => setValue(initialValue), [initialValue]);
  const change = (next: number) => {
    if (next < min || next > max) return;
    setValue(next);
    onChanged?.(next);
  };
  return (
    <View style={styles.row}>
      <SymbolButton
        accessibilityText="Less"
        disabled={value <= min}
        appAnalyticsId="NumberInput-Decrement"
        onPress={() => change(value - 1)}
      >
        <MinusIcon />
      </SymbolButton>
      <Announced message={String(value)}>
        <Header2
          weight={FontWeight.ExtraBold}
          text={String(value)}
          textAlign="center"
          layout={styles.value}
        />
      </Announced>
      <SymbolButton
        accessibilityText="More"
        disabled={value >= max}
        appAnalyticsId="NumberInput-Increment"
        onPress={() => change(value + 1)}
      >
        <PlusIcon />
      </SymbolButton>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: defaultSpacing(SpacingType.Medium)},
  value: {minWidth: 24},
});
