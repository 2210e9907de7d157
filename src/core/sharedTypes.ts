// Small vocabularies that the app-wide state and several features share.

export enum TRACKER_STATE {
  IDLE = 0,
  SYNCING = 1,
  ERROR_TRACKER_NOT_FOUND = 2,
  ERROR_GENERIC = 3,
}

/** A one-shot request to load the home data again. */
export enum DashboardRefreshStatus {
  DO_NOT_REFRESH = 0,
  REFRESH = 1,
}

/** A one-shot request to fetch the activity-arc prompt again. */
export enum DashboardArcPromptRefreshStatus {
  DO_NOT_REFRESH = 'DO_NOT_REFRESH',
  REFRESH = 'REFRESH',
}

/** One way of earning Zestcoins, with its yearly cap. */
export interface RewardsCategorySummary {
  id: number;
  name: string;
  capExceeded?: boolean;
  /** Date-times; the second is empty or missing until the user has seen the notice. */
  capExceededAt?: string;
  capExceedAcknowledgedAt?: string;
}

export enum SingpassUserFlow {
  SIGNUP = 'SIGNUP',
  UPDATE = 'UPDATE',
  VERIFY = 'VERIFY',
  DEPENDENTS_AUTH = 'DEPENDENTS_AUTH',
}

export enum UserTnCFlow {
  TNC_CONSENT = 'TNC_CONSENT',
  TNC_SUMMARY = 'TNC_SUMMARY',
}
