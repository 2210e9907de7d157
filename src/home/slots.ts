/*
 * Offers home's bottom sheets, imported when tabSheets is called.
 */
import type {AreaSlots} from '../core/areaSlots';

export const homeSlots: AreaSlots = {
  tabSheets: () => import('./modals/BottomModalHandler').then(m => m.BottomModalHandler),
};
