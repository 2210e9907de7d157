/*
 * Plays the meal page through the whole app against a sandbox world that keeps the saved food, so
 * a test can compare what the screen says with what was stored. Most tests open a meal from the
 * diary, add favourites and save. Trouble comes in two ways: faults pushed into the world hit the
 * next requests to a path, and spies on foodApi hold answers back until the test lets them go. A
 * fault or spy has to be in place before the step that it is meant to hit.
 */
import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {mealsOn} from '../../../sandbox/areas/meallog/eaten';
import {foods} from '../../../sandbox/areas/meallog/foods';
import {HOUR_MS, dayOf, daysAfter, midnight} from '../../../sandbox/state/calendar';
import type {Fault} from '../../../sandbox/state/types';
import {createWorld, type World} from '../../../sandbox/state/world';
import {featureToggleNames} from '../../core/featureToggles';
import {NavigationService} from '../../core/navigationService';
import {Navigation} from '../../core/routeNames';
import {pressBack} from '../../native/backButton.web';
import {findButton} from '../../testing/findButton';
import {logIn} from '../../testing/logIn';
import {renderApp} from '../../testing/renderApp';
import {foodApi, type FoodDetails} from '../foodApi';

// Swaps in the web version, whose pressBack lets a test press the button. The require sits inside
// the factory because Jest hoists this call above the imports.
jest.mock('../../native/backButton', () => require('../../native/backButton.web'));

/**
 * Reads the person's current day straight from the world, past the app and its caches.
 */
const dayIn = (world: World, as = 'amara') =>
  mealsOn({world, person: world.people.get(as)!}, dayOf(world.now()));

/** People with a history have eaten breakfast and lunch by then. */
function afterLunch(): World {
  const world = createWorld();
  // Moves the world's clock to one in the afternoon of its own day: at 09:00 the difference is 4
  // hours, at 15:00 it is -2.
  world.ahead = midnight(dayOf(world.now())) + 13 * HOUR_MS - world.now();
  // Read after the shift, so that the start lies on the moved clock too.
  world.startedAt = world.now();
  return world;
}

/** Opens a meal from the diary, as its user does. */
async function openMeal(name: string, {world = afterLunch(), as = 'amara'} = {}) {
  const app = await renderApp({as, at: Navigation.MealLog, world});
  fireEvent.press(await screen.findByRole('button', {name: new RegExp(name)}));
  // The save button's text marks the meal page as there; before it, a press could still hit the
  // diary.
  await screen.findByText('Save item(s)');
  return app;
}
const SAVE = 'Save item(s)';
const addFavourite = async (name: string) => {
  // A pattern, because the count follows the name in the tab's label. The favourites tab stays
  // open afterwards.
  fireEvent.press(await screen.findByText(/^My Favourites/));
  fireEvent.press(await screen.findByText(name));
};
/** A sheet takes no answer before it stands. */
async function save(answer = 'No, submit log') {
  fireEvent.press(await findButton(SAVE));
  await screen.findByLabelText('Cancel Icon');
  fireEvent.press(screen.getByText(answer));
}

/** The meal is saved, and the phone can't find out. */
const lostWithoutNews = (): Fault[] => [
  {kind: 'answer lost', path: '/food/logs', times: 1},
  {kind: 'server error', path: '/dashboard/summary', times: 1},
];

// The details of the saved food fail once. New food may still be put on the plate meanwhile, but
// saving has to wait, or the two foods saved earlier could be lost.
test('food that was saved is complete before anything can be saved over it', async () => {
  const world = afterLunch();
  const before = dayIn(world).mealBands.find(({name}) => name === 'Breakfast')!;
  // The counts below rest on this: two saved foods and one banana make the 3 on the tab.
  expect(before.meals).toHaveLength(2);
  // Set before the page opens, since opening it is what asks for the details.
  world.faults.push({kind: 'server error', path: '/food/details', times: 1});
  await openMeal('Breakfast', {world});

  await screen.findByText('Please try again');
  await addFavourite('Banana');
  await screen.findByText('My Logged Items (1)');
  await findButton(SAVE, {disabled: true});
  fireEvent.press(screen.getByText(/^My Logged Items/));
  fireEvent.press(await screen.findByText('Please try again'));
  await screen.findByText('My Logged Items (3)');
  // The default answer belongs to the questions about a missing category, so adding food alone
  // doesn't count as editing the saved meal.
  await save();
  await screen.findByText('You have successfully logged item(s) for Breakfast');
  const after = dayIn(world).mealBands.find(({name}) => name === 'Breakfast')!;
  // Sorted on both sides, because the test is about which foods are there and not about their
  // order.
  expect(after.meals.map(({name}) => name).sort()).toEqual(
    [...before.meals.map(m => m.name), 'Banana'].sort(),
  );
  // The banana brings 105 kcal, and the foods from before keep their energy.
  expect(after.totalEnergy).toBe(before.totalEnergy + 105);
});

