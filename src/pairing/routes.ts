import type {ScreenTable} from '../core/screenProps';

export const pairingRoutes: ScreenTable = {};
