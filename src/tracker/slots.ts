import type {AreaSlots} from '../core/areaSlots';

export const trackerSlots: AreaSlots = {
  tabSheets: () =>
    import('./softPaired/ChangeToNewFitnessTrackerModalHandler').then(
      m => m.ChangeToNewFitnessTrackerModalHandler,
    ),
};
