// The one record that feeds every section of the home page, as the back end sends it.
import type {AfterLaunchJob} from '../challenges/consentJobs/consentJobs';
import type {ProgrammeItem, RecommendationItem} from '../challenges/programmes/programme';
import type {AppointmentBookingToggles} from '../core/appState';
import type {RewardsCategorySummary} from '../core/sharedTypes';
import type {EventSessionSummary} from '../api/myScheduleApi';
import type {HealthDeclarationStatus} from '../api/userService';
import type {ActiveTracker} from '../tracker/activeTracker';
import type {InfoType} from '../ui/cards/CardWrapper';

export enum DashboardDataStatus {
  OK = 'ok',
  /** The section carries no usable data; the others are as good as ever. */
  ERROR = 'error',
}

export interface DashboardSection<Data> {
  status: DashboardDataStatus;
  data?: Data;
}

export interface DashboardNotificationItem {
  type: `${InfoType}`;
  title: string;
  description: string;
}

export interface DashboardAnnouncementItem {
  announcementId: string;
  header: string;
  body: string;
  imageUrl: string;
  bgColor: string;
  metadata?: {
    /** "IN_APP_NAVIGATION" makes `ctaLink` a route name, anything else a web address. */
    type?: string;
    ctaText?: string;
    ctaLink?: string;
    navigationParams?: Record<string, unknown>;
  };
}

export interface DailyActivity {
  step: {steps: number};
  mvpa: {mins: number};
  sleep: {hours: number};
}

export interface MealLogSummary {
  showMealLog: boolean;
  /** Calories. */
  totalEnergy: number;
  mealsLogged: number;
}

interface MetricConfiguration {
  visible: boolean;
  target: number;
}

export interface IntegratedDashboardConfiguration {
  isUserFit: boolean;
  activityDashboardEnabled: boolean;
  metrics: Partial<Record<'step' | 'mvpa' | 'sleep' | 'mealLog', MetricConfiguration>>;
}

export interface SessionToRate {
  id: string;
  eventId: string;
  sessionId: string;
  eventName: string;
  startTime: string;
  dateLabel: string;
  /** The session has a survey of its own in place of the stars. */
  surveyUrl?: string;
}

/** Any section may be missing. */
export interface DashboardData {
  zestCoins?: DashboardSection<number | null>;
  activeRewardsCount?: DashboardSection<number | null>;
  unreadMessagesCount?: DashboardSection<number | null>;
  activityInfo?: DashboardSection<DailyActivity>;
  mealLog?: DashboardSection<MealLogSummary>;
  challengeRegistrations?: DashboardSection<ProgrammeItem[]>;
  seriesRegistrations?: DashboardSection<ProgrammeItem[]>;
  registeredSessions?: DashboardSection<EventSessionSummary[]>;
  userGAQDeclaration?: DashboardSection<HealthDeclarationStatus>;
  notificationData?: {data?: DashboardNotificationItem[]};
  announcements?: {data?: DashboardAnnouncementItem[]};
  recommendedProgrammes?: {data?: RecommendationItem[]};
  rewardsCategoriesSummary?: {data?: RewardsCategorySummary[]};
  /** Missing when nothing counts the user's steps yet. */
  trackerInfo?: ActiveTracker;
  /** A newly issued tracker that waits to replace the present one. */
  softPairedTracker?: ActiveTracker;
  integratedDashboardConfiguration?: IntegratedDashboardConfiguration;
  sessionToRate?: SessionToRate;
  afterLaunchJobs?: AfterLaunchJob[];
  appointmentBookingTogglesConfiguration?: AppointmentBookingToggles;
  userAge?: number;
  /** The server's own marker, sent back with the next request. */
  autoEnrollChallenge?: {lastAttempt?: string};
  hasValidOnboardingId?: boolean;
}
