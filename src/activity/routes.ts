import type {ScreenTable} from '../app/core/screenProps';

export const activityRoutes: ScreenTable = {};
