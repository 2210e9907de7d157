// The trackers themselves. They walk whether anybody looks or not, and keep what they have counted.
import type {ActiveTracker} from '../../../src/tracker/activeTracker';
import {dayOf, daysAfter, midnight} from '../../state/calendar';
import {diaryDay, type SleepSession} from '../../state/diary';
import type {World} from '../../state/types';
import {latestFirmwareOf, models} from './models';
import {timesWorn, toldOn, trackersOf, type Counts, type Owner} from './registry';

export interface Device {
  /** Its Bluetooth name. */
  name: string;
  model: string;
  firmwareVersion: string;
  isNear: boolean;
  battery: {percent: number; at: number};
  /** Milliseconds; while it is paired, its clock shows the passcode. Undefined: it has lost the time. */
  clockAhead: number | undefined;
  /** When this sandbox began to watch it. */
  since: number;
  /** Of the first day, before that. */
  countedBefore: Counts;
  /** Walked on request, by day. */
  extraSteps: Map<string, number>;
  wearer?: Owner;
  /** Somebody has taken it in the shop, so the panel shows its face. */
  isInHand?: boolean;
  updateProgress?: number;
}

const HOUR_MS = 60 * 60_000;
const HOURS_PER_CHARGE = 240;
const FULL = 86;
const MEI_WAITS_FOR_AN_UPDATE = 'RUDIV3_7075';
const APP = 'app';
/** Nobody's yet. */
const inTheShop = ['RUDIV4_3311', 'RUDIV4_5820', 'RUDIV3_2290', '1963-0417', '2228-6602'];

const nothingCounted: Counts = {steps: 0, moderateMinutes: 0, vigorousMinutes: 0};

/** Steps of each hour from midnight on. */
const DAY_OF_STEPS = [
  0, 0, 0, 0, 0, 100, 500, 1100, 800, 400, 350, 400, 900, 600, 350, 300, 400, 700, 1200, 1100, 700, 350, 100,
  0,
];

const modelOf = (name: string): string =>
  Object.entries(models).find(([, {prefix}]) => name.startsWith(prefix))?.[0] ?? name;

const toldBy = ({name, wearer}: Pick<Device, 'name' | 'wearer'>, day: string): Counts =>
  (wearer && toldOn(wearer, day, name === APP ? undefined : name)) ?? nothingCounted;

function makeDevice(world: World, name: string, wearer?: Owner): Device {
  const model = modelOf(name);
  const now = world.now();
  return {
    name,
    model,
    firmwareVersion: name === MEI_WAITS_FOR_AN_UPDATE ? '1.0.2' : (models[model]?.firmware ?? '1.0.0'),
    isNear: true,
    battery: {percent: FULL, at: now},
    clockAhead: 0,
    since: now,
    countedBefore: toldBy({name, wearer}, dayOf(now)),
    extraSteps: new Map(),
    wearer,
  };
}

const devices = new WeakMap<World, Map<string, Device>>();

function keptDevice(world: World, key: string, make: () => Device): Device {
  const known = devices.get(world) ?? new Map<string, Device>();
  devices.set(world, known);
  const device = known.get(key) ?? make();
  known.set(key, device);
  return device;
}

const isAgencyTracker = (tracker?: ActiveTracker) => tracker?.type === 'MVLTracker';

/** The agency's trackers and whose they are. Those that lie in a drawer come last: somebody else may have them now. */
function ownedTrackers(world: World): {name: string; wearer: Owner}[] {
  const owners = [...world.people.values()].map(person => ({world, person}));
  const namesOf = (select: (trackers: ReturnType<typeof trackersOf>) => (ActiveTracker | undefined)[]) =>
    owners.flatMap(wearer =>
      select(trackersOf(wearer)).flatMap(tracker =>
        tracker && isAgencyTracker(tracker) ? {name: tracker.name, wearer} : [],
      ),
    );
  return [...namesOf(({active, waiting}) => [active, waiting]), ...namesOf(({past}) => past)];
}

/** Undefined for a name that no tracker has. */
export function deviceCalled(world: World, name: string): Device | undefined {
  const wearer = ownedTrackers(world).find(tracker => tracker.name === name)?.wearer;
  if (!wearer && !inTheShop.includes(name) && !devices.get(world)?.has(name)) return undefined;
  const device = keptDevice(world, name, () => makeDevice(world, name, wearer));
  device.wearer = wearer;
  return device;
}

