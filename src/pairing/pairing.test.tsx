/*
 * Runs pairing through the whole rendered app against a simulated back end and simulated trackers.
 * A test starts as some person at some screen, plays the phone's part by emitting device events or
 * changing the world, and then checks what is on screen, which route is open and how often
 * registration was asked for. Stored login times and toggles decide whether a Fitbit link is
 * accepted, so the order of steps within a test matters.
 */
import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {deviceCalled} from '../../sandbox/areas/tracker/devices';
import {radioOf} from '../../sandbox/areas/tracker/manager';
import {trackersOf} from '../../sandbox/areas/tracker/registry';
import {container} from '../app/navigation/AppContainer';
import {featureToggleNames} from '../core/featureToggles';
import {NavigationService} from '../core/navigationService';
import {AsyncStorageUtils, StorageKeys} from '../core/storage';
import {DeviceEvents} from '../native/deviceEvents';
import {devicePermissions} from '../native/devicePermissions';
import {inAppBrowser} from '../native/inAppBrowser';
import {logIn} from '../testing/logIn';
import {renderApp} from '../testing/renderApp';
import {watchAppState} from '../testing/watchAppState';
import {LONG_WAIT} from '../testing/waits';
import {readActiveTracker} from '../tracker/activeTracker';
import {handleSleepPermissionPrompt} from '../tracker/sleepPermissionPrompt';
import {trackerApi} from '../tracker/trackerApi';
import * as sheets from '../ui/overlays/BottomModal';
import {PermissionUtils} from '../ui/page/permissions';

jest.mock('../native/cookies', () => ({clearCookies: () => undefined}));

const NEW = 'RUDIV4_3311';
const models = {trackerModel: {trackerModel: 'RUDIV4', trackerBFNPrefix: 'RUDIV4_'}};
/**
 * A button without an accessibility state counts as enabled.
 */
const isDisabled = (name: string) =>
  screen.getByRole('button', {name}).props.accessibilityState?.disabled === true;

test('only the tracker that was tapped gets a passcode, and it counts as long as the tracker shows it', async () => {
  const {world, person} = await renderApp({
    as: 'noel',
    at: 'SelectTrackerBluetoothFriendlyNameScreen',
    params: models,
  });
  fireEvent.press(await screen.findByText(NEW, {}, LONG_WAIT));
  await waitFor(() => expect(isDisabled('Confirm')).toBe(false));
  // Somebody walks by: another tracker stands in its place.
  await act(async () => DeviceEvents.emit('BatchScanResult', ['RUDIV4_0001', 'RUDIV4_0002', NEW]));
  // The tapped tracker is still in the list, but at another position. Confirm has to switch off
  // all the same, or a shifted list could send the passcode to a neighbour.
  await waitFor(() => expect(isDisabled('Confirm')).toBe(true));

  // The phone looks on, and finds what was there before.
  await waitFor(() => expect(screen.queryByText('RUDIV4_0001')).toBeNull(), LONG_WAIT);
  fireEvent.press(screen.getByText(NEW));
  await waitFor(() => expect(isDisabled('Confirm')).toBe(false));
  fireEvent.press(screen.getByText('Confirm'));
  await screen.findByText('Input passcode', {}, LONG_WAIT);
  const face = deviceCalled(world, NEW)!;
  // The passcode is the time on the tracker's face, eight hours ahead of UTC: if the sum falls on
  // 01:05 UTC, the slice gives "09:05" and the digits typed are 0905. It is read before Resend is
  // pressed.
  const shown = new Date(world.now() + face.clockAhead! + 8 * 3_600_000).toISOString().slice(11, 16);

  // With the radio off the resend fails, and the passcode already on the tracker must still be
  // accepted afterwards.
  radioOf(world).isOn = false;
  fireEvent.press(screen.getByText('Resend'));
  await screen.findByText('Unable to detect bluetooth', {}, LONG_WAIT);
  radioOf(world).isOn = true;
  fireEvent.changeText(screen.getByTestId('otp-input-test-id'), shown.replace(':', ''));
  await screen.findByText('Your tracker is connected.', {}, LONG_WAIT);
  expect(trackersOf({world, person}).active?.name).toBe(NEW);
});

