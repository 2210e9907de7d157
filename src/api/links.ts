// Opens the screen that a link path stands for, behind the verification and terms gate.
// Only whitelisted paths open anything: links come from pushes, other apps and server-driven cards.
import type {LinkJob, LinkJobCaller} from '../core/areaSlots';
import {NotificationLink, parseQuery, splitLink, type LinkParams} from '../core/linkMessages';
import {KTLRNLogger} from '../core/logger';
import {NavigationService} from '../core/navigationService';
import {Navigation, type RouteName} from '../core/routeNames';
import {BannerNotification} from '../ui/overlays/banners';
import {BottomModalBox} from '../ui/overlays/BottomModalBox';
import {authTokenStore} from './authTokenStore';
import {NetworkError} from './errors';
import {watchForPages} from './failureRouting';
import {userService} from './userService';

const whitelist = new Map<string, RouteName>([
  [NotificationLink.EventDetails, Navigation.EventSessionDetail],
  [NotificationLink.MyWallet, Navigation.MyWallet],
  [NotificationLink.Messages, Navigation.Messages],
  [NotificationLink.AnnouncementDetail, Navigation.MessageDetail],
  [NotificationLink.GAQDeclaration, Navigation.HealthDeclaration],
  [NotificationLink.ActivityHistory, Navigation.ActivityHistory],
  [NotificationLink.PairFitnessTracker, Navigation.TrackerManagement],
  [NotificationLink.TrackingModeSelection, Navigation.TrackingModeSelection],
  [NotificationLink.ZCTransactionHistory, Navigation.ZCTransactionHistory],
  [Navigation.PdrPartnerOutletsScreen, Navigation.PdrPartnerOutletsScreen],
  [NotificationLink.ChallengeProgressHistory, Navigation.ChallengeProgressHistory],
  [NotificationLink.PDRScanHistory, Navigation.PDRScanHistoryScreen],
  [NotificationLink.Survey, Navigation.Survey],
  [NotificationLink.ChallengeProgressScreen, Navigation.ChallengeProgress],
  [NotificationLink.SeriesDeepLinkHandlerScreen, Navigation.SeriesDeepLinkHandlerScreen],
  ['home', Navigation.HomeScreen],
]);

// These two open for every logged-in user; a passed gate only adds fresh tabs beneath them.
const opensToUnverified = new Set<string>([
  NotificationLink.MyWallet,
  NotificationLink.SeriesDeepLinkHandlerScreen,
]);

const isLoggedIn = (): Promise<boolean> =>
  authTokenStore.retrieveRefreshToken().then(
    () => true,
    () => false,
  );

async function passesGate(): Promise<boolean> {
  if (!(await userService.isUserVerifiedBySingpass())) return false;
  const terms = await userService.isUserTnCAcknowledgementRequired();
  return !terms.consentRequired && !terms.showSummary;
}

interface LinkOutcome {
  /** Handed to the opened screen, which runs it when it is first drawn. */
  callback?: () => void;
  /** Runs when the routing ends without opening a screen. */
  onNothingOpened?: () => void;
}

export async function routeLink(path: string, params: LinkParams, outcome: LinkOutcome = {}): Promise<void> {
  const {callback, onNothingOpened} = outcome;
  const route = whitelist.get(path);
  if (!route || !(await isLoggedIn())) return onNothingOpened?.();

  const routeParams = {
    ...params,
    ...(callback && {callback}),
    ...(route === Navigation.ChallengeProgress && {linkTimestamp: Date.now()}),
  };
  const leadsToItsPage = watchForPages();
  let isPassed: boolean;
  try {
    isPassed = await passesGate();
  } catch (error) {
    KTLRNLogger.error('Brisko', {message: 'A link was dropped: the terms check failed', path, error});
    onNothingOpened?.();
    if (await leadsToItsPage(error)) return;
    // Whoever has pressed something hears why nothing opens.
    return error instanceof NetworkError
      ? BannerNotification.networkError()
      : BannerNotification.genericError();
  }
  if (isPassed && opensToUnverified.has(path)) NavigationService.reset(Navigation.BottomTab);
  if (!isPassed && !opensToUnverified.has(path)) return onNothingOpened?.();
  // It belongs to the page that was open. The loader stays: something may be under way.
  BottomModalBox.hideModal();
  // Event 8 of this link must not open with session 9 of the link before.
  NavigationService.navigateAfresh(route, routeParams);
}

/** Returns at once; the screen opens when the gate has answered. */
export function navigateToWhitelistedScreenPath(
  path = '',
  params: LinkParams = {},
  callback?: () => void,
): void {
  void routeLink(path, params, {callback});
}

const jobs = new Map<string, LinkJob>();

/** An area offers the job that runs before links of this path are routed. */
export const registerLinkJob = (path: string, job: LinkJob): void => void jobs.set(path, job);

const readSwitch = (value: string): string | boolean =>
  value === 'true' ? true : value === 'false' ? false : value;

/** Runs the job that a card's link names, then routes the link. Fails as the job fails. */
export async function runLinkJob(link: string, caller?: LinkJobCaller): Promise<void> {
  const {path, query} = splitLink(link);
  const params = Object.fromEntries(
    Object.entries(parseQuery(query)).map(([name, value]) => [name, readSwitch(value)]),
  );
  await jobs.get(path)?.(params, caller);
  navigateToWhitelistedScreenPath(path, params);
}
