// What the series screens hand one another: today's task, and the series that it belongs to.
import type {QuizRecord} from './quiz/quizApi';
import type {SeriesDashboardData, SeriesTaskOfTheDay, SeriesUserProgress} from './seriesApi';
import {TaskType, type TaskStatus} from './vocabulary';
import {workoutDetailsOf, type IntensityLevelDetails, type WorkoutDetails} from './workout/workoutApi';

/**
 * All of these are optional because workout details can arrive before any task is known; the
 * reducer then builds a task from a type and details alone.
 */
interface TaskFields {
  userTaskId?: string;
  sourceTaskId?: string;
  sourceTaskName?: string;
  taskStatus?: TaskStatus;
  rewardZestCoins?: number;
  /** Of a finished workout. */
  feedbackRequired?: boolean;
}
/**
 * The type decides the shape of the details: once it is checked to be WORKOUT, the details are
 * certain to be there, while for another type they may be undefined.
 */
export type TodayTask = TaskFields &
  (
    | {type: TaskType.WORKOUT; details: WorkoutDetails}
    | {type: Exclude<TaskType, TaskType.WORKOUT>; details?: QuizRecord}
  );

export interface SeriesContextState {
  todayTask: TodayTask | null;
  /** Of the series opened last: quizzes and workouts lead back to it. */
  seriesDetails: {seriesId: string; seriesName?: string} | null;
  userProgress: SeriesUserProgress | null;
  /** Everything is done, or the series' time is over. */
  seriesCompleted: boolean;
  /** The last answer had no task of the day. */
  isTaskUnderPreparation: boolean;
}

/**
 * BEGIN_AFRESH hands out this same object again, so it must never be changed in place.
 */
export const initialSeriesState: SeriesContextState = {
  todayTask: null,
  seriesDetails: null,
  userProgress: null,
  seriesCompleted: false,
  isTaskUnderPreparation: false,
};

export type SeriesAction =
  | {type: 'SET_SERIES_DASHBOARD'; payload: SeriesDashboardData}
  | {type: 'SET_WORKOUT_DETAILS'; payload: IntensityLevelDetails}
  | {type: 'SET_SERIES_DETAILS'; payload: NonNullable<SeriesContextState['seriesDetails']>}
  | {type: 'SET_SERIES_COMPLETED'; payload: boolean}
  | {type: 'CLEAR_USER_PROGRESS'}
  | {type: 'CLEAR_TODAY_TASK'}
  | {type: 'BEGIN_AFRESH'};

export function seriesReducer(state: SeriesContextState, action: SeriesAction): SeriesContextState {
  switch (action.type) {
    case 'SET_SERIES_DASHBOARD': {
      // The default replaces undefined but not null; either way the state ends up with null when
      // there is no progress.
      const {taskOfTheDay, userProgress = null} = action.payload;
      // A missing, null or empty task of the day gives null here, and the flag below is derived
      // from that, so one answer sets both together.
      const todayTask = isTask(taskOfTheDay) ? todayTaskOf(taskOfTheDay) : null;
      return {...state, todayTask, userProgress, isTaskUnderPreparation: !todayTask};
    }
    case 'SET_WORKOUT_DETAILS': {
      const details = workoutDetailsOf(action.payload);
      // Fields of the task already held, such as userTaskId and taskStatus, survive; the type and
      // the details are replaced. Spreading a null task adds nothing and doesn't throw.
      return {...state, todayTask: {...state.todayTask, type: TaskType.WORKOUT, details}};
    }
    case 'SET_SERIES_DETAILS':
      return {...state, seriesDetails: action.payload};
    case 'SET_SERIES_COMPLETED':
      return {...state, seriesCompleted: action.payload};
    case 'CLEAR_USER_PROGRESS':
      return {...state, userProgress: null};
    case 'CLEAR_TODAY_TASK':
      // A null task with the flag down means that none has been loaded, as in the initial state. A
      // dashboard without a task leaves the flag up instead.
      return {...state, todayTask: null, isTaskUnderPreparation: false};
    case 'BEGIN_AFRESH':
      return initialSeriesState;
  }
}

/**
 * The first check has to come first, since Object.keys throws on null and undefined. The second
 * turns away the empty object that stands for a task in preparation.
 */
const isTask = (task: SeriesDashboardData['taskOfTheDay']): task is SeriesTaskOfTheDay =>
  !!task && Object.keys(task).length > 0;

function todayTaskOf(task: SeriesTaskOfTheDay): TodayTask {
  const {id, sourceTaskId, sourceTaskName, taskStatus, rewardZestCoins, feedbackRequired} = task;
  const fields = {
    userTaskId: id,
    sourceTaskId,
    sourceTaskName,
    taskStatus,
    rewardZestCoins,
    feedbackRequired,
  };
  const {sourceTaskType: type, sourceTaskInformation} = task;
  // The compiler can't link sourceTaskType to the shape of sourceTaskInformation, so the casts
  // rely on the back end sending the two in agreement.
  return type === TaskType.WORKOUT
    ? {...fields, type, details: workoutDetailsOf(sourceTaskInformation as IntensityLevelDetails)}
    : {...fields, type, details: sourceTaskInformation as QuizRecord};
}

/** Nothing while today's task is no workout. */
export const workoutOf = (task: TodayTask | null): WorkoutDetails | undefined =>
  task?.type === TaskType.WORKOUT ? task.details : undefined;
