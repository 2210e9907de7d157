/*
 * Celebrates a finished workout and then either asks for feedback or offers a button to go on.
 * Once the animation reports its end and the screen has the focus, a task that wants feedback
 * replaces this screen with the question, handing gocAward along. On arrival the screen also
 * stores that the progress timeline has not been seen since this completion.
 */
import React, {useEffect, useState} from 'react';
import {Navigation} from '../../core/routeNames';
import {useIsScreenFocused, type ScreenProps} from '../../core/screenProps';
import {WORKOUT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Header1, ParaLarge, ParaMed} from '../../ui/text/text';
import {FontWeight} from '../../ui/theme/theme';
import {ClosingPage, useWayOn, WayOnButton} from '../ClosingPage';
import {useSeriesContext} from '../SeriesContext';
import {TaskSuccessAnimation} from '../TaskSuccessAnimation';
import {SeriesProgressBarStorageStatus, setSeriesProgressStorageState} from '../timeline/seenState';

/**
 * Merged into the shared RouteParams interface, which gives ScreenProps the types of this route.
 */
declare module '../../core/screenProps' {
  interface RouteParams {
    WorkoutCompletionScreen: {zestcoins?: number; gocAward?: string};
  }
}

/**
 * Handed to the animation as its delay; the question itself waits for onAnimationComplete and not
 * for a timer of this screen.
 */
const FEEDBACK_AFTER_MS = 2000;

/** The workout is done and saved. */
export function WorkoutCompletionScreen({navigation, route}: ScreenProps<'WorkoutCompletionScreen'>) {
  const {zestcoins = 0, gocAward} = route.params ?? {};
  const {t} = useTranslation(WORKOUT_MANAGEMENT);
  const {todayTask, seriesDetails} = useSeriesContext();
  // Keeps the task as it was on arrival. If the context moves on to other data meanwhile, the name
  // shown and the choice between question and button stay the same.
  const [task] = useState(todayTask);
  // Without a clear yes, there is a button to go on with.
  const asksForFeedback = task?.feedbackRequired === true;

  const seriesId = seriesDetails?.seriesId;
  useEffect(() => {
    // The stored state is kept per series, so nothing can be written until the series is known;
    // the effect runs again when its id arrives.
    if (!seriesId) return;
    void setSeriesProgressStorageState(seriesId, SeriesProgressBarStorageStatus.NOT_SEEN_AFTER_COMPLETION);
  }, [seriesId]);

  const wayOn = useWayOn(gocAward);
  const [hasCelebrated, setHasCelebrated] = useState(false);
  // Whoever reads a message that has come meanwhile is asked afterwards: the question would take its place.
  const asksNow = useIsScreenFocused() && hasCelebrated && asksForFeedback;
  // The focus hook stands first in asksNow because a hook must run on each render; behind
  // hasCelebrated it would be skipped at first. With replace, going back from the question doesn't
  // lead to the celebration again.
  useEffect(() => {
    if (asksNow) navigation.replace(Navigation.WorkoutFeedbackScreen, {gocAward});
  }, [asksNow, navigation, gocAward]);

  return (
    <ClosingPage wayOn={wayOn} screenName="WorkoutCompletionScreen">
      <Header1 weight={FontWeight.ExtraBold} text={t('Workout-Completion-Title')} textAlign="center" />
      <TaskSuccessAnimation
        zestCoins={zestcoins}
        animationDelay={FEEDBACK_AFTER_MS}
        onAnimationComplete={() => setHasCelebrated(true)}
      />
      <ParaMed weight={FontWeight.SemiBold} text={t('Workout-Completion-Description')} textAlign="center" />
      <ParaLarge weight={FontWeight.ExtraBold} text={task?.sourceTaskName} textAlign="center" />
      {asksForFeedback ? null : (
        <WayOnButton wayOn={wayOn} appAnalyticsId="Workout-Completion-BackToMyProgressButton" />
      )}
    </ClosingPage>
  );
}
