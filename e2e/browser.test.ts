// What people expect of a browser, whatever page they are on.
import assert from 'node:assert/strict';
import {test} from 'node:test';
import type {Page, Route} from 'playwright-core';
import {openAs, until, visit} from './app';

const title = (page: Page, expected: RegExp) => until(async () => expected.test(await page.title()));
/**
 * With nothing focused, `activeElement` is the body and this gives the text of the whole page. An
 * exact comparison therefore proves more than a search within the text.
 */
const focusedText = (page: Page) => page.evaluate(() => (document.activeElement as HTMLElement).innerText);

test('back goes one screen back, and the title and the focus follow', () =>
  visit(async ({page, sandbox}) => {
    await openAs(page, sandbox, 'amara');
    await page.getByRole('tab', {name: 'Profile'}).click();
    // Without `exact`, a label such as "Settings" would match as well.
    await page.getByLabel('Setting', {exact: true}).click();
    await title(page, /^Settings – Tavrin$/);
    await until(async () => (await focusedText(page)) === 'Settings');
    await page.getByText('About Tavrin', {exact: true}).click();
    await title(page, /^About/);

    await page.goBack();
    await title(page, /^Settings/);
    // Where the keyboard had left the screen.
    await until(async () => (await focusedText(page)).includes('About'));
    await page.goBack();
    // The lookahead accepts any title that doesn't begin with "Settings", so the test needn't know
    // what the profile page is called.
    await title(page, /^(?!Settings)/);
  }));

test('back works on the pages before a login', () =>
  visit(async ({page}) => {
    await page.getByRole('button', {name: 'Log in'}).click();
    await page.getByTestId('login-nric').waitFor();
    await page.goBack();
    await page.getByRole('button', {name: 'Sign up with Singpass'}).waitFor();
  }));

test('the welcome page’s buttons stay where they are when the toggles arrive', () =>
  visit(async ({page}) => {
    // The first page has its answer: what is held below is the next one's request.
    await page.getByText('Change language').waitFor();
    const held: Route[] = [];
    // The handler keeps the request and answers nothing, so the page stays as it is while the
    // toggles are on their way.
    await page.route('**/app-toggles', route => void held.push(route));
    // The reload must not find anything that the first load has kept here.
    await page.evaluate(() => localStorage.clear());
    await page.reload();
    const logIn = page.getByRole('button', {name: 'Log in'});
    await logIn.waitFor();
    const place = await logIn.boundingBox();
    assert.equal(await page.getByText('Change language').count(), 0);
    // The button may be drawn before the request goes out, so the request is waited for, not taken
    // for granted.
    const request = await until(() => held[0]);
    await request.continue();
    await page.getByText('Change language').waitFor();
    // Compares position and size together: a shift by one pixel fails.
    assert.deepEqual(await logIn.boundingBox(), place);
  }));

test('on a wide screen the app is a column, and texts follow the size that the browser sets', () =>
  visit(
    async ({page}) => {
      const heading = page.getByText('Tavrin', {exact: true}).first();
      await heading.waitFor();
      const app = (await page.getByRole('main').boundingBox())!;
      // The window is 1280 wide, so a width of 430 shows that the app doesn't fill it.
      assert.equal(app.width, 430);
      const before = (await heading.boundingBox())!;
      assert.ok(before.x >= app.x && before.x + before.width <= app.x + app.width);

      await page.evaluate(() => (document.documentElement.style.fontSize = '150%'));
      // Half as much again is expected, and 1.4 leaves room for rounding: a heading 20 high has to
      // exceed 28, where exact scaling gives 30.
      assert.ok((await heading.boundingBox())!.height > before.height * 1.4);
    },
    {viewport: {width: 1280, height: 800}},
  ));

