import React from 'react';
import {ActivityWidget} from '../activities/ActivityWidget';
import type {HomeSection} from './homeSection';

/** The day's progress. */
export const activitiesSections: HomeSection[] = [
  {
    id: 'activities-section',
    draw: ({home, fetch, screenName}) => (
      <ActivityWidget
        fetch={fetch}
        trackerInfo={home.trackerInfo}
        activityInfo={home.dashboardActivityData}
        mealLog={home.mealLog}
        pendingUserConsent={home.pendingUserConsent}
        integratedDashboardConfiguration={home.integratedDashboardConfiguration}
        screenName={screenName}
      />
    ),
  },
];
