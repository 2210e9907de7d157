import {AnalyticsEvents, logAnalyticsEvent} from '../../core/analytics';
import type {ActiveTracker} from '../activeTracker';
import type {DeviceSession} from '../deviceSession';
import {Timer} from '../vocabulary';
import type {SyncCallbacks} from './syncTypes';

/** What the steps of one run share. */
export interface SyncRun {
  tracker: ActiveTracker;
  callbacks: SyncCallbacks;
  session: DeviceSession;
  refreshArcPrompt: () => void;
  /** Fails once the login has ended or the user has chosen another source on this phone. */
  mustStillCount: () => void;
  /**
   * The one way to the back end for steps. Sends nothing once another source counts, on whatever phone it was
   * chosen: the steps would count a second time, as the new source's.
   */
  upload: <Answer>(send: () => Promise<Answer>) => Promise<Answer>;
}

/** Does the work and reports how long it took. */
export async function timed<Result>(
  event: keyof typeof AnalyticsEvents,
  {model, name}: ActiveTracker,
  work: () => Promise<Result>,
): Promise<Result> {
  const timer = new Timer();
  const result = await work();
  const timeInMilliseconds = timer.elapsedTimeInMilliseconds;
  logAnalyticsEvent({name: AnalyticsEvents[event], params: {model, name, timeInMilliseconds}});
  return result;
}

/** Logs a failed session with a tracker. */
export function reportTrackerError(
  {model, name}: ActiveTracker,
  error: unknown,
  log: (line: string) => void,
) {
  const {code, message} = (error ?? {}) as {code?: string; message?: string};
  log(`Got error: ${message ?? JSON.stringify(error)}`);
  logAnalyticsEvent({
    name: AnalyticsEvents.TrackerError,
    params: {model, name, errorCode: code, errorMessage: message},
  });
}
