/*
 * Describes the route params that carry a meal, and builds the band back from them.
 */
import type {LoggedMeal, MealBand} from '../foodApi';

export interface MealBandParams {
  mealBandName: string;
  mealBandTimeInterval: string;
  mealBandId: number;
  /** "2026-12-23". */
  mealBandDate: string;
  mealBandIcon: string;
  mealBandLoggedItems: LoggedMeal[];
  totalEnergyIntake: number;
  /** All of the day, to choose from. */
  mealBands: MealBand[];
}

export function bandOf(params: Partial<MealBandParams> = {}): MealBand | undefined {
  const {mealBandId: id, mealBandName: name, mealBandDate} = params;
  // An id of 0 passes, as only undefined is refused, but an empty name or date gives no band. The
  // date is required although the band doesn't hold it.
  if (id === undefined || !name || !mealBandDate) return undefined;
  return {
    id,
    name,
    icon: params.mealBandIcon ?? '',
    timeInterval: params.mealBandTimeInterval ?? '',
    meals: params.mealBandLoggedItems ?? [],
    totalEnergy: params.totalEnergyIntake ?? 0,
  };
}
