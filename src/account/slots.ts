/*
 * Hands over an empty set of slots for this area.
 */
import type {AreaSlots} from '../core/areaSlots';

export const accountSlots: AreaSlots = {};
