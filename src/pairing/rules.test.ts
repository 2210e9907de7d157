import {ExternalConfigs} from '../core/externalConfigs';
import {logIn} from '../testing/logIn';
import {samsungRegistration} from './apps/useSamsungDeviceSelectionEffect';
import {generateRandomTimestampPasscode, hasBeenShown} from './bluetooth/passcode';
import {addressToLog, oauthAddress} from './oauth/oauthAddress';
import {oauthApps} from './oauth/oauthApps';
import {isGoodReturn, parseOAuthReturn} from './oauth/oauthReturn';
import {processTrackerQrCodeSafe} from './qr/trackerQrCode';

test.each<[string, string | undefined, object | undefined]>([
  ['by its id', ' MOD = 1963 ;BFN=1963-1;MAC=aa;UID=7=8', {model: '1963', name: '1963-1', deviceId: '7'}],
  ['by its address', 'MOD=WP-809;BFN=w1;MAC=aa;UID=7', {model: 'WP-809', name: 'w1', deviceId: 'aa'}],
  ['in capitals', 'MOD=BX02;BFN=bx02-a;MAC=aa', {model: 'BX02', name: 'BX02-A', deviceId: 'aa'}],
  ['without id or name', 'MOD=RUDIV3', {model: 'RUDIV3', name: '', deviceId: ''}],
  ['with strays of the printer', 'MOD=RU\r\nDIV3|\x12;UID=7', {model: 'RUDIV3', name: '', deviceId: '7'}],
  ['a closing semicolon', 'MOD=1963;UID=7;', undefined],
  ['an unknown model', 'MOD=X;UID=7', undefined],
  ['no model', 'UID=7', undefined],
  ['nothing', '', undefined],
])('the code on a packaging: %s', (_what, text, expected) =>
  expect(processTrackerQrCodeSafe(text)).toEqual(expected && {type: 'MVLTracker', ...expected}),
);

test('neither a comma in the name of a Samsung device nor a missing name moves its id', () => {
  const device = {deviceId: 'id-1', model: '', manufacturer: 'Samsung, Inc', customName: 'Mum’s, old'};
  expect(samsungRegistration(device).name.split(',')).toEqual(['Samsung  Inc', 'Mum’s  old', 'id-1']);
  const unnamed = {...device, customName: null as unknown as string};
  expect(samsungRegistration(unnamed).name.split(',')).toEqual(['Samsung  Inc', '', 'id-1']);
});

test('a passcode is the time that the tracker then shows, on Singapore’s day', async () => {
  const {world} = await logIn('noel');
  const now = jest.spyOn(world, 'now');
  const random = jest.spyOn(Math, 'random');
  for (const [hourOfDay, drawn, code] of [
    ['2026-12-22T16:00:00Z', 0, '0100'],
    ['2026-12-23T15:59:59Z', 0.9999, '1159'],
  ] as const) {
    now.mockReturnValue(Date.parse(hourOfDay));
    random.mockReturnValue(drawn);
    const time = new Date(`2026-12-23T${code.slice(0, 2)}:${code.slice(2)}:00+08:00`);
    expect(await generateRandomTimestampPasscode()).toEqual({
      generatedPasscode: code,
      randomTimestamp: time.getTime() / 1000,
    });
  }
});

test.each([
  ['0501', 0, true],
  ['0502', 61, true],
  ['0501', 61, true],
  ['0503', 61, false],
  ['0500', 600, false],
  ['', 600, false],
])('of a tracker set to 05:01, the digits %s count after %i seconds: %s', (typed, seconds, isRight) =>
  expect(hasBeenShown(typed, '0501', seconds * 1000)).toBe(isRight),
);

test('past the hour the clock shows the next one, and no minute above 59', () => {
  expect(hasBeenShown('0601', '0559', 125_000)).toBe(true);
  expect(hasBeenShown('0561', '0559', 125_000)).toBe(false);
});

test('login pages get what they ask for, and the log doesn’t', () => {
  const facts = {userId: 'a b', configs: ExternalConfigs, isHuaweiSleepOn: true};
  const huawei = new URL(oauthAddress.Huawei(facts));
  expect(huawei.pathname).toBe('/oauth2/v3/authorize');
  expect(huawei.searchParams.get('scope')).toMatch(
    /^openid profile \S+heartrate.read \S+step.read \S+sleep.read$/,
  );
  expect(oauthAddress.Fitbit(facts)).toMatch(
    /&scope=activity%20heartrate%20sleep&prompt=login%20consent&state=a%20b$/,
  );
  expect(addressToLog('Huawei', huawei.href)).toBe(
    'https://oauth-login.cloud.huawei.com/oauth2/v3/authorize',
  );
  expect(addressToLog('Garmin', oauthAddress.Garmin(facts))).toMatch(/\/garmin\/oauth$/);
});

test.each([
  ['Fitbit', 'fitbit-oauth', 'fitbitUserId=7&errorTitle=', true],
  ['Fitbit', 'fitbit-oauth', 'x=1', false],
  ['Garmin', 'garmin-oauth', 'x=1', true],
  ['Garmin', 'garmin-oauth', 'garminUserId=7&errorDescription=No', false],
  ['Garmin', 'polar-oauth', 'polarUserId=7', undefined],
  ['Garmin', 'garmin-oauth', '', undefined],
] as const)('%s: the link %s?%s', (name, path, query, isGood) => {
  const app = oauthApps[name];
  const result = parseOAuthReturn(JSON.stringify({path, query, message_key: 'deep_link'}), app);
  expect(result ? isGoodReturn(result, app) : undefined).toBe(isGood);
});
