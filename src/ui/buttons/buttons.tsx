// The app's buttons. One base draws them all; the table below says how each differs.
import React, {type ReactNode, type Ref} from 'react';
import {StyleSheet, useWindowDimensions, View, type StyleProp, type ViewStyle} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {AnimationPlayer} from '../../native/animationPlayer';
import {isiPhoneX} from '../theme/deviceMetrics';
import {headingSize} from '../text/headingSize';
import {Para} from '../text/text';
import {
  ColorName,
  defaultSpacing,
  defaultTypography,
  FontType,
  FontWeight,
  Radius,
  SpacingType,
} from '../theme/theme';
import {restFinger} from './fingerRest';
import {Touchable, type TouchableProps} from './Touchable';

/**
 * ButtonBase tests only for Outline, which adds a border of 2 in the text colour.
 */
export enum ButtonKind {
  Solid = 0,
  Outline = 1,
  Clear = 2,
}

/**
 * Worked out once, when the module loads. Both large looks share it.
 */
export const LargePrimaryButtonHeight = isiPhoneX() ? 84 : 64;

/**
 * The least height of a touch area. A look of 24 reaches (44 - 24) / 2 = 10 beyond its top and its
 * bottom; one of 46 needs no reach.
 */
const FINGER = 44;

/**
 * Style, children and reach are left out because the buttons set these themselves.
 */
export interface ButtonProps extends Omit<TouchableProps, 'style' | 'children' | 'reach'> {
  text: string;
  /** Applied after the button's own height, so it may change it. */
  layout?: StyleProp<ViewStyle>;
  ref?: Ref<View>;
}

interface Look {
  fill: string;
  textColor: string;
  /**
   * A minimum, not a fixed height: the button grows with its text.
   */
  height: number;
  type: FontType;
  kind?: ButtonKind;
  /**
   * Undefined leaves the corners to `layout`, then to the shared `Radius.Small`. 0 counts as given
   * and makes them square.
   */
  borderRadius?: number;
  /** At the sides. */
  padding?: number;
}

interface BaseProps extends ButtonProps {
  look: Look;
  after?: ReactNode;
}

/**
 * Turns a look into styles for Touchable, which brings the logging, the wait for the end of a
 * burst and the disabled state. `onPress` is taken out of the other props so that it can be
 * wrapped.
 */
function ButtonBase({look, after, text, layout, testID, onPress, ...touchable}: BaseProps) {
  const {fill, textColor, height, type, kind = ButtonKind.Solid, borderRadius, padding = 8} = look;
  // A smaller height in `layout` has to replace the minimum too, or the minimum would win: with
  // `{height: 30}` on a look of 46 the button would stay 46 high.
  const givenHeight = StyleSheet.flatten(layout)?.height;
  const {fontSize} = defaultTypography(type, FontWeight.SemiBold);
  // The hook draws the button anew when the window changes, so the font size is worked out again
  // for the new size.
  const window = useWindowDimensions();
  return (
    <Touchable
      {...touchable}
      onPress={() => {
        // Runs with the debounced action, not at the touch itself, and before `onPress`, so the
        // place of the press is already covered when the action changes what lies there.
        restFinger();
        onPress?.();
      }}
      testID={testID}
      reach={height < FINGER ? {vertical: (FINGER - height) / 2} : undefined}
      style={[
        styles.content,
        // Matters for texts of two lines; one line never fills the height.
        {backgroundColor: fill, paddingHorizontal: padding, paddingVertical: 4},
        kind === ButtonKind.Outline && {borderWidth: 2, borderColor: textColor},
        // Grows with an enlarged font instead of cutting the text.
        {minHeight: givenHeight ?? height},
        layout,
        borderRadius !== undefined && {borderRadius},
      ]}
    >
      <Para
        type={type}
        weight={FontWeight.SemiBold}
        color={textColor}
        textAlign="center"
        text={text}
        layout={[styles.text, {fontSize: headingSize(text, fontSize, window)}]}
        testID={type === FontType.ParaLarge ? 'button-text' : undefined}
      />
      {after}
    </Touchable>
  );
}

const {CuriousBlue, LightCuriousBlue, White, LightHotCinnamon, HotCinnamon} = ColorName;
const mediumPadding = defaultSpacing(SpacingType.Large);
const smallPadding = defaultSpacing(SpacingType.Medium);

/**
 * `satisfies` checks each entry against Look but keeps the exact keys, so a misspelt look fails to
 * compile.
 */
const looks = {
  largePrimary: {
    fill: CuriousBlue,
    textColor: White,
    height: LargePrimaryButtonHeight,
    type: FontType.ParaLarge,
    borderRadius: 0,
  },
  largeLight: {
    fill: LightCuriousBlue,
    textColor: CuriousBlue,
    height: LargePrimaryButtonHeight,
    type: FontType.ParaLarge,
    borderRadius: 0,
  },
  normalPrimary: {fill: CuriousBlue, textColor: White, height: 46, type: FontType.ParaLarge},
  normalSecondary: {
    fill: White,
    textColor: CuriousBlue,
    height: 46,
    type: FontType.ParaLarge,
    kind: ButtonKind.Outline,
  },
  mediumPrimary: {
    fill: CuriousBlue,
    textColor: White,
    height: 46,
    type: FontType.ParaMed,
    padding: mediumPadding,
  },
  mediumDefault: {
    fill: LightCuriousBlue,
    textColor: CuriousBlue,
    height: 40,
    type: FontType.ParaMed,
    padding: mediumPadding,
  },
  smallDefault: {
    fill: LightCuriousBlue,
    textColor: CuriousBlue,
    height: 24,
    type: FontType.ParaSmallest,
    padding: smallPadding,
  },
  smallCaution: {
    fill: LightHotCinnamon,
    textColor: HotCinnamon,
    height: 24,
    type: FontType.ParaSmallest,
    padding: smallPadding,
  },
} satisfies Record<string, Look>;

