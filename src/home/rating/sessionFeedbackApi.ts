import {tryOnce} from '../../api/attempts';
import type {Attempt} from '../../api/changes';
import {AuthorizedHttpClient, harmlessly} from '../../api/httpClient';
import {dashboardApi} from '../dashboardApi';
import type {SessionToRate} from '../dashboardData';

interface AttendedSession {
  eventId: string;
  sessionId: string;
}

export const sessionFeedbackApi = {
  /** Recorded only if the answer's `data` says so. */
  submitSessionFeedback: (rating: AttendedSession & {ratingScore: number}, attempt: Attempt) =>
    new AuthorizedHttpClient(attempt).post<{data?: unknown} | null>('create-session-feedback', rating),
  /** The user has gone to the session's own survey. */
  submitSessionSurveyFeedback: (session: AttendedSession) =>
    harmlessly().post('create-session-feedback/survey', session),
};

interface Rating {
  session: SessionToRate;
  /** One to five stars. */
  ratingScore: number;
}

/** Each rating would count. Home's record asks for one for as long as there is none. */
export const rateOnce = ({session: {id, eventId, sessionId}, ratingScore}: Rating) =>
  tryOnce<{data?: unknown} | null>({
    wish: `rate session ${id}`,
    again: 'counts',
    send: attempt => sessionFeedbackApi.submitSessionFeedback({eventId, sessionId, ratingScore}, attempt),
    async findOut() {
      const {sessionToRate} = (await dashboardApi.syncDashboardData({})).data;
      return sessionToRate?.id === id ? undefined : {data: {data: true}};
    },
  });
