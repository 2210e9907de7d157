/*
 * Shows the special challenges as a carousel of full-width slides, or one default picture when the
 * list is empty. The carousel hands the page it snaps to into the section's state, and the dots
 * read it from there. Each slide lays the title and the duration over the challenge's picture and,
 * when daily results came along, adds a white strip that overlaps the picture's end. The strip
 * counts the completed days against the required number, and that single comparison decides badge,
 * colours and heart.
 */
import React, {useState} from 'react';
import {Image, StyleSheet, useWindowDimensions, View} from 'react-native';
import {dayjs} from '../../core/dates';
import {AppAssets} from '../../assets/AppAssets';
import {ACTIVITY_CHALLENGE_DASHBOARD} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {SuccessBadge} from '../../ui/cards/badges';
import {Carousel} from '../../ui/cards/Carousel';
import {PageDots} from '../../ui/cards/PageDots';
import {RemotePicture} from '../../ui/cards/RemotePicture';
import {ProgressHeartIcon} from '../../ui/progress/milestoneIcons';
import {ParaLarge, ParaSmall, ParaTiniest} from '../../ui/text/text';
import {
  ColorName,
  ColorType,
  defaultColor,
  defaultSpacing,
  FontWeight,
  Radius,
  SpacingType,
} from '../../ui/theme/theme';
import {Metric} from '../activityDashboardApi';
import {DayIcon} from './DayIcon';
import type {SpecialChallenge} from './specialChallengeApi';

const {specialChallengeDefaultImage} = AppAssets.images.activityChallengeDashboard;

export function SpecialChallengeSection({challenges}: {challenges: SpecialChallenge[]}) {
  const {width} = useWindowDimensions();
  const [page, setPage] = useState(0);
  // Has to stay below the hooks: React needs the same hooks in the same order on each render, also
  // when the list goes from empty to filled.
  if (!challenges.length) {
    return (
      <Image
        source={specialChallengeDefaultImage}
        style={[styles.picture, {width}]}
        resizeMode="cover"
        accessibilityIgnoresInvertColors
      />
    );
  }
  return (
    <View style={styles.section}>
      <Carousel
        data={challenges}
        width={width}
        onSnap={setPage}
        renderItem={challenge => <Slide challenge={challenge} />}
      />
      <PageDots count={challenges.length} page={page} />
    </View>
  );
}

/**
 * The strip is left out only when `progress` is missing. An empty array is truthy, so it still
 * draws a strip, without days and with a count of 0.
 */
function Slide({challenge}: {challenge: SpecialChallenge}) {
  const {t} = useTranslation(ACTIVITY_CHALLENGE_DASHBOARD);
  const {imageUrl, title, currentParticipationWeek, challengeDuration: duration} = challenge;
  return (
    <View>
      <View style={styles.top}>
        <RemotePicture
          source={{uri: imageUrl}}
          placeholder={specialChallengeDefaultImage}
          resizeMode="cover"
          style={StyleSheet.absoluteFill}
        />
        <View style={styles.banner}>
          <ParaSmall
            weight={FontWeight.SemiBold}
            text={t('ActivityChallengeDashboard-ChallengeTab-SpecialChallenge-Title')}
          />
          <ParaLarge weight={FontWeight.ExtraBold} text={title} />
          <ParaSmall
            weight={FontWeight.SemiBold}
            text={t('ActivityChallengeDashboard-ChallengeTab-SpecialChallenge-Duration-Title', {
              currentParticipationWeek,
              duration,
            })}
          />
        </View>
      </View>
      {challenge.progress ? (
        <SpecialChallengeProgress challenge={challenge} days={challenge.progress} />
      ) : null}
    </View>
  );
}

/**
 * The words a screen reader gets for a day's icon. A met day is answered before its date matters;
 * the others are compared by whole days. On the 10th, an unmet 10th reads "not met" and the 11th
 * "still to come".
 */
function outcomeOf(date: string, isMet: boolean): string {
  if (isMet) return 'met';
  return dayjs(date).isAfter(dayjs(), 'day') ? 'still to come' : 'not met';
}

