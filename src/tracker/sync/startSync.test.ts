/*
 * Runs whole syncs through startSync against a simulated world with its own people, trackers, back
 * end and clock. The helpers log somebody in with a tracker, drive the fake timers until the run
 * is over and note which callbacks were heard; the diary then shows what has reached the account.
 * Timers are faked while the world's time is the variable `now`, so waiting inside a run and
 * letting days go by are separate things. Many cases change the person, the tracker or the network
 * in the middle of a run.
 */
import {dayOf} from '../../../sandbox/state/calendar';
import {diaryDay, diaryDays} from '../../../sandbox/state/diary';
import {deviceCalled, devicesAround} from '../../../sandbox/areas/tracker/devices';
import {radioOf} from '../../../sandbox/areas/tracker/manager';
import {register, trackersOf} from '../../../sandbox/areas/tracker/registry';
import {baselineOf} from '../../../sandbox/state/goals';
import {createWorld, type World} from '../../../sandbox/state/world';
import type {Person} from '../../../sandbox/state/people';
import {featureToggleNames} from '../../core/featureToggles';
import {AsyncStorageUtils} from '../../core/storage';
import {authTokenStore} from '../../api/authTokenStore';
import {forgetPerson} from '../../api/personalData';
import {KTLTrackerManager} from '../../native/trackerManager';
import {logIn} from '../../testing/logIn';
import {storeActiveTracker, type ActiveTracker} from '../activeTracker';
import {delay, openSession, RELEASE_AFTER_SYNC_MS} from '../deviceSession';
import {buildDummyConfig} from '../deviceConfig';
import {trackerApi, type TrackerRegistration} from '../trackerApi';
import {APPLE_HEALTH_KEY, TRACKER_STORAGE_KEYS} from '../vocabulary';
import {startSync} from './startSync';
import {syncApi} from './syncApi';
import type {LatestDayActivity, SyncCallbacks} from './syncTypes';

const samsungSleep = {[featureToggleNames.samsungHealthSleepTrackerToggle]: true};

/** Notes which callbacks were called, in order, and with what. */
function listen(toggles = {}) {
  const called: string[] = [];
  const heard: Partial<Record<keyof SyncCallbacks, unknown>> = {};
  // Answers to whatever callback name is asked for, so a callback that is added later is noted
  // without a change here.
  const callbacks = new Proxy({} as SyncCallbacks, {
    get: (_, name: keyof SyncCallbacks) => (argument: unknown) => {
      if (name === 'onFetchTrackerToggles') return toggles;
      // Drops the leading "on", so onSyncStarted is noted as SyncStarted. The upload callback is
      // kept in `heard` alone, which leaves the lists with the start and the outcome.
      if (name !== 'onActivitiesDataUploaded') called.push(name.slice(2));
      heard[name] = argument;
      return undefined;
    },
  });
  return {callbacks, called, heard};
}

/** Lets everything happen that takes place within this time. */
async function pass(milliseconds: number) {
  // Goes in steps of 100 ms, the end included: 300 takes four steps, 400 ms in all. Small steps
  // let a timer that is set by an earlier one still fire in time.
  for (let passed = 0; passed <= milliseconds; passed += 100) {
    await jest.advanceTimersByTimeAsync(100);
    // A real turn of the event loop, in which pending promises settle before the fake clock moves
    // on.
    await new Promise(resolve => setImmediate(resolve));
  }
}

async function sync(toggles = {}) {
  const {callbacks, called, heard} = listen(toggles);
  let isOver = false;
  const run = startSync(callbacks).then(() => (isOver = true));
  // The timers are faked, so a plain await would hang at the first delay in the run. The clock is
  // pushed on until the run has ended.
  while (!isOver) await pass(RELEASE_AFTER_SYNC_MS);
  await run;
  // `latest` is what onSyncCompleted was given, and undefined after a failed run.
  return {called, latest: heard.onSyncCompleted as LatestDayActivity, heard};
}

const DAY_MS = 24 * 60 * 60_000;
const noon = Date.parse('2026-06-10T12:00:00+08:00');
/**
 * The world reads this through a function, so adding to it moves the world's time at once, also
 * for a world that exists already.
 */