test('the keyboard is led through a sheet by its headings, and back to the button that opened it', () =>
  visit(async ({page, sandbox}) => {
    const session = 'eventId=family-swim&sessionId=family-swim-2';
    await page.goto(`${sandbox.appUrl}/sandbox/log-in?person=amara&open=EventSessionDetail&${session}`);
    const button = page.getByTestId('cta-button');
    const isAt = (heading: string) => until(async () => (await focusedText(page)) === heading);
    await button.press('Enter');
    await isAt("Who's coming with you?");
    // Nothing leads to the page behind.
    await page.getByRole('button', {name: 'Back', exact: true}).focus();
    // Read once, without polling: the focus must be back in the sheet by the time `focus` on the
    // button behind it has returned.
    assert.equal(await focusedText(page), "Who's coming with you?");

    // Off until somebody has been chosen, which a press doesn't change.
    await button.press('Enter');
    await page.getByRole('button', {name: /^Kit/}).press('Enter');
    await page.getByRole('checkbox').press('Space');
    // `disabled: false` matches the button only once it is enabled, so the press waits until the
    // choice of a person has taken effect.
    await page.getByRole('button', {name: 'Next', disabled: false}).press('Enter');
    await isAt('Select sessions to book');

    await page.keyboard.press('Escape');
    // This is the text of the button that opened the sheet, so the focus has returned to where it
    // came from.
    await isAt('Book now');
  }));

test('the focus stays on a calendar’s arrow, also while the next month is loaded', () =>
  visit(async ({page, sandbox}) => {
    await openAs(page, sandbox, 'amara');
    await page.getByRole('button', {name: 'My progress'}).press('Enter');
    await page.getByRole('button', {name: 'Choose a day'}).press('Enter');
    const dialog = page.getByRole('dialog');
    const month = dialog.locator('[aria-live]');
    const arrow = dialog.getByRole('button', {name: 'Previous Month'});
    // Comes when the sheet has risen.
    await dialog.getByRole('button', {name: 'Cancel Icon'}).waitFor();
    // Read only after the sheet has risen, as the value that the month must differ from later.
    const first = await month.innerText();
    const isAtArrow = () => arrow.evaluate(element => element === document.activeElement);
    await arrow.press('Enter');
    // Both must hold in the same round. The promise of `isAtArrow` is what the async function
    // returns, so `until` gets its result and not a promise that would count as true.
    await until(async () => (await month.innerText()) !== first && isAtArrow());
  }));

test('a second Enter agrees to nothing that an alert asks', () =>
  visit(async ({page, sandbox}) => {
    await page.goto(`${sandbox.appUrl}/?gallery=overlays`);
    await page.getByRole('button', {name: 'Alert'}).press('Enter');
    await page.getByRole('alertdialog', {name: 'Cancel booking'}).waitFor();
    // The alert opens with the focus on the answer that leaves the booking alone, so an Enter
    // pressed once too often cancels nothing.
    assert.equal(await focusedText(page), 'Keep it');
  }));

test('the way back stays open while a voucher is being used', () =>
  visit(async ({page, sandbox}) => {
    await page.goto(
      `${sandbox.appUrl}/sandbox/log-in?person=amara&open=RewardDetail&reward={"name":"Bread"}`,
    );
    await page.getByTestId('cta-button').click();
    // Shows that the sheet is open before the button of the page behind it is pressed.
    await page.getByRole('dialog').getByRole('button', {name: 'Cancel Icon'}).waitFor();
    await page.getByRole('button', {name: 'Back', exact: true}).click();
    await page.getByText('My Zestcoins').waitFor();
  }));

test('a sheet keeps the focus while its PIN is on its way, and Escape leaves it from the field', () =>
  visit(async ({page, sandbox}) => {
    await page.goto(`${sandbox.appUrl}/sandbox/log-in?person=amara&open=MyWallet`);
    await page.getByRole('button', {name: 'My Rewards'}).click();
    await page.getByRole('button', {name: /\$5 Heron Market/}).click();
    await page.getByRole('button', {name: 'Use now'}).click();
    await page.getByRole('button', {name: 'Next'}).click();
    const sheet = page.getByRole('dialog');
    const isInSheet = () => sheet.evaluate(element => element.contains(document.activeElement));
    const field = sheet.getByRole('textbox').first();
    await field.focus();
    // Resolved by hand further down, this holds the PIN's request back for as long as the test
    // looks at the focus.
    const answer = Promise.withResolvers<void>();
    // No button is pressed after the six digits, so the route has to be in place before they are
    // typed.
    await page.route(/pin/i, async route => {
      await answer.promise;
      await route.continue();
    });
    await page.keyboard.type('111111');
    // The focused field leaves the page while the answer is pending. A browser would then drop the
    // focus to the body, outside the sheet, which the next line rules out.
    await field.waitFor({state: 'detached'});
    await until(isInSheet);
    answer.resolve();
    await sheet.getByText(/^Invalid PIN/).waitFor();
    await page.keyboard.press('Escape');
    await sheet.waitFor({state: 'hidden'});
  }));