/**
 * Has the shape in which the native side hands over a link. Fitbit needs the user id, so without
 * this query the return would count as a refusal.
 */
const fitbitLink = JSON.stringify({
  path: 'fitbit-oauth',
  query: 'fitbitUserId=stranger',
  message_key: 'deep_link',
});

test('a link changes the source of steps only after its user has asked for Fitbit, and once', async () => {
  jest.spyOn(inAppBrowser, 'isAvailable').mockResolvedValue(true);
  const open = jest.spyOn(inAppBrowser, 'open').mockResolvedValue(undefined);
  const {timesAsked, world} = await renderApp({as: 'amara', at: 'FitnessAppsSelection'});
  // A premise of the test: with the toggle off, the app-wide listener refuses the link.
  expect(world.toggles[featureToggleNames.fitbitLoginInAppBrowserToggle]).toBe(true);
  const fitbit = await screen.findByText('Fitbit', {}, LONG_WAIT);
  fireEvent.press(fitbit);
  await waitFor(() => expect(open).toHaveBeenCalled(), LONG_WAIT);
  // Both links arrive before the first has been dealt with, so the begun login must be used up by
  // whichever asks first. A second registration would raise the count below to 2.
  DeviceEvents.emit('deep_link', fitbitLink);
  DeviceEvents.emit('deep_link', fitbitLink);
  await screen.findByText('Your fitness app is now connected', {}, LONG_WAIT);
  expect(timesAsked('register-tracker')).toBe(1);
});

test('a Fitbit login outlives the app’s end, but not its time nor the choice of another source', async () => {
  // Writes the start of a login straight into storage, as an app that was ended meanwhile would
  // have left it.
  const begin = (minutesAgo: number) =>
    AsyncStorageUtils.setObject(StorageKeys.FITBIT_LOGIN_BEGUN_AT, Date.now() - minutesAgo * 60_000);
  const {timesAsked, world, person} = await renderApp({as: 'amara', at: 'FitnessAppsSelection'});
  await screen.findByText('Fitbit', {}, LONG_WAIT);
  const comeBack = () => act(async () => DeviceEvents.emit('deep_link', fitbitLink));

  // Twenty minutes is too long ago, while the five minutes further down still count.
  await begin(20);
  await comeBack();
  await begin(1);
  const {name, model} = trackersOf({world, person}).active!;
  // Choosing another source ends the login begun a minute ago, so the link that follows must not
  // replace it.
  await trackerApi.registerTracker({deviceId: '4102', type: 'MVLTracker', name, model});
  await comeBack();
  expect(trackersOf({world, person}).active?.model).toBe(model);

  await begin(5);
  await comeBack();
  await screen.findByText('Your fitness app is now connected', {}, LONG_WAIT);
  // One request is the direct registration above, the other the last return; the two rejected
  // links add none.
  expect(timesAsked('register-tracker')).toBe(2);
});

test('a Fitbit login whose link starts the app anew is brought to its end', async () => {
  const {world} = await logIn('amara');
  await AsyncStorageUtils.setObject(StorageKeys.FITBIT_LOGIN_BEGUN_AT, Date.now());
  // The same world keeps the session of the login above. The link comes as launch properties and
  // not as an event, so it is taken up once home is in sight.
  await renderApp({as: 'amara', world, launchProperties: JSON.parse(fitbitLink)});
  await screen.findByText('Your fitness app is now connected', {}, LONG_WAIT);
});

