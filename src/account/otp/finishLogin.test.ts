/*
 * Checks which language wins when a login is finished, the account's or the phone's, and that the
 * home page opens in each case. `logIn` prepares a fresh world and the phone's storage, runs
 * `finishLogin`, and returns both languages as they stand afterwards.
 */
import {useSandbox as answerFrom} from '../../../sandbox/serve/inProcess';
import {startSession} from '../../../sandbox/calls/tokens';
import {createWorld} from '../../../sandbox/state/world';
import {updateCachedAppRecord} from '../../core/cachedAppRecord';
import {NavigationService} from '../../core/navigationService';
import {AsyncStorageUtils, StorageKeys} from '../../core/storage';
import {BannerNotification} from '../../ui/overlays/banners';
import {finishLogin} from './finishLogin';

const changeAppLanguage = jest.fn(async () => undefined);
/**
 * Names of the routes opened, filled by the navigator set in `beforeEach`. Shared by the tests, so
 * it is emptied before each one.
 */
const opened: string[] = [];

async function logIn({onUsedPhone = true, isNewAccount = false, accountSpeaks = '', isBroken = false}) {
  const world = createWorld();
  answerFrom(world);
  const amara = world.people.get('amara')!;
  amara.languagePreference = accountSpeaks as typeof amara.languagePreference;
  if (isBroken) world.faults.push({kind: 'server error', path: '/language-preference'});
  // The cached record is what marks the phone as used before; without this step it counts as new.
  if (onUsedPhone) await updateCachedAppRecord();
  // The phone starts with 'ms' in each case, so 'ms' in a result means that its own choice stood.
  await AsyncStorageUtils.setObject(StorageKeys.APP_LANGUAGE, 'ms');
  await finishLogin(startSession(world, amara), {
    isMultilingual: true,
    isMigratedElsewhere: true,
    isNewAccount,
    changeAppLanguage,
    setFeatureToggles: jest.fn(),
  });
  return {
    account: amara.languagePreference,
    phone: await AsyncStorageUtils.getObject(StorageKeys.APP_LANGUAGE),
  };
}

beforeEach(() => {
  changeAppLanguage.mockClear();
  opened.length = 0;
  NavigationService.setTopLevelNavigator({
    dispatch: ({payload}) => void opened.push((payload as {name: string}).name),
  });
});

// For example, with 'ta' on the account and 'ms' on a used phone, both end as 'ta'; on a new phone
// both end as 'ms'. When the request fails, each keeps what it had.
test.each([
  ['the account decides on a phone used before', {accountSpeaks: 'ta'}, {account: 'ta', phone: 'ta'}],
  ['the phone decides where the account has no choice', {}, {account: 'ms', phone: 'ms'}],
  ['a new phone decides', {accountSpeaks: 'ta', onUsedPhone: false}, {account: 'ms', phone: 'ms'}],
  [
    'the phone decides for a new account',
    {accountSpeaks: 'en', isNewAccount: true},
    {account: 'ms', phone: 'ms'},
  ],
  ['nothing changes without an answer', {accountSpeaks: 'ta', isBroken: true}, {account: 'ta', phone: 'ms'}],
])('language: %s', async (_, circumstances, expected) => {
  const complain = jest.spyOn(BannerNotification, 'genericError');
  expect(await logIn(circumstances)).toEqual(expected);
  // The app has to switch only where the phone's language changes, which is the case that ends
  // with 'ta'.
  expect(changeAppLanguage.mock.calls).toEqual(expected.phone === 'ta' ? [['ta']] : []);
  // Tests whether the key is there, not its value, so a row with `isBroken: false` would wrongly
  // expect a complaint.
  expect(complain).toHaveBeenCalledTimes('isBroken' in circumstances ? 1 : 0);
  expect(opened).toEqual(['Home']);
});