test('an amount can be chosen by a drag, by a press and by keys', () =>
  visit(async ({page, sandbox}) => {
    await page.goto(`${sandbox.appUrl}/sandbox/log-in?person=amara&open=Catalogue`);
    await page.getByRole('button', {name: 'MVL Credit$'}).click();
    await page.getByText('Redeem', {exact: true}).click();
    // What is left of 1,250 Zestcoins, of which a dollar costs 150.
    await page.getByText('1,100', {exact: true}).waitFor();

    const slider = page.getByRole('slider');
    // Waits until the sheet has risen.
    await slider.hover({position: {x: 8, y: 12}});
    const {x, y, width} = (await slider.boundingBox())!;
    await page.mouse.down();
    // The drag ends at the right edge of the slider. The steps send moves in between, as a hand
    // does, instead of one jump.
    await page.mouse.move(x + width, y + 12, {steps: 5});
    await page.mouse.up();
    await page.getByText('Redeeming $8').waitFor();
    // 8 dollars cost 8 × 150 = 1,200 of the 1,250 Zestcoins, which leaves 50. A ninth would need
    // 1,350, so 8 is the most that can be chosen.
    await page.getByText('50', {exact: true}).waitFor();

    await page.keyboard.press('ArrowLeft');
    await page.getByText('Redeeming $7').waitFor();
    // One step to the left gives back 150: 1,250 − 7 × 150 = 200.
    await page.getByText('200', {exact: true}).waitFor();
    // Home and End go to the two ends of the range, 1 and 8, wherever the slider stands.
    await page.keyboard.press('Home');
    await page.getByText('Redeeming $1').waitFor();
    await slider.click({position: {x: width / 2, y: 12}});
    await page.getByText('Redeeming $4').waitFor();
    await page.keyboard.press('End');
    await page.getByText('Redeeming $8').waitFor();
  }));

test('home’s rating panel hides nothing that the keyboard reaches, and on a low window scrolls along', () =>
  visit(async ({page, sandbox}) => {
    await openAs(page, sandbox, 'amara');
    const close = page.getByRole('button', {name: 'Close'});
    // Waits until the panel has risen.
    await close.hover();
    for (const name of ['Log a meal', 'View All Booked Events']) {
      const control = page.getByRole('button', {name});
      await control.focus();
      const isInSight = await control.evaluate(element => {
        const {x, bottom} = element.getBoundingClientRect();
        // Asks what is drawn on top near the control's lower left corner. If the panel covers it,
        // that is an element of the panel; outside the window it is null, and `contains(null)` is
        // false, so both cases fail.
        return element.contains(document.elementFromPoint(x + 10, bottom - 4));
      });
      assert.ok(isInSight, name);
    }
    // The header has folded over it, and opens.
    const bell = page.getByRole('button', {name: /^Notification Message/});
    await bell.focus();
    // `trial` makes all the checks of a click, among them that nothing covers the bell, but
    // doesn't press it.
    await bell.click({trial: true});

    await page.setViewportSize({width: 320, height: 256});
    // The click first scrolls the button into view if need be, so it succeeds only if a window 256
    // high can bring the button within reach.
    await close.click();
    await close.waitFor({state: 'detached'});
  }));

test('on a low window, a message is in sight wherever the page stands', () =>
  visit(
    async ({page, sandbox}) => {
      await page.goto(`${sandbox.appUrl}/sandbox/log-in?person=amara&open=ReportIssueScreen`);
      await page.getByRole('textbox').fill('My steps are missing');
      sandbox.world.faults.push({kind: 'server error', path: '/service-request'});
      await page.getByRole('button', {name: 'Send'}).click();
      const message = page.getByText('Something went wrong. Please try again.');
      // The box is null until the message is drawn, which counts as −1 and keeps the wait going.
      // So does a message that lies above the upper edge of the window.
      await until(async () => ((await message.boundingBox())?.y ?? -1) >= 0);
    },
    {viewport: {width: 844, height: 390}},
  ));

