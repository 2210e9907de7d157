import React, {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {Touchable, type AnalyticsProps} from '../buttons/Touchable';
import {ListChevronIcon} from '../icons/chevrons';
import {ParaMed, ParaSmall} from '../text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../theme/theme';

interface HistoryRowProps {
  /** When it happened, above the rest. */
  time?: string;
  /** Beside the time. */
  badge?: ReactNode;
  /** What happened, a paragraph for each text; missing ones are left out. */
  texts: (string | null | undefined)[];
  color?: string;
  /** The most that each text takes. */
  numberOfLines?: number;
  /** By how much, at the right edge. */
  amount?: string;
  /** After the amount. A row that opens something has a chevron there. */
  icon?: ReactNode;
  /** With an action the whole row is pressable. */
  action?: AnalyticsProps & {onPress: () => void};
  testID?: string;
}

/** What happened on a day, as a row of a `HistoryList`. */
export function HistoryRow({
  time,
  badge,
  texts,
  color,
  numberOfLines,
  amount,
  icon,
  action,
  testID,
}: HistoryRowProps) {
  const end = icon ?? (action ? <ListChevronIcon /> : null);
  const paragraphs = texts
    .filter(Boolean)
    .map((text, index) => (
      <ParaMed
        key={index}
        weight={FontWeight.SemiBold}
        text={text!}
        color={color}
        numberOfLines={numberOfLines}
      />
    ));
  const content = (
    <>
      <View style={styles.column}>
        {time || badge ? (
          <View style={styles.head}>
            {time ? <ParaSmall weight={FontWeight.Regular} text={time} color={grey} /> : null}
            {badge}
          </View>
        ) : null}
        {amount ? (
          <View style={styles.row}>
            <View style={styles.column}>{paragraphs}</View>
            <ParaMed weight={FontWeight.ExtraBold} text={amount} textAlign="right" layout={styles.amount} />
          </View>
        ) : (
          paragraphs
        )}
      </View>
      {end}
    </>
  );
  return action ? (
    <Touchable {...action} style={[styles.row, styles.room]} testID={testID}>
      {content}
    </Touchable>
  ) : (
    <View style={[styles.row, styles.room]} testID={testID}>
      {content}
    </View>
  );
}

const grey = defaultColor(ColorType.Base, 2);
const small = defaultSpacing(SpacingType.Small);

const styles = StyleSheet.create({
  room: {paddingHorizontal: defaultSpacing(SpacingType.Medium), paddingVertical: 12},
  row: {flexDirection: 'row', alignItems: 'center', gap: small},
  column: {flex: 1, gap: 4},
  amount: {flexShrink: 1},
  head: {flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: small},
});
