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
  afterLaunchJobs: record?.afterLaunchJobs,
});

export type HomeRecord = ReturnType<typeof homeRecordOf>;
