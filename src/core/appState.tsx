// Values that many screens share while the app runs. The root holds them; they begin afresh with the next login.
import {createContext, useContext, useMemo, useSyncExternalStore, type SetStateAction} from 'react';
import type {FeatureToggles} from './featureToggles';
import {
  DashboardArcPromptRefreshStatus,
  DashboardRefreshStatus,
  TRACKER_STATE,
  type RewardsCategorySummary,
} from './sharedTypes';

export interface AppointmentBookingToggles {
  bookingSgCollectionToggle: boolean;
  bookingSgExchangeToggle: boolean;
  bookingSgSupportToggle: boolean;
  eligibilityBasedOnCollectionDateToggle: boolean;
}

export interface AppStateFields {
  /** This run's automatic tracker sync has been started or passed over. */
  hasAutoSynced: boolean;
  /** Missing until somebody has counted. */
  unreadMessagesCount: number | undefined;
  /** The deepest active route. */
  currentScreenName: string | null;
  /** The Rewards tab shows its red dot. */
  rewardStatus: boolean;
  /** Home must not load by itself, because a linked screen opens first. */
  skipRequestsOnAppLoad: boolean;
  // The next three are one-shot requests: a writer raises them, their one reader puts them back.
  refreshDashboardToggle: DashboardRefreshStatus;
  refreshDashboardArcPromptToggle: DashboardArcPromptRefreshStatus;
  refreshDashboardModals: boolean;
  isSleepEligible: boolean;
  /** Undefined until the back end has said so. */
  isUserGAQFit: boolean | undefined;
  trackerState: TRACKER_STATE;
  hasTrackerDataReady: boolean;
  appointmentBookingTogglesConfiguration: AppointmentBookingToggles;
  /** Built-in defaults under the server's values; empty until home has fetched them. */
  externalConfigs: Record<string, string>;
  /** Exactly as the server sent them, without defaults. */
  publicExternalConfigs: Record<string, string>;
  featureToggles: FeatureToggles;
  /** Null before the home data arrived. */
  rewardsCategoriesSummary: RewardsCategorySummary[] | null;
  /** "<category id>:<capExceededAt>" of every cap notice acknowledged during this run. */
  recentCapAcknowledgedCategories: Set<string>;
}

/** One for each field. It takes the new value, or an operation on the present one. */
export type AppStateSetters = {
  [Field in keyof AppStateFields as `set${Capitalize<Field>}`]: (
    value: SetStateAction<AppStateFields[Field]>,
  ) => void;
};
export type AppStateValues = AppStateFields & AppStateSetters;

const initialFields: AppStateFields = {
  hasAutoSynced: false,
  unreadMessagesCount: undefined,
  currentScreenName: null,
  rewardStatus: false,
  skipRequestsOnAppLoad: false,
  refreshDashboardToggle: DashboardRefreshStatus.DO_NOT_REFRESH,
  refreshDashboardArcPromptToggle: DashboardArcPromptRefreshStatus.DO_NOT_REFRESH,
  refreshDashboardModals: false,
  isSleepEligible: false,
  isUserGAQFit: undefined,
  trackerState: TRACKER_STATE.IDLE,
  hasTrackerDataReady: false,
  appointmentBookingTogglesConfiguration: {
    bookingSgCollectionToggle: false,
    bookingSgExchangeToggle: false,
    bookingSgSupportToggle: false,
    eligibilityBasedOnCollectionDateToggle: false,
  },
  externalConfigs: {},
  publicExternalConfigs: {},
  featureToggles: {},
  rewardsCategoriesSummary: null,
  recentCapAcknowledgedCategories: new Set(),
};

/** What is known of the phone and of the app itself. Everything else belongs to the person who is logged in. */
const fieldsOfThePhone = [
  'currentScreenName',
  'externalConfigs',
  'publicExternalConfigs',
  'featureToggles',
  'hasAutoSynced',
] as const;

export interface AppStateStore {
  read: () => AppStateFields;
  subscribe: (listener: () => void) => () => void;
  setters: AppStateSetters;
  /** For the next login. */
  beginAfresh: () => void;
}

export function createAppState(start: Partial<AppStateFields> = {}): AppStateStore {
  let fields: AppStateFields = {...initialFields, ...start};
  const listeners = new Set<() => void>();
  const replace = (next: AppStateFields) => {
    fields = next;
    listeners.forEach(listener => listener());
  };
  const setField = <Field extends keyof AppStateFields>(
    field: Field,
    value: SetStateAction<AppStateFields[Field]>,
  ) => {
    const next = typeof value === 'function' ? value(fields[field]) : value;
    if (!Object.is(next, fields[field])) replace({...fields, [field]: next});
  };
  return {
    read: () => fields,
    subscribe(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    setters: settersFor(setField),
    beginAfresh: () =>
      replace({...initialFields, ...Object.fromEntries(fieldsOfThePhone.map(name => [name, fields[name]]))}),
  };
}

const settersFor = (setField: (field: keyof AppStateFields, value: never) => void): AppStateSetters =>
  Object.fromEntries(
    (Object.keys(initialFields) as (keyof AppStateFields)[]).map(field => [
      `set${field.charAt(0).toUpperCase()}${field.slice(1)}`,
      (value: never) => setField(field, value),
    ]),
  ) as unknown as AppStateSetters;

// What a reader gets when no root stands above it: resting values, and setters that do nothing.
const resting: AppStateStore = {
  ...createAppState({unreadMessagesCount: 0}),
  setters: settersFor(() => undefined),
};

export const AppStateContext = createContext(resting);

/** One field, or what a function makes of them all. The caller is drawn anew when that changes, and only then. */
export function useAppState<Field extends keyof AppStateFields>(field: Field): AppStateFields[Field];
export function useAppState<Value>(select: (fields: AppStateFields) => Value): Value;
export function useAppState(wanted: keyof AppStateFields | ((fields: AppStateFields) => unknown)): unknown {
  const {read, subscribe} = useContext(AppStateContext);
  return useSyncExternalStore(subscribe, () =>
    typeof wanted === 'function' ? wanted(read()) : read()[wanted],
  );
}

/** They stay the same for as long as the app runs. */
export const useAppStateSetters = (): AppStateSetters => useContext(AppStateContext).setters;

/** The whole record with its setters. Draws the caller anew for every change of any field: prefer `useAppState`. */
export function useAppStateContext(): AppStateValues {
  const fields = useAppState(all => all);
  const setters = useAppStateSetters();
  return useMemo(() => ({...fields, ...setters}), [fields, setters]);
}

export interface LaunchOptions {
  /** The phone asks for a tracker sync at this start. */
  tracker_auto_sync?: boolean;
  [property: string]: unknown;
}
export const LaunchOptionsContext = createContext<LaunchOptions>({tracker_auto_sync: false});
