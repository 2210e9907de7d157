import type {en} from './messages/en';
import type {COMMON} from './namespaces';

type Tables = typeof en;
export type Namespace = keyof Tables;

/** Keys of a table; the rows of its groups as paths ("LoginScreen.InputTitle.NRIC"). */
type KeysOf<Table> = {
  [Key in keyof Table & string]: Table[Key] extends string ? Key : `${Key}.${KeysOf<Table[Key]>}`;
}[keyof Table & string];

/** Every key that a look-up in the namespace finds: its own, then the shared ones of "common". */
export type TextKey<In extends Namespace = typeof COMMON> = {
  [Name in Namespace]: KeysOf<Tables[Name]>;
}[In | typeof COMMON];

/**
 * A key written in the code must stand in a table. Texts that are put together at run time pass: plain
 * strings, a key with a changing part ("Global-Label-" and a region) of which some table row is an example,
 * and texts with nested references ("$t(key)").
 */
type Checked<Text extends string, Key extends string> = string extends Text
  ? Text
  : Text extends Key | `${string}$t(${string}`
    ? Text
    : [Extract<Key, Text>] extends [never]
      ? Key
      : Text;

export interface TextOptions<In extends Namespace = Namespace> {
  /** One namespace or several, searched in order and before "common". */
  ns?: In | readonly In[];
  /** A language for this text alone, such as "en" for accessibility labels. */
  lng?: string;
  /** Chooses the "_plural" row and fills `{{count}}`. */
  count?: number;
  [placeholder: string]: unknown;
}

/** Gives the text of a key, or of the first known key of a list; a text that is no key comes back unchanged. */
export type Translate<Bound extends Namespace = typeof COMMON> = <
  Text extends string,
  In extends Namespace = Bound,
>(
  key: Checked<Text, TextKey<In>> | readonly Checked<Text, TextKey<In>>[],
  options?: TextOptions<In>,
) => string;
