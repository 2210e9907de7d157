/*
 * Drives the Singpass flows through the rendered app, from the link that returns from the login to
 * the page on which the user ends up. The first tests check the pure helpers alone: reading the
 * link, filtering web view addresses and formatting fields. The others render the app against a
 * sandbox world, put a grant there and emit the link as a device event, after which the app
 * fetches the record itself. Faults and changes to the world therefore have to be in place before
 * the link is emitted.
 */
import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import type {Fault} from '../../../sandbox/calls/faults';
import type {World} from '../../../sandbox/state/world';
import {NavigationService} from '../../core/navigationService';
import {SingpassUserFlow} from '../../core/sharedTypes';
import {DeviceEvents} from '../../native/deviceEvents';
import {nativeFileLog} from '../../native/fileLog';
import * as links from '../../native/links';
import {watchAlerts} from '../../testing/answerAlert';
import {findButton} from '../../testing/findButton';
import {renderApp} from '../../testing/renderApp';
import {getValueFromPersonalInfo, type ShownField} from './personalInformation';
import {singpassApi, type PersonalInformation} from './singpassApi';
import {onShouldStartLoadWithRequest} from './SingpassAuthScreen';
import {parseSingpassReturn} from './useSingpassAuthEffect';

const find = (text: string) => screen.findByText(text);

/**
 * The overrides are spread last, so a case can swap the path or the message key and leave the rest
 * of a valid link alone.
 */
const returnLink = (query: string, message = {}) =>
  JSON.stringify({path: 'singpass-oauth', query, message_key: 'deep_link', ...message});

test.each([
  [
    'a login',
    returnLink('success=true&authToken=a%2Bb&state=s'),
    {success: true, authToken: 'a+b', state: 's'},
  ],
  ['the older path', returnLink('success=true', {path: 'personal-info-oauth'}), {success: true}],
  ['anything but "true"', returnLink('success=TRUE&authToken=a'), {success: false}],
  ['no query', returnLink(''), null],
  ['a link of another kind', returnLink('success=true', {message_key: 'universal_link'}), null],
  ['a link to elsewhere', returnLink('success=true', {path: 'fitbit-oauth'}), null],
  ['no JSON', 'success=true', null],
])('what comes back from Singpass: %s', (_, message, expected) => {
  const result = parseSingpassReturn(message);
  // toMatchObject compares just the fields a row names; a parameter the link lacks comes back as
  // an empty string and isn't checked here.
  if (expected) expect(result).toMatchObject(expected);
  else expect(result).toBeNull();
});

test.each([
  ['intent://login.tavrin.example/start', 'https://login.tavrin.example/start'],
  ['https://login.tavrin.example/start', 'https://login.tavrin.example/start'],
  ['https://elsewhere.example/login.tavrin.example', undefined],
])('a link inside the web view: %s', (url, opened) => {
  const openUrl = jest.spyOn(links, 'openUrl').mockResolvedValue();
  expect(onShouldStartLoadWithRequest({url})).toBe(!opened);
  expect(openUrl.mock.calls).toEqual(opened ? [[opened]] : []);
});

test.each<[ShownField, string, string]>([
  ['nric', 'S1234567D', '*****567D'],
  ['dateOfBirth', '1990-05-03', '3 May 1990'],
  ['gender', 'F', 'Female'],
  ['gender', 'X', '-'],
  ['maritalStatus', 'married', 'Married'],
  ['postalCode', '', '-'],
])('%s "%s" is shown as "%s"', (field, value, shown) => {
  // A record with a single field is enough, as one field is formatted at a time. For the nric,
  // "S1234567D" keeps its last four characters and the five before them become asterisks; an
  // unknown or empty value gives "-".
  expect(getValueFromPersonalInfo(field, {[field]: value} as unknown as PersonalInformation)).toBe(shown);
});

/**
 * Both values start with the same word, so one search of the log finds either of them.
 */
const login = {authToken: 'secret1', state: 'secret2'};

/** The identity login ends well, and its link reaches the app. */
function comeBackAs(world: World, personId: string) {
  // The grant has to exist before the link arrives, because the app answers the link by asking for
  // the record with this token.
  world.grants.set('secret1', {...login, personId, expiresAt: Infinity, hasNoData: false});
  act(() => DeviceEvents.emit('deep_link', returnLink(`success=true&${new URLSearchParams(login)}`)));
}

