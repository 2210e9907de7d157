// Check boxes draw what the caller passes and report taps; the value lives with the caller.
import React, {useEffect, useState, type ReactNode} from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {Para, ParaMed} from '../text/text';
import {
  ColorName,
  ColorType,
  defaultColor,
  defaultShadow,
  defaultSpacing,
  FontType,
  FontWeight,
  SpacingType,
} from '../theme/theme';
import {AnalyticsTouchableOpacity, TouchArea} from '../buttons/Touchable';
import {
  CheckBoxBold,
  CheckBoxBoldChecked,
  CheckBoxRectangle,
  CheckCustomBox,
  CheckedBox,
  CheckedCustomBox,
  TickIcon,
} from './boxIcons';

interface CheckBoxProps {
  checked?: boolean;
  onPress: () => void;
  appAnalyticsId: string;
  /** English. */
  accessibilityText?: string;
}

/**
 * `as const` keeps the role a literal; as a plain string it wouldn't fit the type of
 * `accessibilityRole`. Spread into a touchable, it tells a screen reader the same state as the
 * drawing shows, provided both are given the same `checked`.
 */
const asCheckBox = (checked: boolean) =>
  ({accessibilityRole: 'checkbox', accessibilityState: {checked}}) as const;

/**
 * Half the 23 by 20 that TickIcon draws in, so the shape keeps its proportions. The size takes
 * effect because TickIcon spreads what it is given after its own width and height.
 */
const Tick = ({color}: {color: string}) => <TickIcon color={color} width={11.5} height={10} />;

export function CheckBox({
  checked = false,
  disabled,
  onPress,
  appAnalyticsId,
  accessibilityText,
}: CheckBoxProps & {disabled?: boolean}) {
  // A plain view takes the place of the touchable, so neither `onPress` nor the analytics ID is
  // used. It still carries role, label and state, to let a screen reader tell what is ticked here
  // and that it can't be changed.
  if (disabled) {
    return (
      <View
        testID="check-box"
        accessible
        focusable={false}
        role="checkbox"
        aria-label={accessibilityText}
        aria-checked={checked}
        aria-disabled
        style={[styles.box, styles.disabled]}
      >
        {checked ? <Tick color={ColorName.LinenDark} /> : null}
      </View>
    );
  }
  return (
    <AnalyticsTouchableOpacity
      {...asCheckBox(checked)}
      testID="check-box-touchable"
      accessibilityLabel={accessibilityText}
      appAnalyticsId={appAnalyticsId}
      onPress={onPress}
      style={styles.area}
    >
      <TouchArea vertical={4} horizontal={4} />
      <View testID="check-box" style={styles.box}>
        {checked ? <Tick color={defaultColor(ColorType.Secondary, 1)} /> : null}
      </View>
    </AnalyticsTouchableOpacity>
  );
}

/**
 * `touchable` brings `onPress` and the analytics ID. Role, state, label and style come after it
 * and win over anything of the same name.
 */
export const BlackCheckBox = ({checked = false, accessibilityText, ...touchable}: CheckBoxProps) => (
  <AnalyticsTouchableOpacity
    {...touchable}
    {...asCheckBox(checked)}
    testID="check-box-touchable"
    accessibilityLabel={accessibilityText}
    style={styles.area}
  >
    <TouchArea vertical={2} horizontal={2} />
    {checked ? <CheckedBox /> : <CheckBoxRectangle />}
  </AnalyticsTouchableOpacity>
);

interface CustomCheckBoxProps extends CheckBoxProps {
  strokeColor?: string;
  strokeWidth?: string;
  tickColor?: string;
}

/**
 * No fill colour is passed on, so the checked box stays white and `tickColor` alone marks the
 * change. The outer test ID is the same in both states; the icons inside carry different ones.
 */
export const CustomCheckBox = ({
  checked = false,
  strokeColor = ColorName.Grey,
  strokeWidth = '2',
  tickColor = ColorName.DelightGreen,
  accessibilityText = 'custom-check-box',
  ...touchable
}: CustomCheckBoxProps) => (
  <AnalyticsTouchableOpacity
    {...touchable}
    {...asCheckBox(checked)}
    accessibilityLabel={accessibilityText}
    style={styles.area}
  >
    <TouchArea vertical={2} horizontal={2} />
    <View testID="custom-check-box">
      {checked ? (
        <CheckedCustomBox strokeColor={strokeColor} strokeWidth={strokeWidth} tickColor={tickColor} />
      ) : (
        <CheckCustomBox strokeColor={strokeColor} strokeWidth={strokeWidth} />
      )}
    </View>
  </AnalyticsTouchableOpacity>
);

interface CheckBoxWithTextProps extends CheckBoxProps {
  text: string;
  /** Shown only together with what it does. */
  linkText?: string;
  linkOnPress?: () => void;
  /** The link's. */
  testID?: string;
  /**
   * Puts the box at half the height of a text that runs over several lines. Otherwise both start
   * at the top.
   */
  centerCheckBox?: boolean;
}

/**
 * What the two variants below add to the props of their callers: the drawn box, the reach of its
 * touch area, and the style and test ID of the touchable around it.
 */
interface BoxProps extends CheckBoxWithTextProps {
  reach: {vertical: number; horizontal: number};
  boxStyle?: StyleProp<ViewStyle>;
  boxTestID?: string;
  /** The drawn box. */
  children: ReactNode;
}

