import {useState} from 'react';
import {phoneToday} from '../../core/dates';
import {useAppStateEffect} from '../../core/useAppStateEffect';
import {useRefocusEffect} from '../../core/useRefocusEffect';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {useGetApiRequestEffect} from '../../api/useGetApiRequestEffect';
import {BannerNotification} from '../../ui/overlays/banners';
import {foodApi, type DailyMealSummary, type MealBand} from '../foodApi';
import {isInWeekUntil, weekUntil} from './diaryDays';

interface DailyMealLog {
  /** Something has been saved since the diary was opened. */
  isSaved: boolean;
  onBandOpen: (summary: DailyMealSummary, band: MealBand) => void;
}

/** The days of the diary, fetched by weeks as they are reached. */
export function useDailyMealLogEffect({isSaved, onBandOpen}: DailyMealLog) {
  const [day, setDay] = useState(() => phoneToday());
  const [days, setDays] = useState<Readonly<Record<string, DailyMealSummary>>>({});
  const [lastDaysOfWeeks, setLastDaysOfWeeks] = useState([day]);
  /** A day that was saved, until its new record is there. */
  const [outdatedDay, setOutdatedDay] = useState<string>();

  // Midnight may have passed while the phone lay aside: draws the buttons anew.
  useAppStateEffect();

  // Another week loads by itself. A refresh and a retry ask for the week of the day that is shown.
  const fetchWeek = () => foodApi.getDashboardSummaryForDateRange(weekUntil(day));
  const [answer, request] = useGetApiEffect(fetchWeek, lastDaysOfWeeks.at(-1));

  const keep = (summaries: DailyMealSummary[]) => {
    setDays(known => ({...known, ...Object.fromEntries(summaries.map(summary => [summary.date, summary]))}));
    if (summaries.some(({date}) => date === outdatedDay)) setOutdatedDay(undefined);
  };
  const [keptAnswer, setKeptAnswer] = useState<DailyMealSummary[] | null>(null);
  if (answer && answer !== keptAnswer) {
    setKeptAnswer(answer);
    keep(answer);
  }

  useRefocusEffect(() => {
    if (!isSaved) return;
    setOutdatedDay(day);
    request.refresh();
  });

  const showDay = (next: string) => {
    setDay(next);
    if (!lastDaysOfWeeks.some(lastDay => isInWeekUntil(lastDay, next))) {
      setLastDaysOfWeeks([...lastDaysOfWeeks, next]);
    } else if (next === outdatedDay) request.refresh();
  };

  const [openWithNewRecord] = useGetApiRequestEffect(
    async (bandId: number) => {
      const {data: summaries} = await fetchWeek();
      return {data: {bandId, summaries}};
    },
    {
      showsLoader: true,
      didReceiveDataHandler({bandId, summaries}) {
        keep(summaries);
        const summary = summaries.find(({date}) => date === day);
        const band = summary?.mealBands.find(({id}) => id === bandId);
        if (summary && band) onBandOpen(summary, band);
        else BannerNotification.genericError();
      },
    },
  );

  const summary = days[day] ?? {date: day, mealBands: [], totalEnergy: 0};
  /** Saving replaces the whole band, so one that was opened with its old record would lose the newest food. */
  const openBand = (band: MealBand) =>
    day === outdatedDay ? void openWithNewRecord(band.id) : onBandOpen(summary, band);

  return {day, showDay, summary, openBand, request};
}
