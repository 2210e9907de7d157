// What can go wrong around a screen while it opens.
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
    await page.route(API, async route => {
      const answer = await route.fetch();
      const body = await answer.json().catch(() => undefined);
      return body === undefined
        ? route.fulfill({response: answer})
        : route.fulfill({response: answer, json: withoutItems(body)});
    });
    return () => page.unroute(API);
  },
};