/**
 * Call this at module level only. A call during a render would make a new component type each
 * time, and React would mount the button afresh, losing a press still waiting in the debounce.
 */
const button = (look: Look) =>
  function Button(props: ButtonProps) {
    // The look comes after the props, so no caller can replace it.
    return <ButtonBase {...props} look={look} />;
  };

export const LargePrimaryButton = button(looks.largePrimary);
export const LargeLightPrimaryButton = button(looks.largeLight);
export const MediumPrimaryButton = button(looks.mediumPrimary);
export const MediumDefaultButton = button(looks.mediumDefault);
export const SmallDefaultButton = button(looks.smallDefault);
export const SmallCautionButton = button(looks.smallCaution);

interface RoundableProps extends ButtonProps {
  borderRadius?: number;
}
const roundableButton = (look: Look) =>
  function RoundableButton({borderRadius, ...props}: RoundableProps) {
    // The caller's radius goes through the look because ButtonBase applies that after `layout`.
    return <ButtonBase {...props} look={{...look, borderRadius}} />;
  };

export const NormalPrimaryButton = roundableButton(looks.normalPrimary);
export const NormalSecondaryButton = roundableButton(looks.normalSecondary);

interface LoadingProps extends ButtonProps {
  loading?: boolean;
}

/**
 * Loading also disables, so a second press can't start the work again. The state passed here holds
 * only `busy` and replaces the caller's; Touchable adds `disabled` to it.
 */
function LoadingBase({look, loading = false, disabled, ...props}: LoadingProps & {look: Look}) {
  return (
    <ButtonBase
      {...props}
      look={look}
      disabled={disabled || loading}
      accessibilityState={{busy: loading}}
      after={loading ? <ButtonLoader /> : null}
    />
  );
}

const ButtonLoader = () => (
  <AnimationPlayer source={AppAssets.images.animations.trackerSyncLoader} style={styles.loader} />
);

export const MediumLoadingButton = (props: LoadingProps) => (
  <LoadingBase {...props} look={looks.mediumDefault} />
);
export const SmallLoadingButton = (props: LoadingProps) => (
  <LoadingBase {...props} look={looks.smallDefault} />
);

export function LargeLoadingButton({borderRadius, ...props}: LoadingProps & RoundableProps) {
  // Light while it can't be pressed. The radius below overwrites the look's 0 even when omitted,
  // and the corners then follow `layout` or `Radius.Small`.
  const look = props.loading || props.disabled ? looks.largeLight : looks.largePrimary;
  return <LoadingBase {...props} look={{...look, borderRadius}} />;
}

export interface LinkButtonProps extends ButtonProps {
  /** An icon after the text. */
  image?: ReactNode;
}

/**
 * Builds on Touchable directly, without ButtonBase: links have no fill, no minimum height and no
 * finger rest after a press.
 */
const linkButton = (type: FontType, color: string) =>
  function LinkButton({text, image, layout, ...touchable}: LinkButtonProps) {
    // Flattening no layout gives undefined, hence the empty object.
    const {alignSelf, justifyContent} = StyleSheet.flatten(layout) ?? {};
    // A link placed at the start, as by `{alignSelf: 'flex-start'}`, also starts its lines there
    // instead of centring them.
    const isAtStart = alignSelf === 'flex-start' || justifyContent === 'flex-start';
    return (
      <Touchable {...touchable} style={[styles.content, styles.link, layout]} reach={{vertical: 14}}>
        <Para
          type={type}
          weight={FontWeight.SemiBold}
          color={color}
          text={text}
          // Shows in a text of two lines.
          textAlign={isAtStart ? 'auto' : 'center'}
          layout={styles.text}
        />
        {image}
      </Touchable>
    );
  };

export const LinkDefaultButton = linkButton(FontType.ParaSmall, CuriousBlue);
export const LinkMedButton = linkButton(FontType.ParaMed, CuriousBlue);
export const LinkRedButton = linkButton(FontType.ParaMed, HotCinnamon);
export const LinkLargeButton = linkButton(FontType.ParaLarge, CuriousBlue);

interface SymbolButtonProps extends Omit<TouchableProps, 'style' | 'reach'> {
  /**
   * Applied before the symbol's own style, so it can set margins or a position but not the size of
   * 32.
   */
  layout?: StyleProp<ViewStyle>;
}

/** An icon of 32 by 32 in a finger's touch area. */
export const SymbolButton = ({layout, ...touchable}: SymbolButtonProps) => (
  <Touchable {...touchable} static style={[layout, styles.symbol]} reach={{vertical: 6, horizontal: 6}} />
);

/**
 * May stand last because the components read it only when they render, after the module has
 * loaded.
 */
const styles = StyleSheet.create({
  // Takes more lines where the row ends, and makes room for what follows it.
  text: {flexShrink: 1},
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    maxWidth: '100%',
    borderRadius: Radius.Small,
  },
  link: {alignSelf: 'auto'},
  loader: {width: 16, height: 16, marginLeft: 2},
  symbol: {width: 32, height: 32, alignItems: 'center', justifyContent: 'center'},
});
