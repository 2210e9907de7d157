/**
 * Names the message tables for look-ups and lists those that the localisation instance declares at
 * start. "common" is both the default and the fallback namespace: it answers when no namespace is
 * named, and after the named ones. The strings must equal the keys of the objects in `messages`,
 * or a look-up misses its table.
 */
export const COMMON = 'common';
export const CHALLENGE_MANAGEMENT = 'challenge-management';
export const DASHBOARD_MANAGEMENT = 'dashboard-management';
export const EVENT_MANAGEMENT = 'event-management';
export const USER_MANAGEMENT = 'user-management';
export const TRACKER_MANAGEMENT = 'tracker-management';
export const ZC_TRANSACTION_HISTORY = 'zc-transaction-history';
export const WALLET_MANAGEMENT = 'wallet-management';
export const MEAL_LOG = 'meal-log';
export const RECOMMENDATION_MANAGEMENT = 'recommendation-management';
export const ACTIVITY_HISTORY = 'activity-history';
export const SCAN_QR_DATA_MANAGEMENT = 'scan-qr-data-management';
export const PARTNER_MANAGEMENT = 'partner-management';
export const SURVEY_MANAGEMENT = 'survey-management';
/**
 * Declared below although only English has this table, so its texts are English in every language.
 */
export const SERIES_MANAGEMENT = 'series-management';
export const WORKOUT_MANAGEMENT = 'workout_management'; // an underscore, unlike all others
export const ACTIVITY_CHALLENGE_DASHBOARD = 'activity-challenge-dashboard';
export const GAME_OF_CHANCE_MANAGEMENT = 'game-of-chance-management';

/** Workouts and the game of chance are not declared: each look-up of theirs names its namespace. */
export const NAMESPACES = [
  COMMON,
  USER_MANAGEMENT,
  CHALLENGE_MANAGEMENT,
  DASHBOARD_MANAGEMENT,
  EVENT_MANAGEMENT,
  TRACKER_MANAGEMENT,
  ZC_TRANSACTION_HISTORY,
  ACTIVITY_HISTORY,
  ACTIVITY_CHALLENGE_DASHBOARD,
  MEAL_LOG,
  WALLET_MANAGEMENT,
  SCAN_QR_DATA_MANAGEMENT,
  PARTNER_MANAGEMENT,
  RECOMMENDATION_MANAGEMENT,
  SURVEY_MANAGEMENT,
  SERIES_MANAGEMENT,
] as const;

/**
 * Keys of texts, not namespaces. Without a type annotation each keeps its literal type, so
 * `Translate` can check it against the tables.
 */
export const GLOBAL_CTA_NEXT = 'Global-CTA-Next';
export const GLOBAL_CTA_GOTOHOME = 'Global-CTA-GoToHome';
export const TNC_SCROLL_DOWN_DESCRIPTION = 'TNC-ScrollDown-Description';
