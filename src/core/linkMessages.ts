// Reads the messages in which pushes and links reach the app. Everything here comes from outside:
// a parser gives null for whatever it refuses and never throws.
import {platformUtils} from '../native/platform';

/** Link paths that the app opens from pushes and links. */
export const NotificationLink = {
  EventDetails: 'event-details',
  MyWallet: 'my-wallet',
  AnnouncementDetail: 'message-detail',
  Messages: 'messages',
  GAQDeclaration: 'gaq-declaration',
  ActivityHistory: 'activity-history',
  PairFitnessTracker: 'pair-fitness-tracker',
  TrackingModeSelection: 'tracking-mode-selection',
  ZCTransactionHistory: 'zc-transaction-history',
  ChallengeProgressHistory: 'challenge-progress-history',
  PDRScanHistory: 'pdr-scan-history',
  Survey: 'survey',
  ChallengeProgressScreen: 'challenge-progress-screen',
  SeriesDeepLinkHandlerScreen: 'series',
} as const;

/** Return links of authorisations. The screens that started one listen for them themselves. */
export const Deeplink = {
  FitbitOAuthCallback: 'fitbit-oauth',
  GarminOAuthCallback: 'garmin-oauth',
  PolarOAuthCallback: 'polar-oauth',
  SingpassOAuthCallback: 'singpass-oauth',
  PersonalInfoOAuthCallback: 'personal-info-oauth',
  HuaweiOAuthCallback: 'huawei-oauth',
} as const;

export const getPartnerOAuthCallback = (partnerId: string): string => `${partnerId}-oauth`;

export enum AppState {
  onLaunch = 'onLaunch',
  onWake = 'onWake',
  foreground = 'foreground',
}

export type LinkParams = Record<string, unknown>;

export interface LinkTarget {
  path: string;
  params: LinkParams;
}

export interface PushNotification extends LinkTarget {
  title?: string;
  body: string;
  appState: AppState;
}

type Fields = Record<string, unknown>;
const asRecord = (value: unknown): Fields | null =>
  typeof value === 'object' && value !== null && !Array.isArray(value) ? (value as Fields) : null;
const asText = (value: unknown): string => (typeof value === 'string' ? value : '');

function parseJson(text: unknown): unknown {
  if (typeof text !== 'string') return null;
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

// Screens run the first two as functions, leave for the third, and home shows the fourth as the app's own
// words: a link must not be able to set them.
const NEVER_FROM_LINKS = new Set(['callback', 'onBack', 'backTo', 'notification', '__proto__']);

/** The query as a record of texts. Of a name given twice the first counts. */
export function parseQuery(query: string): Record<string, string> {
  const params: Record<string, string> = {};
  for (const [name, value] of new URLSearchParams(query)) {
    if (!NEVER_FROM_LINKS.has(name) && !Object.hasOwn(params, name)) params[name] = value;
  }
  return params;
}

export function splitLink(link: string): {path: string; query: string} {
  const mark = link.indexOf('?');
  return mark < 0 ? {path: link, query: ''} : {path: link.slice(0, mark), query: link.slice(mark + 1)};
}

export function parseNotificationObject(value: unknown): PushNotification | null {
  const payload = asRecord(value);
  if (!payload || !(payload.alert || payload.body)) return null;
  const {path, query} = splitLink(asText(payload.route));
  const appState = Object.values(AppState).find(state => state === payload.appState) ?? AppState.foreground;
  return {
    title: asText(payload.title) || undefined,
    // Either field may be the only one: the back end sends one payload to phones of both kinds.
    body: platformUtils.isiOS()
      ? asText(payload.alert) || asText(payload.body)
      : asText(payload.body) || asText(payload.alert),
    appState,
    path,
    params: parseQuery(query),
  };
}

export const parseNotificationString = (text: unknown): PushNotification | null =>
  parseNotificationObject(parseJson(text));

const linkParser =
  (messageKey: 'deep_link' | 'universal_link') =>
  (value: unknown): LinkTarget | null => {
    const message = asRecord(value);
    const path = asText(message?.path);
    const query = asText(message?.query);
    if (!path || !query || message?.message_key !== messageKey) return null;
    return {path, params: parseQuery(query)};
  };

const textParser =
  (parse: (value: unknown) => LinkTarget | null) => (text: unknown, expectedPath?: string) => {
    const target = parse(parseJson(text));
    return target && (!expectedPath || target.path === expectedPath) ? target : null;
  };

export const parseDeepLinkObject = linkParser('deep_link');
export const parseUniversalLinkObject = linkParser('universal_link');
export const parseDeepLinkStringGivenValidPath = textParser(parseDeepLinkObject);
export const parseUniversalLinkStringGivenValidPath = textParser(parseUniversalLinkObject);
