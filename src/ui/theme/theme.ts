// The single source of the app's look. Controls take colours by role, spacing by step and text
// styles by type and weight.

export enum ColorName {
  CuriousBlue = '#1C83E1',
  LightCuriousBlue = '#E9F3FD',
  AliceBlue = '#DFF0FF',
  BrightSun = '#FFCE49',
  LightBrightSun = '#FCF3DB',
  DelightGreen = '#45BE93',
  LightDelightGreen = '#CEEFE4',
  Black = '#000000',
  /**
   * Base shade 1, the colour Para and the light headers take when given none.
   */
  LinenDarkest = '#262522',
  LinenDark = '#7B7874',
  LinenMedium = '#B9B5B0',
  /**
   * No role lists this one, so it is reached only by its name and not through `defaultColor`.
   */
  LinenMediumLight = '#B2B0AD',
  Linen = '#F5F4F1',
  White = '#FFFFFF',
  HotCinnamon = '#DB4B1E',
  LightHotCinnamon = '#FBE8E2',
  ChineseBlack = '#0A1811',
  SmokeyGrey = '#6C7470',
  Grey = '#B3B0AD',
  LightGrey = '#F9F9F9',
  Purple = '#814FF0',
  StrongRed = '#CA5530',
}

/**
 * Each role needs its list in `shades`; the Record type makes a forgotten one a compile error.
 */
export enum ColorType {
  Primary = 'primary',
  LightPrimary = 'lightPrimary',
  Secondary = 'secondary',
  LightSecondary = 'lightSecondary',
  Base = 'base',
  Accent = 'accent',
  LightAccent = 'lightAccent',
  Error = 'error',
}

/**
 * Callers pass positions as plain numbers, so the order is part of the contract: the browser
 * toolbar takes Base 4, Linen, as its background and Base 3, LinenMedium, for its border. Add new
 * shades at the end of a list, since one put in the middle would shift the colours of all after
 * it.
 */
const shades: Record<ColorType, readonly ColorName[]> = {
  [ColorType.Primary]: [ColorName.CuriousBlue],
  [ColorType.LightPrimary]: [ColorName.LightCuriousBlue],
  [ColorType.Secondary]: [ColorName.BrightSun, ColorName.DelightGreen],
  [ColorType.LightSecondary]: [ColorName.LightBrightSun, ColorName.LightDelightGreen],
  [ColorType.Base]: [
    ColorName.Black,
    ColorName.LinenDarkest,
    ColorName.LinenDark,
    ColorName.LinenMedium,
    ColorName.Linen,
    ColorName.White,
    ColorName.ChineseBlack,
    ColorName.SmokeyGrey,
    ColorName.Purple,
  ],
  [ColorType.Accent]: [ColorName.HotCinnamon],
  [ColorType.LightAccent]: [ColorName.LightHotCinnamon],
  [ColorType.Error]: [ColorName.StrongRed],
};

/** An index beyond the role's shades gives no colour. */
export const defaultColor = (type: ColorType, index: number): ColorName => shades[type][index] as ColorName;

/**
 * Steps for `defaultSpacing`, not lengths: Small gives 8, Base 24, Largest 48 and ExtraLarge 64.
 * By value, ExtraLarge lies above Largest.
 */
export enum SpacingType {
  Smallest = 0,
  Small = 1,
  Medium = 2,
  Base = 3,
  Large = 4,
  Largest = 6,
  ExtraLarge = 8,
}

/**
 * Step 0 still gives a gap of 4; from there on each step adds 8, so 1 is 8 and 2 is 16. Steps
 * without a name, such as 5, work as well.
 */
export const defaultSpacing = (step: number): number => (step === 0 ? 4 : 8 * step);

/**
 * Lengths to be used directly, unlike the steps of `SpacingType`.
 */
export enum Radius {
  Small = 4,
  Medium = 8,
  Large = 20,
}

export enum Opacity {
  Disabled = 0.5,
  Enabled = 1,
}

export const BarChartColor = {
  Steps: '#92CCFF',
  MvpaMins: '#FFE193',
  MvpaVigorousMins: '#FFAB91',
  Sleep: '#CEEFE4',
  Calories: '#92CCFF',
} as const;

/** Not `elevation`: Android would draw whatever has one over open sheets, before any `zIndex` counts. */
export const defaultShadow = {boxShadow: '0px 1px 2px #2625222e'};

/** The most by which the phone's font-size setting may enlarge any text. */
export const KTL_MAX_FONT_SIZE_MULTIPLIER = 1.5;

/**
 * Each type picks a size and line height from `sizes`. Para controls exist for all of them,
 * headers only for Head1 to Head3.
 */
export enum FontType {
  Head0 = 'head0',
  Head1 = 'head1',
  Head2 = 'head2',
  Head3 = 'head3',
  ParaLarge = 'paraLarge',
  ParaMed = 'paraMed',
  ParaSmall = 'paraSmall',
  ParaSmallest = 'paraSmallest',
  ParaTiniest = 'paraTiniest',
}

/**
 * Chooses a font family, not a `fontWeight` style: each weight is a font of its own.
 */
