/*
 * Runs the whole app against a simulated world and checks the diary from the outside, by what is
 * on the screen, which requests were sent and what the world has stored. The subjects are fetching
 * by weeks, the phone's own day, midnight passing while the app is away, and meals opened after a
 * save. Most steps wait for a text before the next press, since a press on an older screen would
 * act on the wrong day or meal.
 */
import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {mealsOn} from '../../../sandbox/areas/meallog/eaten';
import {createWorld, type World} from '../../../sandbox/state/world';
import {dayjs} from '../../core/dates';
import {Navigation} from '../../core/routeNames';
import {findButton} from '../../testing/findButton';
import {renderApp} from '../../testing/renderApp';
import {watchAppState} from '../../testing/watchAppState';
import {LONG_WAIT} from '../../testing/waits';

const DAY_MS = 24 * 60 * 60_000;
/**
 * Builds the request for the seven days that end so many days ago. On 2026-12-23, `week(0)` runs
 * from 2026-12-17 to 2026-12-23 and `week(7)` from 2026-12-10 to 2026-12-16, so the two touch
 * without sharing a day.
 */
const week = (daysAgo: number) => {
  const day = (count: number) => dayjs().subtract(count, 'day').format('YYYY-MM-DD');
  return `food/dashboard/summary?from=${day(daysAgo + 6)}&to=${day(daysAgo)}`;
};
const shownDay = (daysAgo: number) => dayjs().subtract(daysAgo, 'day').format('D MMM YYYY');
/**
 * Waits for the new date, because the next step is counted from the day that is shown by then.
 */
const goTo = async (label: string, daysAgo: number) => {
  fireEvent.press(await screen.findByLabelText(label));
  await screen.findByText(shownDay(daysAgo));
};

test('the diary is fetched by weeks, and only today and yesterday can be changed', async () => {
  const {timesAsked} = await renderApp({as: 'amara', at: Navigation.MealLog});
  await screen.findByText(shownDay(0));
  expect(screen.getByLabelText('Next day')).toBeDisabled();
  await goTo('Previous day', 1);
  await findButton(/Lunch/);
  for (let day = 2; day <= 6; day++) await goTo('Previous day', day);
  await findButton(/Lunch/, {disabled: true});
  // Six days back is still the first day of the week fetched at the start, so nothing more has
  // been asked for.
  expect([timesAsked(week(0)), timesAsked(week(7))]).toEqual([1, 0]);
  await goTo('Previous day', 7);
  await goTo('Next day', 6);
  // The seventh step back needs a second week. The step forward again finds its day among those
  // already kept and asks for nothing.
  expect([timesAsked(week(0)), timesAsked(week(7))]).toEqual([1, 1]);
});

// Both zones are on another day than the world's +08:00 clock. Noon there is 20:00 on the 22nd in
// Los Angeles, and 22:00 there is 03:00 on the 24th in Auckland.
test.each([
  ['America/Los_Angeles', '12:00', '2026-12-22', '22 Dec 2026'],
  ['Pacific/Auckland', '22:00', '2026-12-24', '24 Dec 2026'],
])(
  'in %s the diary has the phone’s own day, and home counts the same meals',
  async (zone, time, date, shown) => {
    takePhoneTo(zone);
    const world = createWorld('demo', {now: () => Date.parse(`2026-12-23T${time}:00+08:00`)});
    const {person} = await renderApp({as: 'amara', at: Navigation.MealLog, world});
    expect(await screen.findByText(shown)).toBeVisible();
    // Rounded and grouped as on the screen, so that 1234.4 is looked for as "1,234". The same text
    // must then turn up in the counter on the home screen.
    const energy = Math.round(mealsOn({world, person}, date).totalEnergy).toLocaleString('en');
    expect(await screen.findByText(energy)).toBeVisible();
    fireEvent.press(screen.getByLabelText('Back'));
    expect(await screen.findByTestId('progressValue-mealLogCounter')).toHaveTextContent(energy);
  },
);

// Waking up on a new day moves the diary along only if it was showing what was today until then.
test('breakfast is logged for the new day, but whoever was looking back goes on with that', async () => {
  const {wakeUp} = await sleepOn(createWorld());
  await wakeUp();
  await screen.findByText(shownDay(0));
  expect(screen.getByLabelText('Next day')).toBeDisabled();
  // A meal that was opened in vain, too.
  fireEvent.press(await findButton(/Breakfast/));
  await screen.findByText('Save item(s)');
  await wakeUp();
  // The meal that was open belonged to the day before, and nothing had been chosen in it, so the
  // new day closes it.
  await waitFor(() => expect(screen.queryByText('Save item(s)')).not.toBeOnTheScreen());
  await screen.findByText(shownDay(0));

  await goTo('Previous day', 1);
  await wakeUp();
  // The day on the screen hasn't changed, only its distance: it was yesterday before the phone
  // slept and is two days ago now, which also locks its meals.
  expect(await screen.findByText(shownDay(2))).toBeVisible();
  await findButton(/Breakfast/, {disabled: true});
});

