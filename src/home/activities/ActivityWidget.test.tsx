import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {createWorld} from '../../../sandbox/state/world';
import {renderApp} from '../../testing/renderApp';

const steps = () => screen.findByTestId('progressValue-stepsCounter');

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
  expect(Number(String((await steps()).props.children).replace(',', ''))).toBeGreaterThan(0);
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
