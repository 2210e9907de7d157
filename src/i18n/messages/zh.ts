/*
 * Gathers the Chinese message tables by namespace, imported by `AllResources` when Chinese is
 * first applied. If that import fails, nothing is added and the next attempt to apply Chinese
 * starts it again.
 */
import common from './zh/common.json';
import challengeManagement from './zh/challenge-management.json';
import dashboardManagement from './zh/dashboard-management.json';
import eventManagement from './zh/event-management.json';
import userManagement from './zh/user-management.json';
import trackerManagement from './zh/tracker-management.json';
import zcTransactionHistory from './zh/zc-transaction-history.json';
import walletManagement from './zh/wallet-management.json';
import mealLog from './zh/meal-log.json';
import recommendationManagement from './zh/recommendation-management.json';
import activityHistory from './zh/activity-history.json';
import scanQrDataManagement from './zh/scan-qr-data-management.json';
import partnerManagement from './zh/partner-management.json';
import surveyManagement from './zh/survey-management.json';
import activityChallengeDashboard from './zh/activity-challenge-dashboard.json';

/**
 * A count never leads to a "_plural" row in Chinese; the bare row has to suit 0, 1 and 2 alike.
 * The "_plural" rows must be there all the same, since the message test demands every English key
 * of a table.
 */
export const zh = {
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
