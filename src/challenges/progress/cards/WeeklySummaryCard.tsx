/*
 * Draws one card with a row of days, each a small column of a label, an indicator and an optional
 * line below. The card hands each day's data to Day, which chooses between picture and text, and
 * DayPicture turns a picture's name into a bundled image. Nothing is computed from the progress:
 * texts, colours and picture names come ready in the configuration.
 */
import React from 'react';
import {Image, StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {AppAssets} from '../../../assets/AppAssets';
import {InfoCard} from '../../../ui/cards/Card';
import {DisabledLayer} from '../../../ui/cards/cardParts';
import {ParaMed, ParaSmallest} from '../../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, Radius, SpacingType} from '../../../ui/theme/theme';
import type {WeekDay, WeeklySummaryConfig} from '../vizCard';

/**
 * Extends the back end's configuration with what the surrounding page decides, the placement and
 * the analytics id.
 */
interface WeeklySummaryCardProps extends WeeklySummaryConfig {
  layout?: StyleProp<ViewStyle>;
  appAnalyticsId: string;
}

/** The days of a week side by side, each with how it went. */
export const WeeklySummaryCard = ({
  title,
  features,
  disabled,
  layout,
  appAnalyticsId,
}: WeeklySummaryCardProps) => (
  <InfoCard static layout={layout} appAnalyticsId={appAnalyticsId}>
    <ParaMed weight={FontWeight.ExtraBold} text={title} textAlign="left" layout={styles.title} />
    <View style={styles.days}>
      {features.map((day, index) => (
        <Day key={index} {...day} />
      ))}
    </View>
    {disabled ? <DisabledLayer borderRadius={Radius.Small} /> : null}
  </InfoCard>
);

/**
 * The first two lines are drawn even when their data is missing, so that the days stay level with
 * one another. In the indicator a picture wins over a text if both are given. The bottom line is
 * left out when it has no data, and there text and picture can stand side by side.
 */
const Day = ({topLabel, progressIndicator, bottomLabel}: WeekDay) => (
  <View style={styles.day}>
    <View style={[styles.line, styles.topLine]}>
      <ParaSmallest
        weight={FontWeight.ExtraBold}
        text={topLabel?.text}
        color={topLabel?.style?.text?.color}
      />
    </View>
    <View style={[styles.line, styles.indicator]}>
      {progressIndicator?.image ? (
        <DayPicture name={progressIndicator.image} />
      ) : (
        <ParaSmallest
          weight={FontWeight.ExtraBold}
          text={progressIndicator?.text}
          color={progressIndicator?.style?.text?.color}
        />
      )}
    </View>
    {bottomLabel ? (
      <View style={[styles.line, styles.bottomLine]}>
        <ParaSmallest weight={FontWeight.SemiBold} color={ColorName.LinenDark} text={bottomLabel.text} />
        {bottomLabel.image ? <DayPicture name={bottomLabel.image} /> : null}
      </View>
    ) : null}
  </View>
);

/**
 * Taken out by name, so a renamed or removed asset shows up as a type error here.
 */
const {greenTickV1, redHeartV1, greyTick} = AppAssets.images.challenges;
/**
 * The shorthand makes each asset's name its key, which is the word the back end has to send. A Map
 * answers only for names put into it, whereas a plain object would also find inherited ones such
 * as "constructor". To support another picture, add it both to the line above and to this one.
 */
const pictures = new Map(Object.entries({greenTickV1, redHeartV1, greyTick}));

/**
 * An unknown name gets the placeholder image, so a picture added on the back end first still
 * leaves something in its place.
 */
const DayPicture = ({name}: {name: string}) => (
  <Image
    source={pictures.get(name) ?? AppAssets.images.icons.rewardsCataloguePlaceHolder}
    style={styles.picture}
    accessibilityIgnoresInvertColors
  />
);

/**
 * The gap under the top label and under the indicator, shared so that the rows are spaced evenly.
 */
const smallest = defaultSpacing(SpacingType.Smallest);

/**
 * The minimum heights keep the rows of neighbouring days aligned when a label is empty or a
 * picture stands beside a text: a picture is 24 high, as is the least height of the indicator
 * line. Shrinking lets the columns give way on a narrow screen instead of running out of the card.
 */
const styles = StyleSheet.create({
  title: {marginBottom: defaultSpacing(SpacingType.Medium)},
  days: {flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center'},
  // Both grow with an enlarged font.
  day: {minHeight: 66, alignItems: 'center', flexShrink: 1},
  line: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center'},
  topLine: {minHeight: 16, marginBottom: smallest},
  indicator: {minHeight: 24, marginBottom: smallest},
  bottomLine: {width: 32},
  picture: {width: 24, height: 24, resizeMode: 'contain'},
});
