/*
 * Runs a workout from its first video to the button that saves it as done. The task is fixed first
 * and its steps are checked; without a task or steps an error page is shown instead. The place in
 * the workout then decides what is drawn: a countdown with a preview of the next step during a
 * rest, otherwise the video with its controls. The end of a video and the end of a rest both call
 * the same function to go on. Completing saves the task and replaces the screen, while every way
 * back first closes the instructions or asks the user.
 */
import React, {useCallback, useRef, useState} from 'react';
import {Image, ScrollView, StyleSheet, View} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {sha256Hex} from '../../core/signing';
import {scrollByKey} from '../../native/keyPress';
import {WORKOUT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkMedButton, NormalPrimaryButton} from '../../ui/buttons/buttons';
import {Card} from '../../ui/cards/Card';
import {useHardwareBackPressEffect} from '../../ui/page/backButtonEffects';
import {Page} from '../../ui/page/Page';
import {Announced} from '../../ui/states/Announced';
import {EmptyView} from '../../ui/states/EmptyView';
import {Header2, ParaMed} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {useSeriesContext} from '../SeriesContext';
import {workoutOf, type TodayTask} from '../seriesState';
import {useSaveTaskResponse} from '../useSaveTaskResponse';
import {TaskType} from '../vocabulary';
import {InstructionsSheet} from './InstructionsSheet';
import {RestTimer} from './RestTimer';
import {StepLine} from './StepLine';
import {useAskBeforeLeaving} from './useAskBeforeLeaving';
import {useWorkout, type WorkoutSteps} from './useWorkout';
import {VideoControls} from './VideoControls';
import type {WorkoutStep} from './workoutApi';
import {WorkoutVideoPlayer, type WorkoutVideoHandle} from './WorkoutVideoPlayer';

/** Leads through the exercises of today's workout. Who leaves begins again. */
export function WorkoutScreen() {
  const {t} = useTranslation(WORKOUT_MANAGEMENT);
  const {todayTask} = useSeriesContext();
  // As it was when the user began, whatever becomes of it meanwhile.
  const [task, begin] = useState(todayTask);
  // Setting state while rendering makes React render again at once, before anything is shown. It
  // serves a task that reaches the context after this screen has opened. It can't loop: once a
  // task is held, the condition is false, and later changes in the context no longer matter.
  if (!task && todayTask) begin(todayTask);
  // With no task both defaults apply, and the empty list leads to the error page below. A timeout
  // of 0 makes the player use its own.
  const {steps = [], videoBufferTimeout = 0} = workoutOf(task) ?? {};
  if (task && hasSteps(steps)) return <Workout {...{task, steps, videoBufferTimeout}} />;
  return (
    <Page title={t('Workout-AppHeader')} screenName="Workout-Exercise">
      <EmptyView title={t('Global-Label-SthWentWrong')} description={t('Global-Error-SthWentWrong-Desc')} />
    </Page>
  );
}

/**
 * Narrows the list to a tuple with at least one step. That is what lets useWorkout fall back to
 * the first step without checking for undefined.
 */
const hasSteps = (steps: readonly WorkoutStep[]): steps is WorkoutSteps => steps.length > 0;

interface WorkoutProps {
  task: TodayTask;
  steps: WorkoutSteps;
  videoBufferTimeout: number;
}

