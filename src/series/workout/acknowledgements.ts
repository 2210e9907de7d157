import {TaskFeedbackOptions} from '../vocabulary';
import type {FeedbackResult} from '../seriesApi';

export type Acknowledgement = TaskFeedbackOptions | 'EASIEST_WORKOUT' | 'TOUGHEST_WORKOUT';

/** At the end of the scale the workouts can't follow the wish. */
export function acknowledgementOf(
  feedback: TaskFeedbackOptions | undefined,
  position: FeedbackResult['userBlockPosition'],
): Acknowledgement | undefined {
  if (feedback === TaskFeedbackOptions.TOO_HARD && position === 'FIRST_BLOCK') return 'EASIEST_WORKOUT';
  if (feedback === TaskFeedbackOptions.TOO_EASY && position === 'LAST_BLOCK') return 'TOUGHEST_WORKOUT';
  return feedback;
}
