// What the parts of a phone hand to one another.

export type Platform = 'android' | 'ios';

/** Of any view, as the app has given them: each view knows its own. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any
export type Props = Record<string, any>;

/** A view that the app has drawn. It never changes: whatever changes makes a copy. */
export interface TreeNode {
  tag: number;
  viewName: string;
  props: Props;
  /** React's own, to which events go. */
  handle: unknown;
  children: TreeNode[];
}

export interface Rect {
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface Letters {
  size: number;
  family: string;
  weight: string;
  isItalic: boolean;
  letterSpacing: number;
  lineHeight?: number;
  color?: unknown;
  background?: unknown;
  decoration?: string;
  transform?: string;
}

/** A piece of a text with letters of one kind, or a view that stands among the letters. */
export interface Run {
  text: string;
  letters: Letters;
  view?: TreeNode;
}

export interface Line {
  pieces: {text: string; letters: Letters; x: number; width: number}[];
  text: string;
  width: number;
  height: number;
  /** A word had no room in one piece. */
  isBroken?: boolean;
  /** More text than lines. */
  isCut?: boolean;
}

/** Where a view stands in the window. */
export interface Box extends Rect {
  node: TreeNode;
  /** With what animations and commands have changed since. */
  props: Props;
  /** Its place within its parent. */
  left: number;
  top: number;
  /** The part of the window in which it can show. */
  clip: Rect;
  opacity: number;
  /** With the border. */
  padding: {left: number; top: number; right: number; bottom: number};
  /** Of a text or a field. */
  runs?: Run[];
  /** Within something that scrolls sideways, where it may stand outside of the window. */
  isSideways: boolean;
}

/** What `modulesOf(device: Device): Modules` in `modules/modulesOf.ts` gives the app's engine. */
export interface Modules {
  /** React Native's modules by name; undefined is told to `device.missing` by the engine. */
  native: Record<string, object | undefined>;
  /** `global.expo` */
  expo: object;
  /** With all views whenever some have changed, for those that show something of their own: web pages, videos. */
  onDraw?(views: readonly TreeNode[]): void;
}

export interface Layout {
  /** From the lowest to the highest. */
  boxes: Box[];
  /** Texts that stand outside of a text view, which ends the app on a phone. */
  strayTexts: string[];
}

/** A page in one of the app's web views or in the system's browser, and what people can do there. */
export interface WebPage {
  url: string;
  /** How it was asked for, as the system's web view does it. */
  request: {method: string; headers: Record<string, string>; body?: string};
  status?: number;
  html: string;
  /** A link, a form or a script leads on. False when the app has kept it to itself. */
  go(url: string): Promise<boolean>;
  /** A link, a button or a choice of the page, by its text. */
  press(label: string): Promise<boolean>;
  /** `window.ReactNativeWebView.postMessage` */
  postMessage(text: string): void;
}

/** What the phone asks people about. */
export type Permission =
  'camera' | 'microphone' | 'location' | 'photos' | 'calendar' | 'notifications' | 'activity' | 'health';

/** What is around the phone: people who answer it, codes, photos, places. Tests change it at any time. */
export interface Around {
  /** What people have answered so far. "blocked": the phone no longer asks them. */
  permissions: Partial<Record<Permission, 'granted' | 'denied' | 'blocked'>>;
  /** They answer the next question with no. */
  refuses?: boolean;
  /** The text of the code that is held up to the camera. */
  code?: string;
  /** What they choose or take when the app asks for a photo; without one, they cancel. */
  photo?: {width: number; height: number; base64: string; code?: string};
  place: {latitude: number; longitude: number};
  isOnline: boolean;
  /** Those in web views that are drawn now. */
  pages: WebPage[];
  calendars?: {title: string; events: Record<string, unknown>[]}[];
  copied?: string;
  /** The system's browser over the app. */
  browser?: WebPage & {close(): void};
  /** The link that starts the app. */
  startLink?: string;
}

/** What the phone's own modules know of it, and what they leave behind for whoever looks on. */
export interface Device {
  platform: Platform;
  window: {width: number; height: number};
  /** What the system's bars cover at the edges. */
  insets: {top: number; bottom: number; left: number; right: number};
  fontScale: number;
  language: string;
  /** The signs in the status bar are white. */
  hasLightStatusBar?: boolean;
  /** The app's store, its secrets and its files. They outlive the app's end. */
  store: Record<string, string>;
  secrets: Record<string, string>;
  /** By address, with one letter for a byte (`latin1`). */
  files: Record<string, string>;
  /** Loaded fonts, by the name that the app gives them. */
  fonts: Map<string, string>;
  /** The app's global object. */
  global: Record<string, unknown>;
  /** Runs what belongs to the app; what it throws is one of the phone's errors. */
  run<Result>(action: () => Result): Result | undefined;
  /** An event of the phone, for the app's listeners. */
  emit(name: string, ...values: unknown[]): void;
  /** The app has asked for something that the phone doesn't have. */
  missing(what: string): void;
  /** Those that wait for an answer. */
  dialogs: {title: string; message?: string; buttons: string[]; answer(button: string): void}[];
  /** What the app has let the screen reader say: announcements, and where it has led it. */
  heard: string[];
  /** The tag of the view to which the app has led the screen reader. */
  readerAt?: number;
  opened: string[];
  shared: string[];
  requests: {method: string; url: string; status?: number | string}[];
  /** How many calls to the manager of trackers wait for its answer. */
  trackerCalls: number;
  around: Around;
  /** The constants of the app's build, which its own module `RNTavrLibConfig` tells. */
  build: Record<string, unknown>;
  /** An event of a view that has been drawn, such as `topLoad`. */
  tell(tag: number, event: string, values: object): void;
}
