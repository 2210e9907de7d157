import {EventMode, type EventSessionSummary} from '../api/myScheduleApi';

/** An unfit user should not take part in this session. */
export const isAgainstDeclaration = (
  {isGAQRequired, mode}: Pick<EventSessionSummary, 'isGAQRequired' | 'mode'>,
  userGAQStatus?: string,
): boolean =>
  userGAQStatus === 'unfit' && isGAQRequired && (mode === EventMode.Virtual || mode === EventMode.OnGround);
