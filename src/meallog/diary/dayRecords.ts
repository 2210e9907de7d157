// Saving replaces a whole meal: one that opens with a record from before the last save would lose the food of
// that save. So every record knows when it was asked for, and every day when a meal of it was last sent.
import {tryOnce} from '../../api/attempts';
import {onLoginEnd} from '../../api/personalData';
import {foodApi, type DailyMealSummary, type LoggedMeal, type MealBand, type MealLogEntry} from '../foodApi';
import {weekUntil} from './diaryDays';

export interface DayRecord extends DailyMealSummary {
  /** The number of sendings before it was asked for. */
  askedAfter: number;
}

let sendings = 0;
const lastSendings = new Map<string, number>();
onLoginEnd(() => lastSendings.clear());
const noteSending = (day: string) => void lastSendings.set(day, ++sendings);

/** Whether a meal of the day may have been saved since the record was asked for. */
export const isOutdated = ({date, askedAfter}: DayRecord): boolean =>
  (lastSendings.get(date) ?? 0) > askedAfter;

/** For whoever has just been given the day's record. */
export const asNewest = (summary: DailyMealSummary): DayRecord => ({...summary, askedAfter: sendings});

export async function fetchWeekUntil(day: string): Promise<{data: DayRecord[]}> {
  const askedAfter = sendings;
  const {data} = await foodApi.getDashboardSummaryForDateRange(weekUntil(day));
  return {data: data.map(record => ({...record, askedAfter}))};
}

interface MealToSave {
  date: string;
  /** As it was before. */
  band: MealBand;
  entries: MealLogEntry[];
}

export async function saveMeal({date, band, entries}: MealToSave) {
  noteSending(date);
  try {
    const known = band.meals.map(({id}) => String(id));
    const isNew = ({id}: Pick<MealLogEntry, 'id'>) => !known.includes(String(id));
    return await tryOnce<unknown>({
      wish: `log ${JSON.stringify(entries)} beside ${known.join()}`,
      again: 'counts',
      send: attempt => foodApi.saveMealLogs(entries, attempt),
      // Sent again, new food might be added again.
      async findOut() {
        const wanted = servingsOf(entries.filter(isNew));
        if (!wanted) return undefined;
        const {data: days} = await foodApi.getDashboardSummaryForDateRange({from: date, to: date});
        const bands = days.flatMap(({mealBands}) => mealBands);
        const saved = bands.find(({id}) => id === band.id)?.meals ?? [];
        return servingsOf(saved.filter(isNew)) === wanted ? {data: null} : undefined;
      },
    });
  } finally {
    // What was asked for meanwhile may be older. So may it after a failure, whose meal may have arrived.
    noteSending(date);
  }
}

const servingsOf = (foods: Pick<LoggedMeal, 'foodId' | 'quantity'>[]): string =>
  foods
    .map(({foodId, quantity}) => `${foodId} ${quantity}`)
    .sort()
    .join();
