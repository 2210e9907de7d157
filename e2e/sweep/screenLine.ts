import type {RouteName} from '../../src/core/routeNames';
import type {Sandbox} from '../../sandbox/serve/start';

/** The ways in which the sweep opens a screen. */
export type Look =
  | 'as it is'
  | 'in a large font, with odd data'
  | 'in Chinese'
  | 'the back end failing'
  | 'no network'
  | 'empty data';

export interface ScreenLine {
  /** One of the sandbox's people, Amara if missing; "nobody" for what stands before a login. */
  as?: string;
  /** The route's parameters, which can also prepare what the screen will ask the sandbox for. */
  params?: object | ((sandbox: Sandbox) => object);
  /** Opened before, for what it leaves behind in the app. */
  after?: {route: RouteName; params?: object};
  /** For a screen that hands on to another one by itself. */
  leadsTo?: RouteName;
  /** What the sweep finds and the screen is meant to be like, such as "there is no way out". */
  accepts?: string[];
  /** Looks that make no sense here, each with the reason. */
  without?: Partial<Record<Look, string>>;
  /** Other ways in which it can look, by name. Each is seen as it is, in the browser only. */
  states?: Record<string, ScreenState>;
}

/** What is different from the line. What its `params` prepare stays for the states below it. */
export interface ScreenState extends Omit<ScreenLine, 'states' | 'without'> {
  /** What the back end answers otherwise, by a part of the call's path, where the sandbox can't come to it. */
  answers?: Record<string, object>;
  steps?: Step[];
}

/** What somebody does there: presses what bears these words, or writes into a field. */
export type Step = string | {field: string; text: string};

/** One area's screens by route. */
export type ScreenLines = Partial<Record<RouteName, ScreenLine>>;
