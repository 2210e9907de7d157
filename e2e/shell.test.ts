/*
 * Tests what surrounds the screens: links, pushes, the start, maintenance and the end of a login.
 * Each test gets a page and a sandbox from visit, acts through the page or the sandbox's panel,
 * and then waits for words on the page or for the screens that the app has reported. Faults are
 * put into the world to make calls fail and taken out again to let the app recover.
 */
import assert from 'node:assert/strict';
import {test} from 'node:test';
import type {Page} from 'playwright-core';
import type {FaultKind} from '../sandbox/calls/faults';
import type {Sandbox} from '../sandbox/serve/start';
import {openAs, panel, until, visit} from './app';

const homeTab = (page: Page) => page.getByRole('tab', {name: 'Home'});
/**
 * The payload is turned into a string of JSON inside the message, not sent as an object.
 */
const tell = (sandbox: Sandbox, event: string, payload: object) =>
  panel(sandbox, {do: 'tell', message: {event, payload: JSON.stringify(payload)}});

/** As the app reported them, the newest first. */
const screensSeen = async (sandbox: Sandbox) =>
  (await panel(sandbox)).reports.filter(({kind}) => kind === 'screen').map(({screen}) => screen);
/**
 * Looks only at the newest report, so a screen that was opened earlier and has since been covered
 * does not count.
 */
const isOpen = (sandbox: Sandbox, route: string) =>
  until(async () => (await screensSeen(sandbox))[0] === route);

