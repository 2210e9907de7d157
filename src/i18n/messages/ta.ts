/*
 * Gathers the Tamil message tables by namespace, for `AllResources` to import when Tamil is first
 * applied. Until then none of them is in the localisation instance.
 */
import common from './ta/common.json';
import challengeManagement from './ta/challenge-management.json';
import dashboardManagement from './ta/dashboard-management.json';
import eventManagement from './ta/event-management.json';
import userManagement from './ta/user-management.json';
import trackerManagement from './ta/tracker-management.json';
import zcTransactionHistory from './ta/zc-transaction-history.json';
import walletManagement from './ta/wallet-management.json';
import mealLog from './ta/meal-log.json';
import recommendationManagement from './ta/recommendation-management.json';
import activityHistory from './ta/activity-history.json';
import scanQrDataManagement from './ta/scan-qr-data-management.json';
import partnerManagement from './ta/partner-management.json';
import surveyManagement from './ta/survey-management.json';
import activityChallengeDashboard from './ta/activity-challenge-dashboard.json';

/**
 * The names must equal those of the English tables, as look-ups use one namespace for all
 * languages. Tamil chooses its plurals by count as English does: 1 takes the bare row, 0 or 2 the
 * "_plural" row, so both rows need a fitting text.
 */
export const ta = {
  common,
  'challenge-management': challengeManagement,
  'dashboard-management': dashboardManagement,
  'event-management': eventManagement,
  'user-management': userManagement,
  'tracker-management': trackerManagement,
  'zc-transaction-history': zcTransactionHistory,
  'wallet-management': walletManagement,
  'meal-log': mealLog,
  'recommendation-management': recommendationManagement,
  'activity-history': activityHistory,
  'scan-qr-data-management': scanQrDataManagement,
  'partner-management': partnerManagement,
  'survey-management': surveyManagement,
  'activity-challenge-dashboard': activityChallengeDashboard,
};
