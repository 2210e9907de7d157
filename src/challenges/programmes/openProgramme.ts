// Where a tap on a programme or a recommendation leads.
import {Navigation} from '../../core/routeNames';
import type {ScreenNavigation} from '../../core/screenProps';
import {authTokenStore} from '../../api/authTokenStore';
import {notePlace} from '../../api/presence';
import {userApi} from '../../api/userApi';
import {openUrl} from '../../native/links';
import {platformUtils} from '../../native/platform';
import {BannerNotification} from '../../ui/overlays/banners';
import {whileLoading} from '../../ui/overlays/FullScreenLoader';
import {ColorName} from '../../ui/theme/theme';
import {openLink} from '../../ui/web/openLink';
import {ChallengeType} from '../challenge';
import {isOffline} from '../detail/detailRules';
import {programmeDate} from '../detail/viewChallengeProgress';
import type {ExternalContent, ProgrammeItem, RecommendationItem} from './programme';
import {ProgrammeState, ProgrammeType, RecommendedProgrammeType} from './vocabulary';

/**
 * Borrowed from the navigation type, so the handlers take just this one function and need no hook
 * or whole navigation object.
 */
type Navigate = ScreenNavigation['navigate'];

/** The list of programmes loads anew once somebody has joined. */
type Refresh = () => void;

/**
 * Picks the opening routine by type. A type outside the three cases opens nothing. The promise of
 * openContent can be dropped with void because that function turns its own failures into a banner.
 */
export function programmeOnPressHandler(
  programme: ProgrammeItem,
  navigate: Navigate,
  usesBrowser = false,
  refreshProgrammes?: Refresh,
): void {
  // The fall-back browser flag is false, so a caller that leaves it out gets partner content on
  // the app's own web page.
  switch (programme.type) {
    case ProgrammeType.CHALLENGES:
      return openChallenge(programme, navigate, refreshProgrammes);
    case ProgrammeType.SERIES:
      return openSeries(programme, navigate, refreshProgrammes);
    case ProgrammeType.PARTNER_PROGRAMME:
      return void openContent(programme, navigate, {usesBrowser});
  }
}

/**
 * Shared by challenges and series that the user has joined but that haven't started. Only the
 * start date is reworked, by programmeDate; the name and type pass through unchanged.
 */
const openPreProgress = ({name, startDate, type}: ProgrammeItem, navigate: Navigate) =>
  navigate(Navigation.ProgrammePreProgress, {name, startDate: programmeDate(startDate), type});

/**
 * The checks run from the least to the most advanced state, and each relies on those before it. A
 * challenge with a code, not joined, goes to the code entry; once joined, the same one skips that
 * and goes on to its details or its progress.
 */
function openChallenge(programme: ProgrammeItem, navigate: Navigate, refreshProgrammes?: Refresh): void {
  const {id: challengeId, name, hasRegistered, entryCodeRequired, challengeType, metaData} = programme;
  // Must come before the next check, which would also catch somebody who hasn't joined and would
  // show the details without asking for the code.
  if (entryCodeRequired && !hasRegistered)
    return navigate(Navigation.ChallengeEntryCode, {challengeId, refreshProgrammes});
  // Past this line the user has joined and the challenge isn't an offline one, so the steps below
  // needn't ask again. An offline challenge stays on its details even after joining.
  if (!hasRegistered || isOffline(programme.participationType))
    return navigate(Navigation.ChallengeDetail, {challengeId, refreshProgrammes});
  // Comes before the choice by challenge type, so a joined challenge that hasn't started gets the
  // same waiting page whichever type it has.
  if (programme.programmeState === ProgrammeState.NOT_STARTED) return openPreProgress(programme, navigate);
  // This screen is given the name, consent and terms along with the id. The metadata may be
  // missing, in which case the last two are undefined.
  if (challengeType === ChallengeType.NTVO_CHALLENGE) {
    return navigate(Navigation.ChallengeProgress, {
      challengeId,
      challengeName: name,
      userConsent: metaData?.userConsent,
      termsConditionsUrl: metaData?.termsAndConditionsUrl,
    });
  }
  if (challengeType === ChallengeType.INSTRINSIC_BADGE_CHALLENGE)
    return navigate(Navigation.BadgeChallengeProgressScreen);
  // The default for a joined, running challenge, also when its type is missing or unknown.
  navigate(Navigation.ChallengeProgressV2, {challengeId});
}

