import {constants, createHash, publicEncrypt} from 'node:crypto';
import axios from 'axios';
import {BFFErrorCodes} from '../src/api/errorCodes';
import {createTokenKeeper} from '../src/native/tokenKeeper';
import {sessionOf as sessionOfEvent, sessionsOf} from './areas/events/timetable';
import {envelopeKey} from './calls/envelope';
import {sessionOf} from './calls/tokens';
import {storageAfterLogin} from './serve/handOver';
import type {Answer} from './calls/http';
import {useSandbox} from './serve/inProcess';
import {keep, restore} from './serve/restart';
import {handle} from './serve/router';
import {dayOf, weekdayOf} from './state/calendar';
import {diaryDay, diaryDays} from './state/diary';
import {nricOf} from './state/people';
import {balanceOf, earn, spend, transactionsOf} from './state/purse';
import type {ScenarioName} from './state/scenarios';
import {createWorld} from './state/world';

const MINUTE = 60_000;

type Fields = Record<string, string>;

/** A phone in a world of its own, with a clock that the test moves on. */
function startPhone(scenario?: ScenarioName) {
  let now = Date.parse('2026-12-22T08:00:00Z');
  const world = createWorld(scenario, {now: () => now});
  let token = '';
  const call = (name: string, body?: object, query: Fields = {}) => {
    const [method = '', path = ''] = name.split(' ');
    const headers: Fields = token ? {authorization: `Bearer ${token}`} : {};
    const {status, body: data} = handle(world, {method, path, query, headers, body}).answer as Answer;
    return {status, data: data as any}; // eslint-disable-line @typescript-eslint/no-explicit-any -- any call's answer
  };
  const person = (id: string) => world.people.get(id)!;
  const exchange = (otp_token: string, otp_value: string) => {
    const answer = call('POST /auth/ktl/token', {
      client_id: 'tavr',
      grant_type: 'password',
      otp_token,
      otp_value,
    });
    token = answer.data.access_token ?? token;
    return answer;
  };
  const askForCode = (id: string) => call('POST /users/login/send-otp', person(id));
  const logIn = (id: string) => exchange(askForCode(id).data.otpToken, person(id).code);
  const renew = (refresh_token: string) => {
    const answer = call('POST /auth/ktl/token', {
      client_id: 'tavr',
      grant_type: 'refresh_token',
      refresh_token,
    });
    token = answer.data.access_token ?? token;
    return answer;
  };
  const passSingpass = (id: string): Fields => {
    const page = call('GET /singpass/oauth/return', undefined, {person: id, outcome: 'approve'}).data;
    const [, authToken = '', state = ''] = /authToken=([\w-]+)&state=([\w-]+)/.exec(page)!;
    return {authToken, state, userFlow: 'SIGNUP'};
  };
  const wait = (milliseconds: number) => (now += milliseconds);
  const authorization = () => `Bearer ${token}`;
  return {world, call, person, exchange, askForCode, logIn, renew, passSingpass, wait, authorization};
}

test('a session that was attended counts as booked, and one that has begun takes no more bookings', () => {
  const {call, logIn, wait} = startPhone();
  logIn('amara');
  const detail = (sessionId: string) =>
    call('GET /event-session-detail', undefined, {sessionId}).data.eventSessionDetail;
  expect(detail('zumba-12')).toMatchObject({status: 'booked', action: 'none'});
  expect(detail('circuit-1').action).toBe('book');
  wait(60 * 60 * MINUTE);
  logIn('amara');
  expect(detail('circuit-1').action).toBe('none');
  const booking = {eventId: 'circuit', sessionIds: ['circuit-1'], dependentIds: []};
  expect(call('POST /register-sessions', booking).data.noSessionsBooked).toBe(true);
});

