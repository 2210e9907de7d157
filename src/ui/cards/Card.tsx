// The four card bodies. Every card is pressable and logs its presses, also one without an action.
import React, {useEffect, useState, type ReactNode} from 'react';
import {StyleSheet, View, type AccessibilityRole, type StyleProp, type ViewStyle} from 'react-native';
import {isiOS} from '../theme/deviceMetrics';
import {ColorName, defaultShadow, defaultSpacing, Radius, SpacingType} from '../theme/theme';
import {Touchable, type AnalyticsProps} from '../buttons/Touchable';

export interface CommonCardProps extends AnalyticsProps {
  backgroundColor?: string;
  borderRadius?: number;
  layout?: StyleProp<ViewStyle>;
  disabled?: boolean;
  testID?: string;
  /** English. Without it the screen reader reads the texts inside. */
  accessibilityText?: string;
  readChildAccessibleText?: boolean;
  children?: ReactNode;
}

interface CardProps extends CommonCardProps {
  onPress?: () => void;
  opacity?: number;
  wrapperStyle?: StyleProp<ViewStyle>;
}

/** White with a light shadow; doesn't fade when pressed. */
export function Card({
  backgroundColor = ColorName.White,
  borderRadius = Radius.Small,
  layout,
  wrapperStyle,
  testID,
  onPress,
  ...touchable
}: CardProps) {
  return (
    <View style={[styles.shadowRoom, wrapperStyle]} testID={testID}>
      <Touchable
        {...touchable}
        static
        isControl={!!onPress}
        onPress={onPress}
        style={[styles.padded, styles.shadow, {backgroundColor, borderRadius}, layout]}
      />
    </View>
  );
}

interface InfoCardProps extends CommonCardProps {
  onPress?: () => void;
  borderColor?: string;
  shadow?: StyleProp<ViewStyle>;
  static?: boolean;
  /** Off when a control inside does the same. */
  isControl?: boolean;
  accessibilityRole?: AccessibilityRole;
  accessibilityState?: {selected?: boolean; checked?: boolean};
}

/** With an optional coloured border. While disabled it still takes presses, and runs nothing. */
export function InfoCard({
  backgroundColor = ColorName.White,
  borderRadius = Radius.Small,
  borderColor,
  shadow,
  layout,
  disabled,
  onPress,
  isControl = !!onPress,
  accessibilityState,
  ...touchable
}: InfoCardProps) {
  return (
    <Touchable
      {...touchable}
      isControl={isControl}
      accessibilityState={{...accessibilityState, disabled}}
      onPress={disabled ? undefined : onPress}
      style={[
        styles.padded,
        {backgroundColor, borderRadius},
        borderColor ? {borderWidth: 2, borderColor} : null,
        shadow,
        layout,
      ]}
    />
  );
}

export const NudeInfoCard = ({
  backgroundColor = ColorName.White,
  layout,
  disabled,
  onPress,
  borderRadius: _none,
  ...touchable
}: CardProps) => (
  <Touchable
    {...touchable}
    isControl={!!onPress}
    accessibilityState={{disabled}}
    onPress={disabled ? undefined : onPress}
    style={[styles.tight, {backgroundColor}, layout]}
  />
);

export interface SelectableBehaviour {
  onStateChange?: (selected: boolean) => void;
  selected?: boolean;
}

export interface SelectionCardProps extends CommonCardProps {
  behaviour: SelectableBehaviour;
  /** The border while selected. */
  borderColor?: string;
  defaultBorderColor?: string;
  disabledBackgroundColor?: string;
  /** While disabled and not selected: no border. */
  showBorderLess?: boolean;
}

export function SelectionCard({
  behaviour,
  borderColor = ColorName.DelightGreen,
  defaultBorderColor = ColorName.LinenMedium,
  disabledBackgroundColor = ColorName.Linen,
  showBorderLess,
  disabled,
  backgroundColor,
  ...card
}: SelectionCardProps) {
  const [isSelected, setIsSelected] = useState(!!behaviour.selected);
  useEffect(() => setIsSelected(!!behaviour.selected), [behaviour]);

  const restingBorder = showBorderLess && disabled ? undefined : defaultBorderColor;
  return (
    <InfoCard
      {...card}
      disabled={disabled}
      accessibilityState={{selected: isSelected}}
      borderColor={isSelected ? borderColor : restingBorder}
      backgroundColor={disabled ? disabledBackgroundColor : backgroundColor}
      onPress={() => {
        behaviour.onStateChange?.(!isSelected);
        setIsSelected(!isSelected);
      }}
    />
  );
}

const SHADOW_ROOM = isiOS() ? 2 : 1;

/** A row of icon and texts would have no width of its own on phones, were it up to a centred column. */
const wide: ViewStyle = {alignSelf: 'stretch'};

const styles = StyleSheet.create({
  shadowRoom: {...wide, paddingLeft: 1, paddingTop: 1, paddingRight: SHADOW_ROOM, paddingBottom: SHADOW_ROOM},
  shadow: defaultShadow,
  padded: {...wide, padding: defaultSpacing(SpacingType.Medium)},
  tight: {...wide, padding: defaultSpacing(SpacingType.Smallest)},
});
