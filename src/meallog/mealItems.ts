// What stands on the plate: how it gets there, how much energy it has, and what is sent of it.
import {commaSeparateDigits} from '../core/text';
import {randomUUID} from '../native/random';
import type {FoodDetails, FoodUnit, LoggedMeal, MealLogEntry, UsualServing} from './foodApi';
import {MAX_QUANTITY_VALUE, MIN_QUANTITY_VALUE} from './limits';
import type {MealLogItem} from './mealLogState';

/** "1,250". */
export const kcalText = (energy: number | null | undefined): string =>
  commaSeparateDigits(Math.round(energy || 0));

/** Energies are given for a default number of servings. One of 0 would make any amount endless. */
const servingsOf = (count: number | null | undefined): number => count || 1;

export const energyOfItem = ({defaultEnergy, serving, defaultServing}: MealLogItem): number =>
  Math.round((defaultEnergy * serving) / servingsOf(defaultServing));

export const energyOfLog = ({energy, quantity, unitDefaultServing}: LoggedMeal): number =>
  (energy * quantity) / servingsOf(unitDefaultServing);

/** Each item is rounded first, so that the sum is that of the numbers on the screen. */
export const totalEnergyOf = (items: readonly MealLogItem[]): number =>
  items.reduce((total, item) => total + energyOfItem(item), 0);

export const newItem = (
  {id, ...food}: FoodDetails,
  {energy, defaultNoOfServing, portion}: UsualServing,
  foodRecognitionDetailsId?: string,
): MealLogItem => ({
  id: randomUUID(),
  isSaved: false,
  mealId: id,
  name: food.name,
  units: food.units,
  baseEnergy: food.baseEnergy,
  category: food.category,
  defaultEnergy: energy || 0,
  defaultServing: servingsOf(defaultNoOfServing),
  serving: servingsOf(defaultNoOfServing),
  portion,
  ...(foodRecognitionDetailsId && {foodRecognitionDetailsId}),
});

/** Food that the back end no longer lists keeps its energy, but has no units to choose from. */
export function savedItem(log: LoggedMeal, food: FoodDetails | undefined): MealLogItem {
  const factor = food?.units.find(({name}) => name === log.unitName)?.multiplicationFactor;
  return {
    id: log.id,
    isSaved: true,
    mealId: log.foodId,
    name: log.name,
    units: food?.units ?? [],
    baseEnergy: factor ? log.energy / factor : (food?.baseEnergy ?? 0),
    category: food?.category ?? '',
    defaultEnergy: log.energy,
    defaultServing: servingsOf(log.unitDefaultServing),
    serving: log.quantity,
    portion: log.unitName,
  };
}

export const inUnit = (
  item: MealLogItem,
  {name, multiplicationFactor, defaultValue}: FoodUnit,
): MealLogItem => ({
  ...item,
  defaultEnergy: Math.round(item.baseEnergy * multiplicationFactor),
  defaultServing: servingsOf(defaultValue),
  portion: name,
});

export const isLeast = (serving: number): boolean => serving <= MIN_QUANTITY_VALUE;
export const isMost = (serving: number): boolean => serving >= MAX_QUANTITY_VALUE;

/** Quarters up to one serving, halves above it. An odd amount moves to the next of these. */
export function fewerServings(serving: number): number {
  const step = serving <= 1 ? 0.25 : 0.5;
  return Math.max(MIN_QUANTITY_VALUE, (Math.ceil(serving / step) - 1) * step);
}
export function moreServings(serving: number): number {
  const step = serving < 1 ? 0.25 : 0.5;
  return Math.min(MAX_QUANTITY_VALUE, (Math.floor(serving / step) + 1) * step);
}

/** The name of a food of which one unit adds up to more than a meal may hold; of several, the last one's. */
export function foodOverLimit(items: readonly MealLogItem[]): string | undefined {
  const servings = new Map<string, number>();
  const names = new Map<string, string>();
  for (const {mealId, portion, serving, name} of items) {
    const key = `${mealId} ${portion}`;
    servings.set(key, (servings.get(key) ?? 0) + serving);
    if (!names.has(key)) names.set(key, name);
  }
  const tooMuch = [...servings].filter(([, count]) => count > MAX_QUANTITY_VALUE).at(-1);
  return tooMuch && names.get(tooMuch[0]);
}

export const entriesOf = (
  items: readonly MealLogItem[],
  {date, mealBandId}: Pick<MealLogEntry, 'date' | 'mealBandId'>,
): MealLogEntry[] =>
  items.map(({id, isSaved, mealId, units, portion, serving, foodRecognitionDetailsId}) => {
    const foodUnitId = units.find(({name}) => name === portion)?.id;
    return {
      ...(isSaved && {id}),
      foodId: mealId,
      date,
      quantity: serving,
      ...(foodUnitId !== undefined && {foodUnitId}),
      mealBandId,
      ...(foodRecognitionDetailsId && {foodRecognitionDetailsId}),
    };
  });
