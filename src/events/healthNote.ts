/*
 * Tells whether a session is unsuitable for someone whose declaration says unfit.
 */
import {isUnsuitableWhenUnfit, type EventSessionSummary} from '../api/myScheduleApi';

export const isAgainstDeclaration = (session: EventSessionSummary, userGAQStatus?: string): boolean =>
  userGAQStatus === 'unfit' && isUnsuitableWhenUnfit(session);
