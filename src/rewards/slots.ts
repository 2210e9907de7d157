import type {AreaSlots} from '../core/areaSlots';

export const rewardsSlots: AreaSlots = {};
