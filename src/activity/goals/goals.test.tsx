/*
 * Runs the review of goals through the whole app against a sandbox world, and checks one malformed
 * answer directly. The first two tests move the world's clock into the next month, so that a new
 * average is waiting, then work the sheet as a user would. What counts in the end is what the
 * world has stored, not only what the screen shows.
 */
import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {daysAfter, dayOf, midnight} from '../../../sandbox/state/calendar';
import {baselineOf, eligibleGoalsOf, goalsOf} from '../../../sandbox/state/goals';
import {createWorld} from '../../../sandbox/state/world';
import {commaSeparateDigits} from '../../core/text';
import {AuthorizedHttpClient} from '../../api/httpClient';
import {renderApp} from '../../testing/renderApp';
import {activityDashboardApi} from '../activityDashboardApi';
import {readBaseline} from './goalFlow';

/**
 * The ids hold the step's name, so these controls are found only while goals are being updated.
 */
const control = (metric: string, sign: string) =>
  screen.getByTestId(`ActivityGoal-UpdateGoalsPopup-${metric}-card-range-control-${sign}`);
const save = () => fireEvent.press(screen.getByTestId('Save-testId'));

/** The first of a month brings a new average. */
function nextMonth() {
  // The clock must be moved before renderApp, since home asks its question once the app has
  // started.
  const world = createWorld();
  const today = dayOf(world.now());
  // Adds 32 days to the first of this month, which always lands in the next one: from 1 January to
  // 2 February, from 1 February to early March. Counting from today could skip a short month. The
  // result is then set to the second day, as a distance from now.
  world.ahead = midnight(`${daysAfter(`${today.slice(0, 7)}-01`, 32).slice(0, 7)}-02`) - world.now();
  return world;
}

test('reviewed goals are saved: a failed attempt keeps the choices, one whose answer gets lost counts', async () => {
  const world = nextMonth();
  const {person} = await renderApp({as: 'amara', world});
  // Relies on the order steps, MVPA, sleep. The recommended values are what the sheet has chosen
  // at first.
  const [step = 0, mvpa, sleep] = eligibleGoalsOf({world, person}).map(({recommended}) => recommended);
  // What two presses on minus should lead to, 500 each.
  const lower = commaSeparateDigits(step - 1000);
  fireEvent.press(await screen.findByText('Next'));
  await screen.findByTestId('Save-testId');
  fireEvent.press(control('STEPS', 'minus'));
  fireEvent.press(control('STEPS', 'minus'));
  await waitFor(() => expect(control('STEPS', 'value')).toHaveTextContent(lower));

  // Kept in a constant because indexOf finds it again by identity when the fault is lifted.
  const fault = {kind: 'server error', path: '/activity-dashboard/goals'} as const;
  world.faults.push(fault);
  save();
  await screen.findByText('Something went wrong', {exact: false});
  expect(control('STEPS', 'value')).toHaveTextContent(lower);
  world.faults.splice(world.faults.indexOf(fault), 1);
  // Strikes a single PUT, whose answer never arrives. The save must still count: the sheet closes
  // and the goals are stored.
  world.faults.push({kind: 'answer lost', path: '/activity-dashboard/goals', method: 'PUT', times: 1});
  save();
  await waitFor(() => expect(screen.queryByTestId('Save-testId')).not.toBeOnTheScreen());
  // MVPA and sleep were never touched, yet their recommended values must be saved along with the
  // steps.
  expect(goalsOf({world, person})).toMatchObject({step: step - 1000, mvpa, sleep});
});

test('kept goals stay as they are, and nobody asks again', async () => {
  const world = nextMonth();
  const {person} = await renderApp({as: 'amara', world});
  fireEvent.press(await screen.findByText('Next'));
  fireEvent.press(await screen.findByRole('checkbox', {name: 'Keep my current goals'}));
  // The card changes from the recommended value to the present goal once the box is ticked.
  await waitFor(() => expect(control('STEPS', 'value')).toHaveTextContent('10,000'));
  save();
  // No goal differs from the present ones, so saving has only the baseline to acknowledge.
  await waitFor(() => expect(baselineOf({world, person}).isAcknowledged).toBe(true));
  expect(goalsOf({world, person})).toMatchObject({step: 10_000, mvpa: 30, sleep: 7});
});

// Checks that bad entries are dropped one by one instead of failing the whole answer.
test('an odd goal or average costs nothing but itself', async () => {
  const sleep = {metric: 'SLEEP', recommended: 7, options: [6, 7], defaultGoal: 7};
  // Holds null entries, an average without a value, a steps goal without options, sleep twice and
  // a metric that has no goal. Only one sleep goal may remain, and each average must read 0.
  const answer = {
    baseline: {type: 'INITIAL', status: 'LIVE', metrics: [null, {name: 'SLEEP', value: null}]},
    eligibleGoals: [null, sleep, {metric: 'STEPS', recommended: 5000}, sleep, {...sleep, metric: 'CALORIES'}],
  };
  // Replaces the next request only.
  jest.spyOn(AuthorizedHttpClient.prototype, 'get').mockResolvedValueOnce({data: answer});
  const {data} = await activityDashboardApi.fetchBaselineWithEligibleGoals({editMode: 'false'});
  expect(readBaseline(data, false)).toMatchObject({
    baselines: {STEPS: 0, MVPA: 0, SLEEP: 0},
    eligibleGoals: [sleep],
  });
});
