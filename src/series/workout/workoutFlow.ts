// The way through a workout: one video after the other, with a rest where the exercise asks for one.
import type {WorkoutStep} from './workoutApi';

export interface Place {
  step: number;
  phase: 'exercise' | 'rest' | 'finished';
}

export const START: Place = {step: 0, phase: 'exercise'};

const restOf = (step?: WorkoutStep) => step?.restDuration ?? 0;

/** Once the video of this step, or the rest after it, has ended. */
export function nextPlace(steps: readonly WorkoutStep[], {step, phase}: Place): Place {
  if (phase === 'finished' || step >= steps.length - 1) return {step, phase: 'finished'};
  if (phase === 'exercise' && restOf(steps[step]) > 0) return {step, phase: 'rest'};
  return {step: step + 1, phase: 'exercise'};
}
