import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {addScan} from '../../../sandbox/state/scans';
import {createWorld} from '../../../sandbox/state/world';
import {NavigationService} from '../../core/navigationService';
import {Navigation} from '../../core/routeNames';
import {AsyncStorageUtils, StorageKeys} from '../../core/storage';
import {pullDown} from '../../testing/pullDown';
import {renderApp} from '../../testing/renderApp';
import {watchAppState} from '../../testing/watchAppState';
import {InfoNotification} from '../../ui/overlays/banners';
import {shownOverlays} from '../../ui/overlays/blockingOverlay';

const key = StorageKeys.LEADERBOARD_CHALLENGE_PROGRESS;
const race = 'friends-step-race';
const PATH = 'challenge-progress';
const openRace = (visit: object = {}) =>
  renderApp({as: 'mei', at: Navigation.ChallengeProgressV2, params: {challengeId: race}, ...visit});
const press = async (text: string) => fireEvent.press(await screen.findByText(text));
const comeBack = () => act(() => NavigationService.pop());

test('a leaderboard shows where one stands, and is asked for once in two hours', async () => {
  const {timesAsked} = await openRace();
  expect(await screen.findByLabelText(/^Rank \d, Name Mei Swallow, Daily steps [\d,]+$/)).toBeVisible();
  await press('MVPA');
  expect(await screen.findByText('Daily active minutes')).toBeVisible();
  await waitFor(async () => expect(await AsyncStorageUtils.getObject(key)).toHaveProperty(race));
  const asked = timesAsked(PATH);
  expect(asked).toBe(1);

  comeBack();
  await waitFor(() => expect(screen.queryByText('Mei Swallow')).not.toBeOnTheScreen());
  act(() =>
    NavigationService.navigate(Navigation.ChallengeProgressV2, {challengeId: race, initialTab: 'mvpa'}),
  );
  expect(await screen.findByText('Daily active minutes')).toBeVisible();
  expect(timesAsked(PATH)).toBe(asked);
});

const entry = (visualization: object, hours: number, language = 'en') => ({
  language,
  progress: {visualization},
  expiresAt: new Date(Date.now() + hours * 3_600_000).toISOString(),
});
const pageWith = (card: object) => ({
  type: 'Leaderboard',
  tabs: [
    {value: 'a', label: 'A', title: 'Kept', activities: [{value: 'steps', label: 'Steps', series: [card]}]},
  ],
});
test.each([
  ['with a card that can’t be drawn', entry(pageWith({type: 'TableCard', config: {title: 'No tables'}}), 1)],
  ['that can’t be drawn at all', entry({type: 'Leaderboard', tabs: {}}, 1)],
  ['that is too old', entry(pageWith({type: 'InfoCard', config: {title: 'Old'}}), -1)],
  ['in another language', entry(pageWith({type: 'InfoCard', config: {title: '旧'}}), 1, 'zh')],
])('a kept leaderboard %s is thrown away, and fetched afresh', async (_what, kept) => {
  jest.spyOn(console, 'error').mockReturnValue();
  const openedBefore = async () => {
    const {world} = await openRace({at: undefined});
    await AsyncStorageUtils.setObject(key, {[race]: kept, other: entry(pageWith({}), 1), old: entry({}, -1)});
    act(() => NavigationService.navigate(Navigation.ChallengeProgressV2, {challengeId: race}));
    return world;
  };
  await openedBefore();
  expect(await screen.findByText('Mei Swallow')).toBeVisible();
  await waitFor(async () => {
    const stored = (await AsyncStorageUtils.getObject<Record<string, object>>(key)) ?? {};
    expect(Object.keys(stored).sort()).toEqual([race, 'other']);
    expect(JSON.stringify(stored[race])).toContain('Mei Swallow');
  });
});

test('a chosen tab outlasts a refresh and a visit elsewhere', async () => {
  const world = createWorld();
  world.faults.push({kind: 'server error', path: PATH, times: 1});
  const {timesAsked, untilAnswered} = await openRace({world, params: {challengeId: 'step-season-7'}});
  await press('Please try again');
  await press('MVPA');
  expect(await screen.findByText('Your active minutes')).toBeVisible();

  const asked = timesAsked(PATH);
  pullDown();
  await waitFor(() => expect(timesAsked(PATH)).toBe(asked + 1));
  await press('See the locations');
  await screen.findByText('Heron Road Market');
  comeBack();
  await waitFor(() => expect(timesAsked(PATH)).toBe(asked + 2));
  await untilAnswered();
  expect(await screen.findByText('Your active minutes')).toBeVisible();
});

test.each([
  [Navigation.ChallengeProgressV2, 'step-season-7', PATH],
  [Navigation.ChallengeProgress, 'eat-well', 'challenge-ntvo-progress'],
])('%s, left open overnight, counts the new day', async (at, challengeId, path) => {
  const returnToApp = watchAppState();
  const {world, timesAsked} = await renderApp({as: 'amara', at, params: {challengeId}});
  await screen.findByText('What is the Challenge about?');
  const asked = timesAsked(path);
  expect(asked).toBe(1);
  await returnToApp();
  expect(timesAsked(path)).toBe(asked);
  world.ahead = 24 * 3_600_000;
  await returnToApp();
  await waitFor(() => expect(timesAsked(path)).toBe(asked + 1));
});

