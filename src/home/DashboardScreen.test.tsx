import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {AppState, type AppStateStatus} from 'react-native';
import {createWorld} from '../../sandbox/state/world';
import {updateCachedAppRecord} from '../core/cachedAppRecord';
import {NavigationService} from '../core/navigationService';
import {AsyncStorageUtils, StorageKeys} from '../core/storage';
import {Alert} from '../native/alert';
import {keyValueStore} from '../native/keyValueStore';
import {BannerNotification} from '../ui/overlays/banners';
import {openTab, returnHome} from '../testing/openTab';
import {renderApp} from '../testing/renderApp';
import {DashboardDataStatus, type DashboardData} from './dashboardData';

const onHome = () => screen.findByText('1,250');

/** The phone tells everybody who listens. */
const changeAppState = (state: AppStateStatus) =>
  act(() => {
    for (const [event, tell] of jest.mocked(AppState.addEventListener).mock.calls)
      if (event === 'change') tell(state);
  });

beforeEach(async () => {
  jest.mocked(AppState.addEventListener).mockClear();
  await AsyncStorageUtils.removeKeys(await AsyncStorageUtils.allKeys());
});

test('yesterday’s record is shown, and changes nothing elsewhere', async () => {
  const yesterday: DashboardData = {
    zestCoins: {status: DashboardDataStatus.OK, data: 980},
    activeRewardsCount: {status: DashboardDataStatus.ERROR},
  };
  await AsyncStorageUtils.setObject(StorageKeys.DASHBOARD_DATA, yesterday);
  const world = createWorld();
  world.faults.push({kind: 'server error', path: '/dashboard'});
  const complain = jest.spyOn(BannerNotification, 'genericError');
  await renderApp({as: 'amara', world});
  expect(await screen.findByText('980')).toBeVisible();
  expect(complain).not.toHaveBeenCalled();
});

test('each request is sent once, and again by the rules of returning', async () => {
  const {timesAsked, untilAnswered} = await renderApp({as: 'amara'});
  await onHome();
  const counts = () =>
    Object.fromEntries(
      ['dashboard', 'quicklinks', 'users/sleep/iseligible', 'reward-status', 'external-configs'].map(path => [
        path,
        timesAsked(path),
      ]),
    );
  // Home loads once more when the sheets that greet its user are through.
  const atStart = {
    dashboard: 2,
    quicklinks: 1,
    'users/sleep/iseligible': 1,
    'reward-status': 1,
    'external-configs': 1,
  };
  const hasCounted = async (expected: object) => {
    await waitFor(() => expect(counts()).toEqual(expected));
    // What is on its way when the app is left would be asked for again.
    await untilAnswered();
    await waitFor(() => expect(screen.getByTestId('syncButton')).toBeEnabled());
    expect(counts()).toEqual(expected);
  };
  await hasCounted(atStart);

  changeAppState('background');
  changeAppState('active');
  await hasCounted({...atStart, dashboard: 3, 'reward-status': 2});

  await returnHome();
  const afterReturn = {quicklinks: 2, 'users/sleep/iseligible': 2, 'reward-status': 3};
  await hasCounted({...atStart, ...afterReturn, dashboard: 5});

  await returnHome();
  const afterSecondReturn = {quicklinks: 3, 'users/sleep/iseligible': 3, 'reward-status': 3};
  await hasCounted({...atStart, ...afterSecondReturn, dashboard: 7});
});

test('a push that opens home itself does not leave it waiting', async () => {
  const push = {body: 'Good morning', route: 'home?skipRequestsOnAppLoad=true'};
  const {timesAsked} = await renderApp({as: 'amara', launchProperties: push});
  await onHome();
  expect(timesAsked('dashboard')).toBeGreaterThan(0);
});

test('whoever comes with a foreign onboarding id is told once, at home, and greeted once', async () => {
  const alert = jest.spyOn(Alert, 'alert');
  const greet = jest.spyOn(BannerNotification, 'success');
  await renderApp({as: 'amara'});
  await onHome();
  act(() =>
    NavigationService.navigate('HomeScreen', {vktOnboardingId: 'somebody else', notification: 'Welcome'}),
  );
  // Before the answer can come.
  fireEvent.press(screen.getByRole('tab', {name: 'Explore'}));
  await waitFor(async () =>
    expect(await AsyncStorageUtils.getText(StorageKeys.DASHBOARD_DATA)).toContain(
      '"hasValidOnboardingId":false',
    ),
  );
  expect(alert).not.toHaveBeenCalled();
  await openTab('Home');
  await waitFor(() => expect(alert).toHaveBeenCalled());
  await returnHome();
  await onHome();
  expect(alert.mock.calls.map(([title]) => title)).toEqual(['Important']);
  expect(greet.mock.calls.map(([text]) => text)).toEqual(['Welcome']);
});

test('a full storage keeps nobody from home', async () => {
  await updateCachedAppRecord();
  jest.spyOn(keyValueStore, 'setItem').mockRejectedValue(new Error('disk full'));
  await renderApp({as: 'amara'});
  expect(await onHome()).toBeVisible();
});

test.each([{status: 'error', data: {}}, [null, {}, 'odd', {type: 'USER_CONSENT'}]])(
  '%j costs its part of the record, never the page or the next start',
  async odd => {
    const record = {
      zestCoins: odd,
      activeRewardsCount: odd,
      announcements: odd,
      trackerInfo: odd,
      integratedDashboardConfiguration: odd,
      sessionToRate: odd,
      afterLaunchJobs: odd,
    };
    // As an older version of the app has stored it.
    await AsyncStorageUtils.setObject(StorageKeys.DASHBOARD_DATA, record);
    const world = createWorld();
    const {slots} = world;
    world.slots = [...slots, {dashboard: () => record as object}];
    await renderApp({as: 'amara', world});
    // The record comes twice, and each time the page may be drawn anew.
    for (const text of ['Error loading your Zestcoins. Please check again later.', 'QUICK LINKS'])
      await waitFor(() => expect(screen.getByText(text)).toBeVisible());
    expect(screen.queryByText(/object|undefined/)).toBeNull();

    world.slots = slots;
    await returnHome();
    expect(await onHome()).toBeVisible();
  },
);

test('a failed page keeps the balance and can be tried again', async () => {
  const {world} = await renderApp({as: 'amara'});
  await onHome();
  world.faults.push({kind: 'server error', path: '/dashboard'});
  await returnHome();
  expect(await screen.findByText('Something went wrong')).toBeVisible();
  expect(await onHome()).toBeVisible();
  world.faults.length = 0;
  fireEvent.press(screen.getByText('Please try again'));
  expect(await screen.findByText('ANNOUNCEMENTS')).toBeVisible();
});
