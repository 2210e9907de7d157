// The upload of what a tracker or the phone has counted: it goes into the person's diary.
import type {ActivitySyncResponse} from '../../src/tracker/sync/syncApi';
import {signedIn, type Handlers, type SignedInCall} from '../calls/calls';
import {openEnvelope} from '../calls/envelope';
import {ok, refuse} from '../calls/http';
import {dayOf, daysAfter, midnight} from '../state/calendar';
import {activeMinutes, diaryDay, diaryDays, sleepHours, writeDay, type DiaryDay} from '../state/diary';
import {earnOnce} from '../state/purse';
import type {Owner, Slots} from '../state/types';
import {earnedOn} from './earning';
import {countUpload, markSynced} from './tracker/registry';

/** Days are "DD/MM/YYYY", times ISO 8601. Vigorous minutes are part of the active ones. */
export interface Upload {
  /** When it was begun, in Unix seconds: what was counted later is still to come, however long this was on its way. */
  date?: number;
  steps?: {stepDate: string; stepCount: number}[];
  mvpa?: {mvpaDate: string; mvpa: number}[];
  vigorousMvpa?: {mvpaDate: string; vigorousMvpa: number}[];
  rawSleepSessions?: {startTime: string; endTime: string}[];
}

const turned = (day: string, from: string, to: string) => day.split(from).reverse().join(to);
const fromUpload = (day: string) => turned(day, '/', '-');
const toAnswer = (day: string) => turned(day, '-', '/');

function payFor(owner: Owner, day: string, at?: number): void {
  for (const {what, reason, zestCoins} of earnedOn(owner, day)) earnOnce(owner, what, reason, zestCoins, at);
}

export const slots: Slots = {
  firstLogin(owner) {
    const [first, now] = [dayOf(owner.world.startedAt), owner.world.now()];
    for (const {day} of diaryDays(owner, first, dayOf(now)))
      payFor(owner, day, Math.min(now, midnight(daysAfter(day, 1)) - 1));
  },
};

/** Gives the days that the upload told of, the oldest first. */
function writeUpload(call: SignedInCall, {steps, mvpa, vigorousMvpa, rawSleepSessions}: Upload): string[] {
  const days = new Map<string, Partial<DiaryDay>>();
  const of = (day: string) => days.get(day) ?? days.set(day, {}).get(day)!;

  for (const {stepDate, stepCount} of steps ?? []) of(fromUpload(stepDate)).steps = stepCount;
  const vigorous = new Map(vigorousMvpa?.map(({mvpaDate, vigorousMvpa}) => [mvpaDate, vigorousMvpa]));
  for (const {mvpaDate, mvpa: minutes} of mvpa ?? []) {
    const vigorousMinutes = vigorous.get(mvpaDate) ?? 0;
    Object.assign(of(fromUpload(mvpaDate)), {vigorousMinutes, moderateMinutes: minutes - vigorousMinutes});
  }
  for (const {startTime, endTime} of rawSleepSessions ?? []) {
    const session = {start: Date.parse(startTime), end: Date.parse(endTime)};
    // A night belongs to the day on which one wakes up.
    const day = of(dayOf(session.end));
    day.sleep = [...(day.sleep ?? []), session];
  }
  for (const [day, {sleep, ...counts}] of days)
    writeDay(call, day, {...countUpload(call, day, counts), ...(sleep && {sleep})});
  for (const day of [...days.keys()].sort()) payFor(call, day);
  return [...days.keys()].sort();
}

/** Writes the diary and gives the answer that tells what stands there now. */
export function takeUpload(call: SignedInCall, upload: Upload) {
  const {zestCoins} = call.person;
  const days = writeUpload(call, upload).map(day => ({date: toAnswer(day), ...diaryDay(call, day)}));
  const data: ActivitySyncResponse = {
    steps: days.map(({date, steps}) => ({stepDate: date, stepCount: steps})),
    mvpa: days.map(day => ({
      mvpaDate: day.date,
      mvpa: activeMinutes(day),
      vigorousMvpa: day.vigorousMinutes,
    })),
    sleepDuration: sleepHours(diaryDay(call)),
    lastSyncedAt: markSynced(call, upload.date),
    // It shows the balance.
    forceRefreshDashboard: call.person.zestCoins !== zestCoins,
  };
  return ok({data});
}

export const activityHandlers: Handlers = {
  'POST /sync-activities': signedIn(call => {
    const upload = openEnvelope<Upload>(call.request.body);
    return upload ? takeUpload(call, upload) : refuse({message: 'The signature does not fit the data'});
  }),
};
