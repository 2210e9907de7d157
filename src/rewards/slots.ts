/*
 * Loads the modal handler for tabSheets only when it is called.
 */
import type {AreaSlots} from '../core/areaSlots';

export const rewardsSlots: AreaSlots = {
  tabSheets: () =>
    import('./capExceeded/RewardCapExceededModalHandler').then(m => m.RewardCapExceededModalHandler),
};
