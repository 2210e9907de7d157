import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {declarationOf, declare} from '../../sandbox/state/declarations';
import {createWorld} from '../../sandbox/state/world';
import {AppConfig} from '../core/appConfig';
import {featureToggleNames} from '../core/featureToggles';
import {AsyncStorageUtils, StorageKeys} from '../core/storage';
import {userApi, type UserProfile} from '../api/userApi';
import {KTLTrackerManager} from '../native/trackerManager';
import {openTab} from '../testing/openTab';
import {renderApp} from '../testing/renderApp';
import {watchAppState} from '../testing/watchAppState';
import {readCachedHardwareInfo} from '../tracker/activeTracker';
import {trackerApi} from '../tracker/trackerApi';
import {TRACKER_STORAGE_KEYS, TrackerFirmwareStatus} from '../tracker/vocabulary';

async function openProfile(visit: Parameters<typeof renderApp>[0]) {
  const app = await renderApp(visit);
  await screen.findByText('ANNOUNCEMENTS');
  await openTab('Profile');
  await screen.findByText(app.person.userName);
  return app;
}

/** What the back end says about the user, but for these fields. */
function changeProfile(changes: Partial<UserProfile>) {
  const ask = userApi.fetchUserProfile;
  jest.spyOn(userApi, 'fetchUserProfile').mockImplementation(async () => {
    const answer = await ask();
    return {...answer, data: {...answer.data, ...changes}};
  });
}

const cards = () => screen.getAllByTestId(/^profile-/).map(({props}) => props.testID.replace('profile-', ''));

beforeEach(async () => {
  KTLTrackerManager.supportList = ['RUDIV3', 'RUDIV4'];
  await AsyncStorageUtils.removeKeys(await AsyncStorageUtils.allKeys());
  // Home would open the page of a new tracker by itself.
  await AsyncStorageUtils.setObject(StorageKeys.SOFT_PAIRED_TRACKER_ID, '9001');
});

const child = {dependentId: '1', name: 'Kit', identifier: '', yearOfBirth: 2019, gender: 'F', isAdult: false};

test('the cards stand in their order, and say what the user has', async () => {
  changeProfile({dependents: [child], emergencyContactNumber: ''});
  const world = createWorld();
  world.toggles[featureToggleNames.tavrAppDebugViewToggle] = true;
  await openProfile({as: 'amara', world});
  await waitFor(() =>
    expect(cards()).toEqual([
      'MyQR',
      'MyFitnessTracker',
      'Messages',
      'HealthDeclaration',
      'AddedProfiles',
      'PrimaryInfo',
      'SecondaryInfo',
    ]),
  );
  for (const text of ['2 unread messages', '1 child added', 'Emergency contact', '-', 'Debug Views'])
    expect(await screen.findByText(text)).toBeVisible();
});

test('cards that are switched off are left out', async () => {
  changeProfile({showDependentsProfile: undefined, isSingpassVerified: false});
  const {person, untilAnswered} = await openProfile({
    as: 'noel',
    world: createWorld('builtInSwitches'),
  });
  await untilAnswered();
  expect(cards()).toEqual(['Messages', 'HealthDeclaration', 'PrimaryInfo', 'SecondaryInfo']);
  for (const text of ['No new messages', 'Postal Code', person.postalCode])
    expect(screen.getByText(text)).toBeVisible();
  expect(screen.queryByText('Debug Views')).toBeNull();
});

const FOUND = 'NEW TRACKER FOUND. CHANGE NOW';
const AVAILABLE = "You have a new fitness tracker 'Rudiv Fit 4' available.";
test.each([
  {user: 'with a tracker', as: 'tan', supportList: ['RUDIV4'], shown: [FOUND]},
  {user: 'without one', as: 'noel', supportList: ['RUDIV4'], shown: [AVAILABLE]},
  {user: 'whose phone can’t read it', as: 'noel', supportList: ['RUDIV3'], shown: []},
])('a new tracker is announced to a user $user', async ({as, supportList, shown}) => {
  KTLTrackerManager.supportList = supportList;
  const world = createWorld();
  world.people.get(as)!.hasNewTracker = true;
  const {untilAnswered} = await openProfile({as, world});
  await untilAnswered();
  await waitFor(() => expect([FOUND, AVAILABLE].filter(text => screen.queryByText(text))).toEqual(shown));
});

