/*
 * Finds out first whether there is a tracker, then shows the overview: a message, the week, the
 * chosen day and a calendar that opens over them. The chosen date drives everything, as the week
 * to load, the unfit days and the day's achievements all follow from it. Days are held back from
 * view until the unfit days are known, but goal editing works from the loaded days directly.
 * Saving goals refreshes whatever was built on the old ones.
 */
import React, {useEffect, useEffectEvent, useRef, useState} from 'react';
import {Image, ScrollView, StyleSheet, View} from 'react-native';
import {appToday, getStartAndEndDateFor, setFutureEndDateToCurrentDate} from '../../core/dates';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {AppAssets} from '../../assets/AppAssets';
import {getCachedOrActiveTracker} from '../../tracker/trackerApi';
import {Card} from '../../ui/cards/Card';
import {FetchHandlerScreen} from '../../ui/states/FetchHandlerScreen';
import {ColorType, defaultColor, defaultSpacing, SpacingType} from '../../ui/theme/theme';
import {getMetricAchievements} from '../achievements';
import {fetchDailyAchievementsForRange, METRICS} from '../activityDashboardApi';
import {useEditGoals} from '../goals/useEditGoals';
import type {GoalMap} from '../goalValues';
import {useDailyGaqHealthStatusEffect} from '../health/useDailyGaqHealthStatusEffect';
import {PromptSource, PromptTemplate} from '../prompts';
import {usePromptEffect} from '../usePromptEffect';
import {ActivityChallengeDailyDashboard} from './ActivityChallengeDailyDashboard';
import {MessageBox} from './MessageBox';
import {ProgressCalendar, type MonthCache} from './ProgressCalendar';
import {useServerNow} from './useServerNow';
import {WeeklyBar} from './WeeklyBar';

const SCREEN_NAME = 'ActivityChallenge-OverviewTab';

/**
 * Wrapped in an object, so that a loaded answer is truthy even when isAbsent is false. OverviewTab
 * tells "not known yet" from "has a tracker" by this.
 */
const fetchTrackerPresence = async () => ({data: {isAbsent: !(await getCachedOrActiveTracker())}});

interface OverviewTabProps {
  /** The user comes back from the page that explains goals. */
  isEditingGoals: boolean;
  onGoalsOpened: () => void;
}

export function OverviewTab(props: OverviewTabProps) {
  const [presence, fetch] = useGetApiEffect(fetchTrackerPresence);
  // Nobody is told to pair a tracker before it is certain that there is none.
  return presence ? (
    <Overview isTrackerAbsent={presence.isAbsent} {...props} />
  ) : (
    <FetchHandlerScreen fetch={fetch} />
  );
}

