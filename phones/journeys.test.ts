// What people do with the app, on an Android phone and on an iPhone.
import assert from 'node:assert/strict';
import {test} from 'node:test';
import {setTimeout as pause} from 'node:timers/promises';
import {startSandbox, type Sandbox} from '../sandbox/serve/start';
import {bundleFor} from './bundle';
import {isField} from './engine/fields';
import {flawsOf} from './flaws';
import {openPhone, type OpenPhone} from './openPhone';
import {Phone} from './phone';
import type {Box, Platform, TreeNode} from './types';

const platforms: Platform[] = ['android', 'ios'];

/** Without a person, the app is new on the phone. */
function journey(
  name: string,
  person: string | undefined,
  take: (phone: OpenPhone, sandbox: Sandbox) => Promise<void>,
): void {
  // Both platforms take the same steps, so a journey that differs on one of them has to ask
  // `phone.device.platform` itself.
  for (const platform of platforms)
    test(`${name} (${platform})`, async () => {
      // Every test starts a sandbox and a phone of its own and ends both, also when a step fails.
      const sandbox = await startSandbox({});
      const phone = await openPhone({platform, sandbox, person});
      try {
        await take(phone, sandbox);
        // This is reached only if the journey went through, so a failed step is reported as itself
        // and not as the errors that came with it.
        assert.deepEqual(phone.errors, []);
      } finally {
        phone.end();
        sandbox.close();
      }
    });
}

/**
 * The pieces are joined without a space between them, so a button whose label is drawn as several
 * texts must be named exactly as they run together.
 */
const wordsIn = ({viewName, props, children}: TreeNode): string =>
  viewName === 'RCTRawText' ? props.text : children.map(wordsIn).join('');
/** Named, so that a journey that misses it says what it missed. */
const button = (name: string) =>
  Object.assign(({node, props}: Box) => props.accessibilityRole === 'button' && wordsIn(node) === name, {
    toString: () => `the button “${name}”`,
  });

journey('somebody is refused, which is heard once, and logs in', undefined, async (phone, {world}) => {
  const {nric, mobileNumber, code} = world.people.get('amara')!;
  await phone.press(button('Log in'));
  await phone.type('login-nric', nric);
  // This is not her number, so the pair of NRIC and number is refused although the NRIC is right.
  await phone.type('login-mobile', '90000099');
  await phone.press(button('Log in'));
  const refusal = 'Please enter a valid NRIC or mobile number';
  await phone.waitFor(refusal);
  // Without this rest, a second announcement could come after the count and go unnoticed.
  await phone.rest();
  assert.equal(phone.device.heard.filter(words => words === refusal).length, 1);
  await phone.type('login-mobile', mobileNumber);
  await phone.press(button('Log in'));
  // No button is pressed after the code: typing it in full has to be enough to log in.
  await phone.type('otp-input-test-id', code);
  await phone.waitFor('MY PROGRESS');
});

// This can't be a `journey`: it needs two phones, one after the other, on the same sandbox, and
// only an iPhone.
test('whoever deletes the app from an iPhone, which keeps its secrets, is logged out', async () => {
  const sandbox = await startSandbox({});
  const before = await openPhone({platform: 'ios', sandbox, person: 'amara'});
  await before.waitFor('MY PROGRESS');
  const {secrets} = before.device;
  before.end();
  // If the first phone had kept no secrets, the second would be logged out anyway and the test
  // would prove nothing.
  assert.notDeepEqual(secrets, {});
  const bundle = await bundleFor('ios');
  // Of the first phone, only its secrets are handed on. The phone is built directly, without a
  // person, so that nothing else logs her in.
  const phone = new Phone({platform: 'ios', bundle, build: {...sandbox.buildConfig()}, secrets});
  try {
    await phone.waitFor(button('Log in'));
    // The login button alone isn't proof enough; the home page could still follow it, so the phone
    // comes to rest before the search.
    await phone.rest();
    assert.equal(phone.find('MY PROGRESS'), undefined);
  } finally {
    phone.end();
    sandbox.close();
  }
});

