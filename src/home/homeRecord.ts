import {isDeepEqual} from '../core/equality';
import type {DashboardData} from './dashboardData';

/** The dashboard record by the names that home's sections know. */
export const homeRecordOf = (record: DashboardData | null) => ({
  zestCoins: record?.zestCoins?.data,
  rewardsCount: record?.activeRewardsCount?.data,
  dashboardActivityData: record?.activityInfo,
  trackerInfo: record?.trackerInfo,
  mealLog: record?.mealLog,
  integratedDashboardConfiguration: record?.integratedDashboardConfiguration,
  dashboardChallengeRegistrations: record?.challengeRegistrations,
  dashboardSeriesRegistrations: record?.seriesRegistrations,
  dashboardScheduleData: record?.registeredSessions,
  userGAQHealthDeclaration: record?.userGAQDeclaration,
  notificationData: record?.notificationData,
  dashboardAnnouncementData: record?.announcements,
  dashboardRecommendedProgrammesData: record?.recommendedProgrammes,
  pendingUserConsent: record?.afterLaunchJobs?.filter(
    ({type, meta}) => type === 'USER_CONSENT' && meta.schemaVersion === 'v2',
  ),
});

export type HomeRecord = ReturnType<typeof homeRecordOf>;

/** The new record with every part of the old one that says the same, so that only changes are drawn. */
export function keepEqualParts(old: HomeRecord, fresh: HomeRecord): HomeRecord {
  const parts = Object.entries(fresh).map(([name, part]) => {
    const known = old[name as keyof HomeRecord];
    return [name, isDeepEqual(known, part) ? known : part];
  });
  return Object.fromEntries(parts) as HomeRecord;
}
