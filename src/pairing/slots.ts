import type {AreaSlots} from '../core/areaSlots';

export const pairingSlots: AreaSlots = {
  background: () => import('./oauth/FitbitReturn').then(m => m.FitbitReturn),
};