function Workout({task, steps, videoBufferTimeout}: WorkoutProps) {
  const {t} = useTranslation(WORKOUT_MANAGEMENT);
  const navigation = useScreenNavigation();
  const workout = useWorkout(steps);
  const {step, phase, current, next, showsInstructions, setShowsInstructions, setIsLeaving} = workout;
  // Null during a rest, since the player isn't mounted then; it is filled again when the next
  // video appears.
  const video = useRef<WorkoutVideoHandle>(null);

  const save = useSaveTaskResponse(({zestCoins, userGoCAwardId}) =>
    // Nothing is left to lose, so nothing may warn of it: this page goes.
    navigation.replace(Navigation.WorkoutCompletionScreen, {zestcoins: zestCoins, gocAward: userGoCAwardId}),
  );
  const {userTaskId: taskId = '', sourceTaskId = ''} = task;
  const complete = () => void save({taskId, response: {sourceTaskId, taskType: TaskType.WORKOUT}});

  const leave = useAskBeforeLeaving(setIsLeaving);
  // Shared by the header and the hardware button, so both behave alike: the first press closes
  // open instructions, the next one asks about leaving.
  const goBack = useCallback(() => {
    if (showsInstructions) setShowsInstructions(false);
    else leave();
    // In React Native, true marks the press as handled. Without it the default would follow and
    // leave the workout before the user has answered.
    return true;
  }, [showsInstructions, setShowsInstructions, leave]);
  // While another screen lies over the workout no handler is passed, so a back press meant for
  // that screen doesn't raise the question about leaving underneath it.
  useHardwareBackPressEffect(workout.isCovered ? undefined : goBack);

  // Neither a rest nor the finished workout offers instructions, and a missing or empty address
  // counts as none. The link and the sheet depend on the same condition, so they come and go
  // together.
  const hasInstructions = phase === 'exercise' && !!current.instructionsVideoUrl;
  // The step counts from 0, the labels from 1: in the rest after step 0, the step coming up is
  // steps[1] and is shown as number 2. The step as key gives each video a fresh player with its
  // own position and error. The sheet pauses on isAway alone, because isVideoPaused is also true
  // whenever the sheet is open and would stop its video too.
  return (
    <Page title={t('Workout-AppHeader')} screenName="Workout-Exercise" onBack={goBack} hasOwnScrolling>
      <ScrollView
        bounces={false}
        contentContainerStyle={styles.content}
        {...scrollByKey(t('Workout-AppHeader'))}
      >
        {phase === 'rest' ? (
          <>
            <RestTimer
              seconds={current.restDuration ?? 0}
              hint={current.restIntervalHint}
              isPaused={workout.isLeaving}
              onEnd={workout.goOn}
            />
            {next ? (
              <Announced isNews message={`${t('Workout-Para-ComingUp')}: ${next.name}`}>
                <UpcomingStep step={next} number={step + 2} total={steps.length} />
              </Announced>
            ) : null}
          </>
        ) : (
          <>
            <WorkoutVideoPlayer
              key={step}
              ref={video}
              videoURL={current.videoUrl}
              videoBufferTimeout={videoBufferTimeout}
              isPaused={workout.isVideoPaused}
              isMuted={workout.isMuted}
              onVideoEnd={workout.goOn}
              onVideoError={workout.setVideoError}
            />
            <VideoControls
              isPaused={workout.isPausedByUser}
              isMuted={workout.isMuted}
              disabled={!!workout.videoError}
              rewind={() => video.current?.rewind()}
              togglePaused={workout.togglePaused}
              toggleMuted={workout.toggleMuted}
            />
            {/* The workout goes on by itself: whoever doesn't see it hears what comes. */}
            <Announced isNews message={current.name} style={styles.current}>
              <StepLine step={step + 1} total={steps.length} />
              <Header2 weight={FontWeight.ExtraBold} text={current.name} textAlign="center" />
            </Announced>
          </>
        )}
        {hasInstructions ? (
          <LinkMedButton
            text={t('Workout-LinkDefaultButton-Text')}
            disabled={!!workout.videoError}
            onPress={() => setShowsInstructions(true)}
            appAnalyticsId="Workout-Exercise-ViewInstructionsLink"
          />
        ) : null}
        {phase === 'finished' ? (
          <Announced isNews message={t('Workout-Completion-Button')}>
            <NormalPrimaryButton
              text={t('Workout-Completion-Button')}
              onPress={complete}
              appAnalyticsId="Workout-Exercise-CompletedButton"
              appAnalyticsParams={{taskId: sha256Hex(taskId)}}
            />
          </Announced>
        ) : null}
      </ScrollView>
      {hasInstructions ? (
        <InstructionsSheet
          show={showsInstructions}
          title={current.name}
          videoUrl={current.instructionsVideoUrl ?? ''}
          videoBufferTimeout={videoBufferTimeout}
          isPaused={workout.isAway}
          close={() => setShowsInstructions(false)}
        />
      ) : null}
    </Page>
  );
}

interface UpcomingStepProps {
  step: WorkoutStep;
  /**
   * Counted from 1, as the user reads it.
   */
  number: number;
  total: number;
}

function UpcomingStep({step, number, total}: UpcomingStepProps) {
  const {t} = useTranslation(WORKOUT_MANAGEMENT);
  return (
    <Card appAnalyticsId="Workout-Exercise-UpcomingStep" layout={styles.upcoming}>
      <Image
        source={{uri: step.thumbnailImageUrl}}
        style={styles.thumbnail}
        accessibilityIgnoresInvertColors
      />
      <View style={styles.beside}>
        <ParaMed weight={FontWeight.SemiBold} text={`${t('Workout-Para-ComingUp')}:`} />
        <StepLine step={number} total={total} />
        <ParaMed weight={FontWeight.ExtraBold} text={step.name} />
      </View>
    </Card>
  );
}

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  content: {padding: medium, gap: medium},
  current: {alignItems: 'center', gap: 4},
  upcoming: {flexDirection: 'row', alignItems: 'center', gap: medium},
  thumbnail: {width: 96, height: 96, resizeMode: 'contain'},
  beside: {flex: 1, gap: 4},
});
