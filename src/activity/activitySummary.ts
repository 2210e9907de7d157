// What the back end knows of the newest upload, and of today.
import {client} from '../api/httpClient';
import type {ActiveTracker} from '../tracker/activeTracker';
import {SyncStatus} from '../tracker/vocabulary';

/** Any field may be missing. */
export interface ActivitySummary {
  status?: keyof typeof SyncStatus;
  /** While processing: the user may sync again all the same. */
  enableSyncButton?: boolean;
  lastSyncedAt?: string;
  activeTracker?: ActiveTracker;
  steps?: number;
  mvpa?: {mins?: number};
  /** Hours of the last night. */
  sleepDuration?: number;
  message?: string;
  /** There only where uploads are processed later than they arrive. */
  isInHappyFlowTime?: boolean;
  /** With "{metric}" for the page's subject. */
  nudgeMessage?: string;
}

export const fetchActivitySummary = () => client().get<ActivitySummary | undefined>('activity-summary');

/** A summary that hasn't come says as little as one that is being made. */
export const isProcessing = (summary?: ActivitySummary | null): boolean =>
  !summary || summary.status === SyncStatus.PROCESSING;
