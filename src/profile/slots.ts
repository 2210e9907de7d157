import type {AreaSlots} from '../core/areaSlots';

export const profileSlots: AreaSlots = {};
