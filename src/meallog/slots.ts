import type {AreaSlots} from '../core/areaSlots';
import {MealLogProvider} from './MealLogContext';

export const meallogSlots: AreaSlots = {Provider: MealLogProvider};
