import type {AreaSlots} from '../core/areaSlots';

export const challengesSlots: AreaSlots = {};
