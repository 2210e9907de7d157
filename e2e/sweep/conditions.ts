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

type Change = (answer: unknown, path: string) => unknown;

/** From now on all answers come like this. Gives the operation that ends it. */
async function changeAnswers(page: Page, change: Change) {
  const answerFor = async (route: Route) => {
    const answer = await route.fetch();
    const body: unknown = await answer.json().catch(() => undefined);
    const {pathname} = new URL(route.request().url());
    await route.fulfill({response: answer, ...(body !== undefined && {json: change(body, pathname)})});
  };
  // The next screen may have come before the answer.
  await page.route(API, route => answerFor(route).catch(() => undefined));
  return () => page.unroute(API);
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

function withChanges(value: unknown, changes: unknown): unknown {
  if (!isRecord(value) || !isRecord(changes)) return changes;
  const changed = Object.entries(changes).map(([name, inner]) => [name, withChanges(value[name], inner)]);
  return {...value, ...Object.fromEntries(changed)};
}

/** What these records hold, at any depth, takes the place of what the sandbox says; by a part of the path. */
export const answerWith = (page: Page, answers: Record<string, object>) =>
  changeAnswers(page, (answer, path) =>
    Object.entries(answers)
      .filter(([part]) => path.includes(part))
      .reduce((changed, [, changes]) => withChanges(changed, changes), answer),
  );

const answerWithLists = (page: Page, change: (list: unknown[]) => unknown[]) =>
  changeAnswers(page, answer => changeLists(answer, change));

/** They may cost themselves only: all else has to look as ever. */
export const addOddItems = (page: Page) => answerWithLists(page, list => [null, {}, 'odd', ...list]);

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
  'empty data': ({page}) => answerWithLists(page, () => []),
};
