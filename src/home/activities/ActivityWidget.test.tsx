import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {deviceCalled} from '../../../sandbox/areas/tracker/devices';
import {trackersOf} from '../../../sandbox/areas/tracker/registry';
import {dayOf} from '../../../sandbox/state/calendar';
import {createWorld} from '../../../sandbox/state/world';
import {renderApp} from '../../testing/renderApp';

async function shownSteps(): Promise<number> {
  const {props} = await screen.findByTestId('progressValue-stepsCounter');
  return Number(String(props.children).replace(',', ''));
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
  const app = await renderApp({as: 'amara'});
  const {timesAsked} = app;
  expect(await screen.findByText(/^Updated 1 day ago/)).toBeVisible();
  const before = timesAsked('activity-summary');
  await pressSync(app);
  expect(await screen.findByText(/^Updated today/, undefined, {timeout: 15_000})).toBeVisible();
  expect(timesAsked('sync-activities')).toBe(1);
  await waitFor(() => expect(timesAsked('activity-summary')).toBeGreaterThan(before));
  expect(await shownSteps()).toBeGreaterThan(0);
});

test('what a sync has brought in stands at once, whatever becomes of the next summary', async () => {
  const world = createWorld();
  const app = await renderApp({as: 'amara', world});
  await screen.findByText(/^Updated 1 day ago/);
  const before = await shownSteps();
  const tracker = trackersOf({world, person: app.person}).active!;
  deviceCalled(world, tracker.name)!.extraSteps.set(dayOf(world.now()), 3000);
  await untilGreeted(app.timesAsked);
  world.faults.push({kind: 'server error', path: '/activity-summary'});
  fireEvent.press(screen.getByTestId('syncButton'));
  expect(await screen.findByText(/^Updated today/, undefined, {timeout: 15_000})).toBeVisible();
  expect(await shownSteps()).toBeGreaterThanOrEqual(before + 3000);
});

test('without a network the board says so and offers another try', async () => {
  const world = createWorld();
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
