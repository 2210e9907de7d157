import React, {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {Touchable, type AnalyticsProps} from '../buttons/Touchable';
import {ListChevronIcon} from '../icons/chevrons';
import {ParaMed, ParaSmall} from '../text/text';
import {ColorName, ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../theme/theme';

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

/** What happened on a day, as a row of a `HistoryList`, with the line below it. */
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
  const head =
    time || badge ? (
      <View style={styles.head}>
        {time ? <ParaSmall weight={FontWeight.Regular} text={time} color={grey} /> : null}
        {badge}
      </View>
    ) : null;
  const total = amount ? (
    <ParaMed weight={FontWeight.ExtraBold} text={amount} textAlign="right" layout={styles.amount} />
  ) : null;
  const look = {weight: FontWeight.SemiBold, color, numberOfLines};
  const paragraphs = texts.flatMap(text => text || []);
  // Long lists have many rows, and each view costs: a text by itself needs no column around it.
  const isOneText = paragraphs.length === 1 && (total || !head);
  const said = (
    <>
      {isOneText ? (
        <ParaMed {...look} text={paragraphs[0]} layout={styles.alone} />
      ) : (
        <View style={styles.column}>
          {total ? null : head}
          {paragraphs.map((text, index) => (
            <ParaMed key={index} {...look} text={text} />
          ))}
        </View>
      )}
      {total}
    </>
  );
  const content = (
    <>
      {total && head ? (
        <View style={styles.column}>
          {head}
          <View style={styles.row}>{said}</View>
        </View>
      ) : (
        said
      )}
      {icon ?? (action ? <ListChevronIcon /> : null)}
    </>
  );
  return (
    <>
      {action ? (
        <Touchable {...action} style={[styles.row, styles.room]} testID={testID}>
          {content}
        </Touchable>
      ) : (
        <View style={[styles.row, styles.room]} testID={testID}>
          {content}
        </View>
      )}
      <View style={styles.line} />
    </>
  );
}

const grey = defaultColor(ColorType.Base, 2);
const small = defaultSpacing(SpacingType.Small);
const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  room: {paddingHorizontal: medium, paddingVertical: 12},
  row: {flexDirection: 'row', alignItems: 'center', gap: small},
  column: {flex: 1, gap: 4},
  alone: {flex: 1},
  amount: {flexShrink: 1},
  head: {flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: small},
  line: {height: 1, marginHorizontal: medium, backgroundColor: ColorName.LinenMedium},
});
