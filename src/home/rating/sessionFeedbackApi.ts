import {AuthorizedHttpClient} from '../../api/httpClient';

interface AttendedSession {
  eventId: string;
  sessionId: string;
}

export const sessionFeedbackApi = {
  /** Recorded only if the answer's `data` says so. */
  submitSessionFeedback: (rating: AttendedSession & {ratingScore: number}) =>
    new AuthorizedHttpClient().post<{data?: unknown} | null>('create-session-feedback', rating),
  /** The user has gone to the session's own survey. */
  submitSessionSurveyFeedback: (session: AttendedSession) =>
    new AuthorizedHttpClient().post('create-session-feedback/survey', session),
};
