/*
 * Draws a bar cut into segments, one up to each marker, with titles, labels and icons above and
 * below. The bar sorts the markers first, because the share and the filling of a segment are both
 * worked out from its neighbour in the sorted list. The results go down to the segments, which
 * turn the style's names into theme values and fall back to a usual look for unknown ones. Nothing
 * is kept between renders: the picture follows from the props alone.
 */
import React from 'react';
import {StyleSheet, View, type DimensionValue, type StyleProp, type ViewStyle} from 'react-native';
import {keepsGrounds} from '../../native/contrastTheme';
import {ParaSmallest} from '../text/text';
import {ColorName, defaultSpacing, FontWeight, Radius, SpacingType} from '../theme/theme';
import {colorOfRole, getSpacing} from './cardSettings';
import {ProgressHeartIcon, ProgressStarIcon} from './milestoneIcons';
import {calculateProgress, segmentShares, type ProgressMarker} from './milestones';
import {strongText} from './richText';

export interface ProgressBarStyle {
  /** "primary", "secondary", "delightGreen" or "linenMedium". */
  barColor?: string;
  borderRadius?: number;
  /** Of the grey track, and of what is filled. */
  barHeight?: number;
  progressHeight?: number;
  /** Of one segment. */
  minWidth?: DimensionValue;
  topTitleFontWeight?: string;
  /** "linenDarkest" or "linenDark". */
  topTitleColor?: string;
  topLabelFontWeight?: FontWeight;
  bottomLabelFontWeight?: FontWeight;
  /** A name for `getSpacing`. */
  bottomLabelMarginTop?: string;
  /** Roles and shades of the theme. */
  labelColor?: {
    color: string;
    milestoneAchievedColorIndex: number;
    milestoneNotAchievedColorIndex: number;
  };
}

export interface ProgressBarConfig {
  /**
   * Not used in drawing; the card sorts its features by it.
   */
  order?: number;
  markers?: ProgressMarker[];
  /** In the markers' unit. */
  progress?: number;
  /** Each segment then shows only so much before its marker. */
  magnitude?: number;
  /** Over the start of the bar. */
  topTitle?: string;
  /** Under it; may hold strong parts. */
  bottomTitle?: string;
  style?: ProgressBarStyle;
}

interface ProgressBarProps extends ProgressBarConfig {
  layout?: StyleProp<ViewStyle>;
  /** The room that the bar may take. */
  maxWidth?: number;
  width?: number;
}

/**
 * Used for the gap in the styles and for the room left to the segments; the two must agree, or the
 * segments' widths add up to more than the room and the row wraps.
 */
const GAP = 4;

/** How far somebody has come on a way with milestones: one segment up to each. */
export function ProgressBar(props: ProgressBarProps) {
  const {markers, progress, magnitude, topTitle, bottomTitle, style, layout, maxWidth, width} = props;
  // A missing list and an empty one both draw nothing, so the code below can rely on at least one
  // milestone.
  if (!markers?.length) return null;
  // Sorts a copy, since `sort` works in place and the list belongs to the caller. Ascending order
  // is a precondition of `segmentShares`, which takes the last position as the whole, and of
  // `calculateProgress`, which starts a segment at the marker before it.
  const milestones = [...markers].sort((a, b) => a.position - b.position);
  // What the gaps leave over: 300 with three milestones gives 300 - 4 * 2 = 292. Without a
  // `maxWidth` the segments get no limit and share the row by `flexGrow` alone.
  const room = maxWidth && maxWidth - GAP * (milestones.length - 1);
  // Milestones at 50 and 200 give 0.25 and 0.75. A share serves both as the segment's `flexGrow`,
  // from a basis of 0, and as its part of the room.
  const shares = segmentShares(milestones);
  // A title over the bar that takes two lines must not push its segment down.
  const feet = new Set(milestones.map(mark => [!!mark.bottomLabel, !!mark.bottomIcon].join()));
  // Aligning at the bottom keeps the tracks level while everything under them is alike. Once one
  // segment has a label or icon below that another lacks, or the first has the bottom title, the
  // parts below differ in height, and the segments align at the top instead.
  const alignItems = feet.size === 1 && !bottomTitle ? 'flex-end' : 'flex-start';
  return (
    <View style={[styles.bar, layout, {width, alignItems}]}>
      {milestones.map(({position: _, ...marks}, index) => (
        <BarItem
          key={index}
          {...marks}
          {...(index === 0 && {topTitle, bottomTitle})}
          progress={calculateProgress(milestones, index, progress, magnitude)}
          style={style}
          maxWidth={room ? room * shares[index]! : undefined}
          layout={{flexGrow: shares[index], flexBasis: 0}}
        />
      ))}
    </View>
  );
}

interface BarItemProps extends Omit<ProgressMarker, 'position'> {
  /** In per cent. */
  progress: number;
  topTitle?: string;
  bottomTitle?: string;
  style?: ProgressBarStyle;
  maxWidth?: number;
  layout?: StyleProp<ViewStyle>;
}

/**
 * One segment: a line of title and label, the track, and a second line if there is something for
 * it. `ProgressBar` hands the titles to the first segment alone; the labels and icons come from
 * the marker.
 */
