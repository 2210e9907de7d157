// What the sandbox's state is made of, and what an area can add to it. Everything else stands above.
import type {FeatureToggles} from '../../src/core/featureToggles';
import type {DashboardData} from '../../src/home/dashboardData';
import type {QuicklinkItem} from '../../src/home/sections/quicklinksApi';
import type {Person} from './people';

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
  /** Its token has been used to ask for the data. */
  isSpent?: boolean;
}

export type FaultKind =
  | 'slow'
  | 'no answer'
  /** The phone has no network: nothing arrives here. */
  | 'offline'
  /** The call does its work, and the phone hears nothing of it. */
  | 'answer lost'
  | 'server error'
  | 'not JSON'
  | 'empty body'
  | 'refusal'
  | 'maintenance'
  | 'login ended';

export interface Fault {
  kind: FaultKind;
  /** Every call when missing; else those whose path holds this text. */
  path?: string;
  method?: string;
  /** How many calls still fail; until it is taken away when missing. */
  times?: number;
  /** The refusal's body. */
  body?: object;
}

/** What the app told an outside service, or what one of its simulated devices holds. */
export interface Report {
  kind: string;
  [detail: string]: unknown;
}

/** Goes to the running app: to its device events, or to what `src/native/simulator.web.ts` knows. */
export interface DeviceMessage {
  event: string;
  /** Device events carry a text. */
  payload?: string;
  [detail: string]: unknown;
}

/** An area's part of the device panel. */
export interface PanelPart {
  title: string;
  /** Its HTML. A form's fields, with those of the button pressed, go to `act`. */
  show(world: World): string;
  /** Changes the world; what it gives goes to the app. */
  act?(world: World, fields: Record<string, string>): DeviceMessage | void;
}

/** A simulated device: answers what the app's browser twin posts to "/device/<name>". */
export type SimulatedDevice = (world: World, question: unknown) => unknown;

/** Whose state it is: any call of somebody who is logged in is one. */
export interface Owner {
  world: World;
  person: Person;
}

/** Where an area shows up outside its own calls. */
export interface Slots {
  /** Toggles of the back end that start switched on, because what they open is finished. */
  finished?: string[];
  /** Switches of the build, with the values that they start with. */
  build?: Record<string, 'true' | 'false'>;
  /** Web pages that answers lead to: HTML by name. `pageUrl(world, name)` is the address, the name the heading. */
  pages?: Record<string, string>;
  /** Home shows a person's first three. */
  quicklinks?: (owner: Owner) => QuicklinkItem[];
  /** Its part of home's record. */
  dashboard?: (owner: Owner) => Partial<DashboardData>;
  devices?: Record<string, SimulatedDevice>;
  /** Somebody begins to play a person, who has lived on since the sandbox started. */
  firstLogin?: (owner: Owner) => void;
  panel?: PanelPart;
}

export interface World {
  scenario: string;
  now: () => number;
  /** What people have done before is their history. */
  startedAt: number;
  /** How far the sandbox's clock, and the app's with it, is ahead of the real one; in milliseconds. */
  ahead: number;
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
  toggles: FeatureToggles;
  /** The build's switches; the app reads them when its page loads. */
  buildConfig: Record<string, string>;
  /** The build's passwords and client ids, by the names of its settings. */
  secrets: Record<string, string>;
  faults: Fault[];
  /** What the app reported, the newest first. */
  reports: Report[];
  /** What each area adds. */
  slots: readonly Slots[];
  /** Where the outside world reaches this sandbox: links in answers begin with it. */
  apiBase: string;
  /** The only page that may receive what a login outside hands over. */
  appOrigin: string;
}
