import type {AreaSlots} from '../core/areaSlots';

export const activitySlots: AreaSlots = {};
