import {activitiesSections} from './activities';
import type {HomeSection} from './homeSection';
import {announcementsSection, notificationSection, quicklinksSection} from './news';
import {programmesSections} from './programmes';
import {scheduleSections} from './schedule';

/** From the top down. */
export const homeSections: readonly HomeSection[] = [
  notificationSection,
  announcementsSection,
  ...activitiesSections,
  quicklinksSection,
  ...programmesSections,
  ...scheduleSections,
];