interface SpecialChallengeProgressProps {
  challenge: SpecialChallenge;
  /**
   * Passed apart from the challenge so that the type leaves out the missing case, which the slide
   * has already ruled out.
   */
  days: NonNullable<SpecialChallenge['progress']>;
}

/**
 * Each day is one accessible element with the full weekday in its label, since the visible "T"
 * can't tell Tuesday from Thursday. Dates serve as keys, so a date may occur only once in `days`.
 */
function SpecialChallengeProgress({challenge, days}: SpecialChallengeProgressProps) {
  const {t} = useTranslation(ACTIVITY_CHALLENGE_DASHBOARD);
  const {goalMetrics, timesGoalMustBeAchieved: toBeAchieved, zestcoins} = challenge;
  const achieved = days.filter(({completed}) => completed).length;
  // More than enough counts too: with 3 days required, 2 completed are still in progress, 3 or 4
  // are done.
  const isDone = achieved >= toBeAchieved;
  // True only when steps are the sole goal. Steps together with another metric, or an empty list,
  // give false.
  const isAboutSteps = goalMetrics.length === 1 && goalMetrics[0] === Metric.STEPS;
  return (
    <View style={styles.strip}>
      <View style={styles.row}>
        {days.map(({date, completed}) => (
          <View
            key={date}
            accessible
            role="img"
            aria-label={`${dayjs(date).format('dddd')}: ${outcomeOf(date, completed)}`}
            style={styles.day}
          >
            <ParaTiniest weight={FontWeight.ExtraBold} text={dayjs(date).format('ddd').charAt(0)} />
            <DayIcon isMet={completed} isAboutSteps={isAboutSteps} />
          </View>
        ))}
      </View>
      <View style={styles.row}>
        {isDone ? (
          <SuccessBadge text={t('ActivityChallenge-Card-BadgeText-COMPLETED')} />
        ) : (
          <ParaSmall
            weight={FontWeight.SemiBold}
            color={defaultColor(ColorType.Base, 2)}
            text={t('ActivityChallengeDashboard-ChallengeTab-SpecialChallenge-Progress-Status-In-Progress', {
              achieved,
              toBeAchieved,
            })}
          />
        )}
        <View style={styles.reward} testID={`heart-icon-filled-${isDone}`}>
          <ParaSmall
            weight={FontWeight.SemiBold}
            color={defaultColor(ColorType.Base, isDone ? 1 : 2)}
            text={`+${zestcoins}`}
            testID="zestcoins-label"
          />
          <ProgressHeartIcon fill={isDone ? defaultColor(ColorType.Accent, 0) : undefined} />
        </View>
      </View>
    </View>
  );
}

const medium = defaultSpacing(SpacingType.Medium);
/**
 * Used twice: the strip moves up by it through a negative margin, and the top adds it to its
 * bottom padding so that the texts end above the covered part. Changed in one place only, the
 * strip would run over the banner or leave a wider gap below it.
 */
const COVERED = 24;

/**
 * For the empty section the measured width follows `picture` in the style array, so it wins over
 * the 100% here.
 */
const styles = StyleSheet.create({
  section: {gap: defaultSpacing(SpacingType.Small)},
  picture: {width: '100%', height: 160},
  // As high as the texts need, above the days that cover its end.
  top: {
    minHeight: 160,
    alignItems: 'flex-start',
    padding: medium,
    paddingBottom: medium + COVERED,
  },
  // Any picture may lie below: the texts bring their own ground.
  banner: {
    maxWidth: '60%',
    gap: 4,
    padding: defaultSpacing(SpacingType.Small),
    borderRadius: Radius.Small,
    backgroundColor: 'rgba(255, 255, 255, 0.85)',
  },
  strip: {
    minHeight: 104,
    justifyContent: 'space-between',
    gap: 12,
    marginTop: -COVERED,
    marginHorizontal: medium,
    padding: medium,
    borderRadius: Radius.Medium,
    backgroundColor: ColorName.White,
  },
  row: {flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center'},
  day: {alignItems: 'center', gap: 4},
  reward: {flexDirection: 'row', alignItems: 'center', gap: 4},
});
