import type {ScreenTable} from '../core/screenProps';

export const meallogRoutes: ScreenTable = {};
