/*
 * Gathers the English message tables into one object, keyed by namespace. `createI18n` receives it
 * at start, so these texts are in memory before any other language is fetched and serve as the
 * fallback for all of them. The types in `textKeys` are derived from it as well: a key or
 * namespace added here becomes one that code may name, and removing one makes look-ups that spell
 * it out fail to compile.
 */
import common from './en/common.json';
import challengeManagement from './en/challenge-management.json';
import dashboardManagement from './en/dashboard-management.json';
import eventManagement from './en/event-management.json';
import userManagement from './en/user-management.json';
import trackerManagement from './en/tracker-management.json';
import zcTransactionHistory from './en/zc-transaction-history.json';
import walletManagement from './en/wallet-management.json';
import mealLog from './en/meal-log.json';
import recommendationManagement from './en/recommendation-management.json';
import activityHistory from './en/activity-history.json';
import scanQrDataManagement from './en/scan-qr-data-management.json';
import partnerManagement from './en/partner-management.json';
import surveyManagement from './en/survey-management.json';
import seriesManagement from './en/series-management.json';
import workoutManagement from './en/workout_management.json';
import activityChallengeDashboard from './en/activity-challenge-dashboard.json';
import gameOfChanceManagement from './en/game-of-chance-management.json';

/**
 * Each name must match the constant in `namespaces` and the JSON file's own name, from which the
 * message test builds its path.
 */
export const en = {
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
  'series-management': seriesManagement,
  workout_management: workoutManagement,
  'activity-challenge-dashboard': activityChallengeDashboard,
  'game-of-chance-management': gameOfChanceManagement,
};