function openSeries(programme: ProgrammeItem, navigate: Navigate, refreshProgrammes?: Refresh): void {
  const {id, name: seriesName, hasRegistered, registrationStatus, programmeState, registeredAt} = programme;
  // Being registered is part of the condition: a series that hasn't started but isn't joined goes
  // on to the dashboard.
  if (hasRegistered && programmeState === ProgrammeState.NOT_STARTED)
    return openPreProgress(programme, navigate);
  // The callback is added only while the user hasn't joined, as only then can joining change the
  // list. Spreading false adds no key at all.
  const params = {
    seriesName,
    id,
    registrationStatus,
    hasRegistered,
    programmeState,
    registeredAt,
    ...(!hasRegistered && {refreshProgrammes}),
  };
  navigate(Navigation.SeriesDashboardScreen, params);
}

interface ContentOptions {
  /** The browser over the app, else a page of the app. */
  usesBrowser: boolean;
  /** The partner then gets an id that says nothing to others. */
  encryptsId?: boolean;
}

/**
 * Unlike a programme, a recommendation carries no registration fields. A challenge therefore opens
 * on its details and a series is passed on as not joined. Articles and partner programmes share
 * one path, as both lead outside the app.
 */
export function recommendationOnPressHandler(
  recommendation: RecommendationItem,
  navigate: Navigate,
  usesBrowser = false,
  encryptsId = false,
): void {
  const {id, name, type} = recommendation;
  switch (type) {
    case RecommendedProgrammeType.CHALLENGES:
      return navigate(Navigation.ChallengeDetail, {challengeId: id});
    case RecommendedProgrammeType.SERIES:
      return navigate(Navigation.SeriesDashboardScreen, {seriesName: name, id, hasRegistered: false});
    case RecommendedProgrammeType.ARTICLE:
    case RecommendedProgrammeType.PARTNER_PROGRAMME:
      return void openContent(recommendation, navigate, {usesBrowser, encryptsId});
  }
}

/**
 * Compared with partnerProgrammeType exactly, including case; for other values the web link is
 * opened as it came.
 */
const WANTS_USER_ID = 'Nixora';

async function openContent(
  content: ExternalContent,
  navigate: Navigate,
  options: ContentOptions,
): Promise<void> {
  const {name: title, platform, link = {}, partnerProgrammeType} = content;
  // Taken before the first await, so that the check further down compares with the place where the
  // tap happened.
  const isStillHere = notePlace();
  try {
    if (platform === 'Mobile') {
      const address = platformUtils.isAndroid() ? link.androidLink : link.iosLink;
      // The platform's own link wins and the web link stands in when it is missing. The await
      // matters: a bare return would let a rejection slip past the catch below.
      return await openUrl(address ?? link.webLink ?? '');
    }
    if (platform !== 'Website' || !link.webLink) return;
    // Only the one partner's link gets an id, and only that case waits, behind the loader. The
    // separator depends on the link: "page" becomes "page?userId=7" and "page?a=1" becomes
    // "page?a=1&userId=7". Encoding keeps characters such as "&" or "+" in the id from being read
    // as part of the query. If the id can't be had, the catch takes over and no page opens without
    // it.
    const targetUrl =
      partnerProgrammeType === WANTS_USER_ID
        ? `${link.webLink}${link.webLink.includes('?') ? '&' : '?'}userId=${encodeURIComponent(await whileLoading(() => userIdOf(options)))}`
        : link.webLink;
    // The user may have moved on while the id was being fetched; opening a page then would
    // interrupt whatever they are doing now.
    if (!isStillHere()) return;
    if (options.usesBrowser) await openLink(targetUrl);
    else {
      const style = {backgroundColor: ColorName.BrightSun};
      navigate(Navigation.WebPage, {disableToolbar: true, title, targetUrl, style});
    }
  } catch {
    BannerNotification.genericError();
  }
}

/**
 * Being async turns the stored id into a promise too, so whileLoading gets the same kind of result
 * from both branches, and an error thrown in either one arrives as a rejection.
 */
const userIdOf = async ({encryptsId}: ContentOptions): Promise<string> =>
  encryptsId ? (await userApi.getEncryptedUserId()).data.userId : authTokenStore.getUserId();
