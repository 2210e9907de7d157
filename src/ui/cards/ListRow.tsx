/*
 * Draws the rows of a list and the heading that stands above a group of them. A row hands its
 * `Touchable` whatever props it doesn't draw itself, so the press, the analytics and the
 * accessibility state are handled there. Both share one side padding, which keeps the heading in
 * line with the texts of the rows.
 */
import React, {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {ListChevronIcon} from '../icons/chevrons';
import {ParaMed, ParaSmall} from '../text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../theme/theme';
import {Touchable, type AnalyticsProps, type TouchableProps} from '../buttons/Touchable';

interface ListRowProps
  extends AnalyticsProps, Pick<TouchableProps, 'accessibilityRole' | 'accessibilityState'> {
  text: string;
  /**
   * Left out when empty; the title is then centred in the height of the row by itself.
   */
  description?: string;
  onPress: () => void;
  /** In place of the chevron. */
  end?: ReactNode;
  accessibilityText?: string;
  testID?: string;
}

/** A row of a settings or help list, pressable as a whole. */
export const ListRow = ({text, description, end = <ListChevronIcon />, ...touchable}: ListRowProps) => (
  <Touchable {...touchable} style={styles.row}>
    <View style={styles.text}>
      <ParaMed weight={FontWeight.SemiBold} text={text} />
      {description ? (
        <ParaSmall weight={FontWeight.SemiBold} text={description} color={defaultColor(ColorType.Base, 2)} />
      ) : null}
    </View>
    {end}
  </Touchable>
);

export const ListSectionHeader = ({text}: {text: string}) => (
  <View style={styles.header}>
    <ParaSmall
      weight={FontWeight.SemiBold}
      text={text}
      color={defaultColor(ColorType.Base, 2)}
      accessibilityRole="heading"
    />
  </View>
);

/**
 * Has to stand above the styles, which read it as soon as the module loads; the components read
 * `styles` only when they render.
 */
const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    paddingHorizontal: medium,
    paddingVertical: defaultSpacing(SpacingType.Small),
    borderBottomWidth: 1,
    borderBottomColor: defaultColor(ColorType.Base, 4),
    backgroundColor: defaultColor(ColorType.Base, 5),
  },
  text: {flex: 1, marginRight: defaultSpacing(SpacingType.Small)},
  header: {paddingHorizontal: medium, paddingTop: defaultSpacing(SpacingType.Base), paddingBottom: 8},
});
