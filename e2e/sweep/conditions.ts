// What can go wrong around a screen while it opens.
import type {Page, Route} from 'playwright-core';
import {panel} from '../app';
import type {Phone} from './phone';
import type {Look} from './screenLine';

const API = '**/bff/v1/tavr/**';

const changeLists = (value: unknown, change: (list: unknown[]) => unknown[]): unknown => {
  if (Array.isArray(value)) return change(value.map(item => changeLists(item, change)));
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([name, inner]) => [name, changeLists(inner, change)]));
};

/** From now on every list of every answer comes like this. Gives the operation that ends it. */
async function answerWith(page: Page, change: (list: unknown[]) => unknown[]) {
  const answerFor = async (route: Route) => {
    const answer = await route.fetch();
    const body = await answer.json().catch(() => undefined);
    await route.fulfill({response: answer, ...(body !== undefined && {json: changeLists(body, change)})});
  };
  // The next screen may have come before the answer.
  await page.route(API, route => answerFor(route).catch(() => undefined));
  return () => page.unroute(API);
}

/** They may cost themselves only: all else has to look as ever. */
export const addOddItems = (page: Page) => answerWith(page, list => [null, {}, 'odd', ...list]);

/** Each changes what the next requests meet, and gives the operation that mends it. */
export const conditions: Partial<Record<Look, (phone: Phone) => Promise<() => unknown>>> = {
  async 'the back end failing'({sandbox}) {
    sandbox.world.faults.push({kind: 'server error'});
    return () => (sandbox.world.faults = []);
  },
  async 'no network'({sandbox}) {
    await panel(sandbox, {do: 'network', isOn: false});
    return () => panel(sandbox, {do: 'network', isOn: true});
  },
  /** As for somebody new. */
  'empty data': ({page}) => answerWith(page, () => []),
};
