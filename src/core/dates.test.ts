/*
 * Checks the date helpers against phones in different time zones, because dayjs reads the phone's
 * clock while the app compares days at UTC+8 and formats in the configured zone. The shared cases
 * run once for each phone zone with the same expected results. The later tables cover the phone's
 * own calendar, twelve-hour times, and weeks and months.
 */
import {AppConfig} from './appConfig';
import {
  appToday,
  BIG_DATE_PLUS_TIME,
  convert24HTo12H,
  convertToDefaultZoneWithFormat,
  convertToZoneSG,
  dayjs,
  getStartAndEndDateFor,
  isToday,
  phoneToday,
  phoneYear,
  setFutureEndDateToCurrentDate,
} from './dates';

describe.each(['Asia/Singapore', 'America/New_York', 'Pacific/Auckland'])('on a phone in %s', zone => {
  beforeEach(() => takePhoneTo(zone));

  // 16:00 UTC is midnight at UTC+8. The first pair spans one whole Singapore day; the second is a
  // single second apart but on both sides of midnight.
  test.each([
    ['2026-03-04T16:00:00Z', '2026-03-05T15:59:59Z', true],
    ['2026-03-04T15:59:59Z', '2026-03-04T16:00:00Z', false],
    ['2026-03-05T00:30:00+08:00', '2026-03-04T23:30:00Z', true],
    ['2026-03-05', '2026-03-05T00:30:00+08:00', true],
    ['not a date', 'not a date', false],
  ])('%s and %s are on one Singapore day: %s', (date, reference, expected) => {
    expect(isToday(date, reference)).toBe(expected);
    // Converted dates carry an offset and are no longer plain texts, so they take another path to
    // the same answer.
    expect(isToday(convertToZoneSG(date), convertToZoneSG(reference))).toBe(expected);
  });

  // The two London rows lie one minute apart around the start of summer time, so the clock goes
  // from 00:59 to 02:00.
  test.each([
    ['Asia/Singapore', '2026-12-31T16:00:00Z', '1 Jan 2027, 00:00'],
    ['Asia/Singapore', '2027-01-01', '1 Jan 2027, 00:00'],
    // New York has no 02:30 on this day.
    ['Asia/Singapore', '2026-03-07T18:30:00Z', '8 Mar 2026, 02:30'],
    ['Asia/Kolkata', '2026-03-04T18:30:00Z', '5 Mar 2026, 00:00'],
    ['Europe/London', '2026-03-29T00:59:00Z', '29 Mar 2026, 00:59'],
    ['Europe/London', '2026-03-29T01:00:00Z', '29 Mar 2026, 02:00'],
  ])('in %s, %s reads %s', (timeZone, date, expected) => {
    // The zone is read at each call, so replacing the getter is enough.
    jest.spyOn(AppConfig, 'defaultTimeZone', 'get').mockReturnValue(timeZone);
    expect(convertToDefaultZoneWithFormat(date, BIG_DATE_PLUS_TIME)).toBe(expected);
    expect(convertToDefaultZoneWithFormat(convertToZoneSG(date), BIG_DATE_PLUS_TIME)).toBe(expected);
  });

  test('a date seen at UTC+8 stays the same instant, also when converted twice', () => {
    const instant = dayjs('2026-03-04T18:30:00Z');
    const twice = convertToZoneSG(convertToZoneSG(instant));
    expect(twice.format('YYYY-MM-DD HH:mm Z')).toBe('2026-03-05 02:30 +08:00');
    expect(twice.valueOf()).toBe(instant.valueOf());
  });

  // The given moment is 00:00 on 5 March at UTC+8, so a later end is cut to that day and an
  // earlier one stays.
  test.each([
    ['2026-04-30', '2026-03-05'],
    ['2026-03-05', '2026-03-05'],
    ['2026-03-04', '2026-03-04'],
  ])('a range up to %s ends on %s when Singapore has just begun 5 March', (endDate, expected) =>
    expect(setFutureEndDateToCurrentDate({startDate: '2026-03-01', endDate}, '2026-03-04T16:00:00Z')).toEqual(
      {
        startDate: '2026-03-01',
        endDate: expected,
      },
    ),
  );
});

test.each([
  ['America/New_York', '2026-12-31', 2026],
  ['Asia/Singapore', '2027-01-01', 2027],
  ['Pacific/Auckland', '2027-01-01', 2027],
])('when Singapore has just begun a new year, a phone in %s has %s', (timeZone, day, year) => {
  // At this instant it is 11:00 on 31 December in New York, but already 05:00 on 1 January in
  // Auckland.
  takePhoneTo(timeZone);
  jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2026-12-31T16:00:00Z'));
  expect([appToday(), phoneToday(), phoneYear()]).toEqual(['2027-01-01', day, year]);
});

test.each([
  ['14:00', '2pm'],
  ['09:30', '9.30am'],
  ['00:00', '12am'],
  ['12:45', '12.45pm'],
  ['10:05', '10.05am'],
  ['02:30', '2.30am'],
])('%s reads %s', (time, expected) => expect(convert24HTo12H(time)).toBe(expected));

// An ISO week runs from Monday to Sunday: 1 March 2026 is a Sunday and closes its week, and the
// week of 1 January 2027 spans two years. 2028 is a leap year.
test.each([
  ['2026-03-01', 'isoWeek', '2026-02-23', '2026-03-01'],
  ['2027-01-01', 'isoWeek', '2026-12-28', '2027-01-03'],
  ['2028-02-10', 'month', '2028-02-01', '2028-02-29'],
] as const)('%s lies in the %s from %s to %s', (date, unit, startDate, endDate) =>
  expect(getStartAndEndDateFor(date, unit)).toEqual({startDate, endDate}),
);
