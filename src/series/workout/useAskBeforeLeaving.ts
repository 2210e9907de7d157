/*
 * Pauses the workout, then shows an alert with two answers: resuming lifts the pause, exiting logs
 * the click and goes back to the progress. The alert can't be dismissed otherwise, or the workout
 * would stay paused with no question on the screen.
 */
import {useNewest} from '../../core/useNewest';
import {useCallback} from 'react';
import {AnalyticsEvents, logAnalyticsEvent} from '../../core/analytics';
import {WORKOUT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Alert} from '../../native/alert';
import {useBackToProgress} from '../useBackToProgress';

/** Gives the way out of a workout: it stands still while the user decides. */
export function useAskBeforeLeaving(setIsLeaving: (isLeaving: boolean) => void): () => void {
  const {t} = useTranslation(WORKOUT_MANAGEMENT);
  const backToProgress = useBackToProgress();
  const ask = useNewest(() => {
    setIsLeaving(true);
    Alert.alert(
      t('Workout-Alert-Title-Leaving'),
      t('Workout-Alert-Desc-Leaving'),
      [
        {
          text: t('Global-Alert-Exit'),
          style: 'destructive',
          onPress() {
            logAnalyticsEvent({
              name: AnalyticsEvents.Clicked,
              params: {eventName: 'Workout-LeaveMidway-ExitButton'},
            });
            // The leaving state stays set here, so the video doesn't start again while the screen
            // goes.
            backToProgress();
          },
        },
        {text: t('Workout-Alert-Resume-Workout'), onPress: () => setIsLeaving(false)},
      ],
      {cancelable: false},
    );
  });
  // Keeps one identity for as long as the ref does, so callbacks that depend on it aren't rebuilt
  // on every render.
  return useCallback(() => ask.current(), [ask]);
}
