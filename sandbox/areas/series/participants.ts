// Who takes part in which series, and how far they have come.
import type {ProgrammeItem} from '../../../src/challenges/programmes/programme';
import {ProgrammeState, RegistrationStatus} from '../../../src/challenges/programmes/vocabulary';
import type {SeriesDashboardData, TaskResponseResult} from '../../../src/series/seriesApi';
import {
  ProgressBarTaskStatus,
  TaskCompletionStatus,
  TaskFeedbackOptions,
  TaskStatus,
  TaskType,
} from '../../../src/series/vocabulary';
import {pictureUrl} from '../../calls/pages';
import {DAY_MS, dayOf, daysAfter, midnight, shownDay} from '../../state/calendar';
import {perPerson} from '../../state/perPerson';
import {earn} from '../../state/purse';
import type {Owner, World} from '../../state/types';
import {allSeries, hasBonusPlay, seriesById, type Series} from './catalogue';
import {HARDEST, isWorkout, workoutId, workoutOf} from './content';

export interface Participation {
  status: RegistrationStatus;
  registeredAt: number;
  finished: number;
  /** When the last task was finished: the next one comes on another day. */
  lastFinishedAt?: number;
  /** When the quiz was last answered, but not right. */
  failedAt?: number;
  /** By task: one that is sent again is not paid again. */
  results: Map<string, TaskResponseResult>;
  /** By task, the latest last. A task has one answer, however often it is sent. */
  feedback: Map<string, TaskFeedbackOptions | undefined>;
}

interface Play {
  id: string;
  isUsed: boolean;
  value: number;
}

interface State {
  participations: Map<string, Participation>;
  plays: Play[];
}

const TASK_COINS = 20;
const PLAY_COINS = 50;
/** How long a programme stays among those joined after its end. */
export const KEPT_DAYS = 14;

/** Midnight, so many days from the sandbox's first. */
const startOfDay = (world: World, day: number) => midnight(daysAfter(dayOf(world.startedAt), day));

const beginning = (registeredAt: number, finished = 0, lastFinishedAt?: number): Participation => ({
  status: RegistrationStatus.ACTIVE,
  registeredAt,
  finished,
  lastFinishedAt,
  results: new Map(),
  feedback: new Map(),
});

export const stateOfPerson = perPerson<State>((world, {hasHistory}) => {
  const day = (count: number) => startOfDay(world, count);
  const joined: [string, Participation][] = [
    ['ten-calm-days', beginning(day(-3), 2, day(-1))],
    ['strong-at-home', beginning(day(-4), 4, day(-1))],
    ['autumn-habits', beginning(day(-70), 3, day(-68))],
  ];
  return {participations: new Map(hasHistory ? joined : []), plays: []};
});

export const participationOf = (owner: Owner, seriesId: string): Participation | undefined =>
  stateOfPerson(owner).participations.get(seriesId);

/** Undefined for those who were withdrawn, too. */
function activeIn(owner: Owner, {id}: Series): Participation | undefined {
  const participation = participationOf(owner, id);
  return participation?.status === RegistrationStatus.ACTIVE ? participation : undefined;
}

/** Everybody has a day for each task, from joining on; who joins early, from the first day of the series. */
export function ownDays(owner: Owner, series: Series) {
  const {world} = owner;
  const joinedAt = activeIn(owner, series)?.registeredAt ?? world.now();
  const start = Math.max(startOfDay(world, series.startDay), midnight(dayOf(joinedAt)));
  return {start, end: start + series.tasks.length * DAY_MS - 1};
}

export const registrationOf = (world: World, {startDay, lastStartDay}: Series) => ({
  start: startOfDay(world, startDay - 14),
  end: startOfDay(world, lastStartDay + 1) - 1,
});

/** The person's own days; for others, those on which they can begin. The last one counts. */
export function periodOf(owner: Owner, series: Series) {
  const {world} = owner;
  const {start, end} = activeIn(owner, series)
    ? ownDays(owner, series)
    : {start: startOfDay(world, series.startDay), end: registrationOf(world, series).end};
  const now = world.now();
  const state =
    now < start ? ProgrammeState.NOT_STARTED : now > end ? ProgrammeState.ENDED : ProgrammeState.STARTED;
  return {start, end, state};
}

/** Who was withdrawn begins anew; who takes part goes on. False when it is too late. */
export function join(owner: Owner, series: Series): boolean {
  if (activeIn(owner, series)) return true;
  if (periodOf(owner, series).state === ProgrammeState.ENDED) return false;
  stateOfPerson(owner).participations.set(series.id, beginning(owner.world.now()));
  return true;
}

const isToday = (world: World, at: number | undefined) =>
  at !== undefined && dayOf(at) === dayOf(world.now());

const taskId = (series: Series, position: number) => `${series.id}:${position}`;

/** How hard the next workout is: people begin in the middle, and move on with each answer. */
export const levelOf = ({feedback}: Participation): number =>
  [...feedback.values()].reduce((level, answer) => {
    if (answer === TaskFeedbackOptions.TOO_HARD) return Math.max(0, level - 1);
    return answer === TaskFeedbackOptions.TOO_EASY ? Math.min(HARDEST, level + 1) : level;
  }, 1);

