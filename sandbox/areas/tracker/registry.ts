// Who wears which tracker, as the back end knows it, and what each of somebody's trackers has counted.
import type {ActiveTracker} from '../../../src/tracker/activeTracker';
import type {TrackerRegistration} from '../../../src/tracker/trackerApi';
import {DAY_MS, dayOf} from '../../state/calendar';
import {diaryDay, syncedByItselfUntil, type DiaryDay} from '../../state/diary';
import type {Person} from '../../state/people';
import {perPerson} from '../../state/perPerson';
import type {Owner, World} from '../../state/types';
import {displayNameOf, isSleepSupported} from './models';

type Counts = Pick<DiaryDay, 'steps' | 'moderateMinutes' | 'vigorousMinutes'>;

interface Trackers {
  active?: ActiveTracker;
  /** Issued and not yet in use. */
  waiting?: ActiveTracker;
  /** What they wore before, and until when: it lies in a drawer now. */
  past: (ActiveTracker & {until: number})[];
  /** By day, then by source: somebody may change trackers at noon. */
  counted: Map<string, Map<string, Counts>>;
  /** A fitness app asks its user to log in again. */
  isAuthorisationOver: boolean;
  /** Somebody plays this person, whose phone has ceased to sync by itself. */
  isPlayed?: boolean;
}

const described = (registration: TrackerRegistration): ActiveTracker => ({
  ...registration,
  displayInformation: {name: displayNameOf(registration.model)},
  isSleepSupported: isSleepSupported(registration.model),
  // Whoever logs in there allows everything.
  ...(registration.model === 'Fitbit' && {grantedScopes: ['activity', 'heartrate', 'sleep']}),
});

const agencyTracker = (model: string, name: string): ActiveTracker =>
  described({deviceId: name.slice(-4), type: 'MVLTracker', name, model});

const app = (model: string, deviceId: string): ActiveTracker =>
  described({deviceId, type: 'FitnessApp', name: displayNameOf(model), model});

/** Whoever isn't here and has a history wears a tracker like Amara's. */
const firstTrackers: Record<string, ActiveTracker> = {
  amara: agencyTracker('RUDIV3', 'RUDIV3_4102'),
  // An update waits for this one.
  mei: agencyTracker('RUDIV3', 'RUDIV3_7075'),
  tan: agencyTracker('1963', '1963-2124'),
  irma: app('Fitbit', 'irma-at-fitbit'),
};

const keptOf = perPerson<Trackers>((world, person) => {
  const first =
    firstTrackers[person.id] ?? agencyTracker('RUDIV3', `RUDIV3_${person.mobileNumber.slice(-4)}`);
  return {
    ...(person.hasHistory && {
      active: {
        ...first,
        registeredAt: new Date(world.now() - 200 * DAY_MS).toISOString(),
        lastSyncedAt: new Date(world.now() - 10 * 60_000).toISOString(),
        deviceIndex: 0,
        ...(first.type === 'MVLTracker' && {warrantyDate: '31 Dec 2027'}),
      },
    }),
    ...(person.hasNewTracker && {
      waiting: {...agencyTracker('RUDIV4', 'RUDIV4_9001'), warrantyDate: '30 Nov 2028'},
    }),
    past: [],
    counted: new Map(),
    isAuthorisationOver: false,
  };
});

export function trackersOf(owner: Owner): Trackers {
  const trackers = keptOf(owner);
  const synced = syncedByItselfUntil(owner);
  if (!trackers.isPlayed && trackers.active && synced > owner.world.startedAt)
    trackers.active.lastSyncedAt = new Date(synced).toISOString();
  trackers.isPlayed = !!owner.person.playedSince;
  return trackers;
}

/** How the ids of accounts end whose users aren't among the people of this sandbox. */
export const SOMEBODY_ELSES = '-of-somebody-else';

export const isInUse = (world: World, deviceId: string, except?: Person): boolean =>
  deviceId.endsWith(SOMEBODY_ELSES) ||
  [...world.people.values()].some(
    person => person !== except && trackersOf({world, person}).active?.deviceId === deviceId,
  );

/**
 * Whoever registers their source once more goes on with it. The last sync of another one before goes with the new one,
 * until that has one of its own.
 */
export function register(owner: Owner, {deviceId, type, name, model}: TrackerRegistration): ActiveTracker {
  const trackers = trackersOf(owner);
  const {active, waiting} = trackers;
  const now = owner.world.now();
  const registered = described({deviceId, type, name, model});
  if (active?.deviceId === deviceId) return (trackers.active = {...active, ...registered});
  if (active) {
    countedOn(owner, dayOf(now));
    trackers.past.push({...active, until: now});
  }
  trackers.active = {
    ...registered,
    registeredAt: new Date(now).toISOString(),
    deviceIndex: active ? (active.deviceIndex ?? 0) + 1 : 0,
    ...(active?.lastSyncedAt && {lastSyncedAt: active.lastSyncedAt}),
    ...(waiting?.deviceId === deviceId && {warrantyDate: waiting.warrantyDate}),
  };
  if (waiting?.deviceId === deviceId) delete trackers.waiting;
  return trackers.active;
}

/** When somebody had this tracker on their wrist. */
export function timesWorn(owner: Owner, name?: string): {from: number; until: number}[] {
  const {active, past} = trackersOf(owner);
  return [...past, ...(active ? [{...active, until: Infinity}] : [])]
    .filter(tracker => tracker.name === name)
    .map(({registeredAt = '', until}) => ({from: Date.parse(registeredAt) || 0, until}));
}

/** By name: a new phone's Apple Health has a new id and the old one's steps. */
const sourceOf = ({active}: Trackers): string => active?.name ?? '';

/** What the diary knows of a day before its first upload was counted by the tracker of that time. */
function countedOn(owner: Owner, day: string): Map<string, Counts> {
  const trackers = trackersOf(owner);
  const {counted} = trackers;
  const known = counted.get(day);
  if (known) return known;
  const {steps, moderateMinutes, vigorousMinutes} = diaryDay(owner, day);
  const first = new Map([[sourceOf(trackers), {steps, moderateMinutes, vigorousMinutes}]]);
  counted.set(day, first);
  return first;
}

/** Gives the day's total of all trackers. What the active one sends again takes the place of what it sent before. */
export function countUpload(owner: Owner, day: string, counts: Partial<Counts>): Counts {
  const ofDay = countedOn(owner, day);
  const source = sourceOf(trackersOf(owner));
  const nothing: Counts = {steps: 0, moderateMinutes: 0, vigorousMinutes: 0};
  ofDay.set(source, {...nothing, ...ofDay.get(source), ...counts});
  return [...ofDay.values()].reduce((total, one) => ({
    steps: total.steps + one.steps,
    moderateMinutes: total.moderateMinutes + one.moderateMinutes,
    vigorousMinutes: total.vigorousMinutes + one.vigorousMinutes,
  }));
}

export function markSynced(owner: Owner, unixSeconds = owner.world.now() / 1000): string {
  const lastSyncedAt = new Date(unixSeconds * 1000).toISOString();
  const {active} = trackersOf(owner);
  if (active) active.lastSyncedAt = lastSyncedAt;
  return lastSyncedAt;
}