test('a change to saved food can be given up, and the last food stays', async () => {
  const world = afterLunch();
  await openMeal('Lunch', {world});
  // The test needs a lunch of a single food, as only then does its trash refuse.
  const [lunch] = dayIn(world).mealBands.find(({name}) => name === 'Lunch')!.meals;
  fireEvent.press(await screen.findByLabelText(`Remove ${lunch!.name}`));
  expect(await screen.findByText('You need to keep at least 1 item on your list')).toBeVisible();
  fireEvent.press(screen.getByLabelText('More servings'));
  // One press goes up by half a serving, from 1 to 1.5, which makes the saved meal an edited one.
  await screen.findByText('1.5');
  // Here the sheet asks about the changes, and 'No' gives them up: the serving falls back to 1 and
  // there is nothing left to save.
  await save('No');
  expect(await screen.findByText('1')).toBeVisible();
  await findButton(SAVE, {disabled: true});
});

test('a refused plate can be changed, a lost one sent again', async () => {
  const world = afterLunch();
  const {timesAsked} = await openMeal('Supper', {world});
  await addFavourite('Kopi O kosong');
  // The reason in the body is what the app turns into the message about changes that are no longer
  // possible.
  const refusal = {invalidParams: [{name: 'date', reason: 'INVALID_DATE_IN_PAST'}]};
  world.faults.push({kind: 'refusal', path: '/food/logs', times: 1, body: refusal});
  await save();
  await screen.findByText(/^You can no longer make changes for/);
  // A refusal leaves the food on the plate, so the next save can send it again.
  expect(await screen.findByText('My Logged Items (1)')).toBeVisible();

  world.faults.push({kind: 'server error', path: '/food/logs', times: 1});
  await save();
  fireEvent.press(await screen.findByText('Please try again'));
  await screen.findByText('You have successfully logged item(s) for Supper');
  // One refused, one failed and one repeated request make three.
  expect(timesAsked('food/logs')).toBe(3);
});

