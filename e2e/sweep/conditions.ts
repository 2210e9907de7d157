// What can go wrong around a screen while it opens.
import type {Route} from 'playwright-core';
import {panel} from '../app';
import type {Phone} from './phone';
import type {Look} from './screenLine';

const API = '**/bff/v1/tavr/**';

const withoutItems = (value: unknown): unknown => {
  if (Array.isArray(value)) return [];
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([name, inner]) => [name, withoutItems(inner)]));
};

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
  /** As for somebody new: every list of every answer is empty. */
  async 'empty data'({page}) {
    const empty = async (route: Route) => {
      const answer = await route.fetch();
      const body = await answer.json().catch(() => undefined);
      await route.fulfill({response: answer, ...(body !== undefined && {json: withoutItems(body)})});
    };
    // The next screen may have come before the answer.
    await page.route(API, route => empty(route).catch(() => undefined));
    return () => page.unroute(API);
  },
};
