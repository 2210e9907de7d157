import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import type {Fault} from '../../sandbox/state/types';
import {Navigation} from '../core/routeNames';
import {AsyncStorageUtils, StorageKeys} from '../core/storage';
import {authTokenStore} from '../api/authTokenStore';
import {watchAlerts} from '../testing/answerAlert';
import {renderApp} from '../testing/renderApp';

const press = async (text: string) => fireEvent.press(await screen.findByText(text));

test.each<[string, Fault[]]>([
  ['', []],
  [', nor one whose answer got lost', [{kind: 'answer lost', path: 'deactivate', times: 1}]],
])('a withdrawn account leaves nothing behind on the phone%s', async (_, faults) => {
  const answer = watchAlerts();
  const {world, person, timesAsked} = await renderApp({as: 'amara', at: Navigation.WithdrawFromAppV2});
  world.faults.push({kind: 'offline', path: 'deactivate', times: 1});
  await press('Withdraw');
  await answer('Yes, withdraw');
  await press('Please try again');
  await screen.findByText('Withdraw');
  expect([person.state, timesAsked('users/deactivate')]).toEqual(['active', 1]);

  world.faults.push(...faults);
  await AsyncStorageUtils.setObject(StorageKeys.PREFERENCE_CALENDAR, true);
  await press('Withdraw');
  await answer('Yes, withdraw');
  expect(await screen.findByText('You have been successfully withdrawn from Tavrin.')).toBeVisible();
  expect(person.state).toBe('withdrawn');
  await waitFor(async () =>
    expect(await AsyncStorageUtils.getObject(StorageKeys.PREFERENCE_CALENDAR)).toBeNull(),
  );
  await expect(authTokenStore.retrieveRefreshToken()).rejects.toBeDefined();
  expect(timesAsked('logout')).toBe(0);
  await press('Got it');
  expect(await screen.findByTestId('login-nric')).toBeVisible();
});

test('a login that ends after a failed withdrawal doesn’t pass for one', async () => {
  const answer = watchAlerts();
  const {world, person} = await renderApp({as: 'amara', at: Navigation.WithdrawFromAppV2});
  world.faults.push({kind: 'server error', path: 'deactivate', times: 1});
  await press('Withdraw');
  await answer('Yes, withdraw');
  await press('Please try again');
  // As by a login on another phone.
  world.sessions.clear();
  await press('Withdraw');
  await answer('Yes, withdraw');
  expect(await screen.findByText('Login again')).toBeVisible();
  expect(person.state).toBe('active');
});

test('a partner whose delinking got no answer can be delinked', async () => {
  const answer = watchAlerts();
  const {world} = await renderApp({as: 'amara', at: Navigation.PartnerAccountsScreen});
  const delink = async () => {
    fireEvent.press((await screen.findAllByText('Delink partner'))[0]!);
    await answer('Yes, delink');
  };
  world.faults.push({kind: 'answer lost', path: 'user-unlink'});
  await delink();
  await screen.findByText('Something went wrong. Please try again');
  world.faults.length = 0;
  await delink();
  expect(await screen.findByText('Successfully delinked partner account')).toBeVisible();
  await waitFor(() => expect(screen.queryByText('Green Grocer')).not.toBeOnTheScreen());
});

test('a delinked partner is gone at once, also when the list can’t be loaded again', async () => {
  const answer = watchAlerts();
  const {world} = await renderApp({as: 'amara', at: Navigation.PartnerAccountsScreen});
  await screen.findByText('Green Grocer');
  world.faults.push({kind: 'server error', path: 'user-unlink', times: 1});
  fireEvent.press((await screen.findAllByText('Delink partner'))[0]!);
  await answer('Yes, delink');
  expect(await screen.findByText('Something went wrong. Please try again')).toBeVisible();
  expect(screen.getByText('Green Grocer')).toBeVisible();

  world.faults.push({kind: 'server error', path: 'user-linked'});
  fireEvent.press((await screen.findAllByText('Delink partner'))[0]!);
  await answer('Yes, delink');
  await waitFor(() => expect(screen.queryByText('Green Grocer')).not.toBeOnTheScreen());
  expect(screen.getByText('Swim Club')).toBeVisible();
});
