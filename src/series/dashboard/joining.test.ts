/*
 * Table tests for the three functions in joining.ts, run over fixed days of one series that begins
 * on 1 March 2026. Each row feeds the inputs that vary and ends with the expected result, while
 * the body fills in the facts that stay the same. The current time is handed in as an argument, so
 * the results don't depend on the day the tests run.
 */
import {ProgrammeState, RegistrationStatus} from '../../challenges/programmes/vocabulary';
import type {SeriesDetailsData} from '../seriesApi';
import {GAQRequirement} from '../vocabulary';
import {canUserRejoinSeries, formatRegistrationPeriod, joinLabel} from './joining';

const {NOT_STARTED, STARTED, ENDED} = ProgrammeState;
const {ACTIVE, WITHDRAWN} = RegistrationStatus;

// Written without an offset: these are days of the phone's own zone.
const at = (date: string) => new Date(date).getTime();

// The first day counts as a whole one: 30 days from 5 March add 29 and run to the end of 3 April,
// so midnight on the 4th is too late.
test.each([
  [30, undefined, '2026-03-05T10:00', '2026-04-03T23:59:59', true],
  [30, undefined, '2026-03-05T10:00', '2026-04-04T00:00', false],
  [30, '2026-03-20T12:00', '2026-03-05T10:00', '2026-03-20T12:01', false],
  [1, undefined, '2026-03-05T10:00', '2026-03-05T23:00', true],
  [1, undefined, '2026-03-05T10:00', '2026-03-06T00:01', false],
  // Registered before it began: the days count from its beginning.
  [2, undefined, '2026-02-01T10:00', '2026-03-02T20:00', true],
  [2, undefined, undefined, '2026-05-05T10:00', true],
])('with %i days and the end %s, who registered at %s may rejoin at %s: %s', (...row) => {
  const [durationDays, seriesEndDate, registeredAt, now, expected] = row;
  const facts = {seriesStartDate: '2026-03-01T00:00', seriesEndDate, registeredAt, durationDays};
  expect(canUserRejoinSeries(facts, at(now))).toBe(expected);
});

// An end of registration goes before the end of the series.
test.each([
  [undefined, undefined, 'Always On'],
  [undefined, '2026-04-01T00:00', '1 Mar 2026 - 1 Apr 2026'],
  ['2026-03-15T00:00', '2026-04-01T00:00', '1 Mar 2026 - 15 Mar 2026'],
])('registration until %s of a series until %s', (registrationEndDate, seriesEndDate, expected) => {
  const registrationStartDate = '2026-03-01T00:00';
  expect(formatRegistrationPeriod({registrationStartDate, registrationEndDate, seriesEndDate})).toBe(
    expected,
  );
});

// In the last row 10 days from 2 March ended on 11 March, so 1 April is too late. The other
// withdrawn rows have no registration date, which counts as now and leaves the days open.
test.each([
  [STARTED, {}, 'Global-CTA-StartNow'],
  [NOT_STARTED, {}, 'Global-CTA-JoinNow'],
  [ENDED, {}, undefined],
  [STARTED, {hasRegistered: true, registrationStatus: ACTIVE}, undefined],
  [STARTED, {hasRegistered: true, registrationStatus: WITHDRAWN}, 'Global_CTA-Rejoin-Programme'],
  [NOT_STARTED, {registrationStatus: WITHDRAWN}, 'Global-CTA-JoinNow'],
  [STARTED, {registrationStatus: WITHDRAWN, registeredAt: '2026-03-02T00:00'}, undefined],
])('a series that has %s offers %j "%s"', (seriesState, registration, expected) => {
  const details: SeriesDetailsData = {
    name: 'Ten Calm Days',
    seriesState,
    registrationStartDate: '2026-02-01T00:00',
    seriesStartDate: '2026-03-01T00:00',
    durationDays: 10,
    gaqRequirement: GAQRequirement.NOT_REQUIRED,
    isUserGaqValid: false,
  };
  expect(joinLabel(details, registration, at('2026-04-01T00:00'))).toBe(expected);
});
