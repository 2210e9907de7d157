/*
 * Draws short texts in coloured pills. Each variant fixes the two colours and passes what it
 * accepts to `Badge`, which draws the pill; `GeneralBadge` looks the variant up by a `BadgeType`,
 * for callers that have the kind as data.
 */
import React from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {ParaSmallest} from '../text/text';
import {ColorName, FontWeight} from '../theme/theme';

export enum BadgeType {
  Success = 'Success',
  Warning = 'Warning',
  Error = 'Error',
  Info = 'Info',
  Category = 'Category',
}

interface BadgeProps {
  text: string;
  backgroundColor: string;
  textColor: string;
  weight?: FontWeight;
  layout?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A pill; the caller's layout can place it but not change its shape. */
export const Badge = ({
  text,
  backgroundColor,
  textColor,
  weight = FontWeight.Regular,
  layout,
  testID,
}: BadgeProps) => (
  <View style={[layout, {backgroundColor}, styles.pill]}>
    <ParaSmallest text={text} color={textColor} weight={weight} disableDynamicFont testID={testID} />
  </View>
);

type VariantProps = Omit<BadgeProps, 'backgroundColor' | 'textColor'>;

export const SuccessBadge = (props: VariantProps) => (
  <Badge {...props} backgroundColor={ColorName.LightDelightGreen} textColor={ColorName.LinenDarkest} />
);
export const WarningBadge = ({text, layout}: VariantProps) => (
  <Badge
    text={text}
    layout={layout}
    backgroundColor={ColorName.BrightSun}
    textColor={ColorName.LinenDarkest}
  />
);
export const ErrorBadge = ({testID: _none, ...props}: VariantProps) => (
  <Badge {...props} backgroundColor={ColorName.LightHotCinnamon} textColor={ColorName.LinenDarkest} />
);
/**
 * The weight is taken out of the rest, which leaves `Badge` to its regular default.
 */
export const InfoBadge = ({weight: _regular, ...props}: VariantProps) => (
  <Badge {...props} backgroundColor={ColorName.Linen} textColor={ColorName.LinenDark} />
);
export const CategoryBadge = ({weight: _regular, ...props}: VariantProps) => (
  <Badge {...props} backgroundColor={ColorName.White} textColor={ColorName.LinenDark} />
);

/**
 * `Record` makes the compiler ask for an entry when a kind is added to the enum. The table reads
 * the variants while the module loads, so it has to stay below them.
 */
const variants: Record<BadgeType, typeof SuccessBadge> = {
  [BadgeType.Success]: SuccessBadge,
  [BadgeType.Warning]: WarningBadge,
  [BadgeType.Error]: ErrorBadge,
  [BadgeType.Info]: InfoBadge,
  [BadgeType.Category]: CategoryBadge,
};

interface GeneralBadgeProps {
  text: string;
  type?: BadgeType;
  weight?: FontWeight;
}

/**
 * Without a type nothing is drawn. A given weight shows only in the success and error kinds, the
 * others being regular.
 */
export function GeneralBadge({type, ...props}: GeneralBadgeProps) {
  const Variant = type && variants[type];
  return Variant ? <Variant {...props} /> : null;
}

/**
 * The radius is half the least height, so a pill of that height has fully round ends, and a higher
 * one keeps corners of 8.
 */
const styles = StyleSheet.create({
  pill: {
    minWidth: 16,
    minHeight: 16,
    maxWidth: '100%',
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
  },
});