let now = noon;
const newWorld = () => createWorld('demo', {now: () => now});

/**
 * Changes the registered tracker in place and stores a copy on the phone, so back end and phone
 * begin in agreement but hold separate objects. Tests that need them to differ change one side
 * afterwards.
 */
async function wear(as: string, changes: Partial<ActiveTracker> = {}, world = newWorld()) {
  const {person} = await logIn(as, world);
  const tracker = trackersOf({world, person}).active!;
  Object.assign(tracker, changes);
  await storeActiveTracker({...tracker});
  return {world, person, tracker};
}
/**
 * Read from the world's diary, that is from what has arrived and not from what the tracker has
 * counted.
 */
const stepsToday = (owner: {world: World; person: Person}) => diaryDay(owner, dayOf(now)).steps;

beforeEach(() => {
  // pass() relies on a real setImmediate. Date stays real too, since the world's time comes from
  // `now`.
  jest.useFakeTimers({doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask', 'Date', 'performance']});
  now = noon;
});
afterEach(() => void jest.useRealTimers());

test('a sync that fails half-way loses nothing, and nothing is counted twice', async () => {
  const owner = await wear('amara');
  const before = stepsToday(owner);
  const device = deviceCalled(owner.world, owner.tracker.name)!;
  // Adds to the day's extra steps instead of replacing them: 1000 and then 500 leave 1500 on the
  // device.
  const walk = (steps: number) =>
    device.extraSteps.set(dayOf(now), (device.extraSteps.get(dayOf(now)) ?? 0) + steps);

  walk(1000);
  // Strikes the upload once; the next run finds the back end well again.
  owner.world.faults.push({kind: 'server error', path: '/sync-activities', times: 1});
  expect((await sync()).called).toEqual(['SyncStarted', 'GenericError']);
  expect(stepsToday(owner)).toBe(before);

  walk(500);
  // Brings the 1000 steps of the failed run together with the 500 new ones, hence 1500 more than
  // before.
  const {called, latest} = await sync();
  expect(called).toEqual(['SyncStarted', 'SyncCompleted']);
  // More steps have earned Zestcoins, which home shows; the same ones earn nothing more.
  expect(latest).toMatchObject({steps: before + 1500, forceRefreshDashboard: true});
  expect((await sync()).latest.forceRefreshDashboard).toBe(false);
  expect(stepsToday(owner)).toBe(before + 1500);

  // At noon another tracker takes over; what the first one has sent stays.
  await storeActiveTracker(
    register(owner, {deviceId: '3311', type: 'MVLTracker', name: 'RUDIV4_3311', model: 'RUDIV4'}),
  );
  // The second tracker's 200 steps come on top of the 1500 already sent, which makes 1700.
  deviceCalled(owner.world, 'RUDIV4_3311')!.extraSteps.set(dayOf(now), 200);
  expect((await sync()).latest.steps).toBe(before + 1700);
});

test('a sync brings what the tracker has counted day by day, and changes no earlier day', async () => {
  // Six days before 10 June is 4 June, a sync date that lies behind days the diary already holds.
  const lastSyncedAt = new Date(noon - 6 * DAY_MS).toISOString();
  const owner = await wear('amara', {lastSyncedAt});
  // Nobody plays her, so that her phone syncs by itself.
  const mei = {world: owner.world, person: owner.world.people.get('mei')!};
  const stepsSince = (one: typeof mei) => diaryDays(one, '2026-06-10', '2026-06-13').map(({steps}) => steps);
  const past = () => diaryDays(owner, '2026-05-20', '2026-06-09');
  const before = past();
  now += 4 * DAY_MS;
  // Nothing has been synced since the tenth, so the following days are still empty, unlike those
  // of Mei.
  expect(stepsSince(owner)).toEqual([6240, 0, 0, 0]);
  const ofMei = stepsSince(mei);
  expect(new Set(ofMei).size).toBe(4);

  const upload = jest.spyOn(syncApi, 'sync');
  await sync();
  // From 4 to 14 June, both included, are eleven days.
  expect(upload.mock.lastCall![0].steps).toHaveLength(11);
  // The days from 4 to 9 June were sent again, and the diary still has the same for them.
  expect(past()).toEqual(before);
  const brought = diaryDays(owner, '2026-06-10', '2026-06-14');
  // Five different counts for five days: the steps come day by day and aren't one sum spread
  // evenly.
  expect(new Set(brought.map(({steps}) => steps)).size).toBe(5);
  expect(brought.every(({steps, sleep}) => steps > 0 && sleep.length > 0)).toBe(true);

  now += DAY_MS;
  expect(diaryDays(owner, '2026-06-10', '2026-06-14')).toEqual(brought);
  await logIn('mei', owner.world);
  // Logging her in must not rewrite the days that her phone had synced by itself.
  expect(stepsSince(mei)).toEqual(ofMei);
});

// The tracker's codes arrive as text. Two of them share one callback, and 10 stands for those
// without a callback of their own.
test.each([
  {code: '4', callback: 'BluetoothOffError'},
  {code: '16', callback: 'LocationNotGrantedError'},
  {code: '1', callback: 'TrackerNotFoundError'},
  {code: '5', callback: 'TrackerNotFoundError'},
  {code: '21', callback: 'SamsungDeviceIdNotFoundError'},
  {code: '22', callback: 'ActxaDeviceIdMismatchError'},
  {code: '106', callback: 'BluetoothConnectNotGrantedError'},
  {code: '10', callback: 'GenericError'},
])('failure $code of the tracker ends in $callback, once the tracker is free', async ({code, callback}) => {
  const {world} = await wear('amara');
  radioOf(world).failNextWith = code;
  const {callbacks, called} = listen();
  // Not awaited, so that the test can look at the callbacks while the run is still going.
  void startSync(callbacks);
  await pass(RELEASE_AFTER_SYNC_MS / 2);
  // Half-way through the release the failure is known but not yet told: the callback has to wait
  // for the session to close.
  expect(called).toEqual(['SyncStarted']);
  await pass(RELEASE_AFTER_SYNC_MS);
  expect(called).toEqual(['SyncStarted', callback]);
});

// Garmin stands apart: with a valid authorisation nothing is called, and with an ended one the
// permission error comes without a start. The other fitness apps announce a start first. For
// Samsung Health two starts are expected before the end.
test.each<{tracker: Partial<ActiveTracker>; isOver?: boolean; called: string[]}>([
  {tracker: {model: '1811'}, called: ['SyncStarted', 'IncompatibleTrackerError']},
  {tracker: {model: '1963', name: ''}, called: ['SyncStarted', 'GenericError']},
  {tracker: {model: 'Garmin'}, called: []},
  {tracker: {model: 'Garmin'}, isOver: true, called: ['GarminPermissionError']},
  {tracker: {model: 'Fitbit'}, called: ['SyncStarted', 'SyncCompleted']},
  {tracker: {model: 'Fitbit'}, isOver: true, called: ['SyncStarted', 'FitbitPermissionError']},
  {tracker: {model: 'Polar'}, isOver: true, called: ['SyncStarted', 'PolarPermissionError']},
  {tracker: {model: 'HuaweiHealth'}, isOver: true, called: ['SyncStarted', 'HuaweiPermissionError']},
  {
    tracker: {model: 'SamsungHealth', name: 'Samsung,My watch,watch-1', deviceId: 'watch-1'},
    called: ['SyncStarted', 'SyncStarted', 'SyncCompleted'],
  },
])('$tracker.model $called', async ({tracker, isOver = false, called}) => {
  const owner = await wear('amara', tracker);
  // Set in the world's registry after the login, so the phone learns of it from the back end's
  // answer during the sync.
  trackersOf(owner).isAuthorisationOver = isOver;
  expect((await sync(samsungSleep)).called).toEqual(called);
});

test('without a network nothing is started; without a tracker nothing is said', async () => {
  const {world} = await wear('amara');
  world.faults.push({kind: 'offline'});
  await syncApi.fetchServerTimestamp().catch(() => undefined); // the phone notices
  const {called, heard} = await sync();
  // No SyncStarted comes before the error: the missing network is noticed before the run begins.
  expect(called).toEqual(['GenericError']);
  expect(heard.onGenericError).toEqual({code: 'Network error', message: 'Internet not available'});

  world.faults = [];
  // A call that succeeds lets the phone notice that the network is back; otherwise the next result
  // could be down to the network and not to the missing tracker.
  await syncApi.fetchServerTimestamp();
  await AsyncStorageUtils.removeObject(TRACKER_STORAGE_KEYS.ACTIVE_TRACKER);
  expect((await sync()).called).toEqual([]);
});

test('steps never reach the account of whoever logs in meanwhile', async () => {
  const owner = await wear('amara');
  // Taken before the spy is set, as the mock would otherwise call itself. The same pattern returns
  // in the tests below.
  const read = KTLTrackerManager.getSleepData;
  // Swaps the person while sleep is being read, when the steps are already in hand but not yet
  // uploaded. This is the moment at which they could land in the wrong account.
  jest.spyOn(KTLTrackerManager, 'getSleepData').mockImplementation(async from => {
    await forgetPerson();
    await logIn('mei', owner.world);
    return read(from);
  });
  const mei = {world: owner.world, person: owner.world.people.get('mei')!};
  const before = stepsToday(mei);
  deviceCalled(owner.world, owner.tracker.name)!.extraSteps.set(dayOf(now), 4000);
  expect((await sync()).called).toEqual(['SyncStarted', 'GenericError']);
  // Mei has the count she had before, although the tracker had 4000 extra steps to give.
  expect(stepsToday(mei)).toBe(before);
});

test('a run whose tracker is taken away sends nothing and leaves the other session alone', async () => {
  const owner = await wear('amara');
  const read = KTLTrackerManager.getStepsAndMvpaData;
  const tearDown = jest.spyOn(KTLTrackerManager, 'teardownDevice');
  // Builds another session right after the counts were read, so the running sync loses the tracker
  // between reading and uploading.
  jest.spyOn(KTLTrackerManager, 'getStepsAndMvpaData').mockImplementation(async from => {
    const counts = await read(from);
    await openSession().build(buildDummyConfig('RUDIV4', 'RUDIV4_5820'));
    return counts;
  });
  const before = stepsToday(owner);
  deviceCalled(owner.world, owner.tracker.name)!.extraSteps.set(dayOf(now), 4000);
  expect((await sync()).called).toEqual(['SyncStarted', 'GenericError']);
  expect(stepsToday(owner)).toBe(before);
  // Closing the run must not tear down a device that now belongs to the other session.
  expect(tearDown).not.toHaveBeenCalled();
});

const garmin = {deviceId: 'mine', type: 'FitnessApp', name: 'Garmin Connect', model: 'Garmin'};
/**
 * One row for each way of uploading: `upload` names the method to spy on, and `as const` keeps it
 * a literal that spyOn accepts.
 */
const uploads = [
  {source: 'a tracker', changes: {}, upload: 'sync' as const},
  {
    source: 'a fitness app',
    changes: {model: 'Fitbit', type: 'FitnessApp'},
    upload: 'syncCommercialTracker' as const,
  },
];

test.each(uploads)(
  'what $source has counted never counts for the one chosen meanwhile',
  async ({changes, upload}) => {
    const owner = await wear('amara', changes);
    const before = stepsToday(owner);
    deviceCalled(owner.world, 'RUDIV3_4102')?.extraSteps.set(dayOf(now), 4000);
    const sent = jest.spyOn(syncApi, upload);
    const tearDown = jest.spyOn(KTLTrackerManager, 'teardownDevice');
    let tearDowns = 0;
    // Returns the registration's promise and notes how many teardowns there were at that moment,
    // for the comparison at the end.
    const chooseGarmin = () => {
      const answer = trackerApi.registerTracker(garmin);
      // From here on the back end counts for Garmin, though its answer is still on the way.
      tearDowns = tearDown.mock.calls.length;
      return answer;
    };
    const read = KTLTrackerManager.getSleepData;
    // Serves the tracker row alone, since a fitness app's sync reads no sleep from the phone.
    // There the choice falls between reading and uploading.
    jest.spyOn(KTLTrackerManager, 'getSleepData').mockImplementation(async from => {
      const nights = await read(from);
      void chooseGarmin();
      return nights;
    });
    const run = sync();
    // For the fitness app the choice is made right after the run has started, as there is no
    // reading to hook into.
    if (upload === 'syncCommercialTracker') await chooseGarmin();
    expect((await run).called).toEqual(['SyncStarted', 'GenericError']);
    expect(trackersOf(owner).active?.model).toBe('Garmin');
    // Nothing is sent at all, so the back end never has to sort out whose steps they are.
    expect(sent).not.toHaveBeenCalled();
    expect(stepsToday(owner)).toBe(before);
    // The count hasn't grown since Garmin was chosen: the ending run tears nothing down any more.
    expect(tearDown).toHaveBeenCalledTimes(tearDowns);
  },
);

test.each(uploads)('what $source has counted never counts for one chosen on another phone', async row => {
  const owner = await wear('amara', row.changes);
  const before = stepsToday(owner);
  const sent = jest.spyOn(syncApi, row.upload);
  // Changes the back end's side only. This phone still has the old tracker stored, as if the
  // choice had been made elsewhere.
  register(owner, garmin);
  expect((await sync()).called).toEqual(['SyncStarted', 'GenericError']);
  expect(sent).not.toHaveBeenCalled();
  expect(stepsToday(owner)).toBe(before);
  // The next run is about the other one, which sends by itself.
  now += 60 * 60_000;
  // The failed run has made the phone take over Garmin, whose sync with a valid authorisation
  // calls nothing.
  expect((await sync()).called).toEqual([]);
  expect(stepsToday(owner)).toBeGreaterThan(before);
});

test('an upload without an answer is sent once more, but not for a source chosen on another phone meanwhile', async () => {
  const owner = await wear('amara');
  const before = stepsToday(owner);
  // The answer is lost a single time, so one repeated upload is enough to complete the run.
  const loseAnswer = () => owner.world.faults.push({kind: 'answer lost', path: '/sync-activities', times: 1});
  loseAnswer();
  expect((await sync()).called).toEqual(['SyncStarted', 'SyncCompleted']);

  loseAnswer();
  const send = syncApi.sync;
  // Registers Garmin as soon as an attempt is over, whether it succeeded or not. The repetition
  // therefore meets another source and must not be sent.
  jest
    .spyOn(syncApi, 'sync')
    .mockImplementation(payload => send(payload).finally(() => void register(owner, garmin)));
  expect((await sync()).called).toEqual(['SyncStarted', 'GenericError']);
  expect(stepsToday(owner)).toBe(before);
});

test('steps that are on their way arrive before another source is registered', async () => {
  const owner = await wear('amara');
  const before = stepsToday(owner);
  deviceCalled(owner.world, 'RUDIV3_4102')!.extraSteps.set(dayOf(now), 4000);
  const send = syncApi.sync;
  let registered: Promise<unknown> | undefined;
  // Asks for the registration after one second and holds the upload back for five more.
  // Registering has to wait for it: the 4000 steps still count for the old tracker, although its
  // run ends in an error.
  jest.spyOn(syncApi, 'sync').mockImplementation(async payload => {
    await delay(1000);
    registered = trackerApi.registerTracker(garmin);
    await delay(5000);
    return send(payload);
  });
  expect((await sync()).called).toEqual(['SyncStarted', 'GenericError']);
  await registered;
  expect(trackersOf(owner).active?.model).toBe('Garmin');
  expect(stepsToday(owner)).toBe(before + 4000);
});

test.each<{source: string; changes: Partial<ActiveTracker>}>([
  {source: 'a tracker', changes: {}},
  {
    source: 'Samsung Health',
    changes: {
      model: 'SamsungHealth',
      type: 'FitnessApp',
      name: 'Samsung,My watch,watch-1',
      deviceId: 'watch-1',
    },
  },
])('$source that is registered once more goes on where it had stopped', async ({changes}) => {
  const owner = await wear('amara', changes);
  const upload = jest.spyOn(syncApi, 'sync');
  const {deviceId, type, name, model} = owner.tracker as TrackerRegistration;
  // Registers the same device and then gives the registry's entry a new date and index. Neither
  // can tell that it is the old tracker, so going on has to rest on what the phone remembers.
  const registerAgain = async () => {
    await trackerApi.registerTracker({deviceId, type, name, model});
    // As home may tell of it: a back end may take it for another one.
    const asNew = {registeredAt: new Date(now).toISOString(), deviceIndex: 1};
    await storeActiveTracker(Object.assign(trackersOf(owner).active!, asNew));
  };
  // Syncs and counts the days in the last upload, one entry of steps a day.
  const daysSent = async () => {
    expect((await sync()).called.at(-1)).toBe('SyncCompleted');
    return (upload.mock.lastCall![0].steps as unknown[]).length;
  };
  // The last sync was today.
  now += 4 * DAY_MS;
  // Twice on purpose: the second registration must not overwrite where the first one found the
  // tracker stopped.
  await registerAgain();
  await registerAgain();
  // 10 to 14 June, both included, are five days.
  expect(await daysSent()).toBe(5);

  // Another one has counted in between.
  now += DAY_MS;
  await trackerApi.registerTracker(garmin);
  now += 2 * DAY_MS;
  await registerAgain();
  // Garmin has counted in between, so the tracker starts with the day of its return instead of
  // filling the gap with its own steps.
  expect(await daysSent()).toBe(1);
});

// Kept as functions, so that they run inside the test, after its tracker has been registered
// again.
test.each([
  {stop: 'another source counted here', meanwhile: () => trackerApi.registerTracker(garmin)},
  {stop: 'its first sync', meanwhile: () => sync()},
])('where a tracker had stopped is forgotten after $stop', async ({meanwhile}) => {
  const owner = await wear('amara');
  const upload = jest.spyOn(syncApi, 'sync');
  const mine = owner.tracker as TrackerRegistration;
  now += DAY_MS;
  await trackerApi.registerTracker(mine);
  // A back end may take it for another one.
  await storeActiveTracker(
    Object.assign(trackersOf(owner).active!, {registeredAt: new Date(now).toISOString(), deviceIndex: 1}),
  );
  await meanwhile();

  // On another phone: this one never hears of the source in between.
  now += 3 * DAY_MS;
  // Goes past trackerApi straight to the registry, so nothing on this phone is told to forget or
  // remember a stop.
  register(owner, garmin);
  await storeActiveTracker(register(owner, mine));
  expect((await sync()).called.at(-1)).toBe('SyncCompleted');
  // One day means that the old stop is gone. Had it lasted, the days since 10 June would have been
  // sent as well.
  expect(upload.mock.lastCall![0].steps).toHaveLength(1);
});

test('a new tracker brings none of the steps that were counted while it lay in its box', async () => {
  const owner = await wear('tan');
  const {waiting} = trackersOf(owner);
  const before = stepsToday(owner);
  devicesAround(owner.world); // somebody looks at both
  now += 60 * 60_000;
  const {steps = 0} = (await sync()).latest;
  // Makes sure that the worn tracker has counted during this hour; otherwise the equality below
  // would prove nothing.
  expect(steps).toBeGreaterThan(before);
  await storeActiveTracker(register(owner, waiting as TrackerRegistration));
  // The tracker from the box adds nothing to the total, though the same hour has passed for it.
  expect((await sync()).latest.steps).toBe(steps);
});

test('a first tracker knows no night before it was worn, and averages begin with its first day', async () => {
  const owner = await logIn('noel', newWorld());
  await storeActiveTracker(
    register(owner, {deviceId: '3311', type: 'MVLTracker', name: 'RUDIV4_3311', model: 'RUDIV4'}),
  );
  // Eleven hours after noon it is 23:00 of the same day: there are steps, but no night has gone by
  // with the tracker on.
  now += 11 * 60 * 60_000;
  await sync();
  const {steps, sleep} = diaryDay(owner);
  expect(sleep).toEqual([]);
  expect(steps).toBeGreaterThan(0);
  now += DAY_MS;
  await sync();
  expect(diaryDay(owner).sleep).not.toEqual([]);
  const counted = diaryDay(owner, '2026-06-10').steps;
  // The average rests on 10 June alone. Empty days before the tracker would pull it down, and the
  // day still running isn't part of it.
  expect(baselineOf(owner).metrics[0]).toEqual({name: 'STEPS', value: counted});
});

test('a tracker that was in a drawer for an hour is found again, and has forgotten nothing', async () => {
  const owner = await wear('amara');
  const {name} = owner.tracker;
  // Searches anew at each call, so it shows who is around at the current `now`.
  const isFound = () => devicesAround(owner.world).some(device => device.name === name);
  expect(isFound()).toBe(true);
  now += 60 * 60_000;
  const {steps} = (await sync()).latest;
  register(owner, garmin);
  now += 60 * 60_000;
  expect(isFound()).toBe(true);
  await storeActiveTracker(register(owner, owner.tracker as TrackerRegistration));
  // The same total as before the drawer: nothing was lost, and the hour with Garmin registered
  // added nothing.
  expect((await sync()).latest.steps).toBe(steps);
});

test('a second tap starts no second run', async () => {
  await wear('amara');
  const {callbacks, called} = listen();
  // Both calls come in the same turn, before the first can have finished, and pass() moves the
  // timers alongside them. One start and one end show that the second call joined in or did
  // nothing.
  await Promise.all([startSync(callbacks), startSync(callbacks), pass(2 * RELEASE_AFTER_SYNC_MS)]);
  expect(called).toEqual(['SyncStarted', 'SyncCompleted']);
});

describe('Apple Health', () => {
  const health = {model: 'HealthKit', name: 'Apple Health', type: 'FitnessApp', deviceId: 'old-phone'};

  beforeEach(() => {
    // Makes a new list with HealthKit added instead of pushing into the one that is there.
    KTLTrackerManager.supportList = [...KTLTrackerManager.supportList!, 'HealthKit'];
  });

  test('is registered anew by a new phone, once', async () => {
    const owner = await wear('amara', health);
    expect((await sync()).called).toEqual(['SyncStarted', 'SyncCompleted']);
    // The id under which this phone registers itself is kept in the token store. The second sync
    // finds it there and must not register once more.
    const id = await authTokenStore.get(APPLE_HEALTH_KEY);
    expect(trackersOf(owner).active?.deviceId).toBe(id);
    expect(id).not.toBe('old-phone');
    await sync();
    expect(trackersOf(owner).active?.deviceId).toBe(id);
  });

  test('of a new phone goes on where the old one stopped, also after a first sync that fails', async () => {
    const ago = (days: number) => new Date(noon - days * DAY_MS).toISOString();
    // Last synced on 5 June by the old phone, whose id differs from that of this one.
    const owner = await wear('amara', {...health, lastSyncedAt: ago(5), registeredAt: ago(90)});
    const before = stepsToday(owner);
    const upload = jest.spyOn(syncApi, 'sync');
    owner.world.faults.push({kind: 'server error', path: '/sync-activities', times: 1});
    expect((await sync()).called).toEqual(['SyncStarted', 'GenericError']);
    expect((await sync()).called).toEqual(['SyncStarted', 'SyncCompleted']);
    expect((await sync()).called).toEqual(['SyncStarted', 'SyncCompleted']);
    // 5 to 10 June are six days. The failed upload is repeated in full, which shows that
    // registering the new phone hasn't lost the stop; after the success just today is left.
    expect(upload.mock.calls.map(([{steps}]) => (steps as unknown[]).length)).toEqual([6, 6, 1]);
    expect(stepsToday(owner)).toBe(before);
  });

  test('of an old phone does not push out the new tracker', async () => {
    const owner = await wear('amara', health);
    // The back end now has another tracker active, while this phone still has Apple Health stored
    // and would register itself anew.
    register(owner, {deviceId: '3311', type: 'MVLTracker', name: 'RUDIV4_3311', model: 'RUDIV4'});
    expect((await sync()).called).toEqual(['SyncStarted', 'GenericError']);
    expect(trackersOf(owner).active?.model).toBe('RUDIV4');
    // The failed run has let the phone learn of the new tracker, so the next one syncs that and
    // completes.
    expect((await sync()).called).toEqual(['SyncStarted', 'SyncCompleted']);
  });
});
