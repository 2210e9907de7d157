// Every call of the food diary, and what travels with it.
import {itemsWith, needItems, needRecord} from '../api/answers';
import type {Attempt} from '../api/changes';
import {AuthorizedHttpClient, client, harmlessly, quietly} from '../api/httpClient';
import {dayjs, ISO_DATE, type Dayjs} from '../core/dates';
import type {Category} from './category';

export interface FoodUnit {
  id: number;
  name: string;
  /** What the food's base energy is multiplied by. */
  multiplicationFactor: number;
  /** Servings. */
  defaultValue: number;
}

export interface FoodDetails {
  id: number;
  name: string;
  /** kcal. */
  baseEnergy: number;
  category: Category;
  units: FoodUnit[];
}

/** What a search result and a favourite have in common: a food in the amount that is usually eaten. */
export interface UsualServing {
  /** kcal of the default servings. */
  energy: number | null;
  defaultNoOfServing: number;
  /** The default unit's name. */
  portion: string;
}

export interface FoodSearchResult extends UsualServing {
  /** The food's. */
  id: number;
  /** The words that match stand between "<b>" and "</b>". */
  displayName: string;
}

export interface FavouriteMeal extends UsualServing {
  /** The favourite's own. */
  id: number;
  foodId: number;
  name: string;
  category: Category;
}

export interface FoodRecognitionResult {
  foodResults: FoodSearchResult[];
  foodRecognitionDetailsId: string;
}

/** What was saved of one food. */
export interface LoggedMeal {
  id: number;
  foodId: number;
  name: string;
  /** kcal of `unitDefaultServing` servings. */
  energy: number;
  /** Servings. */
  quantity: number;
  unitName: string;
  unitDefaultServing: number;
}

export interface MealBand {
  id: number;
  name: string;
  /** The band's hours, as they are shown. */
  timeInterval: string;
  /** The key of its picture. */
  icon: string;
  totalEnergy: number;
  meals: LoggedMeal[];
}

export interface DailyMealSummary {
  /** "2026-12-23". */
  date: string;
  /** kcal. */
  totalEnergy: number;
  mealBands: MealBand[];
}

export interface MealLogEntry {
  /** Of what has been saved before. */
  id?: number | string;
  foodId: number;
  date: string;
  quantity: number;
  /** Without it, what has been saved before keeps its unit. */
  foodUnitId?: number;
  mealBandId: number;
  foodRecognitionDetailsId?: string;
}

const isoDay = (day: string | Dayjs) => dayjs(day).format(ISO_DATE);

const withSoundUnits = (food: FoodDetails): FoodDetails => ({
  ...food,
  units: itemsWith(food.units, 'id', 'name'),
});
const withSoundBands = (day: DailyMealSummary): DailyMealSummary => ({
  ...day,
  mealBands: itemsWith(day.mealBands, 'id', 'name').map(band => ({
    ...band,
    meals: itemsWith(band.meals, 'id', 'foodId', 'name'),
  })),
});

export const foodApi = {
  searchMeals: (searchText: string) =>
    client().get<FoodSearchResult[]>('/food', {searchText}).then(needItems('id', 'displayName')),

  fetchFoodDetailsById: async (id: number) => {
    const {data} = await client().get<FoodDetails>(`/food/${id}?origin=Tavr`).then(needRecord('id', 'name'));
    return {data: withSoundUnits(data)};
  },
  fetchFoodDetails: async (ids: number[]) => {
    const {data} = await client()
      .get<FoodDetails[]>(`/food/details?ids=${ids.join(',')}`)
      .then(needItems('id'));
    return {data: data.map(withSoundUnits)};
  },

  retrieveFavoriteMeal: () =>
    client()
      .get<FavouriteMeal[]>('/food/favorite')
      .then(needItems('id', 'foodId', 'name')),
  saveMealAsFavorite: (foodId: number) =>
    harmlessly().post<FavouriteMeal>('/food/favorite', {foodId, origin: 'Tavr'}).then(needRecord('id')),
  unFavoriteMeal: async (id: number) => {
    await harmlessly().delete(`/food/favorite/${id}`);
    return {data: id};
  },

  getDashboardSummary: (date: string) => client().get(`/food/dashboard?date=${date}`),
  /** Both days are included. */
  getDashboardSummaryForDateRange: async ({from, to}: {from: string | Dayjs; to: string | Dayjs}) => {
    const {data} = await client()
      .get<DailyMealSummary[]>(`/food/dashboard/summary?from=${isoDay(from)}&to=${isoDay(to)}`)
      .then(needItems('date'));
    return {data: data.map(withSoundBands)};
  },

  /** The body is the bare list. */
  saveMealLogs: (entries: MealLogEntry[], attempt: Attempt) =>
    new AuthorizedHttpClient(attempt).post('/food/logs', entries),

  recognizeFood: async (photo: {base64Image: string; imageMime: string}) => {
    const {data} = await quietly()
      .post<FoodRecognitionResult>('/food/recognition', {...photo})
      .then(needRecord());
    return {data: {...data, foodResults: itemsWith(data.foodResults, 'id', 'displayName')}};
  },
};
