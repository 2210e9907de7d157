// The words that the series, quiz and workout screens exchange with the back end.
import {GAQRequirement as ofChallenges} from '../challenges/challenge';

/** Whether joining takes a valid health declaration. */
export const GAQRequirement = {
  REQUIRED: ofChallenges.Required,
  NOT_REQUIRED: ofChallenges.NotRequired,
} as const;

export enum TaskType {
  WORKOUT = 'workout',
  QUIZ = 'quiz',
  UNKNOWN = 'unknown',
}

/** Of the task of the day. */
export enum TaskStatus {
  YET_TO_START = 'yet_to_start',
  /** A quiz without full marks: it can be tried again. */
  ATTEMPTED = 'attempted',
  COMPLETED = 'completed',
  /** There is no task for today. */
  INVALID_TASK = 'invalid_task',
  IN_PROGRESS = 'in_progress',
  /** The user has seen the task, but it is gone. */
  INVALID_AFTER_SEEN = 'invalid_after_seen',
  UNDER_PREPARATION = 'under_preparation',
}

/** Of each task on the timeline. */
export enum ProgressBarTaskStatus {
  FINISHED = 'finished',
  AVAILABLE = 'available',
  /** Its day is still to come. */
  NOT_AVAILABLE = 'not_available',
  UNDER_PREPARATION = 'under_preparation',
  EXPIRED = 'expired',
  NO_TASK = 'no_task',
}

export enum TaskCompletionStatus {
  SUCCESS = 'success',
  /** A quiz that wasn't answered right: it can be tried again. */
  FAILED = 'failed',
}

export enum TaskFeedbackOptions {
  TOO_EASY = 'TOO_EASY',
  JUST_RIGHT = 'JUST_RIGHT',
  TOO_HARD = 'TOO_HARD',
}

export enum SeriesRegistrationStatus {
  JOINED = 'JOINED',
  WITHDRAWN = 'WITHDRAWN',
}

/** Whether a series is published. */
export enum SeriesStatus {
  SUBMITTED = 'Submitted',
  LIVE = 'Live',
  EXPIRED = 'Expired',
  DRAFT = 'Draft',
}

export enum SeriesPageTabTypes {
  Overview = 'overview',
  Progress = 'progress',
}
