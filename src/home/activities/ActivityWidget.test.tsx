import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {deviceCalled} from '../../../sandbox/areas/tracker/devices';
import {register, trackersOf} from '../../../sandbox/areas/tracker/registry';
import {dayOf} from '../../../sandbox/state/calendar';
import {goalsOf} from '../../../sandbox/state/goals';
import {createWorld} from '../../../sandbox/state/world';
import * as activitySummary from '../../activity/activitySummary';
import {forgetPerson} from '../../api/personalData';
import {container} from '../../app/navigation/AppContainer';
import {AppConfig} from '../../core/appConfig';
import {NavigationService} from '../../core/navigationService';
import {AsyncStorageUtils, StorageKeys} from '../../core/storage';
import {returnHome} from '../../testing/openTab';
import {renderApp} from '../../testing/renderApp';
import {LONG_WAIT} from '../../testing/waits';
import * as hardwareInfo from '../../tracker/hardwareInfo';
import {tellOfSync} from '../../tracker/sync/finishedSyncs';
import * as engine from '../../tracker/sync/startSync';

async function shownSteps(): Promise<number> {
  const {props} = await screen.findByTestId('progressValue-stepsCounter');
  return Number(String(props.children).replace(',', ''));
}

const DAY_MS = 24 * 60 * 60_000;

/** A world in which Amara's last sync was yesterday. */
function notSyncedToday() {
  const world = createWorld();
  const {active} = trackersOf({world, person: world.people.get('amara')!});
  active!.lastSyncedAt = new Date(world.now() - DAY_MS).toISOString();
  return world;
}

type App = Awaited<ReturnType<typeof renderApp>>;

async function pressSync({timesAsked}: App) {
  await untilGreeted(timesAsked);
  fireEvent.press(screen.getByTestId('syncButton'));
}

/** Home loads once more after its greetings, and holds the button back meanwhile. */
async function untilGreeted(timesAsked: App['timesAsked']) {
  await waitFor(() => expect(timesAsked('dashboard')).toBe(2));
  await waitFor(() => expect(screen.getByTestId('syncButton')).toBeEnabled());
}

test('one press brings in the newest steps, and the board says when', async () => {
  const world = notSyncedToday();
  const app = await renderApp({as: 'amara', world});
  const {timesAsked, person} = app;
  expect(await screen.findByText(/^Updated 1 day ago/)).toBeVisible();
  const tracker = trackersOf({world, person}).active!;
  deviceCalled(world, tracker.name)!.extraSteps.set(dayOf(world.now()), 3000);
  const before = timesAsked('activity-summary');
  await pressSync(app);
  expect(await screen.findByText(/^Updated today/, undefined, LONG_WAIT)).toBeVisible();
  expect(timesAsked('sync-activities')).toBe(1);
  await waitFor(() => expect(timesAsked('activity-summary')).toBeGreaterThan(before));
  expect(await shownSteps()).toBeGreaterThanOrEqual(3000);
});

test('what a sync has brought in stands at once, whatever becomes of the next summary', async () => {
  const world = notSyncedToday();
  const app = await renderApp({as: 'amara', world});
  await screen.findByText(/^Updated 1 day ago/);
  const before = await shownSteps();
  const tracker = trackersOf({world, person: app.person}).active!;
  deviceCalled(world, tracker.name)!.extraSteps.set(dayOf(world.now()), 3000);
  await untilGreeted(app.timesAsked);
  world.faults.push({kind: 'server error', path: '/activity-summary'});
  fireEvent.press(screen.getByTestId('syncButton'));
  expect(await screen.findByText(/^Updated today/, undefined, LONG_WAIT)).toBeVisible();
  expect(await shownSteps()).toBeGreaterThanOrEqual(before + 3000);
});

test('home follows a running sync through its error page, and what it has brought in ends with the day', async () => {
  const {world, person, timesAsked} = await renderApp({as: 'amara', world: notSyncedToday()});
  await screen.findByText(/^Updated 1 day ago/);
  await untilGreeted(timesAsked);
  const sleep = async () => {
    // Before the first sync of a day, the back end says the same each morning.
    world.ahead += DAY_MS;
    // A new month would greet with its goals.
    goalsOf({world, person}).answered = dayOf(world.now()).slice(0, 7);
    const asked = timesAsked('dashboard');
    await returnHome();
    await waitFor(() => expect(timesAsked('dashboard')).toBe(asked + 2));
    await waitFor(() => expect(screen.getByTestId('syncButton')).toBeEnabled());
    expect(await shownSteps()).toBe(0);
  };
  let complete = () => {};
  const start = jest.spyOn(engine, 'startSync').mockImplementation(
    callbacks =>
      new Promise(resolve => {
        complete = () => {
          callbacks.onSyncCompleted({steps: 700, lastSyncedAt: new Date().toISOString()});
          resolve();
        };
      }),
  );
  world.faults.push({kind: 'server error', path: 'activity-summary'});
  await sleep();
  fireEvent.press(screen.getByTestId('syncButton'));
  await waitFor(() => expect(start).toHaveBeenCalled());

  world.faults.push({kind: 'server error', path: '/dashboard'});
  await returnHome();
  await screen.findByText('Something went wrong');
  expect(screen.queryByTestId('syncButton')).toBeNull();
  world.faults.pop();
  fireEvent.press(screen.getByText('Please try again'));
  await screen.findByTestId('syncButton');
  await act(async () => complete());
  await waitFor(async () => expect(await shownSteps()).toBe(700));

  await sleep();
});

