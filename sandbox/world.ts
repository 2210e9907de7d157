// The sandbox's whole state. `createWorld` gives a fresh one with its own clock, so that tests run
// side by side and the demo can start over.
import {randomBytes} from 'node:crypto';
import {initToggles, featureToggleNames} from '../src/app/core/featureToggles';
import type {Fault} from './faults';
import {people, type Person} from './people';
import {scenarios, type ScenarioName} from './scenarios';

/** A one-time code that was "sent" to a mobile number. */
export interface CodeChallenge {
  token: string;
  code: string;
  mobileNumber: string;
  /** Missing while the code belongs to an account that is yet to be made. */
  personId?: string;
  expiresAt: number;
  wrongAttempts: number;
  /** A code that created an account still pays for the token exchange after it. */
  paysForExchange: boolean;
  isUsed: boolean;
}

export interface Session {
  id: string;
  personId: string;
  refreshToken: string;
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
  /** Codes sent to each mobile number since the last quiet half hour. */
  codesSent: Map<string, {count: number; since: number}>;
  toggles: Record<string, boolean>;
  /** Switches and values of the app's build that differ from its defaults. */
  buildConfig: Record<string, string>;
  faults: Fault[];
  /** Where the outside world reaches this sandbox: links in answers begin with it. */
  apiBase: string;
}

// Areas that are built have their switches on, so that the demo shows everything there is.
const switchesOfBuiltAreas = [
  featureToggleNames.multilingualToggle,
  featureToggleNames.tavrAppEnableFeedbackToggle,
  featureToggleNames.showNotificationMessageBellToggle,
  featureToggleNames.tavrAppDebugViewToggle,
  featureToggleNames.profileQRToggle,
];

interface WorldOptions {
  now?: () => number;
  apiBase?: string;
}

export function createWorld(scenario: ScenarioName = 'demo', options: WorldOptions = {}): World {
  const all = Object.values(featureToggleNames).map(key => [key, !!initToggles[key]] as const);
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
    toggles: {
      ...Object.fromEntries(all),
      ...Object.fromEntries(switchesOfBuiltAreas.map(key => [key, true])),
    },
    buildConfig: {},
    faults: [],
    apiBase: options.apiBase ?? 'http://127.0.0.1/bff/v1/tavr',
  };
  scenarios[scenario](world);
  return world;
}
