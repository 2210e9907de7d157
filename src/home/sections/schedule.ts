import type {HomeSection} from './homeSection';

/** The user's booked events. */
export const scheduleSections: HomeSection[] = [];