journey('a scanned receipt shows what it has earned', 'amara', async phone => {
  // The number is taken now, because the list may grow while the camera opens and must then be
  // compared with what it was before.
  const {length: earlier} = phone.requests;
  await phone.press('Scan');
  await phone.rest();
  // To be asked for the camera is no absence, from which one would come back to a fresh home.
  assert.equal(phone.requests.length, earlier);
  // On the dark picture of the camera, the clock would be lost.
  assert.equal(phone.device.hasLightStatusBar, true);
  phone.device.around.code = 'tavr://receipt/meal';
  await phone.waitFor('Amazing!');
  // Only what lies on top can be pressed.
  await phone.press('Go to Home');
  await phone.waitFor('1,275');
  assert.equal(phone.device.hasLightStatusBar, false);
  // With the camera blocked there is no dark picture behind the clock, so the same page must now
  // leave the status bar dark.
  phone.device.around.permissions.camera = 'blocked';
  await phone.go('ScanTavrQR');
  assert.equal(phone.device.hasLightStatusBar, false);
});

journey('a partner that asks for a secret is linked', 'amara', async phone => {
  await phone.press('Explore');
  await phone.press('Partners');
  await phone.press('Slow Kitchen');
  await phone.press('check-box-touchable');
  await phone.press('Go to Partner Login');
  await phone.rest();
  // This press goes to the web page, not to the app. The rest before it gives the page time to
  // open; without one, `pages[0]` would be undefined and the step would throw.
  await phone.device.around.pages[0]!.press('Link my account');
  await phone.waitFor(
    'You have linked your Slow Kitchen partner account to earn more rewards and Zestcoins!',
  );
});

journey('a telephone link of a web page reaches the dialler', 'amara', async (phone, {apiUrl}) => {
  await phone.go('MVLTrackerFaqScreen', {faqLink: `${apiUrl}/pages/Questions`});
  await phone.device.around.pages[0]!.go('tel:18000000000');
  // The whole list is compared, so opening anything else, or the same link twice, fails as well.
  assert.deepEqual(phone.opened, ['tel:18000000000']);
});

journey(
  'bookings reach the phone’s calendar, also beside an account that takes no new ones',
  'amara',
  async phone => {
    await phone.go('Settings');
    await phone.press(/^Sync calendar/);
    await phone.rest();
    // If there are no calendars at all, this yields undefined, and the assertion below fails
    // instead of a step throwing.
    const [calendar] = phone.device.around.calendars ?? [];
    assert.ok(calendar?.events.length);
  },
);

journey('the code on a tracker’s packaging pairs it', 'noel', async phone => {
  await phone.go('ConnectNewTracker');
  await phone.press('Scan via QR Code');
  // The code is held up only once the scanner has been opened, as a person would do it.
  phone.device.around.code = 'MOD=1963;BFN=1963-0417;MAC=0417;UID=0417';
  await phone.waitFor('Your tracker is now connected');
});

journey('a link starts an app anew that the system has ended, also during a login', 'noel', async phone => {
  await phone.startAnew('tavr://messages?from=mail');
  assert.equal(phone.currentRoute(), 'Messages');
  await phone.go('FitnessAppsSelection');
  await phone.press('Fitbit');
  await phone.rest();
  // This makes sure that the login has really moved to the browser before the app is ended; the
  // link below then reaches an app that has to finish a login it didn't begin in this run.
  assert.ok(phone.device.around.browser);
  await phone.startAnew('tavr://fitbit-oauth?fitbitUserId=F1234');
  await phone.waitFor('Your fitness app is now connected');
});

journey('a meal is paid for', 'amara', async phone => {
  await phone.press('Rewards');
  await phone.press('Use now');
  // The balance is awaited before and after paying 5: 42.60 - 5 = 37.60.
  await phone.waitFor('$ 42.60');
  await phone.press('Scan QR code to pay');
  phone.device.around.code = 'pay://heron-market';
  await phone.type('payment-amount', '5');
  await phone.press('Next');
  await phone.press('Confirm Payment');
  await phone.waitFor('Your payment was successful');
  await phone.press('Go to MVL Credit$ Wallet');
  await phone.waitFor('$ 37.60');
});