/** Amara at the pool on 26 December, so many minutes after ten, when Family Swim begins. */
function goSwimming({minutes, dependentIds}: {minutes: number; dependentIds?: string[]}) {
  const phone = startPhone();
  const {world, call, logIn, wait, person} = phone;
  const goTo = (time: string, later = 0) => {
    wait(Date.parse(`${time}+08:00`) + later * MINUTE - world.now());
    logIn('amara');
  };
  logIn('amara');
  if (dependentIds) call('POST /register-sessions', {sessionIds: ['family-swim-2'], dependentIds});
  goTo('2026-12-26T10:00', minutes);
  const scan = (code: string) => call('POST /scan', {qrData: `tavr://event/${code}`}).data;
  const coins = () => balanceOf({world, person: person('amara')});
  return {...phone, goTo, scan, coins};
}

test.each([
  ['who has booked', {minutes: -10, dependentIds: []}, {eventName: 'Family Swim', isBookOnBehalf: false}],
  ['long before', {minutes: -40, dependentIds: []}, {code: BFFErrorCodes.CHECKIN_AND_CHECKOUT_CLOSED}],
  ['after the end', {minutes: 95, dependentIds: []}, {code: BFFErrorCodes.CHECKIN_AND_CHECKOUT_CLOSED}],
  [
    'without a booking, before the start',
    {minutes: -10},
    {code: BFFErrorCodes.SESSION_UNREGISTERED, extras: {sessionId: 'family-swim-2'}},
  ],
  ['without a booking, once it has begun', {minutes: 5}, {eventName: 'Family Swim', isCheckin: true}],
  ['when it is full', {minutes: 5, taken: 30}, {code: BFFErrorCodes.SESSION_TO_ATTEND_FULL}],
])(
  'at the door of an event: %s',
  (_case, {taken, ...visit}: Parameters<typeof goSwimming>[0] & {taken?: number}, answer) => {
    const {world, scan, coins} = goSwimming(visit);
    if (taken) for (const session of sessionsOf(world)) session.taken = taken;
    const before = coins();
    const result = scan('check-in');
    expect(result).toMatchObject(answer);
    expect(coins() - before).toBe(result.zestCoins ?? 0);
  },
);

test('a session with a child is attended, paid and rated once, and a missed one costs a penalty', () => {
  const {call, goTo, scan, coins} = goSwimming({minutes: 0, dependentIds: ['1']});
  const names = (list: string) => call('GET /my-schedule').data[list].map(({id}: {id: string}) => id);
  const before = coins();
  expect(scan('check-out').code).toBe(BFFErrorCodes.CHECKIN_AND_CHECKOUT_CLOSED);
  const {sessionId, attendanceId, dependentRegistrations, zestCoins} = scan('check-in');
  expect(dependentRegistrations).toEqual([{dependentId: '1'}]);
  const children = {sessionId, attendanceId, dependentIds: ['1']};
  expect(call('POST /session-attendances/dependents', children).status).toBe(200);
  expect(scan('check-in').code).toBe(BFFErrorCodes.ATTENDANCE_ALREADY_CHECKIN);
  expect(scan('check-out')).toMatchObject({sessionId, isCheckin: false});
  expect(scan('check-out').code).toBe(BFFErrorCodes.ATTENDANCE_ALREADY_CHECKOUT);
  expect(coins()).toBe(before + zestCoins);
  expect(names('attended')).toContain(sessionId);
  expect(names('upcoming')).not.toContain(sessionId);

  const toRate = () => call('GET /dashboard').data.sessionToRate;
  const hasPenalty = () =>
    call('GET /event-session-detail', undefined, {sessionId: 'circuit-9'}).data.userPenalty.hasPenalty;
  expect(toRate()).toBeUndefined();
  // She has booked Qigong for this morning, and stays in bed.
  goTo('2026-12-27T08:30');
  expect([toRate().sessionId, hasPenalty()]).toEqual([sessionId, false]);
  call('POST /create-session-feedback', {sessionId, ratingScore: 5});
  expect(toRate()).toBeUndefined();
  goTo('2026-12-27T09:30');
  expect(hasPenalty()).toBe(true);
  expect(names('attended')).not.toContain('qigong-1');
});