test('an update found late is offered only where it was looked for, and to nobody else', async () => {
  jest.spyOn(AppConfig, 'firmwareUpdate', 'get').mockReturnValue('true');
  const trackerFirmware = {version: '2', firmwareUrl: '', checksum: ''};
  let answer = () => {};
  const look = jest.spyOn(hardwareInfo, 'getTrackerHardwareInfo').mockImplementation(
    () =>
      new Promise(resolve => {
        answer = () => resolve({currentVersion: '1', updateAvailable: true, trackerFirmware});
      }),
  );
  const start = jest.spyOn(engine, 'startSync').mockResolvedValue();
  const app = await renderApp({as: 'amara', world: notSyncedToday()});
  await screen.findByText(/^Updated 1 day ago/);
  const press = async (times: number) => {
    await pressSync(app);
    await waitFor(() => expect(look).toHaveBeenCalledTimes(times));
  };
  const at = () => container.getCurrentRoute()?.name;

  await press(1);
  act(() => NavigationService.navigate('Settings'));
  await act(async () => answer());
  // In place of a page over another one: the sync that was asked for.
  await waitFor(() => expect(start).toHaveBeenCalledTimes(1));
  expect(at()).toBe('Settings');

  act(() => NavigationService.navigate('HomeScreen'));
  await press(2);
  await forgetPerson();
  await act(async () => answer());
  expect(start).toHaveBeenCalledTimes(1);
  expect(at()).toBe('HomeScreen');
}, 30_000);

test('steps synced elsewhere stand at home at once, and stay while the back end works on them', async () => {
  const app = await renderApp({as: 'amara', world: notSyncedToday()});
  await screen.findByText(/^Updated 1 day ago/);
  await untilGreeted(app.timesAsked);
  const before = await shownSteps();
  const old = {data: {status: 'PROCESSING' as const, steps: before, lastSyncedAt: new Date().toISOString()}};
  const ask = jest.spyOn(activitySummary, 'fetchActivitySummary').mockResolvedValue(old);
  await act(async () => tellOfSync({steps: before + 500, lastSyncedAt: new Date().toISOString()}));
  await waitFor(() => expect(ask).toHaveBeenCalled());
  expect(await screen.findByText(/^Updated today/)).toBeVisible();
  expect(await shownSteps()).toBe(before + 500);
  // An empty answer takes nothing away.
  await act(async () => tellOfSync({}));
  expect(await shownSteps()).toBe(before + 500);
});

test('what a sync has brought in before midnight is not of the new day, though home hears of it then', async () => {
  const app = await renderApp({as: 'amara', world: notSyncedToday()});
  await untilGreeted(app.timesAsked);
  const before = await shownSteps();
  app.world.faults.push({kind: 'server error', path: '/activity-summary'});
  const lastSyncedAt = new Date(Date.now() - DAY_MS).toISOString();
  await act(async () => tellOfSync({steps: before + 500, lastSyncedAt}));
  expect(await shownSteps()).toBe(before);
});

test('the sync that a start asks for waits for the record of this start, whose source may be another one', async () => {
  const world = createWorld();
  const {active: trackerInfo} = trackersOf({world, person: world.people.get('amara')!});
  const activityInfo = {status: 'ok', data: {step: {steps: 1}, mvpa: {mins: 1}, sleep: {hours: 1}}};
  await AsyncStorageUtils.setObject(StorageKeys.DASHBOARD_DATA, {trackerInfo, activityInfo});
  const ask = jest.spyOn(activitySummary, 'fetchActivitySummary');
  const start = jest.spyOn(engine, 'startSync').mockResolvedValue();
  world.faults.push({kind: 'server error', path: '/dashboard'});
  await renderApp({as: 'amara', world, launchProperties: {tracker_auto_sync: true}});
  await screen.findByText('Something went wrong');
  await waitFor(() => expect(ask).toHaveBeenCalled());
  await act(async () => void (await ask.mock.results[0]!.value));
  expect(start).not.toHaveBeenCalled();

  world.faults.length = 0;
  fireEvent.press(screen.getByText('Please try again'));
  await waitFor(() => expect(start).toHaveBeenCalledTimes(1));
});

test('whoever has chosen another source on another phone finds that one after a sync, and no failure', async () => {
  const app = await renderApp({as: 'amara', world: notSyncedToday()});
  await untilGreeted(app.timesAsked);
  register(app, {deviceId: 'amara-at-garmin', type: 'FitnessApp', name: 'Garmin', model: 'Garmin'});
  await pressSync(app);
  expect(await screen.findByText('Sync new tracker', undefined, LONG_WAIT)).toBeVisible();
});

test('a return to home on another day counts the days anew, though nothing new is known', async () => {
  const {timesAsked, world} = await renderApp({as: 'amara', world: notSyncedToday()});
  await screen.findByText(/^Updated 1 day ago/);
  await untilGreeted(timesAsked);
  const clock = Date.now;
  jest.spyOn(Date, 'now').mockImplementation(() => clock() + 24 * 60 * 60_000);
  world.faults.push({kind: 'server error', path: 'activity-summary'});
  await returnHome();
  expect(await screen.findByText(/^Updated 2 days ago/)).toBeVisible();
});

test('without a network the board says so and offers another try', async () => {
  const world = notSyncedToday();
  const app = await renderApp({as: 'amara', world});
  await screen.findByText(/^Updated 1 day ago/);
  await untilGreeted(app.timesAsked);
  world.faults.push({kind: 'offline'});
  await pressSync(app);
  expect(await screen.findByText('Try again')).toBeVisible();
  expect(screen.getByText('Something went wrong')).toBeVisible();
});

test('whoever has no tracker is invited to pair one', async () => {
  await renderApp({as: 'noel'});
  // Home may draw itself anew meanwhile.
  await waitFor(() => expect(screen.getByText('Pair your tracker or app')).toBeVisible());
});
