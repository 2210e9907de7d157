import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import type {Fault} from '../../sandbox/calls/faults';
import {NavigationService} from '../core/navigationService';
import {findButton} from '../testing/findButton';
import {renderApp} from '../testing/renderApp';

const type = (field: string, text: string) => fireEvent.changeText(screen.getByTestId(field), text);

async function openLogin() {
  const {world} = await renderApp({as: 'amara'});
  await screen.findByText('1,250');
  NavigationService.navigate('Login');
  await screen.findByTestId('login-nric');
  return world;
}

const GENERIC = 'Something went wrong. Please try again.';
const TOO_MANY = 'Too many codes were asked for. Please try again in 30 minutes.';
const refusal = (body: object): Fault => ({kind: 'refusal', body});

test.each<[string, Fault, string, {canRetry: boolean}]>([
  ['a lost connection', {kind: 'offline'}, 'Please check your internet connection', {canRetry: true}],
  ['an empty answer', {kind: 'empty body'}, GENERIC, {canRetry: true}],
  ['an unknown refusal', refusal({code: 'Tavr-BFF-000'}), GENERIC, {canRetry: true}],
  ['a refusal with words of its own', refusal({message: TOO_MANY}), TOO_MANY, {canRetry: true}],
  [
    'a suspended account',
    refusal({nric: true, accountSuspended: true}),
    'We are unable to sign you in as this account has been suspended.',
    {canRetry: false},
  ],
  [
    'a wrong number',
    refusal({mobileNumber: true}),
    'Please enter a valid NRIC or mobile number',
    {canRetry: false},
  ],
])('%s is told, and what was typed stays', async (_, fault, message, {canRetry}) => {
  const world = await openLogin();
  const {nric, mobileNumber} = world.people.get('amara')!;
  type('login-nric', nric);
  type('login-mobile', mobileNumber);
  world.faults.push({...fault, path: '/send-otp'});
  fireEvent.press(await findButton('Log in'));
  expect(await screen.findByText(message)).toBeVisible();
  await waitFor(() => expect(screen.queryByLabelText('Loading')).not.toBeOnTheScreen());
  expect(screen.getByTestId('login-nric').props.value).toBe(nric);
  await findButton('Log in', {disabled: !canRetry});
  // A change of either field opens the way again.
  type('login-mobile', '98765432');
  await findButton('Log in');
});

test('a number of the light edition is stopped, the next one is not', async () => {
  const {people, faults} = await openLogin();
  type('login-mobile', '98765432');
  type('login-nric', people.get('lina')!.nric);
  await screen.findByText(/registered with a Tavrin Lite account/);
  await findButton('Log in', {disabled: true});
  faults.push({kind: 'server error', path: 'isVeroZivoUser'});
  type('login-nric', people.get('amara')!.nric);
  await findButton('Log in');
});
