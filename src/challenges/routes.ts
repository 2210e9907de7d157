import type {ScreenTable} from '../core/screenProps';

export const challengesRoutes: ScreenTable = {};
