/*
 * Pins down how the two kinds of answer in a sync are read: the tracker's sleep text, parsed into
 * sessions for the back end, and the back end's answer, cut down to its newest day. Both parsers
 * run on plain values here, without a tracker or a network. The cases show where bad input costs
 * one entry and where it fails the whole call.
 */
import {nativeFileLog} from '../../native/fileLog';
import {getLatestDayActivityFromSyncResult} from './latestDay';
import {getRawSleepSessions} from './sleepSessionParser';
import type {ActivitySyncResponse} from './syncApi';

describe('the sleep text', () => {
  // Called without a category, it leaves that key out of the JSON text, and reading such an
  // interval throws.
  const interval = (sleepStageCategory?: string) => ({
    sleepStageCategory,
    intervalStartDateTime: 'a',
    intervalEndDateTime: 'b',
  });
  // The mixed capitals show that words are matched regardless of case. The deviceNote is extra: it
  // must reach neither the sessions nor the log.
  const night = {sleepType: 'sTaGe', startTime: '1', endTime: '2', sleepDate: '3', deviceNote: 'x'};

  // Of the four nights the first and the last survive. The second has no intervals and the third
  // an interval without a stage, so both throw while being converted and are dropped one by one;
  // unknown words become UNKNOWN instead.
  test('becomes typed sessions; one that can’t be read costs itself only, and the log doesn’t tell it', () => {
    const log = jest.spyOn(nativeFileLog, 'error');
    const text = JSON.stringify({
      data: [
        {...night, intervals: [interval('rem'), interval('Snoring')]},
        night,
        {...night, intervals: [interval()]},
        {...night, sleepType: 'nap', intervals: []},
      ],
      warning: {low: true},
    });
    const session = {startTime: '1', endTime: '2', sleepDate: '3'};
    expect(getRawSleepSessions(text)).toEqual({
      data: [
        {
          sleepType: 'STAGE',
          ...session,
          intervals: [
            ['REM', 'a', 'b'],
            ['UNKNOWN', 'a', 'b'],
          ],
        },
        {sleepType: 'UNKNOWN', ...session, intervals: []},
      ],
      warning: {low: true},
    });
    expect(log).toHaveBeenCalledWith('Brisko', expect.not.stringContaining('deviceNote'));
  });

  test('may hold nothing, but must be JSON', () => {
    expect(getRawSleepSessions('{}')).toEqual({data: []});
    // Parsing happens outside the handling of single sessions, so a text that isn't JSON fails the
    // whole call.
    expect(() => getRawSleepSessions('Reading failed')).toThrow();
  });
});

describe('the newest day of an answer', () => {
  // Dates are day/month/year. Compared as plain text, 30/04/2023 would beat 01/05/2023 and give 30
  // steps; by date the first of May wins, and its later entry gives 20.
  const answer: ActivitySyncResponse = {
    steps: [
      {stepDate: '01/05/2023', stepCount: 10},
      {stepDate: '01/05/2023', stepCount: 20},
      {stepDate: '30/04/2023', stepCount: 30},
    ],
    mvpa: [{mvpaDate: '30/04/2023', mvpa: 4, vigorousMvpa: 1}],
  };
  const newest = {steps: 20, mvpa: {mins: 4, vigorousMins: 1}, forceRefreshDashboard: false};

  test.each([
    {what: 'counts by date, not by place', data: answer, result: newest},
    {
      what: 'leaves out what isn’t there or isn’t a number',
      data: {...answer, lastSyncedAt: 'now', sleepDuration: '7' as unknown as number},
      result: {...newest, lastSyncedAt: 'now'},
    },
  ])('$what', ({data, result}) => {
    expect(getLatestDayActivityFromSyncResult({data})).toEqual(result);
  });

  test('is empty without an answer; an answer without days is a failure', () => {
    expect(getLatestDayActivityFromSyncResult(undefined)).toEqual({});
    // Without any entry there is no newest day to pick, which counts as a failure and not as zero
    // steps.
    expect(() => getLatestDayActivityFromSyncResult({data: {...answer, steps: []}})).toThrow();
  });
});
