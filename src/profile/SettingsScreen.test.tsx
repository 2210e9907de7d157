/*
 * Runs the settings through the whole rendered app against a sandbox world, checking which rows
 * the feature switches reveal and where a change of language ends up. A language can live in three
 * places here: the person's record at the back end, the running i18n instance and the phone's
 * storage. The tests compare all three after a success, a refusal and a lost network, and check
 * that a change made after logging out leaves the back end alone. Storage and i18n outlive a
 * single test, so both are reset before each one.
 */
import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import type {FaultKind} from '../../sandbox/calls/faults';
import {createWorld} from '../../sandbox/state/world';
import {featureToggleNames} from '../core/featureToggles';
import {NavigationService} from '../core/navigationService';
import {Navigation} from '../core/routeNames';
import {AsyncStorageUtils, StorageKeys} from '../core/storage';
import {i18n, translate} from '../i18n/i18n';
import {USER_MANAGEMENT} from '../i18n/namespaces';
import {BannerNotification} from '../ui/overlays/banners';
import {findButton} from '../testing/findButton';
import {renderApp} from '../testing/renderApp';

const storedLanguage = () => AsyncStorageUtils.getObject<string>(StorageKeys.APP_LANGUAGE);
const press = async (name: string) => fireEvent.press(await screen.findByText(name));
/**
 * The key is looked up at the moment of the call, so after a change of language the expected text
 * follows it.
 */
const inAppLanguage = (key: string) => translate(key, {ns: USER_MANAGEMENT});
/**
 * The checked state is part of the query, so finding an option also asserts whether it is
 * selected.
 */
const option = (name: string, checked: boolean) => screen.findByRole('radio', {name, checked});

/**
 * Waits for the Profile tab before navigating, so that the app has got past its start. The row it
 * then waits for is matched by its English text, so the app must still be in English at this
 * point.
 */
async function openSettings(visit: Parameters<typeof renderApp>[0]) {
  const app = await renderApp(visit);
  await screen.findByRole('tab', {name: 'Profile'});
  NavigationService.navigate(Navigation.Settings);
  await screen.findByText('View Linked Partner Accounts');
  return app;
}

beforeEach(async () => {
  // Clearing comes first; the other way round it would wipe the language stored on the next line.
  await AsyncStorageUtils.removeKeys(await AsyncStorageUtils.allKeys());
  await AsyncStorageUtils.setObject(StorageKeys.APP_LANGUAGE, 'en');
  await i18n.changeLanguage('en');
});

test.each([
  {switches: 'off', rows: ['View Rewards Terms & Conditions']},
  {switches: 'on', rows: ['Change language', 'Submit Feedback', 'Contact Helpdesk']},
])('with its switches $switches, settings show their rows', async ({switches, rows}) => {
  const world = createWorld('builtInSwitches');
  const {multilingualToggle, tavrAppEnableFeedbackToggle, hideRewardsTermsAndConditionsToggle} =
    featureToggleNames;
  // All three switches get the same value. The rewards row runs against the others because its
  // switch hides it: off shows it, on removes it.
  for (const name of [multilingualToggle, tavrAppEnableFeedbackToggle, hideRewardsTermsAndConditionsToggle])
    world.toggles[name] = switches === 'on';
  await openSettings({as: 'amara', world});
  const switched = [
    'Change language',
    'View Rewards Terms & Conditions',
    'Submit Feedback',
    'Contact Helpdesk',
  ];
  // Filtering keeps the order of the list above, not that of the screen, so the expected rows must
  // be written in that order. Comparing whole lists also catches a row that should be hidden.
  await waitFor(() => expect(switched.filter(text => screen.queryByText(text))).toEqual(rows));
});

test.each<{outcome: string; fault?: FaultKind; language: string}>([
  {outcome: 'reaches the back end, the texts and the phone', language: 'ms'},
  {outcome: 'changes nothing when the back end refuses it', fault: 'refusal', language: 'en'},
  {outcome: 'changes nothing without a network', fault: 'offline', language: 'en'},
])('a new language $outcome', async ({fault, language}) => {
  // The keys are only labels; what counts is the order, success before error. A call count of [1,
  // 0] therefore means one success banner and no error.
  const banners = {
    ms: jest.spyOn(BannerNotification, 'success'),
    en: jest.spyOn(BannerNotification, 'genericError'),
  };
  const {world, person} = await openSettings({as: 'mei'});
  await press('Change language');
  // Mei's record says 'zh' while the phone runs in 'en', so the Chinese option is checked under
  // English texts. The different starting values let the last checks tell the back end from the
  // phone.
  await option('中文', true);
  await findButton('Confirm', {disabled: true});
  // Added only once the settings are open, and only for PUT, so the start of the app runs without
  // the fault.
  if (fault) world.faults.push({kind: fault, method: 'PUT'});
  fireEvent.press(await option('Bahasa Melayu', false));
  await option('Bahasa Melayu', true);
  fireEvent.press(await findButton('Confirm'));

  // The outcome is told once all else is done.
  await waitFor(() =>
    expect(Object.values(banners).map(banner => banner.mock.calls.length)).toEqual(fault ? [0, 1] : [1, 0]),
  );
  // The options go away after a failure as well as after a success.
  await waitFor(() => expect(screen.queryByRole('radio')).not.toBeOnTheScreen());
  expect(await screen.findByText(inAppLanguage('Settings-ListItem-ViewPartnerAccts'))).toBeVisible();
  // With a fault the record keeps 'zh' and the phone keeps 'en'; without one, record, texts and
  // storage all read 'ms'.
  expect(person.languagePreference).toBe(fault ? 'zh' : 'ms');
  expect([i18n.language, await storedLanguage()]).toEqual([language, language]);
});

test('before login, a new language stays on the phone', async () => {
  const {timesAsked} = await openSettings({as: 'mei'});
  await press('Log out');
  await screen.findByTestId('login-nric');
  // Counted after logging out and compared at the end, so requests made during the logged-in part
  // don't matter.
  const asked = timesAsked('users/language-preference');
  NavigationService.navigate(Navigation.ChangeLanguageScreen, {backTo: Navigation.Welcome});
  // With nobody logged in, the checked option is the phone's language, not the 'zh' of Mei's
  // record.
  await option('English', true);
  fireEvent.press(await option('தமிழ்', false));
  await option('தமிழ்', true);
  fireEvent.press(await findButton('Confirm'));
  await waitFor(() => expect(i18n.language).toBe('ta'));
  expect(await screen.findByText(inAppLanguage('LoginScreen.SignUpWithSingpass'))).toBeVisible();
  expect([i18n.language, await storedLanguage()]).toEqual(['ta', 'ta']);
  expect(timesAsked('users/language-preference')).toBe(asked);
});
