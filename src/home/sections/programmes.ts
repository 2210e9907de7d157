import type {HomeSection} from './homeSection';

/** What the user has joined, and what might be next. */
export const programmesSections: HomeSection[] = [];
