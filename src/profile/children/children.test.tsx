/*
 * Plays the children's screens in the rendered app against the sandbox world: the import from
 * Singpass, the removal, and the form filled in by hand. The in-app browser is mocked, and the
 * return from the login is a deep link event that the test emits itself. Faults pushed into the
 * world make requests fail or lose their answers, and the tests then look at both the screen and
 * the children on the account.
 */
import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {bookingFor} from '../../../sandbox/areas/events/bookings';
import {childrenOf} from '../../../sandbox/areas/profile/children';
import type {World} from '../../../sandbox/state/types';
import {Navigation} from '../../core/routeNames';
import {DeviceEvents} from '../../native/deviceEvents';
import {inAppBrowser} from '../../native/inAppBrowser';
import {watchAlerts} from '../../testing/answerAlert';
import {findButton} from '../../testing/findButton';
import {renderApp} from '../../testing/renderApp';

/**
 * Waits for the text first, so a step can follow a change of screen directly.
 */
const press = async (text: string) => fireEvent.press(await screen.findByText(text));

/** Singpass hands the login over, and its link reaches the app. */
function comeBackFromSingpass(world: World) {
  const login = {authToken: 'secret1', state: 'secret2'};
  // The grant must be in the world before the link is emitted, as the app may use its token at
  // once.
  world.grants.set('secret1', {...login, personId: 'amara', expiresAt: Infinity, hasNoData: false});
  const query = `success=true&${new URLSearchParams(login)}`;
  act(() =>
    DeviceEvents.emit('deep_link', JSON.stringify({path: 'singpass-oauth', query, message_key: 'deep_link'})),
  );
}

beforeEach(() => {
  // The mocked browser opens nothing, so the login comes back only when a test calls
  // comeBackFromSingpass.
  jest.spyOn(inAppBrowser, 'isAvailable').mockResolvedValue(true);
  jest.spyOn(inAppBrowser, 'open').mockResolvedValue();
});

test('children come from Singpass, and a lost connection costs neither choice nor consent', async () => {
  const {world, person, timesAsked} = await renderApp({as: 'amara', at: Navigation.DependentsList});
  await screen.findByText('Kit Sunbird');
  comeBackFromSingpass(world);
  // This link came before the import button was pressed. Nobody expected it, so no sync may go
  // out.
  expect(timesAsked('singpass/dependents/sync')).toBe(0);

  await press('Add profile via Singpass');
  await waitFor(() => expect(inAppBrowser.open).toHaveBeenCalled());
  comeBackFromSingpass(world);
  expect(await screen.findByText('ADDED TO YOUR ACCOUNT')).toBeVisible();
  await press('Wren Sunbird');
  await press('Jay Sunbird');
  // Two children are chosen, but the consent is still missing.
  await findButton('Add Profile', {disabled: true});
  fireEvent.press(screen.getByRole('checkbox'));

  // Fails one request only. Nobody presses the children or the box again before the next try, so
  // its success shows that choice and consent were kept.
  world.faults.push({kind: 'offline', path: 'dependents/sync', times: 1});
  fireEvent.press(await findButton('Add Profile'));
  expect(await screen.findByText('Please check your internet connection')).toBeVisible();
  expect(await screen.findByRole('checkbox')).toBeChecked();
  // Now the children do get added and just the answer is missing. Finding them in the account's
  // list turns the attempt into a success.
  world.faults.push({kind: 'answer lost', path: 'dependents/sync', times: 1});
  fireEvent.press(await findButton('Add Profile'));
  expect(await screen.findByText('Profile Added!')).toBeVisible();
  expect(await screen.findByText('Enjoy healthy living with your children')).toBeVisible();
  // Kit was there before; the others follow in the order in which they were pressed.
  expect(childrenOf({world, person}).map(({name}) => name)).toEqual([
    'Kit Sunbird',
    'Wren Sunbird',
    'Jay Sunbird',
  ]);
});

test('a child is removed once the user has said yes, and so are its bookings', async () => {
  const answer = watchAlerts();
  const {world, person} = await renderApp({as: 'amara', at: Navigation.DependentsList});
  // A function, so that each call reads the world afresh, before and after the removal.
  const booking = () => bookingFor({world, person}, 'family-swim-4');
  expect(booking()).toBeDefined();
  await press('Kit Sunbird');
  await press('Remove child profile');
  // Declining leaves the child in place, which is why the same button can be pressed again.
  await answer('No');
  await press('Remove child profile');
  // The removal happens without an answer, and the child's absence from the list then counts as
  // done.
  world.faults.push({kind: 'answer lost', path: 'users/dependent/', times: 1});
  await answer('Yes, remove');
  expect(await screen.findByText('Profile has been removed')).toBeVisible();
  await waitFor(() => expect(screen.queryByText('Kit Sunbird')).not.toBeOnTheScreen());
  expect(childrenOf({world, person})).toEqual([]);
  expect(booking()).toBeUndefined();
});

test('the form takes the year from the identifier, and knows the age limit without an answer', async () => {
  const {world, person} = await renderApp({as: 'noel', at: Navigation.AddDependentScreen});
  // With this question failing, the 18 in the message below can only be the form's own default.
  world.faults.push({kind: 'server error', path: 'dependent/config'});
  const type = async (label: string, text: string) =>
    fireEvent.changeText(await screen.findByLabelText(label), text);
  await type('Name', 'Lark Kingfisher');
  await type('Birth cert no. or FIN', 'T9910010A');
  expect(await screen.findByText('You can only add children under 18 years old')).toBeVisible();
  await type('Birth cert no. or FIN', 'T2010010A');
  // Nobody typed the year: it was filled in from the identifier, and the field is locked because
  // the identifier gives one.
  expect(screen.getByLabelText('Year of birth').props).toMatchObject({value: '2020', editable: false});
  fireEvent.press(screen.getByRole('radio', {name: 'Female'}));
  await waitFor(() => expect(screen.queryByText(/You can only add/)).not.toBeOnTheScreen());
  // Every field is filled and valid, yet the consent is missing.
  await findButton('Add child profile', {disabled: true});
  fireEvent.press(screen.getByRole('checkbox'));

  world.faults.push({kind: 'answer lost', path: 'users/dependent', method: 'POST', times: 1});
  fireEvent.press(await findButton('Add child profile'));
  await waitFor(() => expect(screen.queryByText('Add child profile')).not.toBeOnTheScreen());
  // The year was sent as text and is kept as a number. The lookup after the lost answer compares
  // both as text, so 2020 still matches.
  expect(childrenOf({world, person})).toMatchObject([
    {name: 'Lark Kingfisher', identifier: 'T2010010A', yearOfBirth: 2020, gender: 'F'},
  ]);
});