/** A fitness app or health platform: each of its users has one, and each app its own. */
export const appOf = (owner: Owner): Device =>
  keptDevice(owner.world, `${trackersOf(owner).active?.model} of ${owner.person.id}`, () =>
    makeDevice(owner.world, APP, owner),
  );

/** What somebody has registered under this name: it holds the source's own. */
export function platformCalled(world: World, model: string, name: string): Device | undefined {
  const person = [...world.people.values()].find(one => {
    const {active} = trackersOf({world, person: one});
    return active?.model === model && [active.deviceId, ...active.name.split(',')].includes(name);
  });
  return person && appOf({world, person});
}

/** Everybody's, and those in the shop. */
export function devicesAround(world: World): Device[] {
  const names = new Set([...ownedTrackers(world).map(({name}) => name), ...inTheShop]);
  return [...names].flatMap(name => deviceCalled(world, name) ?? []);
}

/** Does an update wait for what they wear? */
export function isUpdateDue({world, person}: Owner): boolean {
  const {active} = trackersOf({world, person});
  const device = isAgencyTracker(active) && deviceCalled(world, active!.name);
  return !!device && latestFirmwareOf(world, device.model)?.version !== device.firmwareVersion;
}

export function batteryOf({battery}: Device, now: number): number {
  const used = ((now - battery.at) / HOUR_MS / HOURS_PER_CHARGE) * 100;
  return Math.max(1, Math.round(battery.percent - used));
}

function stepsBetween(from: number, to: number): number {
  let steps = 0;
  for (let hour = from; hour < to; hour += HOUR_MS) {
    const ofDay = Math.floor((hour - midnight(dayOf(hour))) / HOUR_MS);
    steps += DAY_OF_STEPS[ofDay]! * Math.min(1, (to - hour) / HOUR_MS);
  }
  return Math.floor(steps);
}

/** A tracker that nobody wears lies still, however long somebody looks at it. */
function walkedWith({name, wearer}: Device, from: number, to: number): number {
  if (name === APP) return stepsBetween(from, to);
  const worn = wearer ? timesWorn(wearer, name) : [];
  return worn.reduce(
    (steps, time) => steps + stepsBetween(Math.max(from, time.from), Math.min(to, time.until)),
    0,
  );
}

export function countedOn(device: Device, day: string, now: number): Device['countedBefore'] {
  const {countedBefore, extraSteps} = device;
  const firstDay = dayOf(device.since);
  if (day < firstDay) return toldBy(device, day);
  const start = Math.max(device.since, midnight(day));
  const end = Math.min(now, midnight(daysAfter(day, 1)));
  const walked = walkedWith(device, start, end) + (extraSteps.get(day) ?? 0);
  const before = day === firstDay ? countedBefore : nothingCounted;
  return {
    steps: before.steps + walked,
    moderateMinutes: before.moderateMinutes + Math.floor(walked / 600),
    vigorousMinutes: before.vigorousMinutes + Math.floor(walked / 2500),
  };
}

const MOST_DAYS = 30;

/** From the last sync's day on, the oldest first: the back end replaces whole days. */
export function daysSince(lastSyncedAt = '', now: number): string[] {
  const first = dayOf(Math.min(Date.parse(lastSyncedAt) || now, now));
  const days = Array.from({length: MOST_DAYS}, (_, ago) => daysAfter(dayOf(now), -ago));
  return days.filter(day => day >= first).reverse();
}

/** As the phone's tracker manager hands it to the app. */
export function countsSince(device: Device, lastSyncedAt: string | undefined, now: number) {
  const days = daysSince(lastSyncedAt, now).map(day => ({
    date: day.split('-').reverse().join('/'),
    ...countedOn(device, day, now),
  }));
  return {
    steps: days.map(({date, steps}) => ({stepDate: date, stepCount: steps})),
    mvpas: days.map(({date, moderateMinutes, vigorousMinutes}) => ({
      mvpaDate: date,
      mvpa: moderateMinutes + vigorousMinutes,
    })),
    vigorousMvpas: days.map(({date, vigorousMinutes}) => ({
      mvpaDate: date,
      vigorousMvpa: vigorousMinutes,
    })),
    raw: [],
  };
}

/** The night before this day; none while its wearer still sleeps. */
export function nightBefore({since, wearer}: Device, day: string, now: number): SleepSession | undefined {
  const known = wearer && day <= dayOf(since) ? diaryDay(wearer, day).sleep[0] : undefined;
  const start = midnight(day) - 1.2 * HOUR_MS;
  const night = known ?? {start, end: start + 7.4 * HOUR_MS};
  return night.end <= now ? night : undefined;
}
