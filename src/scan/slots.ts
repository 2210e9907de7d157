/*
 * Exports the slot table of this area, which has no entries.
 */
import type {AreaSlots} from '../core/areaSlots';

export const scanSlots: AreaSlots = {};
