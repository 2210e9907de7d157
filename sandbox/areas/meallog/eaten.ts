// What each person has eaten, by day. Home shows the same calories.
import type {DailyMealSummary, LoggedMeal, MealBand, MealLogEntry} from '../../../src/meallog/foodApi';
import {DAY_MS, HOUR_MS, dayOf, daysAfter, midnight} from '../../state/calendar';
import {DAYS_OF_HISTORY} from '../../state/diary';
import {perPerson} from '../../state/perPerson';
import type {Owner} from '../../state/types';
import {foodNamed, foodOf} from './foods';

interface Eaten {
  id: number;
  bandId: number;
  foodId: number;
  /** Of its food. */
  unitId?: number;
  /** Servings. */
  quantity: number;
}

const bands = [
  {id: 1, name: 'Early morning', timeInterval: '12am - 5.59am', icon: 'earlyMorning'},
  {id: 2, name: 'Breakfast', timeInterval: '6am - 10.59am', icon: 'morning'},
  {id: 3, name: 'Lunch', timeInterval: '11am - 1.59pm', icon: 'midDay'},
  {id: 4, name: 'Tea time', timeInterval: '2pm - 5.59pm', icon: 'afternoon'},
  {id: 5, name: 'Dinner', timeInterval: '6pm - 8.59pm', icon: 'evening'},
  {id: 6, name: 'Supper', timeInterval: '9pm - 11.59pm', icon: 'night'},
];

const BREAKFAST = 2;
const LUNCH = 3;
const DINNER = 5;
/** From this hour on, the sandbox's first day begins with breakfast and lunch eaten. */
const EATEN_BY = 10;
/** People with a history eat by turns. */
const turns: Record<number, string[][]> = {
  [BREAKFAST]: [['Kaya toast with butter', 'Kopi'], ['Oat porridge'], ['Roti prata', 'Teh tarik']],
  [LUNCH]: [['Chicken rice'], ['Yong tau foo soup', 'Papaya'], ['Laksa'], ['Sliced fish soup with rice']],
  [DINNER]: [['Grilled salmon', 'Garden salad'], ['Mee goreng'], ['Fishball noodle soup'], ['Thosai'], []],
};

const bookOf = perPerson(world => ({
  written: new Map<string, Eaten[]>(),
  nextId: 1,
  /** The day on which the sandbox starts, by the phone's calendar. */
  start: dayOf(world.now()),
  /** The newest day that the phone has asked for. */
  newest: '',
  /** So many days the phone's calendar is ahead of Singapore's: -1, 0 or 1. */
  ahead: 0,
}));

const daysBetween = (from: string, to: string) => Math.round((midnight(to) - midnight(from)) / DAY_MS);

/** The diary opens with the phone's own day, which may be a neighbour of Singapore's. */
function noteDayOfPhone(owner: Owner, day: string): void {
  const book = bookOf(owner);
  const ahead = daysBetween(dayOf(owner.world.now()), day);
  if (day < book.newest || Math.abs(ahead) > 1) return;
  if (!book.newest) book.start = daysAfter(book.start, ahead);
  Object.assign(book, {newest: day, ahead});
}

/** Well above the ids of what is saved, and the same meals whenever the sandbox starts. */
const TURN_OF_START = 60_000;

function usualDay(turn: number, bandIds: number[]): Eaten[] {
  return bandIds.flatMap(bandId => {
    const meals = turns[bandId] ?? [];
    return (meals[turn % meals.length] ?? []).map((name, place) => {
      const {id: foodId, units} = foodNamed(name);
      return {
        // The same whenever it is asked for.
        id: turn * 100 + bandId * 10 + place,
        bandId,
        foodId,
        unitId: units[0]?.id,
        quantity: units[0]?.defaultValue ?? 1,
      };
    });
  });
}

export function eatenOn(owner: Owner, day: string): Eaten[] {
  const {written, start} = bookOf(owner);
  const known = written.get(day);
  if (known) return known;
  if (!owner.person.hasHistory || day > start || day < daysAfter(start, -DAYS_OF_HISTORY)) return [];
  const {startedAt} = owner.world;
  const isYoung = startedAt < midnight(dayOf(startedAt)) + EATEN_BY * HOUR_MS;
  const eatenAtStart = isYoung ? [] : [BREAKFAST, LUNCH];
  const bandIds = day === start ? eatenAtStart : [BREAKFAST, LUNCH, DINNER];
  return usualDay(TURN_OF_START + daysBetween(start, day), bandIds);
}

function loggedMeal({id, foodId, unitId, quantity}: Eaten): LoggedMeal {
  const food = foodOf(foodId)!;
  const unit = food.units.find(({id: known}) => known === unitId) ?? food.units[0]!;
  return {
    id,
    foodId,
    name: food.name,
    energy: food.baseEnergy * unit.multiplicationFactor,
    quantity,
    unitName: unit.name,
    unitDefaultServing: unit.defaultValue,
  };
}

const energyOf = (meals: LoggedMeal[]) =>
  meals.reduce(
    (sum, {energy, quantity, unitDefaultServing}) => sum + (energy * quantity) / unitDefaultServing,
    0,
  );

export function mealsOn(owner: Owner, date: string): DailyMealSummary {
  const eaten = eatenOn(owner, date);
  const mealBands: MealBand[] = bands.map(band => {
    const meals = eaten.filter(({bandId}) => bandId === band.id).map(loggedMeal);
    return {...band, meals, totalEnergy: energyOf(meals)};
  });
  return {date, mealBands, totalEnergy: mealBands.reduce((sum, {totalEnergy}) => sum + totalEnergy, 0)};
}

/** Of the day that it is on the phone. */
export const todaysMeals = (owner: Owner): DailyMealSummary =>
  mealsOn(owner, daysAfter(dayOf(owner.world.now()), bookOf(owner).ahead));

export function mealsBetween(owner: Owner, from: string, to: string): DailyMealSummary[] {
  noteDayOfPhone(owner, to);
  const days: DailyMealSummary[] = [];
  for (let day = from; day <= to; day = daysAfter(day, 1)) days.push(mealsOn(owner, day));
  return days;
}

/** A phone in another time zone may still have the day before Singapore's yesterday. */
export const isTooLate = ({world}: Owner, {date}: MealLogEntry): boolean =>
  date < daysAfter(dayOf(world.now()), -2);

/** The list replaces the meal that it belongs to, or is added to it. */
export function eat(owner: Owner, entries: MealLogEntry[], {replaces}: {replaces: boolean}): void {
  const [first] = entries;
  if (!first) return;
  const book = bookOf(owner);
  const before = eatenOn(owner, first.date);
  const next = entries.map(({id, foodId, foodUnitId, quantity, mealBandId}): Eaten => {
    const saved = before.find(eaten => eaten.id === id);
    return {
      id: saved?.id ?? book.nextId++,
      bandId: mealBandId,
      foodId,
      unitId: foodUnitId ?? saved?.unitId,
      quantity,
    };
  });
  const kept = replaces ? before.filter(({bandId}) => bandId !== first.mealBandId) : before;
  book.written.set(first.date, [...kept, ...next]);
}