journey('nobody leaves while a card is being redeemed', 'amara', async (phone, {world}) => {
  world.faults.push({kind: 'slow', path: '/singpass/token'});
  // Neither this nor `back` is awaited yet, because the route must be looked at while the slow
  // answer is still on its way.
  const opened = phone.go('SingpassTokenValidationScreen', {authToken: 'expired', state: 'expired'});
  await phone.waitFor('Verify Identity with Singpass');
  const seen = phone.back();
  // Long before the answer.
  await pause(300);
  assert.equal(phone.currentRoute(), 'SingpassTokenValidationScreen');
  // Both are awaited in the end, so that a failure in either is reported and nothing goes on after
  // the phone has been ended.
  await Promise.all([opened, seen]);
});

journey('a workout shows how its exercise is done', 'amara', async phone => {
  await phone.go('WorkoutDetailsScreen', {intensityLevelId: 'Strong legs:1'});
  await phone.press('Start workout');
  await phone.press("I'm ready");
  await phone.press('View Instructions');
  await phone.waitFor('Back to workout');
  // Flaws are judged from where the boxes stand, so the page has to come to rest first.
  await phone.rest();
  assert.deepEqual(flawsOf(phone), []);
});

journey('an invitation is shared as a picture', 'amara', async phone => {
  await phone.go('ShareQRCodeScreen', {appointmentType: 'Exchange'});
  await phone.press('Share QR code');
  await phone.rest();
  // If nothing was shared, the empty default makes the match fail, rather than the test throw.
  const [picture = ''] = phone.shared;
  assert.match(picture, /\.png$/);
  assert.ok(phone.device.files[picture]);
});

journey('a sheet of the whole height stands clear of the bars, and can be closed', 'amara', async phone => {
  const heading = 'Event date';
  await phone.go('ExploreEvents');
  await phone.press('Filter');
  await phone.press('Enter date');
  await phone.waitFor(heading);
  await phone.rest();
  assert.deepEqual(flawsOf(phone), []);
  await phone.press('Cancel Icon');
  await phone.rest();
  assert.equal(phone.find(heading), undefined);
  // An iPhone's swipe leaves the whole page.
  if (phone.device.platform === 'ios') return;
  await phone.press('Enter date');
  await phone.waitFor(heading);
  await phone.back();
  // Going back on Android must close the sheet alone: the heading is gone, but the route is still
  // the filter's.
  assert.equal(phone.find(heading), undefined);
  assert.equal(phone.currentRoute(), 'EventsFilter');
});

journey('suggestions are seen while somebody types, and the last one can be chosen', 'amara', async phone => {
  const field =
    (name: string) =>
    ({node, props}: Box) =>
      isField(node) && props.accessibilityLabel === name;
  // It is looked up twice, because its box may move until the phone rests. It must then end above
  // both the clip and the keyboard: with a clip down to 600 and a keyboard from 520, it may reach
  // 520 at most.
  const see = async (suggestion: string) => {
    await phone.waitFor(suggestion);
    await phone.rest();
    const {y, height, clip} = await phone.waitFor(suggestion);
    const end = Math.min(clip.y + clip.height, phone.keyboardTop);
    assert.ok(y >= clip.y && y + height <= end, `“${suggestion}” can’t be seen`);
  };
  const place = field('Enter address, landmark or postal code');
  await phone.go('EventsFilter');
  await phone.press(place);
  await see('Use my current location');
  await phone.type(place, 'road');
  await see('Heron Pool');
  // The pattern takes a single digit and the plural, so neither “1 suggestion” nor “12
  // suggestions” would pass.
  assert.match(phone.device.heard.at(-1)!, /^\d suggestions$/);
  await phone.press('79 Heron Road, Singapore 310079');
  await phone.waitFor('5km');

  await phone.go('SecondaryInformation');
  // The second page repeats the check with another field, and goes on to save what was chosen.
  await phone.type(field('Where do you work?'), 'er');
  await see('Heron Hospital');
  await phone.press('Others');
  await phone.press(button('Update'));
  await phone.waitFor('Information updated!');
});
