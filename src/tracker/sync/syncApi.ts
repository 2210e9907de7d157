// What a sync asks of the back end. Failures reach the caller as the client gives them.
import {signPayload} from '../../core/signing';
import {itemsWith} from '../../api/answers';
import {AuthorizedHttpClient, client, quietly, type ApiResult} from '../../api/httpClient';
import type {RawSleepSession} from './sleepSessionParser';

/** Signed as a text, in this order of fields. */
export interface ActivitySyncPayload {
  /** The server's time at the start of the run, in Unix seconds. */
  date: number;
  steps: unknown;
  mvpa: unknown;
  vigorousMvpa: unknown;
  raw: unknown;
  rawSleepSessions: RawSleepSession[];
  enableActivityAsync: true;
}

/** Days are "DD/MM/YYYY", in no order. */
export interface ActivitySyncResponse {
  steps: {stepDate: string; stepCount: number}[];
  /** Minutes. */
  mvpa: {mvpaDate: string; mvpa: number; vigorousMvpa: number}[];
  /** Hours. */
  sleepDuration?: number;
  lastSyncedAt?: string;
  forceRefreshDashboard?: boolean;
}

export interface ActivitySyncAnswer {
  data: ActivitySyncResponse;
}

/** A second copy counts again once another source is in use, so the run sends it, which asks for that first. */
const uploader = () => new AuthorizedHttpClient('unaskable');

function withSoundDays(result: ApiResult<ActivitySyncAnswer | undefined>) {
  const answer = result.data?.data;
  if (!answer) return result;
  const steps = itemsWith(answer.steps, 'stepDate', 'stepCount');
  return {data: {data: {...answer, steps, mvpa: itemsWith(answer.mvpa, 'mvpaDate', 'mvpa')}}};
}

export const syncApi = {
  fetchServerTimestamp: () => client().get<{timestamp: number} | undefined>('server-time'),
  sync: (payload: ActivitySyncPayload) =>
    uploader()
      .post<ActivitySyncAnswer | undefined>('sync-activities', signPayload(payload))
      .then(withSoundDays),
  /** For a fitness app whose data the back end fetches by itself. */
  syncCommercialTracker: (model: string) =>
    uploader().post<ActivitySyncAnswer | undefined>('sync-commercial-tracker', {model}).then(withSoundDays),
};

export const garminApi = {
  /** An ended authorisation comes as an answer with `error`, not as a failure. */
  getDailies: () => client().get<{error?: string} | undefined>('/garmin/dailies'),
  /** Not waited for; its failure is ignored. */
  async revokeAuthorization(): Promise<void> {
    quietly()
      .delete('/garmin/revoke-authorization')
      .catch(() => undefined);
  },
};
