// What every screen receives. A feature declares the parameters of its own routes here by merging:
//   declare module '../core/screenProps' { interface RouteParams { Login: {...} } }
import type {ComponentType} from 'react';
import {useIsFocused, useNavigation, useRoute} from '@react-navigation/native';
import type {RouteName} from './routeNames';

// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- features add their routes by merging
export interface RouteParams {}

type ParamsOf<Name extends string> = Name extends keyof RouteParams
  ? RouteParams[Name]
  : Record<string, unknown>;

/** Returning to an open screen merges parameters; pass `undefined` for one that must go. */
export interface ScreenNavigation {
  navigate<Name extends RouteName>(name: Name, params?: ParamsOf<Name>): void;
  push<Name extends RouteName>(name: Name, params?: ParamsOf<Name>): void;
  replace<Name extends RouteName>(name: Name, params?: ParamsOf<Name>): void;
  goBack(): void;
  canGoBack(): boolean;
  pop(count?: number): void;
  setParams(params: Record<string, unknown>): void;
  setOptions(options: {statusBarStyle: 'light' | 'dark'}): void;
  isFocused(): boolean;
  /** The navigator around this screen's own; undefined at the top. */
  getParent(): ScreenNavigation | undefined;
  addListener(event: 'focus' | 'blur', listener: () => void): () => void;
}

export interface ScreenProps<Name extends string> {
  navigation: ScreenNavigation;
  /** `params` is missing when the caller passed none. */
  route: {key: string; name: Name; params?: ParamsOf<Name>};
}

export const useScreenNavigation = (): ScreenNavigation => useNavigation() as unknown as ScreenNavigation;

/** The parameters of the screen that the caller belongs to; any of them may be missing. */
export const useScreenParams = <Name extends string>(): Partial<ParamsOf<Name>> =>
  (useRoute().params ?? {}) as Partial<ParamsOf<Name>>;

export const useIsScreenFocused = (): boolean => useIsFocused();

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- each screen has parameters of its own
type AnyScreen = ComponentType<any>;

export type LoadScreen = () => Promise<AnyScreen>;

/** What an area offers the shell: its screens by route name. Each is a function, for its module runs when it is called. */
export type ScreenTable = Readonly<Record<string, () => AnyScreen>>;