test('each refusal has its page, which leads back to where the flow began', async () => {
  // These spies still call the real log; they just record what it is given.
  const log = [jest.spyOn(nativeFileLog, 'info'), jest.spyOn(nativeFileLog, 'error')];
  const {world} = await renderApp({as: 'olga'});
  const refusal = (number: number, message = 'As the back end says'): Omit<Fault, 'path'> => ({
    kind: 'refusal',
    body: {code: `Tavr-BFF-SINGPASS-00${number}`, message},
  });
  const technicalTexts = ['Something went wrong', /MyInfo due to a system issue/];
  const pages: [Omit<Fault, 'path'>, (string | RegExp)[], string][] = [
    [refusal(1), ['Unable to register with this NRIC/ FIN', 'As the back end says'], 'Go back'],
    [refusal(2, 'Race'), ['Invalid or missing information in Singpass:', 'Race'], 'Go back'],
    [refusal(4), ['This NRIC/FIN is already in use', 'As the back end says'], 'Go back'],
    [refusal(5), ['Unable to verify your profile with the NRIC/ FIN', 'Log out'], 'Try again'],
    [refusal(6, 'Global-Error-Desc-MyInfoSystemIssue'), technicalTexts, 'Okay'],
    [{kind: 'server error'}, technicalTexts, 'Okay'],
    [{kind: 'empty body'}, technicalTexts, 'Okay'],
    [{kind: 'refusal', body: {invalidParams: []}}, technicalTexts, 'Okay'],
    [refusal(9), ['Something went wrong', 'Please try again in a while.'], 'Go back'],
  ];
  // All rounds share one rendered app, so each must end on the start page: the next one begins by
  // looking for it.
  for (const [fault, texts, button] of pages) {
    await find('Verify your profile with Myinfo');
    // The fault is used up by one request, so it hits this round's fetch of the record and leaves
    // the next round alone.
    world.faults.push({...fault, path: 'user-info', times: 1});
    comeBackAs(world, 'olga');
    await find(button);
    for (const text of texts) expect(await screen.findByText(text)).toBeVisible();
    fireEvent.press(screen.getByText(button));
    // Several rounds in a row have the same button. Without this wait, the next could find the
    // page that is just closing.
    await waitFor(() => expect(screen.queryByText(button)).not.toBeOnTheScreen());
  }
  const logged = JSON.stringify(log.map(({mock}) => mock.calls));
  // These two finds prove that the log was caught at all; on an empty one, the check for the
  // secrets would pass without meaning anything.
  expect(logged).toContain('Opening Deep Link');
  expect(logged).toContain('user-info');
  expect(logged).not.toContain('secret');
});

const {SIGNUP, UPDATE} = SingpassUserFlow;
const user = {name: 'Amara Sunbird', mobileNumber: '90000001', isSingpassVerified: true};

// Each row gives the routes to open in order, and a text of the page where the flow began.
// Updating opens two screens, and cancelling must close the consent page as well, back to the
// primary information.
test.each<[string, [string, object][], string]>([
  ['signing up', [['SingpassConsentScreen', {userFlow: SIGNUP}]], 'Tavrin uses Myinfo'],
  [
    'changing the mobile number',
    [['ChangeMobileNumberScreen', {userFlow: SIGNUP}]],
    'Changed your mobile number recently?',
  ],
  [
    'updating',
    [
      ['SingpassPrimaryInformation', {user}],
      ['SingpassUpdateConsentScreen', {userFlow: UPDATE}],
    ],
    'Primary information',
  ],
])('who cancels %s is back where it began', async (_, way, start) => {
  const answer = watchAlerts();
  const {world} = await renderApp({as: 'amara'});
  await find('1,250');
  // Each step has its own act, so one screen is rendered before the next is opened on top of it.
  for (const [route, params] of way) act(() => NavigationService.navigate(route as never, params as never));
  await find('Retrieve Myinfo with Singpass');
  comeBackAs(world, 'amara');
  await find('Hi Amara Sunbird');
  // Screens further down the stack may still be rendered with their own back buttons; the last
  // match is that of the topmost.
  fireEvent.press(screen.getAllByLabelText('Back').at(-1)!);
  await answer('Yes, cancel');
  expect(await find(start)).toBeVisible();
  expect(screen.queryByText('Hi Amara Sunbird')).toBeNull();
});

