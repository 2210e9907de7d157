import type {AreaSlots} from '../core/areaSlots';

export const challengesSlots: AreaSlots = {
  linkJobs: {'user-consent-job': () => import('./consentJobs/consentLinkJob').then(m => m.runJob)},
};
