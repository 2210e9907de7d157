import {runSequentialJobs} from './consentJobs';

/** For home, whose sheets these are. */
export const useJobSchedulerEffect = () => runSequentialJobs;
