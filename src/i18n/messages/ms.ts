/*
 * Gathers the Malay message tables by namespace, loaded through `AllResources` when Malay is first
 * applied. `fetchTexts` then adds each entry to the localisation instance under its name here.
 */
import common from './ms/common.json';
import challengeManagement from './ms/challenge-management.json';
import dashboardManagement from './ms/dashboard-management.json';
import eventManagement from './ms/event-management.json';
import userManagement from './ms/user-management.json';
import trackerManagement from './ms/tracker-management.json';
import zcTransactionHistory from './ms/zc-transaction-history.json';
import walletManagement from './ms/wallet-management.json';
import mealLog from './ms/meal-log.json';
import recommendationManagement from './ms/recommendation-management.json';
import activityHistory from './ms/activity-history.json';
import scanQrDataManagement from './ms/scan-qr-data-management.json';
import partnerManagement from './ms/partner-management.json';
import surveyManagement from './ms/survey-management.json';
import activityChallengeDashboard from './ms/activity-challenge-dashboard.json';

/**
 * Series, workouts and the game of chance have no Malay table, so their texts appear in English.
 * `common` has to be among the entries: its presence is how `fetchTexts` knows that Malay has
 * already been fetched.
 */
export const ms = {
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
