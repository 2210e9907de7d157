import type {HomeSection} from './homeSection';

/** The day's progress. */
export const activitiesSections: HomeSection[] = [];
