import type {AreaSlots} from '../core/areaSlots';

export const trackerSlots: AreaSlots = {};
