// Who takes part in which series, and how far they have come.
import type {ProgrammeItem} from '../../../src/challenges/programmes/programme';
import {ProgrammeState, RegistrationStatus} from '../../../src/challenges/programmes/vocabulary';
import type {SeriesDashboardData, TaskResponseResult} from '../../../src/series/seriesApi';
import {
  ProgressBarTaskStatus,
  TaskCompletionStatus,
  TaskStatus,
  TaskType,
} from '../../../src/series/vocabulary';
import {pictureUrl} from '../../calls/pages';
import {shownDay} from '../../state/calendar';
import {perPerson} from '../../state/perPerson';
import type {Person} from '../../state/people';
import {earn} from '../../state/purse';
import type {World} from '../../state/types';
import {allSeries, dateOf, dayOf, hasBonusPlay, stateOf, type Series} from './catalogue';
import {QUIZ_NAMES, workoutOf} from './content';

export interface Owner {
  world: World;
  person: Person;
}

export interface Participation {
  status: RegistrationStatus;
  registeredAt: number;
  finished: number;
  /** When the last task was finished: the next one comes on another day. */
  lastFinishedAt?: number;
  /** When the quiz was last answered, but not right: it comes again on another day. */
  failedAt?: number;
  /** By task: one that is sent again is not paid again. */
  results?: Map<string, TaskResponseResult>;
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

export const TASK_COINS = 20;
const PLAY_COINS = 50;

export const stateOfPerson = perPerson<State>((world, {hasHistory}) => {
  const active = {status: RegistrationStatus.ACTIVE};
  const yesterday = dayOf(world, -1);
  const joined: [string, Participation][] = [
    ['ten-calm-days', {...active, registeredAt: dayOf(world, -3), finished: 2, lastFinishedAt: yesterday}],
    ['strong-at-home', {...active, registeredAt: dayOf(world, -9), finished: 4, lastFinishedAt: yesterday}],
    [
      'autumn-habits',
      {...active, registeredAt: dayOf(world, -70), finished: 3, lastFinishedAt: dayOf(world, -60)},
    ],
  ];
  return {participations: new Map(hasHistory ? joined : []), plays: []};
});

export const participationOf = (owner: Owner, seriesId: string): Participation | undefined =>
  stateOfPerson(owner).participations.get(seriesId);

/** Who was withdrawn begins anew; who takes part goes on. */
export function join(owner: Owner, {id}: Series): void {
  if (participationOf(owner, id)?.status === RegistrationStatus.ACTIVE) return;
  stateOfPerson(owner).participations.set(id, {
    status: RegistrationStatus.ACTIVE,
    registeredAt: owner.world.now(),
    finished: 0,
  });
}

const singaporeDay = (at: number) => Math.floor((at + 8 * 3_600_000) / 86_400_000);

const isToday = (world: World, at: number | undefined) =>
  at !== undefined && singaporeDay(at) === singaporeDay(world.now());

const taskId = (series: Series, position: number) => `${series.id}:${position}`;

export function dashboardOf(owner: Owner, series: Series, participation: Participation): SeriesDashboardData {
  const {world} = owner;
  const {tasks} = series;
  const {finished, lastFinishedAt, failedAt, registeredAt} = participation;
  const isDone = finished === tasks.length || isToday(world, lastFinishedAt);
  const position = isDone ? finished - 1 : finished;
  const type = tasks[position] ?? TaskType.QUIZ;
  const quiz = position % QUIZ_NAMES.length;
  const play = stateOfPerson(owner).plays.find(({isUsed}) => !isUsed);
  const taskStatus = isDone
    ? TaskStatus.COMPLETED
    : isToday(world, failedAt)
      ? TaskStatus.ATTEMPTED
      : TaskStatus.YET_TO_START;
  return {
    taskOfTheDay: {
      id: taskId(series, position),
      sourceTaskType: type,
      sourceTaskId: type === TaskType.QUIZ ? `quiz-${quiz}` : 'living-room',
      sourceTaskName: type === TaskType.QUIZ ? (QUIZ_NAMES[quiz] ?? '') : 'Three moves for the living room',
      sourceTaskInformation:
        type === TaskType.QUIZ ? {thumbnailImageUrl: pictureUrl(world, series.picture)} : workoutOf(world),
      taskStatus,
      rewardZestCoins: TASK_COINS,
      feedbackRequired: type === TaskType.WORKOUT,
      sequenceTaskId: String(position),
      sourceStatus: 'Available',
    },
    userProgress: {
      startDate: new Date(registeredAt).toISOString(),
      endDate: new Date(registeredAt + series.durationDays * 86_400_000).toISOString(),
      totalTasks: tasks.length,
      finishedTasks: finished,
      tasks: tasks.map((taskType, index) => ({
        taskType,
        status:
          index < finished
            ? ProgressBarTaskStatus.FINISHED
            : index === finished && !isDone
              ? ProgressBarTaskStatus.AVAILABLE
              : ProgressBarTaskStatus.NOT_AVAILABLE,
        hasGameOfChance: hasBonusPlay(index),
      })),
    },
    ...(play && {outstandingGOC: {id: play.id}}),
    ...(finished === 2 && {
      bannerMessage: {title: 'Two days in!', message: 'Most people sleep better from the third day on.'},
    }),
  };
}

export function finishTask(owner: Owner, id: string, isRight: boolean): TaskResponseResult | undefined {
  const {participations, plays} = stateOfPerson(owner);
  const series = allSeries.find(candidate => id.startsWith(`${candidate.id}:`));
  const participation = series && participations.get(series.id);
  const earlier = participation?.results?.get(id);
  if (earlier) return earlier;
  if (!series || participation?.finished !== Number(id.split(':')[1])) return undefined;
  participation.failedAt = isRight ? undefined : owner.world.now();
  if (!isRight) return {zestCoins: 0, taskCompletionStatus: TaskCompletionStatus.FAILED};

  const result: TaskResponseResult = {
    zestCoins: TASK_COINS,
    taskCompletionStatus: TaskCompletionStatus.SUCCESS,
  };
  if (hasBonusPlay(participation.finished)) {
    result.userGoCAwardId = `play-${plays.length}`;
    plays.push({id: result.userGoCAwardId, isUsed: false, value: PLAY_COINS});
  }
  participation.finished++;
  participation.lastFinishedAt = owner.world.now();
  earn(owner, `${series.name}: task of the day`, TASK_COINS);
  (participation.results ??= new Map()).set(id, result);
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

/** As the lists of programmes name the series that go on or are still to come. */
export const seriesProgrammes = (owner: Owner): ProgrammeItem[] =>
  allSeries.flatMap(series => {
    const {id, name, description, startDay, endDay, icon, picture} = series;
    const {world} = owner;
    const programmeState = stateOf(world, series);
    if (programmeState === ProgrammeState.ENDED) return [];
    const participation = participationOf(owner, id);
    const startDate = dateOf(world, startDay);
    const endDate = endDay === undefined ? undefined : dateOf(world, endDay);
    return {
      id,
      type: 'SERIES',
      name,
      description,
      dateRange: endDate
        ? [startDate, endDate].map(date => shownDay(Date.parse(date))).join(' - ')
        : 'Always on',
      startDate,
      endDate,
      thumbnailImageUrl: pictureUrl(world, icon),
      dashboardImageUrl: pictureUrl(world, picture),
      hasRegistered: participation?.status === RegistrationStatus.ACTIVE,
      programmeState,
      registrationStatus: participation?.status,
      registeredAt: participation && new Date(participation.registeredAt).toISOString(),
    };
  });
