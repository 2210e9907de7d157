/*
 * Places the user's events in home's list, fed from the record's schedule and health declaration
 * status.
 */
import React from 'react';
import {MyEventsSection} from '../myEvents/MyEventsSection';
import type {HomeSection} from './homeSection';

/** The user's booked events, and what else would suit them. */
export const scheduleSections: HomeSection[] = [
  {
    id: 'my-events-section',
    // A schedule already at hand, even a stored one, stays visible during a page load; only this
    // section's retry hides it.
    draw: ({home, fetch, isReloading, retry, screenName}) => (
      <MyEventsSection
        schedule={home.dashboardScheduleData}
        userGAQStatus={home.userGAQHealthDeclaration?.data?.status}
        isLoading={isReloading || (fetch.isLoading && !home.dashboardScheduleData)}
        retry={retry}
        screenName={screenName}
      />
    ),
  },
];
