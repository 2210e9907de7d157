// Opens one screen and tells what is wrong with it.
import type {Page} from 'playwright-core';
import type {RouteName} from '../../src/core/routeNames';
import {brokenPictures, inWords, violations} from '../accessibility';
import {until} from '../app';
import {answerWith, conditions} from './conditions';
import type {Phone} from './phone';
import type {Look, Step} from './screenLine';
import type {StateLine} from './screens';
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
const WORD = /\p{L}{2}/u;
const FAILURE = /Something went wrong/;
/** What a screen writes when it has taken something else for a text or a number. */
const NO_TEXT = /undefined|\[object Object\]|\bNaN\b|Invalid Date/;

export async function examine(phone: Phone, line: StateLine, look: Look): Promise<string[]> {
  const {route, params, after, leadsTo = route, accepts = [], answers, steps = []} = line;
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

  if (after) {
    await page.evaluate(({route, params}) => tavrin.open(route, params), after);
    await until(() => isThere(phone, after.route));
  }

  const mend = await (answers ? answerWith(page, answers) : conditions[look]?.(phone));
  try {
    await page.evaluate(([name, given]) => tavrin.open(name, given), [route, given] as const);
    // Without its data, a screen may lead to a page that says so.
    const expected = look in conditions ? undefined : leadsTo;
    const stays = await until(() => isThere(phone, expected, !comesToRest)).then(
      () => undefined,
      async () => {
        const current = await page.evaluate(() => tavrin.currentRoute());
        return current === leadsTo || look in conditions
          ? RESTLESS
          : `${current} is open instead; is it in routeLists.ts?`;
      },
    );
    if (!stays) for (const step of steps) await take(phone, step);
    const shown = await (comesToRest ? shownAtRest(page) : shownOn(page));
    const found = [...late, ...(stays ? [stays] : []), ...takeFaults(), ...(await flaws(page, look, shown))];
    return found.filter(flaw => !accepts.includes(flaw));
  } finally {
    await mend?.();
  }
}

async function shownOn(page: Page): Promise<Shown> {
  const shown = await page.evaluate(shownScreen);
  // The app's web pages have documents of their own, which may go at any time.
  const frames = page.frames().filter(frame => frame.parentFrame());
  const texts = frames.map(frame => frame.evaluate(() => document.body.innerText).catch(() => ''));
  return {...shown, content: [shown.content, ...(await Promise.all(texts))].join(' ')};
}

async function isThere(phone: Phone, route?: RouteName, mayLoad = false): Promise<boolean> {
  const {page, untilAllIsAnswered} = phone;
  await untilAllIsAnswered();
  const current = await page.evaluate(() => tavrin.currentRoute());
  const {content, isLoading} = await shownOn(page);
  return (!route || current === route) && WORD.test(content) && (mayLoad || !isLoading);
}

async function take({page, untilAllIsAnswered}: Phone, step: Step): Promise<void> {
  if (typeof step === 'string') {
    const exactly = {exact: true};
    const words = page.getByText(step, exactly).or(page.getByLabel(step, exactly));
    await words.or(page.getByPlaceholder(step, exactly)).filter({visible: true}).last().click();
  } else {
    const fields = page.getByRole('textbox', {name: step.field}).filter({visible: true});
    await fields.last().fill(step.text);
  }
  await untilAllIsAnswered();
}

/** What seemed to be at rest may not have asked for its data yet, or ask once more by itself. */
async function shownAtRest(page: Page): Promise<Shown> {
  let shown = await shownOn(page);
  const isAtRest = async () => !(shown = await shownOn(page)).isLoading;
  await until(isAtRest).catch(() => undefined);
  return shown;
}

/** What Tab reaches without a word: a scrolling area is named by `scrollByKey`. */
const namelessStops = (page: Page): Promise<string[]> =>
  page
    .locator('div[tabindex="0"]:not([role], [aria-label], [aria-labelledby])')
    .filter({visible: true})
    .evaluateAll(stops => stops.map(stop => `Tab stops without a name at: ${stop.textContent.slice(0, 60)}`));

async function flaws(
  page: Page,
  look: Look,
  {text, content, isLoading, hasWayOut}: Shown,
): Promise<string[]> {
  const found: string[] = [];
  if (!WORD.test(content)) found.push('there is nothing to read');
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
