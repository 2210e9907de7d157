/*
 * Tests the way to an appointment, mostly by rendering the whole app as a test user, pressing the
 * texts on screen and reading the current route from the navigation container. Failures are queued
 * as faults in the simulated back end, each for a path and a number of times. The invitation's
 * wording and the reading of the phone setting are tested directly, without the app.
 */
import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {DeviceEventEmitter} from 'react-native';
import {container} from '../../app/navigation/AppContainer';
import {userService} from '../../api/userService';
import {NavigationService} from '../../core/navigationService';
import * as sharing from '../../native/share';
import * as capture from '../../native/viewCapture';
import {renderApp} from '../../testing/renderApp';
import {AppointmentType} from './appointmentTypes';
import {invitationText} from './invitation';
import {phoneTextIn} from './trackerHelp';

const shown = () => container.getCurrentRoute()?.name;

test('the invitation names the last day, and what to bring', () => {
  // Months count from 0, so this is 21 December 2026. Fifteen days on, ten of them in December and
  // five in January, gives 5 January 2027, so the turn of the year is covered too.
  const invitation = {name: 'Al', days: 15, now: new Date(2026, 11, 21).getTime()};
  expect(invitationText({...invitation, type: AppointmentType.Collection})).toMatch(
    /^Al is inviting you to collect .+ by 05 Jan 2027\. .+ with the appointment .+ email or sms\.$/,
  );
  expect(invitationText({...invitation, type: AppointmentType.GeneralSupport})).toMatch(
    /^Al is inviting you to exchange .+ with Al's faulty MVL fitness tracker, .+ or SMS\.$/,
  );
});

test('a phone setting that can’t be read hides the line', () => {
  // Has only `en` and `ta`. Of the two languages it lacks, `fr` must fall back to the English text
  // and `ms` must give nothing.
  const setting = JSON.stringify({value: {en: '1800', ta: '1800 ta'}});
  expect(['en', 'ta', 'fr', 'ms'].map(language => phoneTextIn(setting, language))).toEqual([
    '1800',
    '1800 ta',
    '1800',
    '',
  ]);
  // No setting at all, a text that isn't valid JSON, and an object without `value`: each must give
  // an empty text and not throw.
  expect([undefined, '1800 000', '{}'].map(broken => phoneTextIn(broken, 'en'))).toEqual(['', '', '']);
});

test('an empty answer is no refusal, and the back button leaves the booking page for home', async () => {
  const {world} = await renderApp({as: 'noel', at: 'SelectAppointmentTypeScreen'});
  // Used up by the first press, so the second press of the same card gets a real answer and the
  // test can go on to the booking.
  world.faults.push({kind: 'empty body', path: 'collection-v3', times: 1});
  const collect = async () => fireEvent.press(await screen.findByText('Collect a new MVL Fitness Tracker'));
  await collect();
  await screen.findByText('Something went wrong. Please try again.');
  // An answer without a body must leave the user on the choice of types, not lead to the page that
  // lists reasons for a refusal.
  expect(shown()).toBe('SelectAppointmentTypeScreen');

  await collect();
  fireEvent.press(await screen.findByText('Self-collect'));
  fireEvent.press(await screen.findByText('MVL Appointed Centres'));
  fireEvent.press(await screen.findByText('Book and manage appointment'));
  fireEvent.press(await screen.findByText('Confirm'));
  // Waits until the booking page is on screen, because the back event has to reach that page's
  // handler.
  await screen.findByTestId('page-header');
  // React Native announces the hardware button through this event, so emitting it takes the place
  // of a real press.
  act(() => void DeviceEventEmitter.emit('hardwareBackPress'));
  await waitFor(() => expect(shown()).toBe('HomeScreen'));
});

test.each([
  ['accepted', undefined, ['ChallengeDetail']],
  ['refused', 'server error', ['ChallengeDetail']],
  ['asked for during maintenance', 'maintenance', ['MaintenanceScreen']],
] as const)('a consent that is %s leads to one page, never past home', async (_case, kind, pages) => {
  const {world} = await renderApp({as: 'mei', at: 'SelectAppointmentTypeScreen'});
  // The accepted case has no `kind` and queues no fault.
  if (kind) world.faults.push({kind, path: 'add-user-consent', times: 1});
  fireEvent.press(await screen.findByText('Collect a new MVL Fitness Tracker'));
  // Without the tick the main button stays disabled, and the press below would do nothing.
  fireEvent.press(await screen.findByRole('checkbox'));
  const visited: (string | undefined)[] = [];
  // Records every change of route from here on, so a detour that lasts only a moment shows up as
  // an extra entry; looking at the final page alone would miss it.
  const stop = container.addListener('state', () => visited.push(shown()));
  fireEvent.press(screen.getByText('Yes, join the challenge'));
  await waitFor(() => expect(visited).toEqual(pages));
  // Whatever else it leads to comes before a later question is answered.
  await act(userService.fetchUserHealthStatus);
  expect(visited).toEqual(pages);
  stop();
});

test('a code that could not be had is asked for again, and leaves with its invitation', async () => {
  // The invitation sits in a view hidden from accessibility, which queries skip unless told to
  // include hidden elements.
  const invitation = () =>
    screen.queryByText(/^Noel .+ is inviting you to collect/, {includeHiddenElements: true});
  // Replaces the native capture and checks, at the very moment of capture, that the invitation is
  // already drawn.
  jest.spyOn(capture, 'captureView').mockImplementation(() => {
    expect(invitation()).not.toBeNull();
    return Promise.resolve('data:image/png;base64,AA==');
  });
  const share = jest.spyOn(sharing, 'sharePicture').mockResolvedValue(undefined);
  const {world, timesAsked} = await renderApp({as: 'noel'});
  // The first failure meets the request made on opening the page, the second the one made by the
  // first press. The second press then succeeds.
  world.faults.push({kind: 'server error', path: '/users/qr', times: 2});
  act(() => NavigationService.navigate('ShareQRCodeScreen', {appointmentType: AppointmentType.Collection}));
  const press = async () => fireEvent.press(await screen.findByText('Share QR code'));
  await screen.findByText('Share QR code');
  // The opening request must have taken its fault before the button is pressed, or the count of
  // failures would not line up with the presses.
  await waitFor(() => expect(timesAsked('users/qr')).toBe(1));
  await press();
  await screen.findByText('Something went wrong. Please try again.');
  expect(share).not.toHaveBeenCalled();
  await press();
  await waitFor(() => expect(share).toHaveBeenCalledTimes(1));
});
