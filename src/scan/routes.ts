import type {ScreenTable} from '../core/screenProps';

export const scanRoutes: ScreenTable = {};
