import type {AreaSlots} from '../core/areaSlots';

export const homeSlots: AreaSlots = {};
