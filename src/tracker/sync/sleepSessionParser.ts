// From a tracker's sleep text to the sessions that the back end takes.
import {KTLRNLogger} from '../../core/logger';
import {SleepStageCategory, SleepType} from '../vocabulary';

export interface RawSleepSession {
  sleepType: SleepType;
  startTime: unknown;
  endTime: unknown;
  sleepDate: unknown;
  /** Each as a list: the stage, its start and its end. */
  intervals: [SleepStageCategory, unknown, unknown][];
}

interface TrackerSleepSession extends Omit<RawSleepSession, 'sleepType' | 'intervals'> {
  sleepType: string;
  intervals: {sleepStageCategory: string; intervalStartDateTime: unknown; intervalEndDateTime: unknown}[];
}

// The trackers write their words in capitals and in small letters.
const wordOf = <Word extends string>(words: Record<string, Word>, text: string): Word | undefined =>
  Object.values(words).find(word => word === text.toUpperCase());

export const convertToSleepStageCategory = (text: string): SleepStageCategory =>
  wordOf(SleepStageCategory, text) ?? SleepStageCategory.UNKNOWN;

export const convertToSleepType = (text: string): SleepType => wordOf(SleepType, text) ?? SleepType.UNKNOWN;

const toRawSession = ({sleepType, startTime, endTime, sleepDate, intervals}: TrackerSleepSession) => ({
  sleepType: convertToSleepType(sleepType),
  startTime,
  endTime,
  sleepDate,
  intervals: intervals.map<RawSleepSession['intervals'][number]>(interval => [
    convertToSleepStageCategory(interval.sleepStageCategory),
    interval.intervalStartDateTime,
    interval.intervalEndDateTime,
  ]),
});

/** A night that can't be read is left out: the tracker would give it again and hold back every later sync. */
function readSession(session: TrackerSleepSession): RawSleepSession[] {
  try {
    return [toRawSession(session)];
  } catch (error) {
    KTLRNLogger.error('Brisko', {message: 'A sleep session was left out', sleepSession: session, error});
    return [];
  }
}

/** Fails when the text isn't JSON. */
export function getRawSleepSessions(sleepText: string): {data: RawSleepSession[]; warning?: unknown} {
  const {data, warning} = JSON.parse(sleepText) as {data?: TrackerSleepSession[]; warning?: unknown};
  return {data: (data ?? []).flatMap(readSession), ...(warning !== undefined && {warning})};
}