const firmware = (version: string) => ({version, firmwareUrl: `/${version}`, checksum: version});
test.each([
  {name: 'is offered with its file', battery: {batteryLevel: 80}, updateAvailable: true},
  {name: 'waits for a battery reading', battery: undefined, updateAvailable: false},
])('newer firmware $name', async ({battery, updateAvailable}) => {
  await AsyncStorageUtils.setObject(TRACKER_STORAGE_KEYS.ACTIVE_TRACKER_HARDWARE_INFO, {
    currentVersion: '1.1',
    trackerFirmware: firmware('1.1'),
    battery,
  });
  jest.spyOn(AppConfig, 'firmwareUpdate', 'get').mockReturnValue('true');
  const ask = jest
    .spyOn(trackerApi, 'getLatestTrackerFirmware')
    .mockResolvedValue({data: {status: TrackerFirmwareStatus.Ok, data: firmware('1.2')}});
  await openProfile({as: 'amara'});
  await waitFor(async () =>
    expect(await readCachedHardwareInfo()).toMatchObject({updateAvailable, trackerFirmware: firmware('1.2')}),
  );
  expect(ask).toHaveBeenCalledWith({trackerModel: 'RUDIV3', firmwareVersion: '1.1'});
  await waitFor(() => expect(!!screen.queryByText('UPDATE AVAILABLE')).toBe(updateAvailable));
});

test('the tracker is there before home’s record', async () => {
  const world = createWorld();
  world.faults.push({kind: 'server error', path: '/dashboard'});
  await renderApp({as: 'amara', world});
  await openTab('Profile');
  expect(await screen.findByText('My Fitness Tracker')).toBeVisible();
});

test('who has no tracker is asked about once, not at every return', async () => {
  const {timesAsked} = await openProfile({as: 'noel'});
  await waitFor(() => expect(timesAsked('tracker')).toBe(1));
  const visits = timesAsked('users/get-profile');
  await openTab('Home');
  await openTab('Profile');
  await waitFor(() => expect(timesAsked('users/get-profile')).toBe(visits + 1));
  expect(timesAsked('tracker')).toBe(1);
});

test('yesterday’s health declaration doesn’t keep anybody from today’s', async () => {
  const returnToApp = watchAppState();
  const {world, person} = await openProfile({as: 'amara'});
  declare({world, person}, 'fit');
  await openTab('Home');
  await openTab('Profile');
  await screen.findByText(declarationOf({world, person}).validityText);
  fireEvent.press(screen.getByText('Health Declaration'));
  await screen.findByText('You can update your health declaration once every day.');
  fireEvent.press(screen.getByLabelText('Back'));
  await screen.findByText(person.userName);

  world.ahead += 24 * 60 * 60_000;
  // What is new on the page tells that it is today's.
  person.userName = 'Amara Today';
  await returnToApp();
  await screen.findByText('Amara Today');
  fireEvent.press(screen.getByText('Health Declaration'));
  expect(await screen.findByRole('radio', {name: /^No,/})).toBeEnabled();
  expect(screen.queryByText('You can update your health declaration once every day.')).toBeNull();
});

test('each return loads the profile anew, also after a failure', async () => {
  const {world} = await openProfile({as: 'amara'});
  await openTab('Home');
  world.faults.push({kind: 'server error', path: 'get-profile'});
  await openTab('Profile');
  const again = await screen.findByText('Please try again');
  expect(screen.queryByText('Amara Sunbird')).toBeNull();
  world.faults.length = 0;
  world.people.get('amara')!.userName = 'Amara Sunbird Tan';
  fireEvent.press(again);
  expect(await screen.findByText('Amara Sunbird Tan')).toBeVisible();
});
