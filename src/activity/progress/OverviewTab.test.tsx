/*
 * Runs the overview tab in the whole app against a sandbox world whose clock stands still. The
 * first test follows the choice of a day; the others put faults into the world before rendering
 * and check what may be shown while something is unknown. Clearing the faults and pressing retry
 * then has to bring the rest.
 */
import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {createWorld} from '../../../sandbox/state/world';
import {Navigation} from '../../core/routeNames';
import {renderApp} from '../../testing/renderApp';

const at = Navigation.ActivityChallengeProgress;
/**
 * Finds arcs by the end of their test ID and gives an empty list when there are none, so it can
 * also prove their absence.
 */
const arcs = () => screen.queryAllByTestId(/-TinyArc$/);
const steps = () => screen.getByTestId('progressValue-stepsCounter');

/** A Wednesday. */
const makeWorld = () => createWorld('demo', {now: () => Date.parse('2026-12-23T10:00:00+08:00')});

test('a day is chosen in the week or in the calendar; only today has goals to change', async () => {
  const world = makeWorld();
  const {timesAsked} = await renderApp({as: 'amara', world, at});
  expect(await screen.findByTestId('edit-goals')).toBeVisible();
  await waitFor(() => expect(steps()).toHaveTextContent('6,240'));
  await waitFor(() => expect(arcs()).toHaveLength(7));
  // The day after the world's today, in the same week: drawn, but not to be pressed.
  expect(screen.getByTestId('2026-12-24-TinyArc')).toBeDisabled();

  const asked = timesAsked('activity-dashboard/daily-achievements');
  expect(asked).toBe(1);
  fireEvent.press(screen.getByTestId('2026-12-22-TinyArc'));
  await screen.findByText('22 Dec 2026');
  await waitFor(() => expect(screen.queryByTestId('edit-goals')).toBeNull());
  // The 22nd lies in the week that is already loaded, so choosing it must not send another
  // request.
  expect(timesAsked('activity-dashboard/daily-achievements')).toBe(asked);

  fireEvent.press(screen.getByTestId('calendar-date-picker'));
  fireEvent.press(await screen.findByTestId('change-month-left-button'));
  // One step back from December is November. The 18th is a Wednesday, so the week shown must run
  // from Monday the 16th to Sunday the 22nd.
  fireEvent.press(await screen.findByTestId('2026-11-18-TinyArc'));
  expect(await screen.findByText('16 Nov - 22 Nov 2026')).toBeVisible();
  expect(await screen.findByText('18 Nov 2026')).toBeVisible();
});

test('only who has no tracker for certain is told to pair one, and sees an empty week', async () => {
  const world = makeWorld();
  world.faults.push({kind: 'server error', path: '/tracker'});
  await renderApp({as: 'noel', world, at});
  const retry = await screen.findByText('Please try again');
  // A failed lookup says nothing about whether there is a tracker, so the advice to pair one must
  // wait.
  expect(screen.queryByText('Please pair your tracker')).toBeNull();
  // Empties the same array that the world holds, so the retry meets no fault.
  world.faults.length = 0;
  fireEvent.press(retry);
  await screen.findByText('Please pair your tracker');
  await waitFor(() => expect(arcs()).toHaveLength(7));
  // A day in the past, so it is the missing tracker that disables it and not the date.
  expect(screen.getByTestId('2026-12-22-TinyArc')).toBeDisabled();
});

test('without knowing the unfit days no arc is drawn, and a retry brings them', async () => {
  const world = makeWorld();
  world.faults.push({kind: 'server error', path: '/daily-history'});
  await renderApp({as: 'amara', world, at});
  const retry = await screen.findByText('Please try again');
  expect(arcs()).toHaveLength(0);
  // The steps have loaded, yet they are held back as well while the unfit days are unknown.
  expect(steps()).toHaveTextContent('-');
  world.faults.length = 0;
  fireEvent.press(retry);
  await waitFor(() => expect(arcs()).toHaveLength(7));
  await waitFor(() => expect(steps()).toHaveTextContent('6,240'));
});

test('before it is known who is fit nobody has an MVPA goal, but everybody can edit their own', async () => {
  const world = makeWorld();
  // Unlike a server error, this leaves the question open, so the page stays in its waiting state
  // for the whole test.
  world.faults.push({kind: 'no answer', path: '/daily-history'});
  await renderApp({as: 'amara', world, at});
  fireEvent.press(await screen.findByTestId('edit-goals'));
  // Hers, and not the recommended 7,500.
  expect(await screen.findByText('10,000')).toBeVisible();
  expect(arcs()).toHaveLength(0);
  expect(screen.getByTestId('targetDescription-mvpaCounter')).toHaveTextContent('/ -');
});
