import type {AreaSlots} from '../core/areaSlots';

export const meallogSlots: AreaSlots = {};
