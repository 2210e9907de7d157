// Puts the sandbox's whole state together, areas included. `createWorld` gives a fresh one with its own
// clock, so that tests run side by side and the demo can start over.
import {randomBytes} from 'node:crypto';
import {slots} from '../areas';
import {people} from './people';
import {scenarios, type ScenarioName} from './scenarios';
import {makeSecrets, startingBuildSwitches, startingToggles} from './switches';
import type {World} from './types';

export type {World};

interface WorldOptions {
  /** A clock in place of the machine's; `world.ahead` is added to it. */
  now?: () => number;
  apiBase?: string;
  appOrigin?: string;
}

export function createWorld(scenario: ScenarioName = 'demo', options: WorldOptions = {}): World {
  const clock = options.now ?? Date.now;
  const world: World = {
    scenario,
    now: () => clock() + world.ahead,
    startedAt: clock(),
    ahead: 0,
    signingKey: randomBytes(32),
    people: new Map(people.map(person => [person.id, structuredClone(person)])),
    sessions: new Map(),
    codes: new Map(),
    grants: new Map(),
    textMessages: [],
    codesSent: new Map(),
    lockedOutUntil: new Map(),
    toggles: startingToggles(slots),
    buildConfig: startingBuildSwitches(slots),
    secrets: makeSecrets(),
    faults: [],
    reports: [],
    slots,
    apiBase: options.apiBase ?? 'http://127.0.0.1/bff/v1/tavr',
    appOrigin: options.appOrigin ?? 'http://127.0.0.1',
  };
  scenarios[scenario](world);
  return world;
}