test('a press on the clear button of a search box empties it, by mouse and by finger', () =>
  visit(
    async ({page, sandbox}) => {
      await page.goto(`${sandbox.appUrl}/sandbox/log-in?person=amara&open=ExploreEvents`);
      const box = page.getByRole('textbox', {name: 'Search by event or location'});
      // `tap` works only in a context with `hasTouch`, which is set below.
      for (const press of ['click', 'tap'] as const) {
        await box.fill('yoga');
        await page.getByRole('button', {name: 'Clear Search Text'})[press]();
        await until(async () => !(await box.inputValue()));
      }
    },
    {hasTouch: true},
  ));

test('the focus stays in a search after Enter, and goes on where a chosen food has been', () =>
  visit(async ({page, sandbox}) => {
    await openAs(page, sandbox, 'amara');
    await page.getByRole('button', {name: 'Log a meal'}).press('Enter');
    await page.getByRole('button', {name: /Supper/}).press('Enter');
    const search = page.getByPlaceholder('Search food or drink');
    // "Cancel" stands there only as long as the search has the focus.
    await search.press('Tab');
    // Tab takes the focus out of the search and "Cancel" goes with it, so the focus has to land on
    // the control after that and not get lost.
    await until(async () => (await focusedText(page)) === 'Photo');
    await search.fill('laksa');
    await search.press('Enter');
    await page.getByText('1 result found').waitFor();
    await until(() => search.evaluate(field => field === document.activeElement));
    await page.getByRole('button', {name: /^Laksa/i}).press('Enter');
    // The button of the chosen food is gone, and the focus is expected on the heading, which
    // already counts the new item.
    await until(async () => (await focusedText(page)) === 'My Logged Items (1)');
  }));

test('links in texts of the back end are followed by key', () =>
  visit(async ({page, sandbox}) => {
    await page.goto(
      `${sandbox.appUrl}/sandbox/log-in?person=noel&open=SeriesDeepLinkHandlerScreen&seriesId=ten-calm-days`,
    );
    const link = page.getByRole('link', {name: 'Review your health declaration'});
    await link.press('Enter');
    // That the link disappears is the sign that it was followed; where it leads is not checked
    // here.
    await link.waitFor({state: 'hidden'});
  }));

test('a place that is typed stays after Enter, and the focus goes on beside the chosen one', () =>
  visit(async ({page, sandbox}) => {
    await page.goto(`${sandbox.appUrl}/sandbox/log-in?person=amara&open=EventsFilter`);
    const place = page.getByPlaceholder('Enter address, landmark or postal code');
    await place.fill('heron');
    await place.press('Enter');
    await page.getByRole('button', {name: /^Heron Pool/}).press('Enter');
    // The chosen suggestion has vanished with the focus on it, so the focus has to move on to the
    // distance beside the field.
    await until(async () => (await focusedText(page)) === '1km');
    assert.equal(await place.inputValue(), 'Heron Pool');
  }));

test('Escape in a field closes its suggestions, and neither the page nor what was typed goes', () =>
  visit(async ({page, sandbox}) => {
    await page.goto(`${sandbox.appUrl}/sandbox/log-in?person=amara&open=EventsFilter`);
    const place = page.getByPlaceholder('Enter address, landmark or postal code');
    await place.fill('heron');
    const suggestion = page.getByRole('button', {name: /^Heron Pool/});
    await suggestion.waitFor();
    await place.press('Escape');
    await suggestion.waitFor({state: 'hidden'});
    // The suggestions are closed by now, so this Escape has nothing left to close. It must neither
    // empty the field nor leave the page.
    await place.press('Escape');
    assert.equal(await place.inputValue(), 'heron');
    // The same from a suggestion, which leads back to the field.
    await place.press('s');
    // Typing a letter and deleting it leaves "heron" as it was, but makes the suggestions come up
    // again.
    await place.press('Backspace');
    await suggestion.press('Escape');
    await suggestion.waitFor({state: 'hidden'});
    // Sent to whatever has the focus, not to a certain element. If the focus had not returned to
    // the field, this could leave the page, and the next line would find no field.
    await page.keyboard.press('Escape');
    assert.equal(await place.inputValue(), 'heron');
    // Outside a field, Escape does leave the page, which shows that the field is what held it back
    // before.
    await page.getByRole('button', {name: 'Back', exact: true}).press('Escape');
    await place.waitFor({state: 'hidden'});
  }));
