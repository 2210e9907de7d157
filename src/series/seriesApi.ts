// Series: programmes of daily tasks that a user joins for some time. Dates are ISO texts.
import {itemsWith, needItems, needRecord, recordWith} from '../api/answers';
import {InternalServerError} from '../api/errors';
import {client, harmlessly} from '../api/httpClient';
import type {ProgrammeState, RegistrationStatus} from '../challenges/programmes/vocabulary';
import {
  ProgressBarTaskStatus,
  type SeriesRegistrationStatus,
  type SeriesStatus,
  type TaskCompletionStatus,
  type TaskFeedbackOptions,
  type TaskStatus,
  type TaskType,
} from './vocabulary';
import type {QuizRecord} from './quiz/quizApi';
import type {IntensityLevelDetails} from './workout/workoutApi';

export interface SeriesDetailsData {
  name: string;
  description?: string;
  eligibilityDescription?: string;
  /** HTML. */
  keyDetails?: string;
  mainBannerImgUrl?: string;
  /** Behind the messages of "My Progress". */
  messageBannerImgUrl?: string;
  phone?: string;
  email?: string;
  website?: string;
  seriesState: ProgrammeState;
  registrationStartDate: string;
  /** Without an end, people can always join. */
  registrationEndDate?: string;
  seriesStartDate: string;
  seriesEndDate?: string;
  /** How long each participant has. */
  durationDays: number;
  gaqRequirement: string;
  /** The user's health declaration allows taking part. */
  isUserGaqValid: boolean;
}

export interface SeriesTaskOfTheDay {
  /** The task of this user; its content has an identifier of its own. */
  id: string;
  sourceTaskType: TaskType;
  sourceTaskId: string;
  sourceTaskName: string;
  sourceTaskInformation?: QuizRecord | IntensityLevelDetails;
  taskStatus: TaskStatus;
  rewardZestCoins?: number;
  feedbackRequired?: boolean;
  sequenceTaskId?: string;
  sourceStatus?: string;
}

export interface SeriesProgressTask {
  taskType: TaskType;
  status: ProgressBarTaskStatus;
  /** Finishing it gives a play of the game of chance. */
  hasGameOfChance?: boolean;
}

export interface SeriesUserProgress {
  startDate: string;
  endDate: string;
  totalTasks: number;
  finishedTasks: number;
  tasks: SeriesProgressTask[];
}

export interface SeriesBannerMessage {
  title?: string;
  message?: string;
}

export interface SeriesDashboardData {
  /** Missing, or without fields, while it is being prepared. */
  taskOfTheDay?: SeriesTaskOfTheDay | Record<string, never> | null;
  userProgress?: SeriesUserProgress | null;
  /** A play that has been won and not been used. */
  outstandingGOC?: {id: string} | null;
  bannerMessage?: SeriesBannerMessage | null;
}

export interface SeriesLinkDetails {
  seriesId: string;
  seriesName: string;
  seriesStatus: SeriesStatus;
  programmeState: ProgrammeState;
  hasRegistered: boolean;
  registrationStatus?: RegistrationStatus;
  registeredAt?: string;
  isEligible: boolean;
  startDate: string;
}

export interface TaskResponseRequest {
  /** The user's task. */
  taskId: string;
  response: {
    sourceTaskId: string;
    taskType: TaskType;
    /** The answers of a quiz. */
    sourceTaskUserResponse?: Record<string, unknown>;
  };
}

export interface TaskResponseResult {
  zestCoins?: number;
  taskCompletionStatus: TaskCompletionStatus;
  /** A play of the game of chance has been won. */
  userGoCAwardId?: string;
}

export interface FeedbackOption {
  id: string;
  value: TaskFeedbackOptions;
  label: string;
}

export interface FeedbackRequest {
  taskId: string;
  feedbackOptionId: string;
}

export interface FeedbackResult {
  /** The workouts can't get easier, or harder. */
  userBlockPosition?: 'FIRST_BLOCK' | 'LAST_BLOCK';
  /** The user has found several workouts in a row too hard. */
  consecutiveFeedbackHard?: boolean;
}

/** A page that was opened without a series asks for none: "/series/" would mean all of them. */
function pathOf(seriesId: string): string {
  if (!seriesId) throw new InternalServerError('No series is named');
  return `/series/${encodeURIComponent(seriesId)}`;
}
const taskPath = (taskId: string) => `/series/user-tasks/${encodeURIComponent(taskId)}`;

export const seriesApi = {
  register: (seriesId: string) => harmlessly().post<unknown>(`${pathOf(seriesId)}/register`, {}),

  fetchSeriesDetails: (seriesId: string) =>
    client().get<SeriesDetailsData>(pathOf(seriesId)).then(needRecord('name')),

  async getSeriesDashboard(seriesId: string) {
    const {data} = await client()
      .get<SeriesDashboardData>(`${pathOf(seriesId)}/dashboard`)
      .then(needRecord());
    const progress = recordWith(data.userProgress, 'startDate', 'endDate');
    const tasks = itemsWith(progress?.tasks, 'status');
    const finished = tasks.filter(({status}) => status === ProgressBarTaskStatus.FINISHED);
    const userProgress = progress && {
      ...progress,
      tasks,
      finishedTasks: progress.finishedTasks ?? finished.length,
    };
    return {data: {...data, userProgress}};
  },

  getRegistrationStatus: (seriesId: string) =>
    client()
      .get<{status: SeriesRegistrationStatus}>(
        `/series/registration-status?seriesId=${encodeURIComponent(seriesId)}`,
      )
      .then(needRecord('status')),

  /** What a link to a series needs to know, about the series and the user. */
  getSeriesDeepLinkDetails: (seriesId: string) =>
    client()
      .get<SeriesLinkDetails>(`${pathOf(seriesId)}/scan`)
      .then(needRecord('seriesId')),

  submitTaskResponse: ({taskId, response}: TaskResponseRequest) =>
    harmlessly().put<TaskResponseResult>(taskPath(taskId), response).then(needRecord()),

  getFeedbackOptions: () =>
    client().get<FeedbackOption[]>('/series/feedback-options').then(needItems('id', 'label')),

  submitFeedback: (feedback: FeedbackRequest) =>
    harmlessly().patch<FeedbackResult | null>(`${taskPath(feedback.taskId)}/feedback`, feedback),
};
