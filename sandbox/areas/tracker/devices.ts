// The trackers themselves. They walk whether anybody looks or not, and keep what they have counted.
import type {ActiveTracker} from '../../../src/tracker/activeTracker';
import {HOUR_MS, dayOf, daysAfter} from '../../state/calendar';
import {livedOn, type DiaryDay} from '../../state/diary';
import type {Owner, World} from '../../state/types';
import {latestFirmwareOf, models} from './models';
import {timesWorn, trackersOf} from './registry';

export interface Device {
  /** Its Bluetooth name. */
  name: string;
  model: string;
  firmwareVersion: string;
  isNear: boolean;
  battery: {percent: number; at: number};
  /** Milliseconds; while it is paired, its clock shows the passcode. Undefined: it has lost the time. */
  clockAhead: number | undefined;
  /** Walked on request, by day. */
  extraSteps: Map<string, number>;
  wearer?: Owner;
  /** Somebody has taken it in the shop, so the panel shows its face. */
  isInHand?: boolean;
  updateProgress?: number;
}

const HOURS_PER_CHARGE = 240;
const FULL = 86;
const NEARLY_EMPTY = 5;
const MEI_WAITS_FOR_AN_UPDATE = 'RUDIV3_7075';
const APP = 'app';
/** Nobody's yet. */
const inTheShop = ['RUDIV4_3311', 'RUDIV4_5820', 'RUDIV3_2290', '1963-0417', '2228-6602'];

const modelOf = (name: string): string =>
  Object.entries(models).find(([, {prefix}]) => name.startsWith(prefix))?.[0] ?? name;

function makeDevice(world: World, name: string, wearer?: Owner): Device {
  const model = modelOf(name);
  return {
    name,
    model,
    firmwareVersion: name === MEI_WAITS_FOR_AN_UPDATE ? '1.0.2' : (models[model]?.firmware ?? '1.0.0'),
    isNear: true,
    battery: {percent: FULL, at: world.now()},
    clockAhead: 0,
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

/** Its wearer charges it when it is nearly empty. */
export function batteryOf({battery}: Device, now: number): number {
  const left = battery.percent - ((now - battery.at) / HOUR_MS / HOURS_PER_CHARGE) * 100;
  return Math.round(left >= NEARLY_EMPTY ? left : 100 - ((NEARLY_EMPTY - left) % (100 - NEARLY_EMPTY)));
}

/** What its wearer has done while they wore it, and what was walked on request. */
export function countedOn({name, wearer, extraSteps}: Device, day: string, now: number): DiaryDay {
  const extra = extraSteps.get(day) ?? 0;
  const times = wearer ? timesWorn(wearer, name === APP ? trackersOf(wearer).active?.name : name) : [];
  return times
    .map(({from, until}) => livedOn(wearer!, day, from, Math.min(until, now)))
    .reduce(
      (total, part) => ({
        steps: total.steps + part.steps,
        moderateMinutes: total.moderateMinutes + part.moderateMinutes,
        vigorousMinutes: total.vigorousMinutes + part.vigorousMinutes,
        sleep: [...total.sleep, ...part.sleep],
      }),
      {
        steps: extra,
        moderateMinutes: Math.floor(extra / 600),
        vigorousMinutes: Math.floor(extra / 2500),
        sleep: [],
      },
    );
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
