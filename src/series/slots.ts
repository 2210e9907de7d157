import type {AreaSlots} from '../core/areaSlots';

export const seriesSlots: AreaSlots = {};
