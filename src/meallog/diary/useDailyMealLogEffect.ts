import {useEffect, useState} from 'react';
import {phoneToday} from '../../core/dates';
import {useAppStateEffect} from '../../core/useAppStateEffect';
import {useRefocusEffect} from '../../core/useRefocusEffect';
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
  const [day, setDay] = useState(() => phoneToday());
  const [days, setDays] = useState<Readonly<Record<string, DayRecord>>>({});
  const [lastDaysOfWeeks, setLastDaysOfWeeks] = useState([day]);
  useMidnightEffect();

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
  useRefocusEffect(() => {
    if (isSaved || needsNews(day)) request.refresh();
  });

  const showDay = (next: string) => {
    setDay(next);
    if (!lastDaysOfWeeks.some(lastDay => isInWeekUntil(lastDay, next))) {
      setLastDaysOfWeeks([...lastDaysOfWeeks, next]);
    } else if (needsNews(next)) request.refresh();
  };

  const openBand = useOpenBandEffect({onRecords: keep, onOpen: onBandOpen});
  const summary = days[day] ?? {date: day, mealBands: [], totalEnergy: 0, askedAfter: 0};
  return {day, showDay, summary, openBand: (band: MealBand) => openBand(summary, band), request};
}

const MINUTE_MS = 60_000;

/** Draws the buttons anew on another day, whether the phone lay aside at midnight or was in use. */
function useMidnightEffect(): void {
  const [, setToday] = useState(phoneToday);
  useAppStateEffect({onForeground: () => setToday(phoneToday())});
  useEffect(() => {
    const timer = setInterval(() => setToday(phoneToday()), MINUTE_MS);
    return () => clearInterval(timer);
  }, []);
}
