import type {ScreenTable} from '../core/screenProps';

export const seriesRoutes: ScreenTable = {};
