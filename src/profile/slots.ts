/*
 * Fills the background slot with `CalendarRefresh`, imported when the slot's function is called.
 */
import type {AreaSlots} from '../core/areaSlots';

export const profileSlots: AreaSlots = {
  background: () => import('./calendar/CalendarRefresh').then(m => m.CalendarRefresh),
};
