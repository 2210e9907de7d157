import type {ScreenTable} from '../app/core/screenProps';

export const challengesRoutes: ScreenTable = {};