/** A window that comes to the front again is a return to the app. */
const comeBack = (page: Page) =>
  page.evaluate(() => {
    for (const state of ['hidden', 'visible']) {
      // The property is defined twice in each call. Without configurable, the second definition
      // would throw.
      Object.defineProperty(document, 'visibilityState', {value: state, configurable: true});
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });

test('links open the screens that the whitelist names, and nothing else', () =>
  visit(async ({page, sandbox}) => {
    await openAs(page, sandbox, 'amara');
    await homeTab(page).waitFor();
    const screens = () => screensSeen(sandbox);

    // Each screen differs from the one before it, so a wait cannot be met by the previous link.
    // Home comes last for the same reason: the next part opens Messages again.
    const expected = {
      messages: 'Messages',
      'message-detail': 'MessageDetail',
      'gaq-declaration': 'HealthDeclaration',
      'activity-history': 'ActivityHistory',
      'pair-fitness-tracker': 'TrackerManagement',
      'tracking-mode-selection': 'TrackingModeSelection',
      'my-wallet': 'MyWallet',
      'zc-transaction-history': 'ZCTransactionHistory',
      'event-details': 'EventSessionDetail',
      survey: 'Survey',
      series: 'SeriesDeepLinkHandlerScreen',
      'challenge-progress-screen': 'ChallengeProgress',
      'challenge-progress-history': 'ChallengeProgressHistory',
      'pdr-scan-history': 'PDRScanHistoryScreen',
      PdrPartnerOutletsScreen: 'PdrPartnerOutletsScreen',
      home: 'HomeScreen',
    };
    for (const [path, screen] of Object.entries(expected)) {
      await tell(sandbox, 'deep_link', {message_key: 'deep_link', path, query: 'id=1'});
      await until(async () => (await screens())[0] === screen);
    }
    // Taken while HomeScreen is the newest, as the state to compare with.
    const before = await screens();
    // The order matters. Login is sent first, so once Messages has opened, a screen opened by
    // Login would already be in the list.
    for (const path of ['Login', 'messages'])
      await tell(sandbox, 'universal_link', {message_key: 'universal_link', path, query: 'id=1'});
    await isOpen(sandbox, 'Messages');
    // Compares the whole history: exactly one screen has been added, and it is Messages.
    assert.deepEqual(await screens(), ['Messages', ...before]);
  }));

test('a push in the foreground is a banner, and opens its screen when tapped', () =>
  visit(async ({page, sandbox}) => {
    await openAs(page, sandbox, 'amara');
    await homeTab(page).waitFor();
    const push = {
      title: 'Tavrin',
      body: 'A reward for you',
      route: 'messages?from=push',
      appState: 'foreground',
    };
    // The banner shows the body, which is what the next line looks for and taps.
    await tell(sandbox, 'remote_notification', push);
    await page.getByText('A reward for you').click();
    await isOpen(sandbox, 'Messages');
  }));

test('a push that starts the app opens its screen over home; one that leads nowhere leaves home working', () =>
  visit(async ({page, sandbox}) => {
    await openAs(page, sandbox, 'amara');
    // Home has to have its figures once before the app is started anew.
    await page.getByText('1,250').waitFor();
    const startWith = (route: string) => {
      // The push travels in the address of the page, and its route holds a question mark and an
      // equals sign, so it has to be encoded.
      const push = {body: 'x', route: `${route}?skipRequestsOnAppLoad=true`, appState: 'onLaunch'};
      return page.goto(`${sandbox.appUrl}/?launch=${encodeURIComponent(JSON.stringify(push))}`);
    };
    await startWith('event-details');
    await isOpen(sandbox, 'EventSessionDetail');

    // Otherwise the figure could come from the copy kept in session storage, and would not prove
    // that home still loads.
    await page.evaluate(() => sessionStorage.removeItem('stored:DASHBOARD_DATA'));
    await startWith('nowhere');
    await page.getByText('1,250').waitFor();
  }));

/**
 * Each pair becomes a test of its own: the kind of fault and the words that the app must show for
 * it.
 */
const checks: [FaultKind, string][] = [
  ['server error', 'Something went wrong'],
  ['offline', 'Check your connection'],
];
for (const [kind, words] of checks) {
  test(`a start whose terms check meets "${kind}" says so, and the next try gets in`, () =>
    visit(async ({page, sandbox}) => {
      // The path limits the fault to the terms check, so other calls are still answered.
      sandbox.world.faults.push({kind, path: 'acknowledgement'});
      await openAs(page, sandbox, 'amara');
      await page.getByText(words).waitFor();
      // Must come before the press, or the next try would meet the fault again.
      sandbox.world.faults = [];
      await page.getByText('Please try again').click();
      await homeTab(page).waitFor();
    }));
}

test('a retry that brings the page takes the focus along', () =>
  visit(async ({page, sandbox}) => {
    // In place before the page is opened, so that the first load of the messages fails.
    sandbox.world.faults.push({kind: 'server error', path: '/messages'});
    await page.goto(`${sandbox.appUrl}/sandbox/log-in?person=amara&open=Messages`);
    const retry = page.getByRole('button', {name: 'Please try again'});
    await retry.waitFor();
    sandbox.world.faults = [];
    // Pressed by key, which puts the focus on the button. The button goes away with the error, and
    // the focus would be lost with it.
    await retry.press('Enter');
    await page.getByText('Join Sleep Better Week').waitFor();
    // Matches only when an element holds the focus; a focus that has fallen back to the body does
    // not count.
    await page.locator(':focus').waitFor();
  }));

test('maintenance has its page, and the tabs return with the service', () =>
  visit(async ({page, sandbox}) => {
    await openAs(page, sandbox, 'amara');
    await page.getByText('1,250').waitFor();
    // Without a path, so it is not tied to a particular call.
    sandbox.world.faults.push({kind: 'maintenance'});
    const notice = page.getByText('maintenance');
    // Another request may have met it first, and the tabs are gone.
    await page.getByRole('tab', {name: 'Profile'}).or(notice).first().click();
    await notice.first().waitFor();
    // Begins to listen before the return to the app, since the answer could otherwise come before
    // anybody waits for it.
    const answered = page.waitForResponse(answer => answer.status() >= 500);
    await comeBack(page);
    await answered;
    // Checked again after the failed answer: coming back while the service is still down must not
    // take the notice away.
    await notice.first().waitFor();
    sandbox.world.faults = [];
    // The app gets no other sign that the service is back, so this return is what makes it ask
    // again.
    await comeBack(page);
    await homeTab(page).waitFor();
  }));

test('a login that ends under several requests ends once', () =>
  visit(async ({page, sandbox}) => {
    await openAs(page, sandbox, 'amara');
    await page.getByText('1,250').waitFor();
    // Collected from before the login ends, so that no logout is missed.
    const logouts: string[] = [];
    page.on('request', request => {
      if (request.url().endsWith('/logout')) logouts.push(request.url());
    });
    // The server forgets its logins while the page still believes in its own, so the requests
    // after the reload are refused.
    sandbox.world.sessions.clear();
    await page.reload();
    await page.getByRole('button', {name: 'Login again'}).click();
    await page.getByTestId('login-nric').waitFor();
    // Counted once the login form is there. Several refused requests must share one logout, not
    // send one each.
    assert.equal(logouts.length, 1);
  }));
