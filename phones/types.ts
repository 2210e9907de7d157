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

export interface Layout {
  /** From the lowest to the highest. */
  boxes: Box[];
  /** Texts that stand outside of a text view, which ends the app on a phone. */
  strayTexts: string[];
}

/** What the phone's own modules know of it, and what they leave behind for whoever looks on. */
export interface Device {
  platform: Platform;
  window: {width: number; height: number};
  /** What the system's bars cover at the edges. */
  insets: {top: number; bottom: number; left: number; right: number};
  fontScale: number;
  language: string;
  /** The app's store, its secrets and its files. They outlive the app's end. */
  store: Record<string, string>;
  secrets: Record<string, string>;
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
  /** What was asked of the system: dialogs, links, shared files. */
  dialogs: {title: string; message?: string; buttons: string[]; answer(button: string): void}[];
  opened: string[];
  shared: string[];
  requests: {method: string; url: string; status?: number | string}[];
}
