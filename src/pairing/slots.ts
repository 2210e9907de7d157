import type {AreaSlots} from '../core/areaSlots';

export const pairingSlots: AreaSlots = {};
