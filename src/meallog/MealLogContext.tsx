import React, {createContext, useContext, useMemo, useReducer, type Dispatch, type ReactNode} from 'react';
import {initialMealLogState, mealLogReducer, type MealLogAction, type MealLogState} from './mealLogState';

interface MealLog {
  mealLogState: MealLogState;
  dispatch: Dispatch<MealLogAction>;
}

export const MealLogContext = createContext({} as MealLog);
export const useMealLog = () => useContext(MealLogContext);

/** Stands around the navigation: the photo pages put food on the plate of the page below them. */
export function MealLogProvider({children}: {children: ReactNode}) {
  const [mealLogState, dispatch] = useReducer(mealLogReducer, initialMealLogState);
  const mealLog = useMemo(() => ({mealLogState, dispatch}), [mealLogState]);
  return <MealLogContext.Provider value={mealLog}>{children}</MealLogContext.Provider>;
}
