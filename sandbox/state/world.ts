// The sandbox's whole state. `createWorld` gives a fresh one with its own clock, so that tests run
// side by side and the demo can start over.
import {randomBytes} from 'node:crypto';
import type {FeatureToggles} from '../../src/core/featureToggles';
import type {Fault} from '../calls/faults';
import type {InboxMessage} from '../areas/messages';
import {people, type Person} from './people';
import {scenarios, type ScenarioName} from './scenarios';
import {startingBuildSwitches, startingToggles} from './switches';

export type CodePurpose = 'login' | 'account' | 'step-up';

/** A one-time code that was "sent" to a mobile number. */
export interface CodeChallenge {
  token: string;
  code: string;
  purpose: CodePurpose;
  /** Of the person, who may not have an account yet. */
  nric: string;
  mobileNumber: string;
  expiresAt: number;
  wrongAttempts: number;
  state: 'open' | 'paid for an account' | 'used';
}

export interface Session {
  id: string;
  personId: string;
  refreshToken: string;
  /** Until then, protected writes need no further code. */
  elevatedUntil: number;
}

export interface TextMessage {
  mobileNumber: string;
  text: string;
  sentAt: number;
}

/** What a Singpass login handed to the app; good for one person's data, for a short time. */
export interface SingpassGrant {
  authToken: string;
  state: string;
  personId: string;
  expiresAt: number;
  /** The login worked, but the person's data can't be had. */
  hasNoData: boolean;
}

export interface World {
  scenario: ScenarioName;
  now: () => number;
  signingKey: Buffer;
  people: Map<string, Person>;
  sessions: Map<string, Session>;
  codes: Map<string, CodeChallenge>;
  grants: Map<string, SingpassGrant>;
  textMessages: TextMessage[];
  /** Codes sent to each mobile number since its last quiet half hour. */
  codesSent: Map<string, {count: number; lastAt: number}>;
  /** By identity number. */
  lockedOutUntil: Map<string, number>;
  /** By person; an inbox is filled when it is first opened. */
  inboxes: Map<string, InboxMessage[]>;
  toggles: FeatureToggles;
  /** The build's switches; the app reads them when its page loads. */
  buildConfig: Record<string, string>;
  faults: Fault[];
  /** Where the outside world reaches this sandbox: links in answers begin with it. */
  apiBase: string;
  /** The only page that may receive what a login outside hands over. */
  appOrigin: string;
}

interface WorldOptions {
  now?: () => number;
  apiBase?: string;
  appOrigin?: string;
}

export function createWorld(scenario: ScenarioName = 'demo', options: WorldOptions = {}): World {
  const world: World = {
    scenario,
    now: options.now ?? Date.now,
    signingKey: randomBytes(32),
    people: new Map(people.map(person => [person.id, structuredClone(person)])),
    sessions: new Map(),
    codes: new Map(),
    grants: new Map(),
    textMessages: [],
    codesSent: new Map(),
    lockedOutUntil: new Map(),
    inboxes: new Map(),
    toggles: startingToggles(),
    buildConfig: startingBuildSwitches(),
    faults: [],
    apiBase: options.apiBase ?? 'http://127.0.0.1/bff/v1/tavr',
    appOrigin: options.appOrigin ?? 'http://127.0.0.1',
  };
  scenarios[scenario](world);
  return world;
}

export const personByNric = (world: World, nric: string): Person | undefined =>
  [...world.people.values()].find(person => person.nric === nric.toUpperCase());