test('Sundays at the Park are Sundays, whatever day the sandbox was started on', () => {
  const starts = Array.from(
    {length: 7},
    (_, day) => Date.parse('2026-12-21T16:30:00Z') + day * 24 * 60 * MINUTE,
  );
  const days = starts.map(start => {
    const {start: at} = sessionOfEvent(createWorld('demo', {now: () => start}), 'qigong-1')!;
    return weekdayOf(dayOf(at));
  });
  expect(days).toEqual(Array(7).fill(6));
});

test('headings come in the language that the app asks for, codes as they are', () => {
  const {world, logIn, authorization} = startPhone();
  logIn('amara');
  const ask = (path: string, language: string) => {
    const headers = {authorization: authorization(), 'accept-language': language};
    const {body} = handle(world, {method: 'GET', path, query: {}, headers, body: undefined}).answer as Answer;
    return JSON.stringify(body);
  };
  expect(ask('/events-filter-configuration', 'zh')).toContain('"title":"在哪里？"');
  expect(ask('/events-filter-configuration', 'en')).toContain('"title":"Where?"');
  expect(ask('/challenges', 'zh')).toContain('"statusText":"JOINED"');
  expect(ask('/users/health-declaration', 'ms')).toMatch(/"validityText":"SAH HINGGA \d/);
});

test('a code logs in once, and the login lives on refresh tokens that work once', () => {
  const {call, person, exchange, askForCode, renew, wait} = startPhone();
  const {otpToken} = askForCode('amara').data;
  const {refresh_token} = exchange(otpToken, person('amara').code).data;
  expect(exchange(otpToken, person('amara').code).data.error).toBe('INVALID_CODE');
  expect(call('GET /users/get-profile').data.name).toBe('Amara Sunbird');

  wait(20 * MINUTE);
  expect(call('GET /users/get-profile')).toMatchObject({status: 401, data: {code: 'KTL-AUTH-001'}});
  const renewed = renew(refresh_token);
  expect(call('GET /users/get-profile').status).toBe(200);
  expect(renew(refresh_token).data.error).toBe('invalid_grant');

  call('POST /auth/ktl/logout', {client_id: 'tavr', refresh_token: renewed.data.refresh_token});
  expect(call('GET /users/get-profile').status).toBe(401);
});

test('wrong codes lock an account for half an hour, old codes expire, and resends run out', () => {
  const {person, exchange, askForCode, logIn, wait} = startPhone();
  const {otpToken, resendRemaining} = askForCode('amara').data;
  const errors = Array.from({length: 5}, () => exchange(otpToken, '0000').data.error);
  expect(errors).toEqual([...Array(4).fill('INVALID_CODE'), 'ACCOUNT_LOCKED']);
  expect(exchange(otpToken, person('amara').code).data.error).toBe('ACCOUNT_LOCKED');
  expect(askForCode('amara').data).toEqual({accountLocked: true});

  wait(31 * MINUTE);
  const late = askForCode('amara').data;
  wait(4 * MINUTE);
  expect(exchange(late.otpToken, person('amara').code).data.error).toBe('INVALID_CODE');
  expect(logIn('amara').status).toBe(200);

  let codes = 1;
  while (askForCode('noel').status === 200) codes++;
  expect(codes).toBe(resendRemaining + 2);
});

test('the code that creates an account pays for the exchange after it, and for nothing more', () => {
  const {call, person, exchange, passSingpass} = startPhone();
  const sana = call('GET /singpass/user-info', undefined, passSingpass('sana')).data;
  expect(call('POST /singpass/v2/validations', sana).status).toBe(200);
  const {otpToken} = call('POST /users/v2/register/send-otp', sana).data;
  const account = {...sana, otpToken, otpInput: person('sana').code};

  expect(call('POST /users/v2/create-user', {...account, state: 'another'}).data.code).toBe(
    'Tavr-BFF-SINGPASS-007',
  );
  expect(call('POST /users/v2/create-user', account).status).toBe(200);
  expect(exchange(otpToken, account.otpInput).status).toBe(200);
  expect(call('GET /users/verified-status').data).toEqual({isSingpassVerified: true});
  expect(exchange(otpToken, account.otpInput).data.error).toBe('INVALID_CODE');
});

test("nobody gets into somebody else's account with a code for their own number", () => {
  const {world, call, person, exchange, logIn} = startPhone();
  const form = {...person('amara'), mobileNumber: '98765432'};
  const {otpToken} = call('POST /users/v2/register/send-otp', form).data;
  const code = world.codes.get(otpToken)!.code;
  expect(call('POST /users/create-user', {...form, otpToken, otpInput: code}).status).toBe(400);
  expect(exchange(otpToken, code).data.error).toBe('NO_ACCOUNT');

  logIn('noel');
  const ofNoel = call('POST /users/elevate-session').data.otpToken;
  logIn('amara');
  expect(call('POST /users/elevate-session', {otpToken: ofNoel, otpInput: person('noel').code}).status).toBe(
    400,
  );
});

test('a protected write waits for a code', () => {
  const {call, person, logIn, wait} = startPhone();
  logIn('amara');
  const write = () => call('PATCH /users/v2/primary-info', {email: 'new@people.example.com'});
  const challenge = write().data;
  expect(challenge).toMatchObject({mobileNumber: person('amara').mobileNumber});
  call('POST /users/elevate-session', {otpToken: challenge.otpToken, otpInput: person('amara').code});
  expect(write().status).toBe(200);
  expect(person('amara').email).toBe('new@people.example.com');
  wait(6 * MINUTE);
  expect(write().data.otpToken).toBeTruthy();
});

test('opening a message reads it once', () => {
  const {call, logIn} = startPhone();
  logIn('mei');
  const {sections, unreadCount} = call('GET /users/messages').data;
  const {messageId} = sections[0].items[0];
  expect(call(`GET /messages/${messageId}`).data.read).toBe(false);
  expect(call(`GET /messages/${messageId}`).data.read).toBe(true);
  expect(call('GET /dashboard').data.unreadMessagesCount.data).toBe(unreadCount - 1);
});

test('faults hit the calls they name, as often as they say', () => {
  const {world, call} = startPhone();
  world.faults.push({kind: 'refusal', path: '/healthz', times: 1, body: {code: 'Tavr-BFF-23'}});
  expect(call('GET /server-time').status).toBe(200);
  expect(call('GET /healthz')).toEqual({status: 400, data: {code: 'Tavr-BFF-23'}});
  expect(call('GET /healthz').data).toEqual({code: 200});
  expect(startPhone('maintenance').call('GET /app-toggles')).toMatchObject({
    status: 503,
    data: {maintenanceMode: true},
  });
});

function signed(upload: object) {
  const data = JSON.stringify(upload);
  const digest = createHash('sha256').update(data).digest('hex');
  const key = {key: envelopeKey(), padding: constants.RSA_PKCS1_PADDING};
  return {data, signature: publicEncrypt(key, Buffer.from(digest)).toString('base64')};
}

test('an upload counts only with the signature of its own text', () => {
  const {call, logIn} = startPhone();
  logIn('amara');
  const {data, signature} = signed({steps: [{stepDate: '22/12/2026', stepCount: 4500}], mvpa: []});
  expect(call('POST /sync-activities', {data, signature}).data.data.steps[0].stepCount).toBe(4500);
  expect(call('POST /sync-activities', {data: data.replace('4500', '9500'), signature}).status).toBe(400);
});

test('what is uploaded twice counts once, on home too, and a new day begins empty', () => {
  const {world, call, person, logIn, wait} = startPhone();
  const upload = signed({
    steps: [{stepDate: '22/12/2026', stepCount: 9000}],
    mvpa: [{mvpaDate: '22/12/2026', mvpa: 30}],
    vigorousMvpa: [{mvpaDate: '22/12/2026', vigorousMvpa: 12}],
    rawSleepSessions: [{startTime: '2026-12-21T23:30:00+08:00', endTime: '2026-12-22T06:00:00+08:00'}],
  });
  const today = () => call('GET /dashboard').data.activityInfo.data;
  logIn('noel');
  call('POST /sync-activities', upload);
  call('POST /sync-activities', upload);
  expect(today()).toEqual({step: {steps: 9000}, mvpa: {mins: 30}, sleep: {hours: 6.5}});
  expect(diaryDay({world, person: person('noel')})).toMatchObject({moderateMinutes: 18, vigorousMinutes: 12});

  // Half past midnight in Singapore.
  wait(8.5 * 60 * MINUTE);
  logIn('noel');
  expect(today().step.steps).toBe(0);
  expect(
    diaryDays({world, person: person('noel')}, '2026-12-21', '2026-12-23').map(day => day.steps),
  ).toEqual([0, 9000, 0]);
});

test('a purse gives no more than it holds, and remembers what it gave', () => {
  const {world, call, person, logIn} = startPhone();
  logIn('noel');
  const owner = {world, person: person('noel')};
  earn(owner, 'Quiz of the day', 20);
  expect([spend(owner, 'Voucher', 21), spend(owner, 'Voucher', 15)]).toEqual([false, true]);
  expect(call('GET /dashboard').data.zestCoins.data).toBe(5);
  expect(transactionsOf(owner).map(({type, zestCoins}) => [type, zestCoins])).toEqual([
    ['redeemed', 15],
    ['credited', 20],
  ]);
});

test('whoever signs up by the manual form can be verified, and gets in', () => {
  const {world, call, exchange, passSingpass} = startPhone();
  const form = {
    nric: nricOf('8811223'),
    mobileNumber: '98765432',
    userName: 'Pia Pipit',
    yearOfBirth: '1988',
  };
  const {otpToken} = call('POST /users/register/send-otp', form).data;
  const otpInput = world.codes.get(otpToken)!.code;
  const {userId} = call('POST /users/create-user', {...form, otpToken, otpInput}).data;
  exchange(otpToken, otpInput);
  expect(call('GET /singpass/user-info', undefined, passSingpass(userId))).toMatchObject({
    status: 200,
    data: {userId, userName: 'Pia Pipit', isSingpassVerified: false},
  });
});

test('a sandbox that starts anew after an edit knows who was logged in', () => {
  const before = startPhone();
  before.logIn('amara');
  const after = createWorld('demo', {now: before.world.now});
  const authorization = before.authorization();
  expect(sessionOf(after, authorization)).toBeUndefined();
  restore(after, structuredClone(keep(before.world)));
  expect(sessionOf(after, authorization)?.personId).toBe('amara');
});

test('the panel hands over a login that the app can read and renew', async () => {
  const {world, person} = startPhone();
  useSandbox(world);
  const stored = new Map(Object.entries(storageAfterLogin(world, person('mei')).sessionStorage));
  const vault = {
    get: async (key: string) => stored.get(key) ?? null,
    set: async (key: string, text: string) => void stored.set(key, text),
    remove: async (key: string) => void stored.delete(key),
  };
  const nameWithToken = async (minutesLater: number) => {
    const keeper = createTokenKeeper(vault, () => world.now() + minutesLater * MINUTE);
    await keeper.initialise('/auth/ktl/token');
    const headers = {Authorization: `Bearer ${await keeper.retrieveAccessToken()}`};
    return (await axios.get('/users/get-profile', {headers})).data.name;
  };
  expect(await nameWithToken(0)).toBe('Mei Swallow');
  const before = stored.get('login');
  expect(await nameWithToken(20)).toBe('Mei Swallow');
  expect(stored.get('login')).not.toBe(before);
});

test('a call without a handler fails by name', () => {
  expect(() => startPhone().call('GET /users/no-such-thing')).toThrow('"GET /users/no-such-thing"');
});
