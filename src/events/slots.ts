/*
 * Holds the slots of the events area, which starts empty.
 */
import type {AreaSlots} from '../core/areaSlots';

export const eventsSlots: AreaSlots = {};
