import {appToday, phoneToday} from '../core/dates';
import {DashboardDataStatus, type DashboardData} from './dashboardData';

/** Home speaks of steps and of meals. For people abroad, their days begin at different times. */
export const homeDay = (): string => `${appToday()} ${phoneToday()}`;

/** The back end's record, with the app's own notes about it. */
export interface NotedDashboard extends DashboardData {
  /** Which day it speaks of, as `homeDay` names it. */
  day?: string;
  /** The phone has kept it since an earlier start. */
  isStored?: boolean;
}

const noActivityYet: DashboardData['activityInfo'] = {
  status: DashboardDataStatus.OK,
  data: {step: {steps: 0}, mvpa: {mins: 0}, sleep: {hours: 0}},
};

/** Nothing has been counted on a new day before the back end says so. */
function onNewDay({activityInfo, mealLog, ...others}: NotedDashboard): NotedDashboard {
  return {
    ...others,
    activityInfo: activityInfo && noActivityYet,
    mealLog: mealLog?.data && {...mealLog, data: {...mealLog.data, totalEnergy: 0, mealsLogged: 0}},
  };
}

/** The dashboard record by the names that home's sections know. */
export function homeRecordOf(known: NotedDashboard | null, day: string) {
  const record = known && known.day !== day ? onNewDay(known) : known;
  return {
    /** The back end has said it since this start. */
    isFresh: !!record && !record.isStored,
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
  };
}

export type HomeRecord = ReturnType<typeof homeRecordOf>;
