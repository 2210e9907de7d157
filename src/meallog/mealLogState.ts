// The plate: what the user is putting together for one meal, before it is saved in one go.
import type {FoodUnit} from './foodApi';

export interface MealLogItem {
  /** Of what has been saved before, the saved one's; else one made here. */
  id: number | string;
  /** The food's. */
  mealId: number;
  name: string;
  units: FoodUnit[];
  /** kcal, still to be multiplied by a unit's factor. */
  baseEnergy: number;
  /** kcal of `defaultServing` servings in the present unit. */
  defaultEnergy: number;
  defaultServing: number;
  /** The present unit's name. */
  portion: string;
  serving: number;
  /** Empty where the back end no longer knows the food. */
  category: string;
  isSaved: boolean;
  /** Of the photo that led to the food. */
  foodRecognitionDetailsId?: string;
}

export interface MealLogState {
  /** The newest first. */
  mealLogs: MealLogItem[];
}

export const initialMealLogState: MealLogState = {mealLogs: []};

export enum MEAL_LOG_ACTION {
  ADD_MEAL_LOG_ITEM = 0,
  REMOVE_MEAL_LOG_ITEM = 1,
  EDIT_MEAL_LOG_ITEM = 2,
  RESET_MEAL_LOG_ITEMS = 3,
}

export type MealLogAction =
  | {type: MEAL_LOG_ACTION.ADD_MEAL_LOG_ITEM | MEAL_LOG_ACTION.EDIT_MEAL_LOG_ITEM; payload: MealLogItem}
  | {type: MEAL_LOG_ACTION.REMOVE_MEAL_LOG_ITEM; payload: MealLogItem['id']}
  | {type: MEAL_LOG_ACTION.RESET_MEAL_LOG_ITEMS};

export const addMealLogItem = (payload: MealLogItem): MealLogAction => ({
  type: MEAL_LOG_ACTION.ADD_MEAL_LOG_ITEM,
  payload,
});
export const removeMealLogItem = (payload: MealLogItem['id']): MealLogAction => ({
  type: MEAL_LOG_ACTION.REMOVE_MEAL_LOG_ITEM,
  payload,
});
export const editMealLogItem = (payload: MealLogItem): MealLogAction => ({
  type: MEAL_LOG_ACTION.EDIT_MEAL_LOG_ITEM,
  payload,
});
export const resetMealLogItems = (): MealLogAction => ({type: MEAL_LOG_ACTION.RESET_MEAL_LOG_ITEMS});

export function mealLogReducer(state: MealLogState, action: MealLogAction): MealLogState {
  const {mealLogs} = state;
  switch (action.type) {
    case MEAL_LOG_ACTION.ADD_MEAL_LOG_ITEM:
      return {mealLogs: [action.payload, ...mealLogs]};
    case MEAL_LOG_ACTION.REMOVE_MEAL_LOG_ITEM:
      return {mealLogs: mealLogs.filter(({id}) => id !== action.payload)};
    case MEAL_LOG_ACTION.EDIT_MEAL_LOG_ITEM:
      return {mealLogs: mealLogs.map(item => (item.id === action.payload.id ? action.payload : item))};
    case MEAL_LOG_ACTION.RESET_MEAL_LOG_ITEMS:
      return initialMealLogState;
    default:
      return state;
  }
}
