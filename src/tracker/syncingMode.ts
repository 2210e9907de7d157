import {dayjs} from '../core/dates';
import type {ActiveTracker} from './activeTracker';

export enum TrackerSyncingMode {
  READY_FOR_FIRST_TRACKER_INITIAL_SYNC = 0,
  /** A replacement whose first sync is still due. */
  READY_FOR_SUCCESSIVE_TRACKER_INITIAL_SYNC = 1,
  READY_FOR_SUBSEQUENT_SYNC = 2,
}

export function parseTrackerSyncingMode(tracker?: ActiveTracker | null): TrackerSyncingMode {
  if (!tracker?.lastSyncedAt) return TrackerSyncingMode.READY_FOR_FIRST_TRACKER_INITIAL_SYNC;
  const {deviceIndex = 0, lastSyncedAt, registeredAt} = tracker;
  // The back end hands on the last sync of the tracker before.
  return deviceIndex > 0 && dayjs(lastSyncedAt).isBefore(registeredAt, 'second')
    ? TrackerSyncingMode.READY_FOR_SUCCESSIVE_TRACKER_INITIAL_SYNC
    : TrackerSyncingMode.READY_FOR_SUBSEQUENT_SYNC;
}

export const isTrackerInitialSync = (mode: TrackerSyncingMode): boolean =>
  mode !== TrackerSyncingMode.READY_FOR_SUBSEQUENT_SYNC;