test('food that was chosen before midnight is logged where it was meant to go, and says so', async () => {
  const world = createWorld();
  const {person, wakeUp} = await sleepOn(world);
  fireEvent.press(await findButton(/Supper/));
  fireEvent.press(await screen.findByText(/My Favourites \(3/));
  fireEvent.press(await screen.findByText('Banana'));
  fireEvent.press(await screen.findByText('My Logged Items (1)'));
  expect(await screen.findByText('Total intake for Supper: ')).toBeVisible();
  // Taken before the night passes. Afterwards `shownDay(0)` and `dayjs()` would give the new day,
  // and the checks would look for the food in the wrong place.
  const [supper, date] = [`Supper, ${shownDay(0)}`, dayjs().format('YYYY-MM-DD')];
  await wakeUp();
  expect(await screen.findByText(`Total intake for ${supper}: `)).toBeVisible();
  fireEvent.press(await findButton('Save item(s)'));
  await submit('No, submit log');
  expect(await screen.findByText(`You have successfully logged item(s) for ${supper}`)).toBeVisible();
  expect(mealsOn({world, person}, date).mealBands.at(-1)?.meals).toMatchObject([{name: 'Banana'}]);
  // Only the meal kept its old date. The diary behind it has gone on to the new day.
  expect(await screen.findByText(shownDay(0))).toBeVisible();
});

test('after a save, a meal opens with its new record, even when the diary could not be refreshed', async () => {
  const world = createWorld();
  const {timesAsked} = await renderApp({as: 'amara', at: Navigation.MealLog, world});
  await screen.findByText(shownDay(0));
  // Looking back a week must not change what is refreshed.
  for (let day = 1; day <= 7; day++) await goTo('Previous day', day);
  for (let day = 6; day >= 0; day--) await goTo('Next day', day);

  fireEvent.press(await findButton(/Supper/));
  fireEvent.press(await screen.findByText(/My Favourites \(3/));
  fireEvent.press(await screen.findByText('Banana'));
  await screen.findByText('My Logged Items (1)');
  fireEvent.press(await findButton('Save item(s)'));
  // Put in place only now, with the meal already open, so that it strikes the refresh after the
  // save and not an earlier fetch of the diary.
  world.faults.push({kind: 'server error', path: 'dashboard/summary', times: 1});
  await submit('No, submit log');
  await screen.findByText('You have successfully logged item(s) for Supper');
  // Told only once that has been read.
  await screen.findByText('Error refreshing the page', {}, LONG_WAIT);
  // The failed refresh counts as the second request for this week. The older week stays at one,
  // although it was the last to be loaded, because a refresh goes by the day that is shown.
  expect([timesAsked(week(0)), timesAsked(week(7))]).toEqual([2, 1]);

  fireEvent.press(await findButton(/Supper/));
  expect(await screen.findByText('ADDED TO SUPPER')).toBeVisible();
  expect(await screen.findByText('My Logged Items (1)')).toBeVisible();
});

// The second save refreshes only the week that ends yesterday, so today's record stays older than
// today's save. That must still be known when today's meal is opened again, or it would open
// without its banana.
test('a meal keeps its food when another day is saved before its own could be refreshed', async () => {
  const world = createWorld();
  await renderApp({as: 'amara', at: Navigation.MealLog, world});
  const saveBanana = async () => {
    fireEvent.press(await findButton(/Supper/));
    fireEvent.press(await screen.findByText(/My Favourites \(3/));
    fireEvent.press(await screen.findByText('Banana'));
    fireEvent.press(await findButton('Save item(s)'));
    // The sheet may offer either of these two answers, and the pattern takes whichever is there.
    await submit(/^(No, submit log|Proceed with your changes)$/);
    await waitFor(() => expect(screen.queryByText('Save item(s)')).not.toBeOnTheScreen());
  };
  await screen.findByText(shownDay(0));
  world.faults.push({kind: 'server error', path: 'dashboard/summary', times: 1});
  await saveBanana();
  // Makes sure that today's refresh has used up the fault before the day is changed. Otherwise it
  // could strike a request for yesterday.
  await waitFor(() => expect(world.faults).toHaveLength(0));
  await goTo('Previous day', 1);
  await saveBanana();
  await goTo('Next day', 0);

  fireEvent.press(await findButton(/Supper/));
  expect(await screen.findByText('My Logged Items (1)')).toBeVisible();
});

/** A sheet takes no answer before it stands. */
const submit = async (text: string | RegExp) => {
  await screen.findByLabelText('Cancel Icon');
  fireEvent.press(screen.getByText(text));
};

/** Leaves the diary open on today. Each waking up is on another day. */
async function sleepOn(world: World) {
  const returnToApp = watchAppState();
  const {person} = await renderApp({as: 'amara', at: Navigation.MealLog, world});
  await screen.findByText(shownDay(0));
  // The meals must have arrived before the first sleep, so that a test starts with a loaded diary.
  await screen.findByText('Supper');
  const wakeUp = () => {
    // The clock moves before the app returns, because the diary reads the date on its return. The
    // steps add up: waking twice is two days later.
    world.ahead += DAY_MS;
    return returnToApp();
  };
  return {person, wakeUp};
}
