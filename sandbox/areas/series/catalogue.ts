// The series of the sandbox. Days count from the day on which the sandbox started.
import {ProgrammeState} from '../../../src/challenges/programmes/vocabulary';
import type {SeriesDetailsData, SeriesProgressTask} from '../../../src/series/seriesApi';
import {GAQRequirement, TaskType} from '../../../src/series/vocabulary';
import {pictureUrl} from '../../calls/pages';
import type {World} from '../../state/types';

const DAY_MS = 24 * 60 * 60_000;
const {QUIZ, WORKOUT} = TaskType;

export interface Series {
  id: string;
  name: string;
  description: string;
  eligibility: string;
  startDay: number;
  /** Without one, it goes on for ever. */
  endDay?: number;
  durationDays: number;
  needsDeclaration: boolean;
  tasks: TaskType[];
  icon: string;
  picture: string;
}

const inTurn = (length: number, kinds: TaskType[]) =>
  Array.from({length}, (_, index) => kinds[index % kinds.length] ?? QUIZ);

export const allSeries: readonly Series[] = [
  {
    id: 'ten-calm-days',
    name: 'Ten Calm Days',
    description: 'One small question a day about sleep, breath and rest, and a stretch now and then.',
    eligibility: 'Everybody from 17 years on',
    startDay: -2,
    endDay: 8,
    durationDays: 10,
    needsDeclaration: false,
    tasks: inTurn(10, [QUIZ, QUIZ, QUIZ, WORKOUT]),
    icon: 'icons-sleep-better',
    picture: 'night',
  },
  {
    id: 'strong-at-home',
    name: 'Strong at Home',
    description: 'Short workouts for the living room. They grow with you: tell us how each one felt.',
    eligibility: 'Everybody whose health allows it',
    startDay: -60,
    durationDays: 28,
    needsDeclaration: true,
    tasks: inTurn(12, [WORKOUT]),
    icon: 'icons-stay-active',
    picture: 'strength',
  },
  {
    id: 'fresh-start',
    name: 'Fresh Start',
    description: 'Five days to begin the season with.',
    eligibility: 'Everybody from 17 years on',
    startDay: 9,
    endDay: 30,
    durationDays: 5,
    needsDeclaration: false,
    tasks: inTurn(5, [QUIZ, WORKOUT]),
    icon: 'icons-stay-active',
    picture: 'running-park',
  },
  {
    id: 'autumn-habits',
    name: 'Autumn Habits',
    description: 'What the shorter days are good for.',
    eligibility: 'Everybody from 17 years on',
    startDay: -80,
    endDay: -20,
    durationDays: 14,
    needsDeclaration: false,
    tasks: inTurn(3, [QUIZ]),
    icon: 'icons-sleep-better',
    picture: 'walking-park',
  },
];

export const seriesById = (id?: string) => allSeries.find(series => series.id === id);

const beginnings = new WeakMap<World, number>();

/** An instant so many days from the sandbox's first one, at midnight in Singapore. */
export function dayOf(world: World, day: number): number {
  const beginning = beginnings.get(world) ?? world.now();
  beginnings.set(world, beginning);
  const zone = 8 * 60 * 60_000;
  return Math.floor((beginning + zone) / DAY_MS) * DAY_MS - zone + day * DAY_MS;
}
export const dateOf = (world: World, day: number) => new Date(dayOf(world, day)).toISOString();

export function stateOf(world: World, {startDay, endDay}: Series): ProgrammeState {
  if (world.now() < dayOf(world, startDay)) return ProgrammeState.NOT_STARTED;
  return endDay !== undefined && world.now() >= dayOf(world, endDay)
    ? ProgrammeState.ENDED
    : ProgrammeState.STARTED;
}

export function detailsOf(world: World, series: Series, isFit: boolean): SeriesDetailsData {
  const {name, description, eligibility, startDay, endDay, durationDays, needsDeclaration, picture} = series;
  const end = endDay === undefined ? {} : {seriesEndDate: dateOf(world, endDay)};
  return {
    name,
    description,
    eligibilityDescription: eligibility,
    keyDetails: `<ul><li>A task each day, for <strong>${durationDays} days</strong></li>
<li>Zestcoins for every task that you finish</li><li>Now and then a bonus play</li></ul>
<p>Not sure? <a href="IN_APP_NAVIGATION|HealthDeclaration">Review your health declaration</a> first.</p>`,
    mainBannerImgUrl: pictureUrl(world, picture),
    messageBannerImgUrl: pictureUrl(world, picture),
    phone: '6000 0027',
    email: 'series@people.example.com',
    website: 'https://series.example.com',
    seriesState: stateOf(world, series),
    registrationStartDate: dateOf(world, startDay - 14),
    ...end,
    seriesStartDate: dateOf(world, startDay),
    durationDays,
    gaqRequirement: needsDeclaration ? GAQRequirement.REQUIRED : GAQRequirement.NOT_REQUIRED,
    isUserGaqValid: isFit,
  };
}

/** Every third task brings a play of the game of chance. */
export const hasBonusPlay = (position: number): boolean => position % 3 === 2;

export type TaskKind = SeriesProgressTask['taskType'];
