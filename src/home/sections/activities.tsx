/*
 * Places the activity widget in home's list and feeds it from the record, the page's request and
 * the section's own loader.
 */
import React from 'react';
import {appToday} from '../../core/dates';
import {ActivityWidget} from '../activities/ActivityWidget';
import type {HomeSection} from './homeSection';

/** The day's progress. */
export const activitiesSections: HomeSection[] = [
  {
    id: 'activities-section',
    // A load counts as the first only while retryCount is 0. The date is taken anew at each draw,
    // so a new day arrives with the next one.
    draw: ({home, fetch, isReloading, retry, screenName}) => (
      <ActivityWidget
        today={appToday()}
        isFirstLoad={fetch.isLoading && fetch.retryCount === 0}
        // After the error page, too, the day's values are asked for anew.
        isRefreshing={fetch.isRefreshing || fetch.isError}
        isReloading={isReloading}
        isFresh={home.isFresh}
        retry={retry}
        trackerInfo={home.trackerInfo}
        activityInfo={home.dashboardActivityData}
        mealLog={home.mealLog}
        afterLaunchJobs={home.afterLaunchJobs}
        integratedDashboardConfiguration={home.integratedDashboardConfiguration}
        screenName={screenName}
      />
    ),
  },
];