export function dashboardOf(owner: Owner, series: Series, participation: Participation): SeriesDashboardData {
  const {world} = owner;
  const {tasks} = series;
  const {finished, lastFinishedAt, failedAt} = participation;
  const isDone = finished === tasks.length || isToday(world, lastFinishedAt);
  const position = isDone ? finished - 1 : finished;
  const name = tasks[position] ?? '';
  const workout = workoutId(name, levelOf(participation));
  const play = stateOfPerson(owner).plays.find(({isUsed}) => !isUsed);
  const {start, end} = ownDays(owner, series);
  const isOver = world.now() > end;
  const taskStatus = isDone
    ? TaskStatus.COMPLETED
    : isToday(world, failedAt)
      ? TaskStatus.ATTEMPTED
      : TaskStatus.YET_TO_START;
  return {
    taskOfTheDay: {
      id: taskId(series, position),
      sourceTaskName: name,
      ...(isWorkout(name)
        ? {
            sourceTaskType: TaskType.WORKOUT,
            sourceTaskId: workout,
            sourceTaskInformation: workoutOf(world, workout),
          }
        : {
            sourceTaskType: TaskType.QUIZ,
            sourceTaskId: name,
            sourceTaskInformation: {thumbnailImageUrl: pictureUrl(world, series.picture)},
          }),
      taskStatus,
      rewardZestCoins: TASK_COINS,
      feedbackRequired: isWorkout(name),
      sequenceTaskId: String(position),
      sourceStatus: 'Available',
    },
    userProgress: {
      startDate: new Date(start).toISOString(),
      endDate: new Date(end).toISOString(),
      totalTasks: tasks.length,
      finishedTasks: finished,
      tasks: tasks.map((task, index) => ({
        taskType: isWorkout(task) ? TaskType.WORKOUT : TaskType.QUIZ,
        status:
          index < finished
            ? ProgressBarTaskStatus.FINISHED
            : index === finished && !isDone && !isOver
              ? ProgressBarTaskStatus.AVAILABLE
              : ProgressBarTaskStatus.NOT_AVAILABLE,
        hasGameOfChance: hasBonusPlay(index),
      })),
    },
    ...(play && {outstandingGOC: {id: play.id}}),
    ...(finished === 2 && {
      bannerMessage: {title: 'Two tasks done!', message: 'That is how a habit begins.'},
    }),
  };
}

export function finishTask(owner: Owner, id: string, isRight: boolean): TaskResponseResult | undefined {
  const {world} = owner;
  const series = seriesById(id.split(':')[0]);
  const participation = series && activeIn(owner, series);
  if (!participation) return undefined;
  const earlier = participation.results.get(id);
  if (earlier) return earlier;
  const isOpen =
    id === taskId(series, participation.finished) &&
    !isToday(world, participation.lastFinishedAt) &&
    periodOf(owner, series).state === ProgrammeState.STARTED;
  if (!isOpen) return undefined;
  participation.failedAt = isRight ? undefined : world.now();
  if (!isRight) return {zestCoins: 0, taskCompletionStatus: TaskCompletionStatus.FAILED};

  const result: TaskResponseResult = {
    zestCoins: TASK_COINS,
    taskCompletionStatus: TaskCompletionStatus.SUCCESS,
  };
  const {plays} = stateOfPerson(owner);
  if (hasBonusPlay(participation.finished)) {
    result.userGoCAwardId = `play-${plays.length}`;
    plays.push({id: result.userGoCAwardId, isUsed: false, value: PLAY_COINS});
  }
  participation.finished++;
  participation.lastFinishedAt = world.now();
  earn(owner, `${series.name}: task of the day`, TASK_COINS);
  participation.results.set(id, result);
  return result;
}

/** What a play has won. Asked again, it says the same and pays nothing more. */
export function play(owner: Owner, id: string): number | undefined {
  const found = stateOfPerson(owner).plays.find(candidate => candidate.id === id);
  if (found && !found.isUsed) earn(owner, 'Bonus play', found.value);
  if (found) found.isUsed = true;
  return found?.value;
}

/** What is given up wins nothing any more. */
export function discard(owner: Owner, id: string): void {
  const found = stateOfPerson(owner).plays.find(candidate => candidate.id === id);
  if (found && !found.isUsed) Object.assign(found, {isUsed: true, value: 0});
}

/** As the lists of programmes name them, until a while after a person's last day. */
export const seriesProgrammes = (owner: Owner): ProgrammeItem[] =>
  allSeries.flatMap(series => {
    const {id, name, description, icon, picture} = series;
    const {world} = owner;
    const {start, end, state} = periodOf(owner, series);
    const hasRegistered = !!activeIn(owner, series);
    if (world.now() > end + (hasRegistered ? KEPT_DAYS * DAY_MS : 0)) return [];
    const participation = participationOf(owner, id);
    return {
      id,
      type: 'SERIES',
      name,
      description,
      dateRange: `${shownDay(start)} - ${shownDay(end)}`,
      startDate: new Date(start).toISOString(),
      endDate: new Date(end).toISOString(),
      thumbnailImageUrl: pictureUrl(world, icon),
      dashboardImageUrl: pictureUrl(world, picture),
      hasRegistered,
      programmeState: state,
      registrationStatus: participation?.status,
      registeredAt: participation && new Date(participation.registeredAt).toISOString(),
    };
  });
