/*
 * Builds a card from settings: a header with title and subtitle or badge, and under it a list of
 * progress bars and rich texts. The same content goes into one of two frames, a pressable card if
 * there is a link and a static one otherwise. The features and both descriptions are merged into
 * one list and sorted, and then each entry is drawn as text or bar depending on whether it has
 * content. In a row, the width given from outside is divided among the entries.
 */
import React from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {BadgeType, GeneralBadge} from '../cards/badges';
import {Card, InfoCard} from '../cards/Card';
import {DisabledLayer} from '../cards/cardParts';
import {openAppLink} from '../page/linkOpener';
import {ParaMed, ParaSmall, ParaSmallest} from '../text/text';
import {ColorName, defaultSpacing, FontWeight, Radius, SpacingType} from '../theme/theme';
import {getSpacing, inOrder} from './cardSettings';
import {ProgressBar, type ProgressBarConfig} from './ProgressBar';
import {ImageStrongText, type RichTextItem} from './richText';

interface ProgressCardStyle {
  title?: {marginBottom?: string; paraType?: string; weight?: FontWeight; color?: string};
  /** The halves of the header. */
  titleSection?: ViewStyle;
  badgeSection?: ViewStyle;
  /** Only of cards without a link. */
  card?: {borderRadius?: number; shadow?: ViewStyle};
}

/**
 * The two carry no tag that tells them apart; `isText` decides by the content.
 */
type Feature = ProgressBarConfig | RichTextItem;

export interface ProgressCardConfig {
  title?: string;
  /** At the right of the title; without one, the badge stands there. */
  subtitle?: string;
  badgeInfo?: {type?: string; text?: string};
  /** Bars and texts. The two descriptions join them, and `order` decides. */
  features?: Feature[];
  description?: RichTextItem;
  subDescription?: RichTextItem;
  /** A link path of the app, with an optional query: the whole card opens it. */
  link?: string;
  /** "row" puts the features side by side. */
  flexDirection?: string;
  style?: ProgressCardStyle;
  disabled?: boolean;
}

interface ProgressCardProps extends ProgressCardConfig {
  layout?: StyleProp<ViewStyle>;
  /** The width that the card may take. */
  maxWidth?: number;
  appAnalyticsId: string;
}

/**
 * Used in the row's style and in the width of one feature, which must agree for the features to
 * fit.
 */
const COLUMN_GAP = 8;
const CARD_PADDING = 16;

/**
 * The content is built once for both frames. The disabled layer comes last in it, so it lies over
 * header and features.
 */
export function ProgressCard({link, disabled, style, layout, appAnalyticsId, ...config}: ProgressCardProps) {
  const content = (
    <>
      <CardHeader {...config} style={style} />
      <CardFeatures {...config} />
      {disabled ? <DisabledLayer borderRadius={Radius.Small} /> : null}
    </>
  );
  // An empty link counts as none.
  if (link) {
    // A disabled card keeps the frame of a linked one but gets no press handler, so the link can't
    // open.
    const open = disabled ? undefined : () => openAppLink(link);
    return (
      <Card wrapperStyle={layout} appAnalyticsId={appAnalyticsId} onPress={open}>
        {content}
      </Card>
    );
  }
  // The radius and shadow from the settings are passed on here alone; without them `InfoCard` gets
  // undefined.
  return (
    <InfoCard
      static
      layout={layout}
      borderRadius={style?.card?.borderRadius}
      shadow={style?.card?.shadow}
      appAnalyticsId={appAnalyticsId}
    >
      {content}
    </InfoCard>
  );
}

/**
 * Two halves that may both shrink, so a long title and a long subtitle wrap side by side. A badge
 * needs a text: with a type alone nothing is drawn.
 */
function CardHeader({title, subtitle, badgeInfo, style = {}}: ProgressCardConfig) {
  const {marginBottom = 'medium', paraType, weight = FontWeight.ExtraBold, color} = style.title ?? {};
  // Without a setting this is "medium", 16 points; a name that `getSpacing` doesn't know gives 24.
  const below = {marginBottom: getSpacing(marginBottom)};
  return (
    <View style={styles.header}>
      <View style={[styles.half, style.titleSection]}>
        {title && paraType === 'small' ? (
          <ParaSmall weight={weight} color={color} text={title} layout={below} />
        ) : null}
        {title && paraType !== 'small' ? (
          <ParaMed weight={FontWeight.ExtraBold} text={title} layout={below} />
        ) : null}
      </View>
      <View style={[styles.half, style.badgeSection]}>
        {subtitle ? (
          <ParaSmallest
            weight={FontWeight.SemiBold}
            color={ColorName.LinenDark}
            text={subtitle}
            textAlign="right"
            layout={styles.belowMedium}
          />
        ) : null}
        {!subtitle && badgeInfo?.text ? (
          <View style={styles.belowMedium}>
            <GeneralBadge
              type={badgeInfo.type as BadgeType}
              text={badgeInfo.text}
              weight={FontWeight.SemiBold}
            />
          </View>
        ) : null}
      </View>
    </View>
  );
}

type CardFeaturesProps = Pick<
  ProgressCardProps,
  'features' | 'description' | 'subDescription' | 'flexDirection' | 'maxWidth'
>;

/**
 * Merges, sorts and draws the features; those after the first get a margin above when they are
 * stacked.
 */
function CardFeatures({features = [], description, subDescription, ...card}: CardFeaturesProps) {
  // Any other value, or none, stacks the features.
  const isRow = card.flexDirection === 'row';
  // Missing descriptions must go before the sorting, which reads `order` from every entry and
  // would throw on undefined. With equal orders, or none, the sequence here counts: features, then
  // `subDescription`, then `description`.
  const items = inOrder([...features, subDescription, description].filter(item => !!item));
  const gaps = COLUMN_GAP * (items.length - 1);
  // In a row, two features in a room of 360 get (360 - 8 - 32) / 2 = 160 each. With no features
  // the division by zero does no harm, as nothing is drawn with the result.
  const widthOfOne = (room: number) =>
    isRow ? (room - gaps - 2 * CARD_PADDING) / items.length : room - CARD_PADDING;
  // Stays undefined without a width from outside; the bars then grow and shrink to share the row.
  const maxWidth = card.maxWidth ? widthOfOne(card.maxWidth) : undefined;
  return (
    <View style={isRow ? styles.row : undefined}>
      {items.map((item, index) =>
        isText(item) ? (
          <ImageStrongText
            key={index}
            item={item}
            layout={index > 0 ? (item.layout ?? styles.aboveMedium) : undefined}
            containerLayout={item.containerLayout}
          />
        ) : (
          <ProgressBar
            key={index}
            {...item}
            maxWidth={maxWidth}
            width={isRow ? maxWidth : undefined}
            layout={isRow ? styles.cell : index > 0 && styles.aboveMedium}
          />
        ),
      )}
    </View>
  );
}

/**
 * A text with empty content counts as a bar, and since it has no markers, `ProgressBar` draws
 * nothing for it.
 */
const isText = (feature: Feature): feature is RichTextItem => 'content' in feature && !!feature.content;

const styles = StyleSheet.create({
  header: {flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center'},
  half: {flexShrink: 1},
  row: {flexDirection: 'row', justifyContent: 'space-between', columnGap: COLUMN_GAP},
  // Shares the row where no width is known.
  cell: {flexGrow: 1, flexShrink: 1},
  aboveMedium: {marginTop: defaultSpacing(SpacingType.Medium)},
  belowMedium: {marginBottom: defaultSpacing(SpacingType.Medium)},
});
