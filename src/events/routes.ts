import type {ScreenTable} from '../core/screenProps';

export const eventsRoutes: ScreenTable = {};
