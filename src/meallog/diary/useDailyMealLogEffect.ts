import {useState} from 'react';
import {phoneToday} from '../../core/dates';
import {useNewDayEffect} from '../../core/useNewDayEffect';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import type {MealBand} from '../foodApi';
import {fetchWeekUntil, isOutdated, type DayRecord} from './dayRecords';
import {isInWeekUntil} from './diaryDays';
import {useOpenBandEffect} from './useOpenBandEffect';

interface DailyMealLog {
  /** Something has been saved since the diary was opened. */
  isSaved: boolean;
  onBandOpen: (record: DayRecord, band: MealBand) => void;
}

/** The days of the diary, fetched by weeks as they are reached. */
export function useDailyMealLogEffect({isSaved, onBandOpen}: DailyMealLog) {
  const [today, setToday] = useState(phoneToday);
  const [day, setDay] = useState(today);
  const [days, setDays] = useState<Readonly<Record<string, DayRecord>>>({});
  const [lastDaysOfWeeks, setLastDaysOfWeeks] = useState([day]);

  // Another week loads by itself. A refresh and a retry ask for the week of the day that is shown.
  const [answer, request] = useGetApiEffect(() => fetchWeekUntil(day), lastDaysOfWeeks.at(-1));

  const keep = (records: DayRecord[]) =>
    setDays(known => ({...known, ...Object.fromEntries(records.map(record => [record.date, record]))}));
  const [keptAnswer, setKeptAnswer] = useState<DayRecord[] | null>(null);
  if (answer && answer !== keptAnswer) {
    setKeptAnswer(answer);
    keep(answer);
  }

  const needsNews = (shown: string) => !!days[shown] && isOutdated(days[shown]);
  const showDay = (next: string) => {
    setDay(next);
    if (!lastDaysOfWeeks.some(lastDay => isInWeekUntil(lastDay, next))) {
      setLastDaysOfWeeks([...lastDaysOfWeeks, next]);
    } else if (needsNews(next)) request.refresh();
  };
  useNewDayEffect(
    isUnasked => {
      const now = phoneToday();
      setToday(now);
      // Breakfast belongs to the new day. Whoever was looking back goes on with that.
      if (now !== today && day === today) showDay(now);
      else if (isSaved || needsNews(day)) request.refresh(isUnasked);
    },
    {period: phoneToday, alsoOnReturn: true},
  );

  const openBand = useOpenBandEffect({onRecords: keep, onOpen: onBandOpen});
  const summary = days[day] ?? {date: day, mealBands: [], totalEnergy: 0, askedAfter: 0};
  return {day, showDay, summary, openBand: (band: MealBand) => openBand(summary, band), request};
}
