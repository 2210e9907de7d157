import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {createWorld} from '../../../sandbox/state/world';
import {renderApp} from '../../testing/renderApp';

const steps = () => screen.findByTestId('progressValue-stepsCounter');

async function pressSync() {
  // Home loads once more after its greetings, and holds the button back meanwhile.
  await waitFor(() => expect(screen.getByTestId('syncButton')).toBeEnabled());
  fireEvent.press(screen.getByTestId('syncButton'));
}

test('one press brings in the newest steps, and the board says when', async () => {
  const {timesAsked} = await renderApp({as: 'amara'});
  expect(await screen.findByText(/^Updated 1 day ago/)).toBeVisible();
  const before = timesAsked('activity-summary');
  await pressSync();
  expect(await screen.findByText(/^Updated today/, undefined, {timeout: 15_000})).toBeVisible();
  expect(timesAsked('sync-activities')).toBe(1);
  await waitFor(() => expect(timesAsked('activity-summary')).toBeGreaterThan(before));
  expect(Number(String((await steps()).props.children).replace(',', ''))).toBeGreaterThan(0);
});

test('without a network the board says so and offers another try', async () => {
  const world = createWorld();
  await renderApp({as: 'amara', world});
  await screen.findByText(/^Updated 1 day ago/);
  await waitFor(() => expect(screen.getByTestId('syncButton')).toBeEnabled());
  world.faults.push({kind: 'offline'});
  await pressSync();
  expect(await screen.findByText('Try again')).toBeVisible();
  expect(screen.getByText('Something went wrong')).toBeVisible();
});

test('whoever has no tracker is invited to pair one', async () => {
  await renderApp({as: 'noel'});
  expect(await screen.findByText('Pair your tracker or app')).toBeVisible();
});
