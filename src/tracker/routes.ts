import type {ScreenTable} from '../core/screenProps';

export const trackerRoutes: ScreenTable = {};
