// Values that live as long as the app and that many screens share. The root holds them; logging out
// leaves them untouched.
import {createContext, useCallback, useContext, useMemo, useState, type SetStateAction} from 'react';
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
  isUserGAQFit: boolean;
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

type Setters = {
  [Field in keyof AppStateFields as `set${Capitalize<Field>}`]: (
    value: SetStateAction<AppStateFields[Field]>,
  ) => void;
};
export type AppStateValues = AppStateFields & Setters;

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
  isUserGAQFit: false,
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

type SetField = <Field extends keyof AppStateFields>(
  field: Field,
  value: SetStateAction<AppStateFields[Field]>,
) => void;

const settersFor = (setField: SetField): Setters =>
  Object.fromEntries(
    (Object.keys(initialFields) as (keyof AppStateFields)[]).map(field => [
      `set${field.charAt(0).toUpperCase()}${field.slice(1)}`,
      (value: never) => setField(field, value),
    ]),
  ) as unknown as Setters;

// What a reader gets when no root stands above it: resting values, and setters that do nothing.
export const AppStateContext = createContext<AppStateValues>({
  ...initialFields,
  unreadMessagesCount: 0,
  ...settersFor(() => undefined),
});

/** Draws the caller anew whenever any field changes. */
export const useAppStateContext = (): AppStateValues => useContext(AppStateContext);

/** The root's own state. Setters keep their identity; a value that stays the same draws nothing. */
export function useAppStateValues(start: Partial<AppStateFields> = {}): AppStateValues {
  const [fields, setFields] = useState<AppStateFields>(() => ({...initialFields, ...start}));

  const setField = useCallback<SetField>((field, value) => {
    setFields(current => {
      const next = typeof value === 'function' ? value(current[field]) : value;
      return Object.is(next, current[field]) ? current : {...current, [field]: next};
    });
  }, []);
  const setters = useMemo(() => settersFor(setField), [setField]);

  return useMemo(() => ({...fields, ...setters}), [fields, setters]);
}

export interface LaunchOptions {
  /** The phone asks for a tracker sync at this start. */
  tracker_auto_sync?: boolean;
  [property: string]: unknown;
}
export const LaunchOptionsContext = createContext<LaunchOptions>({tracker_auto_sync: false});