// The banana is stored, but the app learns neither that nor the new summary. Going to another meal
// and back must load the stored food afresh, and leaving with unsaved food must not touch it.
test('a save without an answer ends with its meal, whose food nothing that follows deletes', async () => {
  const world = afterLunch();
  const {timesAsked} = await openMeal('Supper', {world});
  // Opens the menu by the band on show and picks the other. The last match is taken because the
  // list comes after the field.
  const leaveFor = async (from: RegExp, to: RegExp) => {
    fireEvent.press(await screen.findByText(from));
    fireEvent.press((await screen.findAllByText(to)).at(-1)!);
  };
  await addFavourite('Banana');
  world.faults.push(...lostWithoutNews());
  await save();
  await screen.findByText('Please try again');
  await leaveFor(/^Supper \(/, /^Dinner \(/);
  fireEvent.press(await screen.findByText('Leave this page'));
  await screen.findByText('Save item(s)');
  await leaveFor(/^Dinner \(/, /^Supper \(/);
  // Once no Dinner label is left, the menu is closed and Supper is the meal on show.
  await waitFor(() => expect(screen.queryByText(/^Dinner \(/)).toBeNull());
  expect(screen.queryByText('Please try again')).toBeNull();

  await screen.findByText('My Logged Items (1)');
  await addFavourite('Chicken rice');
  await screen.findByText('My Logged Items (2)');
  const day = dayOf(world.now());
  // Seven days counted with today: from six days back up to the day itself.
  const week = `food/dashboard/summary?from=${daysAfter(day, -6)}&to=${day}`;
  // Taken before leaving, so that the one extra request can only come from the way back to the
  // diary.
  const timesBefore = timesAsked(week);
  fireEvent.press(screen.getAllByLabelText('Back').at(-1)!);
  fireEvent.press(await screen.findByText('Leave this page'));
  await waitFor(() => expect(timesAsked(week)).toBe(timesBefore + 1));
  // 105 kcal is the banana alone: it outlived the lost answer, and the chicken rice that was never
  // saved isn't counted.
  expect(await screen.findByRole('button', {name: /Supper.*105 kcal/})).toBeVisible();
});

test('a save that ends late moves nobody who has gone on, and leads to the diary once they are back', async () => {
  await openMeal('Supper');
  await addFavourite('Banana');
  // Kept before the spy takes its place; the mock would otherwise call itself.
  const saveMeal = foodApi.saveMealLogs;
  let answer = () => {};
  // Saves for real at once and holds back only the answer, so the world has the food while the app
  // still waits.
  const late = jest.spyOn(foodApi, 'saveMealLogs').mockImplementation(async (...save) => {
    const result = await saveMeal(...save);
    return new Promise(resolve => (answer = () => resolve(result)));
  });
  await save();
  await waitFor(() => expect(late).toHaveBeenCalled());
  act(() => NavigationService.navigate(Navigation.DailySummaryScreen));
  await screen.findByText('0 kcal');
  // Answers again on each try, because the real save may not have ended yet and answer would still
  // be the empty function. Resolving a promise twice does no harm.
  await waitFor(() => {
    answer();
    expect(screen.getByText('You have successfully logged item(s) for Supper')).toBeVisible();
  });
  // The success message may appear anywhere, but the user stays on the page they went to.
  expect(NavigationService.currentRoute()?.name).toBe(Navigation.DailySummaryScreen);
  // Back from there lands on the diary and not on the meal page, whose work is done.
  act(() => void pressBack());
  await waitFor(() => expect(NavigationService.currentRoute()?.name).toBe(Navigation.MealLog));
  expect(await screen.findByRole('button', {name: /Supper.*105 kcal/})).toBeVisible();
});

test('every favourite that is tapped lands on the plate of its own meal, or on none', async () => {
  // Each held request adds its release here, so the length tells how many foods are on their way.
  const waiting: (() => void)[] = [];
  const fetchFood = foodApi.fetchFoodDetailsById;
  await openMeal('Supper');
  jest.spyOn(foodApi, 'fetchFoodDetailsById').mockImplementation(async id => {
    const food = await fetchFood(id);
    return new Promise<{data: FoodDetails}>(resolve => waiting.push(() => resolve(food)));
  });
  await addFavourite('Banana');
  fireEvent.press(screen.getByText('Chicken rice'));
  // Two different favourites can be fetched at the same time; the second tap doesn't cancel the
  // first.
  await waitFor(() => expect(waiting).toHaveLength(2));
  // Nobody taps twice because nothing seems to happen.
  await waitFor(() => expect(screen.getByText('Banana')).toBeDisabled());
  // splice(0) empties the list while handing out its entries, so later length checks start from
  // zero.
  act(() => waiting.splice(0).forEach(answer => answer()));
  await screen.findByText('My Logged Items (2)');
  await waitFor(() => expect(screen.getByText('Banana')).toBeEnabled());

  fireEvent.press(screen.getByText('Kopi O kosong'));
  await waitFor(() => expect(waiting).toHaveLength(1));
  // The coffee is still on its way when the meal changes to Dinner, and its answer comes only
  // after the new plate is shown.
  fireEvent.press(screen.getByText(/^Supper \(/));
  fireEvent.press(await screen.findByText(/^Dinner \(/));
  fireEvent.press(await screen.findByText('Leave this page'));
  await screen.findByText('My Logged Items ');
  act(() => waiting.splice(0).forEach(answer => answer()));
  await addFavourite('Banana');
  await waitFor(() => expect(waiting).toHaveLength(1));
  act(() => waiting.splice(0).forEach(answer => answer()));
  // Just the banana: had the late coffee landed on this plate, the count would be 2.
  expect(await screen.findByText('My Logged Items (1)')).toBeVisible();
});

// Chicken rice is a favourite already, but until the list has loaded its star still offers to add
// it. Pressing it then must not count the food a second time.
test('a favourite whose star is pressed while the favourites are loading counts once', async () => {
  const {retrieveFavoriteMeal: load, saveMealAsFavorite: save} = foodApi;
  const waiting: (() => void)[] = [];
  const news = () => new Promise<void>(resolve => waiting.push(resolve));
  jest.spyOn(foodApi, 'retrieveFavoriteMeal').mockImplementation(() => news().then(load));
  // The order matters: the save is stored first, then the held list is let go, and the answer to
  // the save waits for a second release. So the loaded list is on show while the save is still
  // open.
  jest.spyOn(foodApi, 'saveMealAsFavorite').mockImplementation(async foodId => {
    const saved = await save(foodId);
    waiting.splice(0).forEach(goOn => goOn());
    return news().then(() => saved);
  });
  await openMeal('Lunch');
  fireEvent.press(await screen.findByLabelText('Add Chicken rice to favourites'));
  await screen.findByText('My Favourites (3/25)');
  expect(await screen.findByLabelText('Please wait')).toBeVisible();
  waiting.splice(0).forEach(goOn => goOn());
  await waitFor(() => expect(screen.queryByLabelText('Please wait')).toBeNull());
  // Still 3 after the save has answered; a food added on top of the loaded list would make it 4.
  expect(await screen.findByText('My Favourites (3/25)')).toBeVisible();
});

test('there is room for 25 favourites, and one more is refused with the reason', async () => {
  const world = afterLunch();
  const [last, tooMany] = dayIn(world).mealBands.find(({name}) => name === 'Breakfast')!.meals;
  // The favourites below are saved by calling foodApi directly, before any page is rendered, and
  // those calls need a logged-in person.
  await logIn('amara', world);
  // Leaves out the two breakfast foods, so that both still have an empty star to press.
  const others = foods.filter(({id}) => id !== last!.foodId && id !== tooMany!.foodId);
  // With the one that she has besides.
  for (const {id} of others.slice(0, 23)) await foodApi.saveMealAsFavorite(id);
  // 23 saved here and the one from before make 24, which leaves room for exactly one of the two
  // foods.
  const {timesAsked} = await openMeal('Breakfast', {world});
  await screen.findByText('My Favourites (24/25)');
  fireEvent.press(await screen.findByLabelText(`Add ${last!.name} to favourites`));
  await screen.findByText('My Favourites (25/25)');
  fireEvent.press(screen.getByLabelText(`Add ${tooMany!.name} to favourites`));
  expect(await screen.findByText(/^You can save up to 25 favourite items/)).toBeVisible();
  expect(timesAsked('food/favorite')).toBe(2);
});

// Three pages are stacked in turn: the first press closes just the photo page, and only the next
// one reaches the meal page, which asks before it lets go of the banana.
test('the phone’s back button belongs to the page on top', async () => {
  await openMeal('Supper');
  await addFavourite('Banana');
  await screen.findByText('My Logged Items (1)');
  const image = {uri: 'x', base64: 'eA==', type: 'image/png'};
  act(() => NavigationService.navigate(Navigation.PhotoMealLogResults, {image}));
  await screen.findByText('No matching results found');
  act(() => void pressBack());
  await waitFor(() => expect(screen.queryByText('No matching results found')).not.toBeOnTheScreen());
  expect(await screen.findByText('My Logged Items (1)')).toBeVisible();
  // The meal page underneath must not have heard the press that closed the photo page.
  expect(screen.queryByText('Item(s) not logged yet')).toBeNull();

  act(() => void pressBack());
  expect(await screen.findByText('Item(s) not logged yet')).toBeVisible();
  expect(screen.getByText('My Logged Items (1)')).toBeVisible();

  // An impatient second tap, while the sheet goes away, doesn't leave the diary too.
  await screen.findByLabelText('Cancel Icon');
  // Held in a variable so the same element can be pressed again after the sheet has begun to go.
  const leave = screen.getByText('Leave this page');
  fireEvent.press(leave);
  await waitFor(() => expect(screen.queryByText('Save item(s)')).toBeNull());
  fireEvent.press(leave);
  await waitFor(() => expect(screen.queryByText('Leave this page')).toBeNull());
  // One step back, not two: the diary is still there after the second tap.
  expect(await screen.findByText('WHAT I HAVE CONSUMED')).toBeVisible();
});

test('a photo’s page leads back to the photo sheet, which then opens no second time', async () => {
  await openMeal('Supper');
  const image = {uri: 'x', base64: 'eA==', type: 'image/png'};
  act(() => NavigationService.navigate(Navigation.PhotoMealLogResultsV2, {image}));
  await screen.findByText('No matching results found');
  // Pages below stay mounted with their own Back buttons; the last one belongs to the page on top.
  fireEvent.press(screen.getAllByLabelText('Back').at(-1)!);
  fireEvent.press(await screen.findByLabelText('Cancel Icon'));
  await waitFor(() => expect(screen.queryByText('Take or upload a photo')).not.toBeOnTheScreen());

  // Leaving for another page and coming back is what could open the photo sheet again if the
  // request to show it were still remembered.
  act(() => NavigationService.navigate(Navigation.DailySummaryScreen));
  await screen.findByText('0 kcal');
  act(() => void pressBack());
  await waitFor(() => expect(screen.queryByText('0 kcal')).not.toBeOnTheScreen());
  expect(screen.queryByText('Take or upload a photo')).toBeNull();
});

test('a search asks for what can be found, and food that is no longer wanted stays away', async () => {
  const {timesAsked} = await openMeal('Supper');
  // A spy without a mock: the searches run as usual and only their arguments are recorded.
  const ask = jest.spyOn(foodApi, 'searchMeals');
  const field = screen.getByPlaceholderText('Search food or drink');
  fireEvent(field, 'focus');
  // Nothing but punctuation ends in the empty view without a request, as the recorded calls show
  // further down.
  fireEvent.changeText(field, '!!!');
  await screen.findByText('No matching results found');
  fireEvent.changeText(field, 'ko');
  fireEvent(field, 'submitEditing');
  await screen.findByText(/ results found$/);
  fireEvent.changeText(field, ' rice, brown ');
  fireEvent(field, 'submitEditing');
  fireEvent.press(await screen.findByText('520 kcal for 1 plate'));
  await screen.findByText('My Logged Items (1)');
  // The keyboard went with the search.
  await findButton(SAVE);
  // Two searches in all: none for '!!!', one for 'ko', and ' rice, brown ' without its comma and
  // outer spaces. Submitting right after typing doesn't ask twice.
  expect(ask.mock.calls).toEqual([['ko'], ['rice brown']]);

  fireEvent.changeText(field, 'laksa');
  const row = await screen.findByText(/^589 kcal/);
  const details = foodApi.fetchFoodDetailsById;
  let answer = () => {};
  const late = jest.spyOn(foodApi, 'fetchFoodDetailsById').mockImplementation(async id => {
    const food = await details(id);
    return new Promise<{data: FoodDetails}>(resolve => (answer = () => resolve(food)));
  });
  fireEvent.press(row);
  await waitFor(() => expect(late).toHaveBeenCalled());
  // Makes sure the food's request has really gone out before the search is cancelled; otherwise
  // there would be no late answer to ignore.
  await waitFor(() => expect(timesAsked('food/3?origin=Tavr')).toBe(1));
  fireEvent.press(screen.getByText('Cancel'));
  await waitFor(() => expect(screen.getByText('Save item(s)')).toBeVisible());
  // The async act lets what follows the answer run to its end, so the count is checked after the
  // food had its chance to land.
  await act(async () => answer());
  // The 1 is the rice from before; the laksa was dropped with the search.
  expect(screen.getByText('My Logged Items (1)')).toBeVisible();
});

// Runs the same story with no fault, with a lost answer, and with a lost answer whose check fails
// too. The faults come from functions, so each run gets fresh ones.
test.each<[string, () => Fault[]]>([
  ['', () => []],
  [', once, when the answer gets lost', () => [{kind: 'answer lost', path: '/food/logs', times: 1}]],
  [', once, when only the next try finds out', lostWithoutNews],
])('where saved food can’t be edited, new food is added to it%s', async (_, faults) => {
  const world = afterLunch();
  // Set before the page opens. With the toggle off, saved food is listed read-only and the plate
  // holds new food alone.
  world.toggles[featureToggleNames.editMealLogsToggle] = false;
  const {timesAsked} = await openMeal('Breakfast', {world});
  const {meals} = dayIn(world).mealBands.find(({name}) => name === 'Breakfast')!;
  await screen.findByText('ADDED TO BREAKFAST');
  await findButton(SAVE, {disabled: true});
  await addFavourite('Banana');
  const lost = faults();
  world.faults.push(...lost);
  await save();
  // With one fault the app finds out by itself that the meal was saved; with two, the user has to
  // try again.
  if (lost.length > 1) fireEvent.press(await screen.findByText('Please try again'));
  await screen.findByText('You have successfully logged item(s) for Breakfast');
  // Exactly one more, which shows that the retry didn't store the banana a second time.
  expect(dayIn(world).mealBands.find(({name}) => name === 'Breakfast')!.meals).toHaveLength(meals.length + 1);
  // Read-only food needs no details, so they are not asked for in this mode.
  expect(timesAsked(`food/details?ids=${meals.map(({foodId}) => foodId).join(',')}`)).toBe(0);
});