test('a link that can’t open says so', async () => {
  const {world} = await openRace({params: {challengeId: 'company-step-race'}});
  await screen.findByText('The first ranks are on their way');
  world.faults.push({kind: 'server error', path: '/acknowledgement', times: 1});
  await press('Go to Home');
  expect(await screen.findByText('Something went wrong. Please try again.')).toBeVisible();
  await press('Go to Home');
  await waitFor(() => expect(screen.queryByText('The first ranks are on their way')).not.toBeOnTheScreen());
});

/** On a Wednesday, no passport of the week is full. */
const midweek = () => createWorld('demo', {now: () => Date.parse('2026-12-23T12:00:00+08:00')});

test('a passport spurs people on once each time that it comes into view, and on no other page', async () => {
  const show = InfoNotification.show.bind(InfoNotification);
  const takenBack: string[] = [];
  const notices = jest.spyOn(InfoNotification, 'show').mockImplementation(text => {
    const takeBack = show(text);
    return () => {
      takenBack.push(text);
      takeBack();
    };
  });
  const {world} = await renderApp({
    as: 'amara',
    at: Navigation.ChallengeProgress,
    params: {challengeId: 'eat-well'},
    world: midweek(),
  });
  await press('Meal Log');
  await screen.findByText('My Meal Log Passport');
  await waitFor(() => expect(notices).toHaveBeenCalledTimes(2));

  await press('View more');
  await screen.findByText('Collect a stamp for every healthier choice at the counter.');
  await waitFor(() => expect(takenBack).toContain(notices.mock.lastCall![0]));
  world.faults.push({kind: 'server error', path: 'challenge-ntvo-progress', times: 1});
  comeBack();
  await press('Please try again');
  expect(await screen.findByText('My Meal Log Passport')).toBeVisible();
  await waitFor(() => expect(notices).toHaveBeenCalledTimes(3));
});

test('a bonus stamp tells what it unlocks, and how far away that is', async () => {
  const world = midweek();
  const scan = (what: string, times: number) => {
    for (let i = 0; i < times; i++)
      addScan({world, person: world.people.get('amara')!}, `tavr://receipt/${what}`);
  };
  // She has scanned one for each of the first two before.
  scan('meal', 5);
  scan('drink', 1);
  scan('groceries', 5);
  const params = {challengeId: 'eat-well'};
  await renderApp({as: 'amara', at: Navigation.ChallengeProgress, params, world});
  expect(await screen.findByText('You have collected 6 stamps this week')).toBeVisible();
  fireEvent.press(screen.getByTestId('Stamp'));
  expect(await screen.findByText('Scan 4 more stamps to unlock this reward:')).toBeVisible();
  fireEvent.press(await screen.findByTestId('cancelModalButton'));

  await press('Grocery');
  expect(await screen.findByText('Amazing! You’ve completed your Grocery passport!')).toBeVisible();
  await press('Drink');
  expect(await screen.findByText(/^You have collected 2 stamps since \d+ \w+ \d{4}$/)).toBeVisible();
});

test('whoever hasn’t agreed to the terms does so first and once, and a failure leaves the sheet', async () => {
  // As a push brings it.
  const params = {
    challengeId: 'eat-well',
    challengeName: 'Eat well',
    userConsent: 'false',
    termsConditionsUrl: 'Master_TnC',
  };
  const at = Navigation.ChallengeProgress;
  const {world, timesAsked} = await renderApp({as: 'amara', at, params});
  await press('Manage');
  expect(await screen.findByText('Eat well has started')).toBeVisible();
  world.faults.push({kind: 'server error', path: 'sign-up/terms', times: 1});
  world.faults.push({kind: 'server error', path: 'add-user-consent', times: 1});
  await press('Terms and Conditions');
  expect(await screen.findByText('Something went wrong. Please try again.')).toBeVisible();

  fireEvent.press(screen.getByTestId('check-box-touchable'));
  await press('Go to Challenge Progress');
  await waitFor(() => {
    expect(timesAsked('register-challenge/add-user-consent')).toBe(1);
    // Until its answer has been dealt with, another press sends nothing.
    expect(shownOverlays.size).toBe(0);
  });
  expect(await screen.findByText('Eat well has started')).toBeVisible();
  await press('Go to Challenge Progress');
  expect(await screen.findByText('You may collect stamps and earn Zestcoins now!')).toBeVisible();
  await waitFor(() => expect(screen.queryByText('Passport is not available')).not.toBeOnTheScreen());

  comeBack();
  await waitFor(() => expect(screen.queryByText('Eat well')).not.toBeOnTheScreen());
  act(() => NavigationService.navigate(at, params));
  expect(await screen.findByText('My Food Passport')).toBeVisible();
  expect(screen.queryByText('Passport is not available')).toBeNull();
});
