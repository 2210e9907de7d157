// The charts of the history, from each person's diary. A bar's label is also how its day is asked for.
import type {
  ActivityHistoryEntry,
  HeartRateDay,
  SleepSessionEntry,
} from '../../src/activity/history/historyApi';
import {signedIn, type Handlers, type SignedInCall} from '../calls/calls';
import {ok} from '../calls/http';
import {ageOf, dayOf, daysAfter, inSingapore, midnight, shownClock, weekdayOf} from '../state/calendar';
import {activeMinutes, diaryDay, diaryDays, sleepHours, type DiaryDay} from '../state/diary';
import {mealsOn} from './meallog/eaten';

const month = inSingapore({month: 'short', year: '2-digit'});
const dayAndMonth = inSingapore({day: 'numeric', month: 'short'});
/**
 * The label leaves out the year, so it is clear only within a span shorter than twelve months.
 */
const labelOf = (day: string) => dayAndMonth(midnight(day));

/** The newest day of that name, as "2026-12-23". */
function dayNamed(call: SignedInCall, name = ''): string | undefined {
  const today = dayOf(call.world.now());
  // The search starts with today and goes back 89 days. Ninety days are shorter than a year, so a
  // label such as that of 3 March cannot fit two of them. An older day or an absent name gives
  // undefined, which the handlers turn into an empty answer.
  return Array.from({length: 90}, (_, back) => daysAfter(today, -back)).find(day => labelOf(day) === name);
}

interface Bar {
  date: string;
  days: (DiaryDay & {day: string})[];
}

/** The oldest first. */
function barsOf(call: SignedInCall): Bar[] {
  const {amount = '7', type = 'day'} = call.request.query;
  const today = dayOf(call.world.now());
  const count = Number(amount);
  if (type === 'day') {
    // Both ends count: with an amount of 7 the range begins six days before today.
    return diaryDays(call, daysAfter(today, 1 - count), today).map(day => ({
      date: labelOf(day.day),
      days: [day],
    }));
  }
  if (type === 'week') {
    const monday = daysAfter(today, -weekdayOf(today));
    return Array.from({length: count}, (_, index) => {
      // The last bar is the current week. With a count of 4 the first start lies 7 * (0 + 1 - 4) =
      // -21 days from this week's beginning, and index 3 gives 0.
      const start = daysAfter(monday, 7 * (index + 1 - count));
      const end = daysAfter(start, 6);
      // The current week is cut off at today, so no days to come are asked for. Days written as
      // year, month, day sort as text in the order of time, which is why a plain comparison does.
      return {date: labelOf(start), days: diaryDays(call, start, end < today ? end : today)};
    });
  }
  const [year = 0, monthNumber = 1] = today.split('-').map(Number);
  return Array.from({length: count}, (_, index) => {
    // Date.UTC counts months from 0 while monthNumber counts from 1, so the last index lands on
    // the current month. In December with a count of 3, 12 - 3 + 0 = 9 is October. Numbers below 0
    // roll back into the year before.
    const start = new Date(Date.UTC(year, monthNumber - count + index, 1)).toISOString().slice(0, 10);
    // Day 0 of the following month is the last day of this one, whatever its length.
    const end = new Date(Date.UTC(year, monthNumber - count + index + 1, 0)).toISOString().slice(0, 10);
    return {date: month(midnight(start)), days: diaryDays(call, start, end < today ? end : today)};
  });
}

/**
 * Rounds once, after adding up, to one decimal: 7.25 and 6.5 give 13.8. No values give 0.
 */
const sum = (values: number[]) => Math.round(10 * values.reduce((total, value) => total + value, 0)) / 10;
const history = (valuesOf: (bar: Bar, call: SignedInCall) => Omit<ActivityHistoryEntry, 'date'>) =>
  signedIn(call => ok(barsOf(call).map(bar => ({date: bar.date, ...valuesOf(bar, call)}))));

/** Quiet, with a stretch of activity in the evening as long as the day's active minutes. */
function heartRatesOf(call: SignedInCall, day: string): HeartRateDay | null {
  const record = diaryDay(call, day);
  const minutes = activeMinutes(record);
  // A day without steps has no curve, even if minutes or sleep were noted for it.
  if (!record.steps) return null;
  const x = Array.from({length: 144}, (_, index) => index * 10);
  const start = 18 * 60;
  const rate = (minute: number) => {
    // The stretch lasts at least ten minutes, so the point at 18:00 is raised even on a day
    // without active minutes. With 25 minutes the points at 1080, 1090 and 1100 are raised.
    const isActive = minute >= start && minute < start + Math.max(10, minutes);
    if (!isActive) return Math.round(66 + 14 * Math.sin(minute / 170) + (minute > 420 ? 10 : 0));
    return record.vigorousMinutes > 0 && minute < start + 20 ? 152 : 128;
  };
  return {
    date: day,
    x,
    heartRates: x.map(rate),
    minX: 0,
    maxX: 1440,
    maxHeartRate: 220 - ageOf(call.person.dateOfBirth, call.world.now()),
    totalMvpaMins: minutes,
    moderateMvpaMins: record.moderateMinutes,
    vigorousMvpaMins: record.vigorousMinutes,
  };
}

export const historyHandlers: Handlers = {
  'GET /step-history': history(({days}) => ({steps: sum(days.map(({steps}) => steps))})),
  'GET /mvpa-history': history(({days}) => ({
    mins: sum(days.map(day => day.moderateMinutes)),
    vigorousMins: sum(days.map(day => day.vigorousMinutes)),
  })),
  'GET /sleep-history': history(({days}) => ({hours: sum(days.map(sleepHours))})),
  // Of the days with a meal, as the card below the chart explains.
  'GET /food/calorie-history': history(({days}, {world, person}) => {
    // Days with no energy eaten drop out before the average: 1800, 0 and 2200 give 2000. The
    // divisor of at least 1 keeps a bar without meals at 0 instead of NaN.
    const eaten = days.map(({day}) => mealsOn({world, person}, day).totalEnergy).filter(Boolean);
    return {calories: Math.round(sum(eaten) / Math.max(1, eaten.length))};
  }),
  'GET /heart-rates-history': signedIn(call => {
    const day = dayNamed(call, call.request.query.date);
    return ok(day ? heartRatesOf(call, day) : null);
  }),
  'GET /sleep-durations': signedIn(call => {
    const day = dayNamed(call, call.request.query.date);
    const sessions: SleepSessionEntry[] = (day ? diaryDay(call, day).sleep : []).map(({start, end}) => {
      // Rounding comes before the split into hours and minutes, so 7 hours 59 minutes 40 seconds
      // become "8 hr 0 min" and not "7 hr 60 min".
      const minutes = Math.round((end - start) / 60_000);
      return {
        startTime: shownClock(start),
        endTime: shownClock(end),
        duration: `${Math.floor(minutes / 60)} hr ${minutes % 60} min`,
        durationValue: minutes,
      };
    });
    return ok(sessions);
  }),
};
