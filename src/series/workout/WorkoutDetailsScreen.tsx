/*
 * Shows the name, duration and steps of a workout and starts it. Two sources feed the page: the
 * workout in today's task, usable at once if its id matches the route, and the level fetched from
 * the back end, which takes over when it arrives. The fetched level is also dispatched to the
 * series context, from which SafetyDisclaimerScreen reads its guidelines.
 */
import React, {useEffect} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import Svg, {Circle, Path} from 'react-native-svg';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {WORKOUT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LargePrimaryButton} from '../../ui/buttons/buttons';
import {HeaderTextSection} from '../../ui/page/detailBlocks';
import {Page} from '../../ui/page/Page';
import {Header2, Header3, ParaMed} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, Radius, SpacingType} from '../../ui/theme/theme';
import {useSeriesContext} from '../SeriesContext';
import {workoutOf} from '../seriesState';
import {StepLine} from './StepLine';
import {workoutApi, workoutDetailsOf, type WorkoutStep} from './workoutApi';

declare module '../../core/screenProps' {
  interface RouteParams {
    WorkoutDetailsScreen: {intensityLevelId: string};
  }
}

/** What today's workout holds. */
export function WorkoutDetailsScreen({navigation, route}: ScreenProps<'WorkoutDetailsScreen'>) {
  const {t} = useTranslation(WORKOUT_MANAGEMENT);
  const {todayTask, dispatch} = useSeriesContext();
  const {intensityLevelId = ''} = route.params ?? {};
  const [level, request] = useGetApiEffect(workoutApi.fetchIntensityLevelDetails, intensityLevelId);
  // Runs only once there is a level, so a pending or failed request leaves the context as it was.
  useEffect(() => {
    if (level) dispatch({type: 'SET_WORKOUT_DETAILS', payload: level});
  }, [level, dispatch]);

  // The dashboard has brought the workout along: nobody waits for what is here already.
  const known = todayTask?.sourceTaskId === intensityLevelId ? workoutOf(todayTask) : undefined;
  // The known workout counts only until the level is here; from then on the level does, even if it
  // has no steps. With neither, workoutDetailsOf gets undefined and its result still has to hold
  // lists, since their length is read below.
  const {generalInfo, steps, safetyDisclaimers} =
    known && !level ? known : workoutDetailsOf(level ?? undefined);
  // Without guidelines the screen for them is skipped: three of them lead to
  // SafetyDisclaimerScreen, none straight to WorkoutScreen.
  const start = () =>
    navigation.push(safetyDisclaimers.length ? Navigation.SafetyDisclaimerScreen : Navigation.WorkoutScreen);
  // While there are steps to show, the request is passed on as if at rest, so neither its loader
  // nor its error covers them: a known workout of five steps stays usable when the fetch fails.
  // The empty state needs a level that has arrived without steps; before that, the request itself
  // tells how things stand. The start button appears only together with steps.
  return (
    <Page
      title={t('Workout-AppHeader')}
      screenName="Workout-Details"
      route={route}
      request={steps.length ? {...request, ...AT_REST} : request}
      picture={generalInfo?.bannerImageUrl ? {uri: generalInfo.bannerImageUrl} : undefined}
      empty={{
        show: !!level && !steps.length,
        title: t('Global-Label-SthWentWrong'),
        description: t('Global-Error-SthWentWrong-Desc'),
        actionText: t('Global-CTA-PleaseTryAgain'),
        action: request.retry,
        screenName: 'Workout-Details',
      }}
      bottom={
        steps.length ? (
          <LargePrimaryButton
            text={t('Workout-CTA-StartWorkout')}
            onPress={start}
            appAnalyticsId="Workout-Details-StartWorkoutButton"
          />
        ) : null
      }
    >
      {generalInfo ? (
        <View>
          <Header2 weight={FontWeight.ExtraBold} text={generalInfo.name} layout={styles.name} />
          {generalInfo.estimatedTime ? (
            <HeaderTextSection
              icon={<ClockIcon />}
              title={t('Workout-Label-EstimatedDuration', {estimatedTime: generalInfo.estimatedTime})}
            />
          ) : null}
        </View>
      ) : null}
      <Header3 weight={FontWeight.ExtraBold} text={t('Workout-Title-ExercisesInWorkout')} />
      {steps.map((step, index) => (
        <StepRow key={index} step={step} total={steps.length} />
      ))}
    </Page>
  );
}

/**
 * Spread after the request, so these three flags win while the rest of it, such as retry, is kept.
 */
const AT_REST = {isLoading: false, isError: false, showLoaderWithRetry: false};

/**
 * The place comes from the step's own sequenceNumber but the total from the length of the list, so
 * "2/5" is right only if the numbers run from 1 without gaps.
 */
const StepRow = ({step, total}: {step: WorkoutStep; total: number}) => (
  <View style={styles.row}>
    <Image source={{uri: step.thumbnailImageUrl}} style={styles.picture} accessibilityIgnoresInvertColors />
    <View style={styles.texts}>
      <StepLine step={step.sequenceNumber} total={total} />
      <ParaMed weight={FontWeight.ExtraBold} text={step.name} />
    </View>
  </View>
);

const ClockIcon = () => (
  <Svg width={16} height={16} viewBox="0 0 16 16" fill="none">
    <Circle cx={8} cy={8} r={6.5} stroke={ColorName.LinenDark} strokeWidth={1.5} />
    <Path d="M8 4.5V8l2.5 1.5" stroke={ColorName.LinenDark} strokeWidth={1.5} strokeLinecap="round" />
  </Svg>
);

/**
 * The hidden overflow clips the square picture to the rounded corners of its row.
 */
const styles = StyleSheet.create({
  name: {marginBottom: defaultSpacing(SpacingType.Small)},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: ColorName.White,
    borderRadius: Radius.Small,
    overflow: 'hidden',
  },
  picture: {width: 80, height: 80},
  texts: {flex: 1, gap: 4, padding: defaultSpacing(SpacingType.Medium)},
});
