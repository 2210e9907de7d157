import {useState} from 'react';
import {useIsScreenFocused} from '../../core/screenProps';
import {useAppStateEffect} from '../../core/useAppStateEffect';
import type {WorkoutStep} from './workoutApi';
import {nextPlace, START} from './workoutFlow';
import type {VideoPlaybackErrorKind} from './videoErrors';

export type WorkoutSteps = readonly [WorkoutStep, ...WorkoutStep[]];

/** Where the user is in the workout, and all that can make the video stand still. */
export function useWorkout(steps: WorkoutSteps) {
  const [place, setPlace] = useState(START);
  const [videoError, setVideoError] = useState<VideoPlaybackErrorKind>();
  const [isPausedByUser, setIsPausedByUser] = useState(false);
  const [isMuted, setIsMuted] = useState(false);
  const [showsInstructions, setShowsInstructions] = useState(false);
  /** The user is being asked whether to leave. */
  const [isLeaving, setIsLeaving] = useState(false);
  const appState = useAppStateEffect();
  // A message that somebody opens lies over the workout.
  const isCovered = !useIsScreenFocused();
  const isAway = isCovered || appState === 'background' || appState === 'inactive';

  const goOn = () => {
    // From the place on the screen: an end that is told twice leaves no exercise out.
    const next = nextPlace(steps, place);
    setPlace(next);
    // The last video stands at its end, and can be played once more.
    setIsPausedByUser(next.phase === 'finished');
    setVideoError(undefined);
    setShowsInstructions(false);
  };
  return {
    ...place,
    current: steps[place.step] ?? steps[0],
    next: steps[place.step + 1],
    goOn,
    videoError,
    setVideoError,
    isVideoPaused: isPausedByUser || isLeaving || isAway || showsInstructions,
    isPausedByUser,
    togglePaused: () => setIsPausedByUser(isPaused => !isPaused),
    isMuted,
    toggleMuted: () => setIsMuted(is => !is),
    showsInstructions,
    setShowsInstructions,
    isLeaving,
    setIsLeaving,
    isAway,
    isCovered,
  };
}
