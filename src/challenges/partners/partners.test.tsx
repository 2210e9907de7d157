/*
 * Checks the linking of partner accounts, from the pure rules up to the whole flow in a rendered
 * app. The first tests call the functions of partnerRules directly. The later ones open a
 * partner's detail page in a sandbox world, press through to the login, and then emit a deep_link
 * event in place of the partner's page, to see which result screen appears.
 */
import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {createWorld} from '../../../sandbox/state/world';
import {KTLRNLogger} from '../../core/logger';
import {maskSensitive} from '../../core/masking';
import {Navigation} from '../../core/routeNames';
import * as cookies from '../../native/cookies';
import {DeviceEvents} from '../../native/deviceEvents';
import {inAppBrowser} from '../../native/inAppBrowser';
import {renderApp} from '../../testing/renderApp';
import {getFullImageUrl, lastDayOf, parsePartnerReturn} from './partnerRules';

/**
 * Builds a message in the form in which the app receives a link: JSON with the path and the query
 * apart. The default path belongs to the partner id used below.
 */
const returnLink = (query: string, path = 'partner-nightowl-oauth') =>
  JSON.stringify({path, query, message_key: 'deep_link'});

// Each row holds a label, a message and the expected outcome, where null means that the link is to
// be ignored. Errors that are present but empty count as success, while a title alone is enough
// for a failure.
test.each<[string, string, [success: boolean, title: string, description: string] | null]>([
  ['a user’s id', returnLink('ktlUserId=7'), [true, '', '']],
  ['empty errors', returnLink('errorTitle=&errorDescription=&ktlUserId=7'), [true, '', '']],
  ['a title alone', returnLink('errorTitle=No'), [false, 'No', '']],
  ['the key name', returnLink('ktlUserId=7', 'nightowl-oauth'), [true, '', '']],
  ['no query', returnLink(''), null],
  ['another partner', returnLink('ktlUserId=7', 'swimclub-oauth'), null],
  ['no name', returnLink('ktlUserId=7', '-oauth'), null],
  ['no JSON', 'tavr://', null],
])('a return link with %s', (_what, link, expected) => {
  // Both names are given, so a path made from either the id or the key name matches:
  // partner-nightowl-oauth as well as nightowl-oauth.
  const outcome = parsePartnerReturn(link, 'partner-nightowl', 'nightowl');
  expect(outcome && [outcome.success, outcome.errorTitle, outcome.errorDescription]).toEqual(expected);
});

test('a partnership’s last day, and a picture’s size', () => {
  const now = Date.parse('2026-12-01T00:00:00Z');
  // Thirty days from now is 31 December at 00:00 UTC. The first date lies beyond that and gives
  // nothing, the second is exactly on the limit and still counts. The third is 17:00 UTC on 30
  // November, which is already 1 December in Singapore.
  const days = ['2027-01-01T00:00:00Z', '2026-12-31T00:00:00Z', '2026-11-30T17:00:00Z', undefined];
  expect(days.map(day => lastDayOf(day, now))).toEqual([undefined, '31 Dec 2026', '1 Dec 2026', undefined]);
  expect(getFullImageUrl('https://a.b/x-1200x600-y.png')).toMatchObject({width: 1200, height: 600});
  // Five digits are more than the pattern takes between the hyphen and the x, so no size is read
  // at all.
  expect(getFullImageUrl('https://a.b/x-12345x600-y.png').width).toBeUndefined();
});

/**
 * Opens the detail page with an id derived from the key name, such as partner-nightowl for
 * nightowl. A test that needs faults passes its own world and can change it later.
 */
const openPartner = (keyName: string, partnerDisplayName: string, world = createWorld()) =>
  renderApp({
    as: 'amara',
    world,
    at: Navigation.PartnerDetail,
    params: {partnerId: `partner-${keyName}`, partnerKeyName: keyName, partnerDisplayName},
  });
const pressLogin = () => fireEvent.press(screen.getByText('Go to Partner Login'));

test('a login that can’t begin says so at the press, which asks again', async () => {
  jest.spyOn(inAppBrowser, 'isAvailable').mockResolvedValue(true);
  const open = jest.spyOn(inAppBrowser, 'open').mockResolvedValue();
  const info = jest.spyOn(KTLRNLogger, 'info');
  const world = createWorld();
  // Makes every request for login details fail until the faults are cleared, including the one
  // sent on opening the page.
  world.faults.push({kind: 'server error', path: 'partners/login'});
  const {timesAsked, untilAnswered} = await openPartner('nightowl', 'Night Owl Beds', world);

  await screen.findByText('Go to Partner Login');
  await waitFor(() => expect(timesAsked('partners/login')).toBeGreaterThan(0));
  await untilAnswered();
  const asked = timesAsked('partners/login');
  expect(asked).toBe(1);
  // Pressed before the terms are agreed to, when the button is disabled. The count below proves
  // it: of the two presses, one alone has led to a request.
  pressLogin();
  fireEvent.press(screen.getByTestId('check-box-touchable'));
  pressLogin();
  expect(await screen.findByText('Something went wrong. Please try again.')).toBeVisible();
  expect(timesAsked('partners/login')).toBe(asked + 1);
  expect(open).not.toHaveBeenCalled();
  // With the fault gone, the next press asks again, since no usable details were kept from the
  // failed attempts, and this time the browser opens.
  world.faults = [];
  pressLogin();
  await waitFor(() => expect(open).toHaveBeenCalledTimes(1));

  act(() => DeviceEvents.emit('deep_link', returnLink('ktlUserId=amara-7')));
  expect(await screen.findByText(/^You have linked your Night Owl Beds partner account/)).toBeVisible();
  // The log has to name the link's path but not the user's id from its query.
  const logged = info.mock.calls.map(maskSensitive).join();
  expect(logged).toContain('partner-nightowl-oauth');
  expect(logged).not.toContain('amara-7');
});

// Here the login runs in the app's own web view, recognised by its title, and not in the in-app
// browser.
test('an account that somebody else has linked', async () => {
  jest.spyOn(cookies, 'clearCookies').mockReturnValue();
  await openPartner('slowkitchen', 'Slow Kitchen');
  fireEvent.press(await screen.findByTestId('check-box-touchable'));
  pressLogin();
  expect(await screen.findByText('Partner login')).toBeVisible();
  // The description is an error code, for which the app shows its own sentence with the partner's
  // name.
  const link = returnLink('errorTitle=Not+linked&errorDescription=Tavr-BFF-033', 'slowkitchen-oauth');
  act(() => DeviceEvents.emit('deep_link', link));
  expect(await screen.findByText(/^This Slow Kitchen account has already been linked/)).toBeVisible();
  fireEvent.press(screen.getByText('Try again'));
  expect(await screen.findByText('Go to Partner Login')).toBeVisible();
});