describe('signing up', () => {
  // Brings a test to the review page of a sign-up. The app starts with a login because the consent
  // page is opened from inside it, and the sessions are dropped before the link comes back.
  async function review(personId: string) {
    const {world} = await renderApp({as: 'amara'});
    await find('1,250');
    act(() => NavigationService.navigate('SingpassConsentScreen', {userFlow: SIGNUP}));
    await find('Retrieve Myinfo with Singpass');
    // Who signs up isn't logged in.
    world.sessions.clear();
    comeBackAs(world, personId);
    await find(`Hi ${world.people.get(personId)!.userName}`);
  }

  test("with somebody else's mobile number is refused beside the number", async () => {
    await review('sana');
    const type = (number: string) => fireEvent.changeText(screen.getByTestId('personal-mobile'), number);
    // Text typed over the mask ends the masked display, and from then on the field takes what is
    // typed as it stands. The number that follows is the one amara's account already has, hence
    // the refusal.
    type('****00099');
    type('90000001');
    fireEvent.press(await findButton('Next'));
    await find('This mobile number is already used by another account.');
    await findButton('Next', {disabled: true});
    // Another number lifts the refusal, so the button works again without a further request having
    // to succeed first.
    type('90000099');
    await findButton('Next');
  });

  test('goes on from a record without mobile number and marital status once both are given', async () => {
    // The real function is kept before the spy replaces it; looked up inside the mock, it would be
    // the mock itself and call itself without end.
    const fetchRecord = singpassApi.fetchPersonalInformationFromSingpass;
    jest.spyOn(singpassApi, 'fetchPersonalInformationFromSingpass').mockImplementation(async login => {
      const {data} = await fetchRecord(login);
      // The two keys are taken out, not blanked, so the form has to cope with undefined.
      const {mobileNumber: _, maritalStatus: __, ...rest} = data;
      return {data: rest as PersonalInformation};
    });
    await review('sana');
    // The complaint is there before anything is typed, since the form speaks at once when it
    // starts with a record.
    expect(await find('Enter a valid mobile number format')).toBeVisible();
    fireEvent.changeText(screen.getByTestId('personal-mobile'), '90000099');
    // A valid number isn't enough: the record counts as invalid as long as the marital status is
    // empty.
    await findButton('Next', {disabled: true});
    fireEvent.press(screen.getByText('Select marital status'));
    fireEvent.press(await find('Single'));
    await findButton('Next');
  });

  test('to a locked account ends on the page that says so', async () => {
    await review('lock');
    fireEvent.press(await findButton('Next'));
    expect(await find('Account locked')).toBeVisible();
  });
});

// Opened without a user among its parameters, the screen has to fetch the profile itself.
test('primary information that was opened by its name alone is asked for', async () => {
  await renderApp({as: 'amara', at: 'SingpassPrimaryInformation'});
  expect((await screen.findByTestId('personal-mobile')).props.value).toBe('****0001');
  expect(screen.getByText('Amara Sunbird')).toBeVisible();
});

test('half a mobile number is never saved, whatever else is changed', async () => {
  const {world} = await renderApp({as: 'amara'});
  await find('1,250');
  act(() => NavigationService.navigate('SingpassPrimaryInformation', {user}));
  const mobile = await screen.findByTestId('personal-mobile');
  expect(mobile.props.value).toBe('****0001');
  // This is the mask "****0001" with an 8 typed behind it. The mask is dropped and the 8 alone
  // remains, as the start of a new number.
  fireEvent.changeText(mobile, '****00018');
  expect(mobile.props.value).toBe('8');
  fireEvent.changeText(mobile, '8765');
  // A second, valid change gives the form something to save, so that the unfinished number alone
  // is what keeps the button disabled.
  fireEvent.press(screen.getByText('Select marital status'));
  fireEvent.press(await find('Single'));
  await find('Enter a valid mobile number format');
  await findButton('Update', {disabled: true});

  fireEvent.changeText(mobile, '87654321');
  fireEvent.press(await findButton('Update'));
  expect(await find('Enter your security code')).toBeVisible();
  // Asking for the security code saves nothing yet: the account still has its old number.
  expect(world.people.get('amara')!.mobileNumber).toBe('90000001');
});

test('what is typed right after a choice keeps both', async () => {
  await renderApp({as: 'amara'});
  await find('1,250');
  act(() =>
    NavigationService.navigate('SingpassPrimaryInformation', {user: {...user, maritalStatus: 'married'}}),
  );
  // Status and address are kept in separate states, and the record is built from both. Typing
  // straight after the choice must not bring back the status from before it.
  fireEvent.press(await find('Married'));
  fireEvent.press(await find('Widowed'));
  fireEvent.changeText(screen.getByTestId('personal-email'), 'new@people.example.com');
  // "Single" appears in the list of choices alone, so its absence shows that the list has closed
  // and "Widowed" is read from the form.
  await waitFor(() => expect(screen.queryByText('Single')).not.toBeOnTheScreen());
  expect(screen.getByText('Widowed')).toBeVisible();
  expect(screen.getByTestId('personal-email').props.value).toBe('new@people.example.com');
});