test('the scanner opens for a camera allowed later only from the page about the refusal', async () => {
  const check = jest.spyOn(devicePermissions.camera, 'check').mockResolvedValue('blocked');
  jest.spyOn(PermissionUtils, 'gotCameraPermissions').mockResolvedValue(false);
  const returnToApp = watchAppState();
  await renderApp({as: 'noel', at: 'ConnectNewTracker'});
  const isAt = (name: string) =>
    waitFor(() => expect(container.getCurrentRoute()?.name).toBe(name), LONG_WAIT);

  fireEvent.press(await screen.findByText('Scan via QR Code', {}, LONG_WAIT));
  await isAt('CameraUnauthorized');
  // Leaves the page about the refusal, so that the permission granted later finds the user on a
  // different screen.
  act(() => container.goBack());
  act(() => NavigationService.navigate('PairViaBluetooth'));
  await isAt('PairViaBluetooth');
  check.mockResolvedValue('granted');
  await returnToApp();
  await isAt('PairViaBluetooth');

  // The same return to the app, now from the page about the refusal, does lead to the scanner.
  act(() => NavigationService.navigate('CameraUnauthorized'));
  await returnToApp();
  await isAt('ScanTrackerQR');
});

test('who has left home isn’t asked for their sleep in the middle of something else', async () => {
  const {person, world} = await renderApp({as: 'irma', at: 'FitnessAppsSelection'});
  // The granted scopes lack sleep, which gives the prompt a reason to appear.
  const tracker = {...trackersOf({world, person}).active!, grantedScopes: ['activity']};
  await screen.findByText('Fitbit', {}, LONG_WAIT);
  await handleSleepPermissionPrompt(tracker);
  expect(container.getCurrentRoute()?.name).toBe('FitnessAppsSelection');
  act(() => NavigationService.navigate('HomeScreen'));
  // Home's own sheets come first.
  jest.spyOn(sheets, 'isAnySheetInSight').mockReturnValue(false);
  // The same call that did nothing on the other screen opens the request now that home is in
  // front.
  await act(() => handleSleepPermissionPrompt(tracker));
  expect(container.getCurrentRoute()?.name).toBe('RequestTrackerSleepPermissionsScreen');
});

test('a login that has ended is gone: the way back doesn’t lead to it', async () => {
  await renderApp({as: 'amara', at: 'ConnectGarmin'});
  await screen.findByText('Garmin Connect', {}, LONG_WAIT);
  // The plus sign stands for a space in a query, hence "Not allowed" on screen. An error title
  // alone is enough to make the return a failure.
  const refusal = {path: 'garmin-oauth', query: 'errorTitle=Not+allowed', message_key: 'deep_link'};
  await act(async () => DeviceEvents.emit('deep_link', JSON.stringify(refusal)));
  await screen.findByText('Not allowed', {}, LONG_WAIT);
  act(() => container.goBack());
  // The login page was left before the error was shown, so going back skips it and reaches home.
  expect(container.getCurrentRoute()?.name).toBe('HomeScreen');
});

test('a registration that fails says so, and leaves no empty page; one whose answer gets lost counts', async () => {
  const {world, timesAsked} = await renderApp({as: 'amara', at: 'FitnessAppsSelection'});
  // The fault is used up by one request, so the next tap meets a working server again.
  world.faults.push({kind: 'server error', path: 'register-tracker', times: 1});
  fireEvent.press(await screen.findByText('Actxa', {}, LONG_WAIT));
  await screen.findByText(/Something went wrong/i, {}, LONG_WAIT);
  await waitFor(() => expect(screen.getByText('Choose an app')).toBeTruthy(), LONG_WAIT);

  // The back end carries out the registration but its answer never arrives, so the app has to find
  // out that it counted.
  world.faults.push({kind: 'answer lost', path: 'register-tracker', times: 1});
  fireEvent.press(screen.getByText('Actxa'));
  await screen.findByText('Your fitness app is now connected', {}, LONG_WAIT);
  // One request for the failed tap and two for the second tap, whose first answer was lost.
  expect(timesAsked('register-tracker')).toBe(3);
  expect((await readActiveTracker())?.model).toBe('Actxa');
});
