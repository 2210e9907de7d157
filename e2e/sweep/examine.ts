// Opens one screen and tells what is wrong with it.
import type {Page} from 'playwright-core';
import type {RouteName} from '../../src/core/routeNames';
import {brokenPictures, inWords, violations} from '../accessibility';
import {until} from '../app';
import {conditions} from './conditions';
import type {Phone} from './phone';
import type {Look, ScreenLine} from './screenLine';
import {shownScreen} from './shownScreen';

const rules = {
  // The colours are the brand's; the gallery notes them.
  'color-contrast': {enabled: false},
  'heading-order': {enabled: false},
  // Browsers let the arrow keys scroll what has no control inside.
  'scrollable-region-focusable': {enabled: false},
};

type Shown = ReturnType<typeof shownScreen>;

const RESTLESS = 'it does not come to rest';
const FAILURE = /Something went wrong|still being built/;
/** What a screen writes when it has taken something else for a text or a number. */
const NO_TEXT = /undefined|\[object Object\]|\bNaN\b|Invalid Date/;

export async function examine(
  phone: Phone,
  line: ScreenLine & {route: RouteName},
  look: Look,
): Promise<string[]> {
  const {route, params, leadsTo = route, accepts = []} = line;
  const {page, sandbox, takeFaults, untilAllIsAnswered} = phone;
  // One that is known to load for ever is looked at as it is.
  const comesToRest = !accepts.includes(RESTLESS);
  await page.evaluate(() => tavrin.leave());
  // Some ask whether they may be left.
  const yes = page.getByRole('alertdialog').getByRole('button').last();
  while (await yes.isVisible()) await yes.click();
  await untilAllIsAnswered();
  // A banner outlives the page that it belongs to.
  const banner = page.getByText('Something went wrong. Please try again.').filter({visible: true});
  await banner
    .first()
    .waitFor({state: 'hidden'})
    .catch(() => undefined);
  const given = typeof params === 'function' ? params(sandbox) : params;
  // A crash can come after its screen has been left.
  const late = takeFaults().map(fault => `the screen before: ${fault}`);

  const mend = await conditions[look]?.(phone);
  try {
    await page.evaluate(([name, given]) => tavrin.open(name, given), [route, given] as const);
    const isThere = async () => {
      await untilAllIsAnswered();
      const current = await page.evaluate(() => tavrin.currentRoute());
      const {text, isLoading} = await page.evaluate(shownScreen);
      // Without its data, a screen may lead to a page that says so.
      return (current === leadsTo || look in conditions) && !!text && !(isLoading && comesToRest);
    };
    const stays = await until(isThere).then(
      () => undefined,
      async () => {
        const current = await page.evaluate(() => tavrin.currentRoute());
        return current === leadsTo || look in conditions
          ? RESTLESS
          : `${current} is open instead; is it in routeLists.ts?`;
      },
    );
    const shown = await (comesToRest ? shownAtRest(page) : page.evaluate(shownScreen));
    const found = [...late, ...(stays ? [stays] : []), ...takeFaults(), ...(await flaws(page, look, shown))];
    return found.filter(flaw => !accepts.includes(flaw));
  } finally {
    await mend?.();
  }
}

/** What seemed to be at rest may not have asked for its data yet, or ask once more by itself. */
async function shownAtRest(page: Page): Promise<Shown> {
  let shown = await page.evaluate(shownScreen);
  const isAtRest = async () => !(shown = await page.evaluate(shownScreen)).isLoading;
  await until(isAtRest).catch(() => undefined);
  return shown;
}

/** What Tab reaches without a word: a scrolling area is named by `scrollByKey`. */
const namelessStops = (page: Page): Promise<string[]> =>
  page
    .locator('div[tabindex="0"]:not([role], [aria-label], [aria-labelledby])')
    .filter({visible: true})
    .evaluateAll(stops => stops.map(stop => `Tab stops without a name at: ${stop.textContent.slice(0, 60)}`));

async function flaws(page: Page, look: Look, {text, isLoading, hasWayOut}: Shown): Promise<string[]> {
  const found: string[] = [];
  if (!/\p{L}{2}/u.test(text)) found.push('there is nothing to read');
  if (isLoading) found.push('the loader stays');
  if (!hasWayOut) found.push('there is no way out');
  if (NO_TEXT.test(text)) found.push(`it says: ${NO_TEXT.exec(text)![0]}`);
  if (conditions[look]) return found;

  if (FAILURE.test(text)) found.push(`it says: ${FAILURE.exec(text)![0]}`);
  found.push(...(await brokenPictures(page)).map(address => `no picture: ${address.slice(0, 120)}`));
  if (look === 'as it is') {
    found.push(...(await violations(page, rules)).flatMap(inWords), ...(await namelessStops(page)));
  }
  return found;
}