function BoxBesideText({
  text,
  checked = false,
  onPress,
  appAnalyticsId,
  accessibilityText,
  linkText,
  linkOnPress,
  testID,
  centerCheckBox,
  reach,
  boxStyle,
  boxTestID,
  children,
}: BoxProps) {
  return (
    <View style={[styles.row, centerCheckBox && styles.centred]}>
      <AnalyticsTouchableOpacity
        {...asCheckBox(checked)}
        testID={boxTestID}
        accessibilityLabel={accessibilityText ?? text + (linkText ?? '')}
        appAnalyticsId={appAnalyticsId}
        onPress={onPress}
        style={[styles.gap, boxStyle]}
      >
        <TouchArea {...reach} />
        {children}
      </AnalyticsTouchableOpacity>
      <Para
        type={FontType.ParaSmall}
        weight={FontWeight.SemiBold}
        color={ColorName.Black}
        layout={styles.text}
        // The text belongs to the box, unless it leads somewhere itself.
        {...(linkText ? undefined : {onPress, accessibilityRole: 'none'})}
      >
        {text}
        {linkText && linkOnPress ? (
          <Para
            type={FontType.ParaSmall}
            weight={FontWeight.SemiBold}
            color={defaultColor(ColorType.Primary, 0)}
            text={linkText}
            onPress={linkOnPress}
            accessibilityRole="link"
            testID={testID}
          />
        ) : null}
      </Para>
    </View>
  );
}

/**
 * `checked` is used twice: here for the tick, and through the spread for the state a screen reader
 * hears. Left out, it means unchecked in both places. A `testID` in the props lands on the link,
 * which is why the touchable gets its own through `boxTestID`.
 */
export const WhiteCheckBoxWithText = (props: CheckBoxWithTextProps) => (
  <BoxBesideText {...props} reach={{vertical: 12, horizontal: 8}} boxTestID="check-box-touchable">
    <View testID="check-box" style={styles.box}>
      {props.checked ? <Tick color={defaultColor(ColorType.Secondary, 1)} /> : null}
    </View>
  </BoxBesideText>
);

/**
 * Draws the 24-point icon in place of the 20-point view with a shadow, and adds padding above and
 * below it. The touchable has no test ID here.
 */
export const CheckBoxWithText = (props: CheckBoxWithTextProps) => (
  <BoxBesideText {...props} reach={{vertical: 6, horizontal: 6}} boxStyle={styles.upright}>
    {props.checked ? <CheckedBox /> : <CheckBoxRectangle />}
  </BoxBesideText>
);

interface CheckBoxWithTextOnLeftProps extends CheckBoxProps {
  text: string;
  /** A change to true unchecks. */
  clearFilter?: boolean;
}

/** Keeps a checked copy of its own; later changes of `checked` are not taken. */
export function CheckBoxWithTextOnLeft({
  text,
  checked = false,
  clearFilter,
  onPress,
  accessibilityText,
  appAnalyticsId,
}: CheckBoxWithTextOnLeftProps) {
  // To start again from another `checked`, a caller has to mount the component anew, for instance
  // with another key.
  const [isChecked, setIsChecked] = useState(checked);
  // Runs after the first rendering and then only when `clearFilter` changes. While it stays true
  // the user can check the box again, and to clear it a second time the caller must go back to
  // false first. `onPress` isn't called here, so a caller with a copy of the value has to reset
  // that itself.
  useEffect(() => {
    if (clearFilter) setIsChecked(false);
  }, [clearFilter]);
  return (
    <AnalyticsTouchableOpacity
      {...asCheckBox(isChecked)}
      accessibilityLabel={accessibilityText ?? text}
      appAnalyticsId={appAnalyticsId}
      style={styles.wideRow}
      onPress={() => {
        setIsChecked(!isChecked);
        // Passes no value, so the caller has to flip its own copy, which stays in step only if it
        // began with the same `checked`.
        onPress();
      }}
    >
      <ParaMed weight={FontWeight.SemiBold} text={text} layout={styles.wideText} />
      <View testID="check-box-with-text-on-left">
        {isChecked ? <CheckBoxBoldChecked /> : <CheckBoxBold />}
      </View>
    </AnalyticsTouchableOpacity>
  );
}

const small = defaultSpacing(SpacingType.Small);
const smallest = defaultSpacing(SpacingType.Smallest);

/**
 * A width includes the border in React Native: the border of `disabled` leaves 16 of the 20 points
 * inside, enough for the tick of 11.5 by 10, and the box keeps its outer size. `text` takes the
 * width left beside the box, so a long text wraps within the row.
 */
const styles = StyleSheet.create({
  area: {padding: small},
  box: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: defaultColor(ColorType.Base, 5),
    ...defaultShadow,
  },
  disabled: {backgroundColor: ColorName.Linen, borderWidth: 2, borderColor: ColorName.LinenDark},
  row: {flexDirection: 'row', alignItems: 'flex-start'},
  centred: {alignItems: 'center'},
  gap: {paddingRight: small},
  upright: {paddingVertical: smallest},
  text: {flex: 1},
  wideRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: '100%',
    minHeight: 44,
    marginVertical: smallest,
  },
  wideText: {width: '90%', marginRight: smallest},
});
