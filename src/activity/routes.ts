import type {ScreenTable} from '../core/screenProps';

export const activityRoutes: ScreenTable = {};