function Overview({
  isTrackerAbsent,
  isEditingGoals,
  onGoalsOpened,
}: OverviewTabProps & {isTrackerAbsent: boolean}) {
  const now = useServerNow();
  const today = appToday(now);
  // Undefined stands for today. A past date that was picked stays picked when midnight passes,
  // while an unpicked one moves on to the new day.
  const [chosenDate, setChosenDate] = useState<string>();
  const selectedDate = chosenDate ?? today;
  // Today again follows the clock.
  const select = (date: string) => setChosenDate(date === today ? undefined : date);
  const [isCalendarShown, setIsCalendarShown] = useState(false);
  // Kept here and not in the calendar, whose month is made anew at each opening and would have to
  // load again. Being a ref, it can change without a render.
  const months = useRef<MonthCache>(new Map());

  // The week runs from Monday and is cut off at today: on Wednesday 23 December 2026 it covers the
  // 21st to the 23rd, while an earlier week keeps all seven days.
  const week = setFutureEndDateToCurrentDate(getStartAndEndDateFor(selectedDate, 'isoWeek'), now);
  const [days, weekFetch] = useGetApiEffect(fetchDailyAchievementsForRange, week);
  const unfit = useDailyGaqHealthStatusEffect(selectedDate, week);
  const hasPrompts = useFeatureFlag(featureToggleNames.promptsAndAnimationToggle);
  const prompt = usePromptEffect(
    PromptSource.ACTIVITY_DASHBOARD,
    PromptTemplate.MESSAGE_BOX,
    isTrackerAbsent,
  );

  // Nobody is set an MVPA goal before it is known that they are fit.
  const shownDays = unfit.gaqFetch.isRefreshing ? null : days;
  // Works on the held-back days, so the counters show nothing that might change once the unfit
  // days arrive.
  const achievements = getMetricAchievements(shownDays?.[selectedDate]?.metrics, unfit.hasGaqFailed);
  // Takes the days as loaded, not the held-back ones, so the sheet opens with the user's own goals
  // even while the unfit days are awaited.
  const editGoals = useEditGoals({
    currentGoals: withoutMissing(getMetricAchievements(days?.[selectedDate]?.metrics).goals),
    onSaved() {
      // The cache is keyed by the last day covered, which for the present month is today. Without
      // this the calendar would go on drawing its arcs against the old goals.
      months.current.delete(today);
      weekFetch.refresh();
      prompt.fetch.refresh();
    },
  });
  // As an effect event it sees the latest goals and callbacks without being a dependency of the
  // effect below. The parent is told first, which clears the flag that led here.
  const editAgain = useEffectEvent(() => {
    onGoalsOpened();
    editGoals();
  });
  // Reduced to a boolean, so that a refresh bringing a new days object doesn't run the effect
  // again.
  const isLoaded = !!days;
  useEffect(() => {
    // Coming back from the goal page may happen before the days have loaded. Opening the sheet
    // then would give it no present goals, so the effect waits for both.
    if (isEditingGoals && isLoaded) editAgain();
  }, [isEditingGoals, isLoaded]);

  const shared = {now, selectedDate, screenName: SCREEN_NAME};
  return (
    <View style={styles.tab}>
      <ScrollView>
        <Image
          source={AppAssets.images.activityChallengeDashboard.heroImage}
          style={styles.hero}
          resizeMode="cover"
          accessibilityIgnoresInvertColors
        />
        <View style={styles.content}>
          <MessageBox
            {...prompt}
            hasPrompts={hasPrompts}
            isTrackerAbsent={isTrackerAbsent}
            screenName={SCREEN_NAME}
          />
          <Card appAnalyticsId={`${SCREEN_NAME}-Week`}>
            <WeeklyBar
              {...shared}
              monday={week.startDate}
              days={shownDays}
              unfitDays={unfit.gaqUnfitDays}
              hasFailed={weekFetch.isError || unfit.hasGaqFailed}
              retry={() => {
                // The week and the unfit days fail independently, and only the one that failed is
                // asked for again.
                if (weekFetch.isError) weekFetch.retry();
                if (unfit.hasGaqFailed) unfit.gaqFetch.refresh();
              }}
              select={select}
              openCalendar={() => setIsCalendarShown(true)}
              isTrackerAbsent={isTrackerAbsent}
            />
          </Card>
          <ActivityChallengeDailyDashboard
            {...shared}
            achievements={achievements}
            isTrackerAbsent={isTrackerAbsent}
            isUnfit={unfit.isGaqUnfitOnDate}
            // Without the present goals, the sheet would take the recommended ones for them.
            onEditGoals={selectedDate === today && days ? editGoals : undefined}
          />
        </View>
      </ScrollView>
      <ProgressCalendar
        {...shared}
        isShown={isCalendarShown}
        close={() => setIsCalendarShown(false)}
        select={select}
        months={months.current}
      />
    </View>
  );
}

/**
 * Leaves out goals that aren't numbers, so the missing mark can't reach the sheet as a value. With
 * 10,000 steps and no MVPA goal the result holds the steps alone; a goal of 0 would stay.
 */
const withoutMissing = (goals: ReturnType<typeof getMetricAchievements>['goals']): Partial<GoalMap> =>
  Object.fromEntries(
    METRICS.map(metric => [metric, goals[metric]]).filter(([, goal]) => typeof goal === 'number'),
  );

const medium = defaultSpacing(SpacingType.Medium);

/**
 * The content's negative margin draws the first card 40 points up over the 160-point picture.
 */
const styles = StyleSheet.create({
  tab: {flex: 1, backgroundColor: defaultColor(ColorType.Base, 6)},
  hero: {width: '100%', height: 160},
  content: {marginTop: -40, gap: medium, padding: medium, paddingTop: 0},
});
