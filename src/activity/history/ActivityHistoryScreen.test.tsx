/*
 * Runs the history screen inside the whole app against a sandbox world whose clock stands still.
 * Each test signs in as a person of that world, acts through test IDs and accessibility roles, and
 * looks at what is shown or how often the back end was asked. Faults and tracker data are changed
 * in the world while the app runs, so their place between the presses decides which request meets
 * them.
 */
import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {trackersOf} from '../../../sandbox/areas/tracker/registry';
import {createWorld} from '../../../sandbox/state/world';
import {NavigationService} from '../../core/navigationService';
import {Navigation} from '../../core/routeNames';
import {AsyncStorageUtils} from '../../core/storage';
import {renderApp} from '../../testing/renderApp';
import {ACTIVITY_WIDGET_KEYS} from '../../tracker/vocabulary';

const at = Navigation.ActivityHistory;
const makeWorld = () => createWorld('demo', {now: () => Date.parse('2026-12-23T10:00:00+08:00')});
/**
 * Sends the chart the accessibility action "activate" instead of a touch. It names no bar; the
 * tests rely on the newest one being opened.
 */
const openNewestBar = async (chart: RegExp) =>
  fireEvent(await screen.findByRole('adjustable', {name: chart}), 'accessibilityAction', {
    nativeEvent: {actionName: 'activate'},
  });
const close = async () => fireEvent.press(await screen.findByTestId('cancelModalButton'));

test("a day's bar opens its heart rates, which are asked for once", async () => {
  const {timesAsked} = await renderApp({
    as: 'amara',
    world: makeWorld(),
    at,
    params: {initialSelectedTab: 'mvpa'},
  });
  // Home brings the age, without which there are no zones.
  await waitFor(async () => expect(await AsyncStorageUtils.getText(ACTIVITY_WIDGET_KEYS.AGE)).toBeTruthy());
  await openNewestBar(/^M V P A/);
  expect(await screen.findByText('23 Dec, 2026')).toBeVisible();
  await close();
  // The sheet must be gone before the bar is opened again, or the next search could find the first
  // sheet's date and prove nothing.
  await waitFor(() => expect(screen.queryByText('23 Dec, 2026')).not.toBeOnTheScreen());
  await openNewestBar(/^M V P A/);
  expect(await screen.findByText('23 Dec, 2026')).toBeVisible();
  // Two openings and one request: the second sheet was filled without asking again.
  expect(timesAsked('heart-rates-history')).toBe(1);
});

test('sleep has no months; its bars open the sessions of the night', async () => {
  const world = makeWorld();
  await renderApp({as: 'amara', world, at});
  // Months is chosen first, so that changing to sleep has to cope with a grouping that sleep
  // doesn't offer.
  fireEvent.press(await screen.findByTestId('months-id'));
  fireEvent.press(await screen.findByTestId('sleep-chart-id'));
  await waitFor(() => expect(screen.queryByTestId('months-id')).not.toBeOnTheScreen());

  const fault = {kind: 'server error', path: '/sleep-durations'} as const;
  // Stays in force until the list is emptied below, so the first opening fails and the second, of
  // the same bar, succeeds.
  world.faults.push(fault);
  await openNewestBar(/^Sleep/);
  await screen.findByText('Something went wrong', {exact: false});
  expect(screen.queryByText('Sleep Sessions')).toBeNull();
  world.faults.length = 0;
  await openNewestBar(/^Sleep/);
  expect(await screen.findByText('Sleep Sessions')).toBeVisible();
});

test('where nothing is known, the page says what to do', async () => {
  await renderApp({as: 'noel', world: makeWorld(), at});
  expect(await screen.findByText('No activity history')).toBeVisible();
  fireEvent.press(screen.getByTestId('calories-chart-id'));
  await waitFor(() => expect(screen.getByText('Log your meal')).toBeVisible());
});

test('an upload is called unfinished for as long as it is', async () => {
  const world = makeWorld();
  const {person, timesAsked, untilAnswered} = await renderApp({as: 'amara', world});
  await screen.findByText(/^Updated/);
  await untilAnswered();
  // Counted once home has settled, so that the one request more, awaited below, is the history
  // screen's own.
  const asked = timesAsked('activity-summary');
  act(() => NavigationService.navigate(at));
  // Only the first question after an upload hears of it: the next chart's, not this one's.
  await waitFor(() => expect(timesAsked('activity-summary')).toBe(asked + 1));
  // Changed after the first chart's request and before the press that asks for the next. Any
  // earlier, the first chart would use up the notice of the upload.
  trackersOf({world, person}).active!.lastSyncedAt = new Date(world.now()).toISOString();
  fireEvent.press(screen.getByTestId('mvpa-chart-id'));
  await screen.findByText('Your mvpa are still being counted', {exact: false});
  fireEvent.press(screen.getByTestId('steps-chart-id'));
  await waitFor(() =>
    expect(screen.queryByText('still being counted', {exact: false})).not.toBeOnTheScreen(),
  );
});
