/*
 * Checks that the two newest weekly summaries in the inbox belong to two successive Mondays,
 * whatever day the sandbox starts on.
 */
import {phoneOf} from '../phoneOf';
import {DAY_MS} from '../state/calendar';

/* eslint-disable @typescript-eslint/no-explicit-any -- any call's answer */
test.each([
  {start: 'on a Monday', startsAt: '2026-12-28T10:00:00+08:00'},
  {start: 'on a Tuesday', startsAt: '2026-12-29T10:00:00+08:00'},
  {start: 'on a Sunday, two days ago', startsAt: '2026-12-27T10:00:00+08:00', days: 2},
])('the inbox has each Monday’s summary once, started $start', ({startsAt, days = 0}) => {
  const {world, call} = phoneOf('amara', {startsAt});
  // In the last case this goes from Sunday the 27th past the Monday whose summary is expected.
  world.ahead = days * DAY_MS;
  const {sections} = call('GET /users/messages');
  const summaries = sections.flatMap(({dateLabel, items}: any) =>
    items.filter(({messageId}: any) => messageId.startsWith('week-')).map(() => dateLabel),
  );
  // A second summary for the 28th would take the second place and fail here.
  expect(summaries.slice(0, 2)).toEqual(['2026-12-28', '2026-12-21']);
});