export enum FontWeight {
  Regular = 'regular',
  SemiBold = 'semiBold',
  ExtraBold = 'extraBold',
}

/**
 * Para uses both numbers, while the headers take only the font size and may shrink it. In Tamil,
 * Para raises line heights that are too low: 12 needs at least 17 instead of 16.
 */
const sizes: Record<FontType, {fontSize: number; lineHeight: number}> = {
  [FontType.Head0]: {fontSize: 32, lineHeight: 35},
  [FontType.Head1]: {fontSize: 28, lineHeight: 33},
  [FontType.Head2]: {fontSize: 24, lineHeight: 28},
  [FontType.Head3]: {fontSize: 20, lineHeight: 24},
  [FontType.ParaLarge]: {fontSize: 16, lineHeight: 22},
  [FontType.ParaMed]: {fontSize: 14, lineHeight: 20},
  [FontType.ParaSmall]: {fontSize: 12, lineHeight: 16},
  [FontType.ParaSmallest]: {fontSize: 10, lineHeight: 14},
  [FontType.ParaTiniest]: {fontSize: 8, lineHeight: 11},
};

/**
 * These must match the names under which the fonts are installed, or the system's font is drawn
 * instead.
 */
const families: Record<FontWeight, string> = {
  [FontWeight.Regular]: 'ZonaPro-Regular',
  [FontWeight.SemiBold]: 'ZonaPro-SemiBold',
  [FontWeight.ExtraBold]: 'ZonaPro-ExtraBold',
};

/**
 * Gives a new object at each call, so comparing by identity fails. ParaSmall in SemiBold is size
 * 12, line height 16 and ZonaPro-SemiBold.
 */
export const defaultTypography = (type: FontType, weight: FontWeight) => ({
  ...sizes[type],
  fontFamily: families[weight],
});

export const defaultTheme = {color: defaultColor, typography: defaultTypography, spacing: defaultSpacing};

/** The alpha byte of an opacity from 0 to 1, to be appended to a six-digit colour. */
export const opacityToHex = (opacity: number): string =>
  Math.round(opacity * 255)
    .toString(16)
    .padStart(2, '0');

/** Some older controls still draw with these. */
export const colors = {
  nevada: '#616A71',
  capeCode: '#3D4143',
  white: '#FFFFFF',
  porcelain: '#F6F8F9',
  hotCinnamon: '#DB4B1E',
  regentGray: '#89969F',
  athensGray: '#F8F9FB',
  athensGrayTwo: '#E5E5EA',
  lightGray: '#E0E0E0',
  limedSpruce: '#37474F',
  fountainBlue: '#4CB5AB',
  cornflowerBlue: '#BDE4E0',
  alabastor: '#F8F8F8',
  jaggedIce: '#C9E9E6',
  royalBlue: '#2F80ED',
  silverChalice: '#A6A6A6',
  jaffa: '#F2994A',
  burntSienna: '#EB5757',
  wePeep: '#F8DDDD',
  swansDown: '#D4ECEA',
  pearlLusta: '#FCEBDB',
  mineShaft: '#221F1F',
  lineDarkest: '#262522',
  linenDark: '#7B7874',
  hawkesBlue: '#E9F3FD',
} as const;

/**
 * Names the colours above by their use. `opacityToHex` runs here while the module loads, so it has
 * to be defined earlier. It works only on six-digit colours: 0.95 becomes 242, or f2, which makes
 * the error banner `#DB4B1Ef2`.
 */
export const palettes = {
  background: colors.white,
  successLabel: colors.fountainBlue,
  highlightBackground: colors.cornflowerBlue,
  header: colors.lineDarkest,
  description: colors.regentGray,
  dashboardBackgroundColor: colors.athensGray,
  defaultScreenBackground: colors.athensGray,
  defaultTextColor: colors.limedSpruce,
  defaultLightTextColor: colors.nevada,
  defaultBackgroundColor: colors.white,
  defaultButtonTextColor: colors.porcelain,
  codeTextColor: colors.capeCode,
  buttonDisabledBackground: colors.cornflowerBlue,
  buttonEnabledBackground: colors.fountainBlue,
  dailyStepsProgressBar: colors.royalBlue,
  dailyMvpaProgressBar: colors.jaffa,
  errorTextInputBorder: colors.hotCinnamon,
  errorBannerBackground: `${colors.hotCinnamon}${opacityToHex(0.95)}`,
  errorBannerTextColor: colors.athensGray,
  activeTextInputBorder: colors.regentGray,
  activeCodeInputBoxBorder: colors.fountainBlue,
  inActiveCodeInputBoxBorder: `${colors.limedSpruce}${opacityToHex(0.8)}`,
  errorText: colors.hotCinnamon,
  inactiveTextInputBorder: `${colors.regentGray}${opacityToHex(0.3)}`,
  content: colors.nevada,
  dashboard: {feedbackButton: colors.fountainBlue},
  calendarTheme: colors.fountainBlue,
  searchBackground: colors.athensGray,
  separator: colors.lightGray,
  labelTitle: colors.linenDark,
} as const;