export function BarItem({progress, style = {}, maxWidth, layout, ...marks}: BarItemProps) {
  // Decides the look of labels and icons too: they change when the milestone is reached, not
  // before.
  const isFull = progress >= 100;
  // Progress below zero gives the first segment a negative percentage: -10 on the way to 50 is
  // -20, which is no valid width, so it becomes 0.
  const filled = isFull ? 100 : Math.max(0, progress);
  // The filling has a height of its own. If it is lower than the track, grey shows below it; if
  // higher, the track cuts it off.
  const {barHeight = 24, progressHeight = 24, borderRadius = Radius.Small, minWidth} = style;
  // Rounded corners would make a speck of so short a bar.
  const isSpeck = maxWidth !== undefined && (maxWidth * filled) / 100 < 2 * Radius.Small;
  // Without any of the three the lower line is left out together with its top margin.
  const hasBottom = marks.bottomTitle || marks.bottomLabel || marks.bottomIcon;
  // Shared by the labels above and below, which differ in text, icon and weight.
  const label = {isFull, color: labelColorOf(style, isFull)};
  return (
    <View style={[layout, {maxWidth, minWidth}]}>
      <View style={[styles.line, styles.above]}>
        {marks.topTitle ? (
          <ParaSmallest
            weight={titleWeights.get(style.topTitleFontWeight ?? '') ?? FontWeight.SemiBold}
            color={style.topTitleColor === 'linenDarkest' ? ColorName.LinenDarkest : ColorName.LinenDark}
            text={marks.topTitle}
            layout={styles.title}
          />
        ) : null}
        <Label {...label} text={marks.topLabel} icon={marks.topIcon} weight={style.topLabelFontWeight} />
      </View>
      <View {...keepsGrounds} style={[styles.track, {height: barHeight}]}>
        <View
          style={{
            width: `${filled}%`,
            height: progressHeight,
            borderRadius: isSpeck ? 0 : borderRadius,
            backgroundColor: barColors.get(style.barColor ?? '') ?? ColorName.CuriousBlue,
          }}
        />
      </View>
      {hasBottom ? (
        <View style={[styles.line, {marginTop: getSpacing(style.bottomLabelMarginTop ?? 'small')}]}>
          {marks.bottomTitle ? strongText({content: marks.bottomTitle}, styles.title) : null}
          <Label
            {...label}
            text={marks.bottomLabel}
            icon={marks.bottomIcon}
            weight={style.bottomLabelFontWeight}
          />
        </View>
      ) : null}
    </View>
  );
}

interface LabelProps {
  text?: string;
  icon?: string;
  weight?: FontWeight;
  color: string;
  isFull: boolean;
}

/**
 * Text first, then the icon; an unknown icon name draws nothing. Before the milestone the heart
 * gets an undefined `fill`, which lets the icon's own default of "none" apply, while the star has
 * to be told "none", as its default is filled.
 */
const Label = ({text, icon, weight = FontWeight.ExtraBold, color, isFull}: LabelProps) => (
  <>
    {text ? (
      <ParaSmallest weight={weight} color={color} text={text} textAlign="right" layout={styles.label} />
    ) : null}
    {icon === 'heart' ? (
      <ProgressHeartIcon fill={isFull ? ColorName.HotCinnamon : undefined} style={styles.icon} />
    ) : null}
    {icon === 'star' ? (
      <ProgressStarIcon
        fill={isFull ? ColorName.BrightSun : 'none'}
        stroke={isFull ? ColorName.LinenDarkest : ColorName.LinenMedium}
        style={styles.icon}
      />
    ) : null}
  </>
);

/**
 * One role of the theme in two shades, one for a reached milestone and one for the rest. If the
 * theme doesn't know the role, `colorOfRole` gives undefined and the usual colour stands in.
 */
function labelColorOf({labelColor}: ProgressBarStyle, isFull: boolean): string {
  const usual = isFull ? ColorName.LinenDarkest : ColorName.LinenDark;
  if (!labelColor) return usual;
  const {color, milestoneAchievedColorIndex, milestoneNotAchievedColorIndex} = labelColor;
  return colorOfRole(color, isFull ? milestoneAchievedColorIndex : milestoneNotAchievedColorIndex) ?? usual;
}

/**
 * Maps each weight to itself, which turns a free string into a checked `FontWeight`: an unknown
 * one finds nothing, and the title falls back to SemiBold.
 */
const titleWeights = new Map<string, FontWeight>(Object.values(FontWeight).map(weight => [weight, weight]));
/**
 * A name that is missing here gets the same blue as "primary".
 */
const barColors = new Map([
  ['primary', ColorName.CuriousBlue],
  ['secondary', ColorName.BrightSun],
  ['delightGreen', ColorName.DelightGreen],
  ['linenMedium', ColorName.LinenMedium],
]);

/**
 * `title` takes the free width and so pushes the label to the segment's right end; where there is
 * no title, `flex-end` on the line does it. The track's hidden overflow keeps the filling inside
 * the rounded corners.
 */
const styles = StyleSheet.create({
  bar: {flexDirection: 'row', flexWrap: 'wrap', columnGap: GAP},
  line: {flexDirection: 'row', justifyContent: 'flex-end', alignItems: 'center'},
  above: {marginBottom: defaultSpacing(SpacingType.Smallest)},
  title: {flex: 1, marginRight: defaultSpacing(SpacingType.Smallest)},
  label: {flexShrink: 1},
  icon: {marginTop: 2, marginLeft: 3},
  track: {borderRadius: Radius.Small, overflow: 'hidden', backgroundColor: ColorName.Linen},
});
