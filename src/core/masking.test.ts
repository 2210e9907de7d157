/*
 * Feeds maskSensitive the shapes of value that reach the log and checks the text that comes back.
 * The first table plants one marker in different fields, addresses, sentences and errors, so a
 * single check serves its rows. The later tests hold the opposite edges: personal values under
 * harmless names, details that must stay readable, and input that is cyclic, throwing or huge.
 */
import {maskSensitive} from './masking';

/**
 * Matches none of the value patterns by itself, so a row passes only if the name, call or text
 * around the marker gets it masked.
 */
const SECRET = 'Xq7';

// Each of these once left the phone, or could have, in a diagnostic report.
test.each<[string, unknown]>([
  ['a nested field in any spelling', {data: [{profile: {NRIC: SECRET, pin: SECRET}}]}],
  ['a header', {headers: {Authorization: `Bearer ${SECRET}`}}],
  ['a form', `&client_id=tavr&otp_value=${SECRET}&otp_token=${SECRET}`],
  ['a form with an apostrophe', `name=O'${SECRET}`],
  ['an address and its fragment', `https://a.example/b?state=${SECRET}#access_token=${SECRET}`],
  ['an address inside an address', `tavr://open?next=https%3A%2F%2Fb%3Fstate%3D${SECRET}%26pin%3D${SECRET}`],
  ['a record inside an address', `https://a.example/?q=%7B%22pin%22%3A%22${SECRET}%22%7D`],
  ['a push message', JSON.stringify({payload: JSON.stringify({route: `x?voucherCode=${SECRET}`})})],
  ['a record inside a sentence', `Refused: {"name":"Al \\"${SECRET}\\" Tan","code":"X"}`],
  ['a record that was cut off', `{"payload":"{\\"name\\":\\"${SECRET}`],
  ['a record below a secret name, cut off', `{"name":{"first":"A","last":"${SECRET}"`],
  ['an error, its cause and its fields', Object.assign(new Error(`pin=${SECRET}`), {otpInput: SECRET})],
  ['the answer of a login service', {path: 'oauth', params: {code: SECRET, state: SECRET}}],
  [
    'a partner’s login',
    {loginUrl: `https://a.example/${SECRET}`, back: `tavr://a-oauth?ktlUserId=${SECRET}`},
  ],
  ['an account at a fitness app', {path: 'garmin-oauth', query: `garminUserId=${SECRET}`}],
  ['a code in a path', {url: `/wallet/voucher/${SECRET}/status`}],
  ['a health declaration', {url: '/users/health-declaration', payload: {status: SECRET}}],
  ['somebody’s night', {url: 'sleep-history', response: [{hours: SECRET}]}],
  ['somebody’s workplace', {url: '/organizations/workplaces', params: {search: SECRET}}],
  ['somebody’s meals', {url: 'food/calorie-history', response: [{calories: SECRET}]}],
  [
    'a meal that could not be sent',
    Object.assign(new Error(), {config: {url: '/food/logs', data: `[{"quantity":"${SECRET}"}]`}}),
  ],
  [
    'somebody’s own words in a survey',
    {url: '/surveys/interests/responses', payload: {answers: {wish: SECRET}}},
  ],
  ['whether somebody is fit', {url: 'register-challenge', payload: {healthDeclaration: SECRET}}],
  ['a sync’s night', {url: 'sync-activities', payload: {rawSleepSessions: [{startTime: SECRET}]}}],
  ['such a night in a sentence', `Retrieved sleep-sessions from device are: {"data":[{"from":"${SECRET}"}]}`],
  ['an age in a sentence', `Got age from AsyncStorage: ${SECRET}`],
  ['home’s record', {response: {isUserFit: SECRET, userAge: SECRET, activityInfo: {sleep: {hours: SECRET}}}}],
  ['a field that ends like a known one', {userPostalCode: SECRET, next_of_kin_email: SECRET, cardID: SECRET}],
  ['such a field in a sentence', `Refused: {"userPostalCode":"${SECRET}"}`],
  ['an address that was looked up', {url: `location/12%20${SECRET}%20Walk`}],
  ['a map', new Map([['rewardCode', SECRET]])],
  ['a photo', {base64Image: SECRET, anyOtherName: SECRET.repeat(500)}],
])('nothing secret is written of %s', (_what, value) => {
  expect(maskSensitive(value)).not.toContain(SECRET);
});

// The pattern ignores case and ends at a word boundary, so the full stop survives.
test('an identity number is masked wherever it stands', () =>
  expect(maskSensitive('No account for s1234567d.')).toBe('No account for ***.'));

// These field names are not secret, so the value patterns alone must catch them. A bare number is
// masked only when its whole text matches, as 103.76543 does with its five decimals.
test.each<[string, unknown]>([
  ['a position', {near: ['1.34567', 103.76543]}],
  ['an e-mail address', 'Sent to amara.tan+app@example.sg.'],
  ['a mobile number', {to: ['+65 9000 0001', 90000001, '90000001']}],
  ['the number of a card', {url: '/cards/1111700000000002/top-up'}],
])('%s is masked whatever its field is called', (_what, value) =>
  expect(maskSensitive(value)).not.toMatch(/\.\d{5}|amara|0001|0002/),
);

test('what helps to find a fault stays readable', () => {
  // Each field sits just outside a rule: "code" is secret only beside "state", an empty pin has
  // nothing to hide, 13 digits are too many for a mobile number and too few for a card, and 0.125
  // has fewer than four decimals.
  const failure = {
    url: '/users?page=2',
    code: 'Tavr-BFF-SCAN-29',
    pin: '',
    at: new Date(0),
    tried: 2,
    time: 1798070400123,
    took: 0.125,
  };
  expect(JSON.parse(maskSensitive(failure))).toEqual({...failure, at: '1970-01-01T00:00:00.000Z'});
  // The class name is written under "error" because a field called "name" would be masked.
  expect(maskSensitive(new TypeError('boom'))).toMatch(/"error":"TypeError","message":"boom","stack":".+/);
  // JSON.stringify gives undefined here, not a string; String() keeps the result a text.
  expect(maskSensitive(undefined)).toBe('undefined');
});

test('no value can throw, hang or fill the log', () => {
  const web: Record<string, unknown>[] = Array.from({length: 40}, () => ({}));
  // Each node links to all 40, itself included. The set of open ancestors stops only loops, while
  // the paths still multiply by 39, 38, 37 and so on, so the limit of 3,000 values has to end the
  // walk.
  web.forEach(node => web.forEach((other, index) => (node[`link${index}`] = other)));
  const unreadable = {
    kept: 1,
    // The throw is caught for this field alone; caught any further out, it would cost the whole
    // record, "kept" included.
    get broken() {
      throw new Error('no');
    },
  };
  expect(maskSensitive(unreadable)).toContain('"kept":1');
  // The limit is 16,000 characters plus a short note of the full length. Long strings are cut to
  // 8,000 before the masking patterns run, which bounds the time as well.
  for (const huge of [web[0], 'word '.repeat(1e6), Array(1e5).fill('word'), '['.repeat(1e5)])
    expect(maskSensitive(huge).length).toBeLessThan(20_000);
  // A page of 9,015 characters keeps its first 200 and a note of its length, 219 in all.
  expect(maskSensitive(`<!DOCTYPE html>${'<p>Bad gateway</p>'.repeat(500)}`).length).toBeLessThan(300);
});
