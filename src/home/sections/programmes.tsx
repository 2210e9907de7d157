/*
 * Lists two programme sections, the joined ones before the recommended ones, each fed from its own
 * parts of the record.
 */
import React from 'react';
import {JustForYouSection} from '../programmes/JustForYouSection';
import {MyProgrammesSection} from '../programmes/MyProgrammesSection';
import type {HomeSection} from './homeSection';

/** What the user has joined, and what might be next. */
export const programmesSections: HomeSection[] = [
  {
    id: 'my-programmes-section',
    // Both lists come with the page's request, so this retry loads the whole record while the
    // loader shows here alone.
    draw: ({home, isReloading, retry, screenName}) => (
      <MyProgrammesSection
        challenges={home.dashboardChallengeRegistrations}
        series={home.dashboardSeriesRegistrations}
        isReloading={isReloading}
        retry={retry}
        screenName={screenName}
      />
    ),
  },
  {
    id: 'just-for-you-section',
    draw: ({home, screenName}) => (
      <JustForYouSection items={home.dashboardRecommendedProgrammesData?.data} screenName={screenName} />
    ),
  },
];
