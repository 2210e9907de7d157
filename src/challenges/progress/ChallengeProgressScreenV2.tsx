/*
 * Shows the progress in one challenge, in whichever of three forms the answer has: a placeholder,
 * a leaderboard or tabs of cards. The outer component reads the route and draws the page frame;
 * the inner one fetches through useChallengeProgressEffect and picks the form. The order of its
 * checks matters, as each one narrows the type for the next. Only the leaderboard is wrapped in a
 * crash boundary, which calls the hook's throwAway when rendering fails.
 */
import React from 'react';
import {useAppState} from '../../core/appState';
import type {ScreenProps} from '../../core/screenProps';
import {CHALLENGE_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {CrashBoundary} from '../../ui/states/CrashBoundary';
import {ErrorPage} from '../../ui/states/ErrorView';
import {FetchHandlerScreen, FullScreenWithCenterContent} from '../../ui/states/FetchHandlerScreen';
import {barColors} from '../barColors';
import {LeaderboardPage} from './leaderboard/LeaderboardPage';
import {isLeaderboard, isPlaceholder} from './progressApi';
import {ProgressCardPage} from './ProgressCardPage';
import {ProgressPlaceholderPage} from './ProgressPlaceholderPage';
import {withoutSleep} from './progressTabs';
import {useChallengeProgressEffect} from './useChallengeProgressEffect';

/**
 * Adds the route to the shared interface by declaration merging, so that navigation and
 * ScreenProps know its parameters.
 */
declare module '../../core/screenProps' {
  interface RouteParams {
    ChallengeProgressV2: ChallengeProgressV2Params;
  }
}
/**
 * The index signature lets callers pass extra keys without a type error. Its values are unknown,
 * so reading a new one here requires either a check or a declared field.
 */
export interface ChallengeProgressV2Params {
  challengeId?: string;
  /** The first tab of a card page, or the first activity of a leaderboard. */
  initialTab?: string;
  /** Callers hand on what they know of the challenge; this page reads none of it. */
  [other: string]: unknown;
}

const SCREEN_NAME = 'ChallengeProgressScreen';

export function ChallengeProgressScreenV2({route}: ScreenProps<'ChallengeProgressV2'>) {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  // Both fallbacks are needed, since the parameters as a whole or just the id may be missing.
  const {challengeId = '', initialTab} = route.params ?? {};
  return (
    <Page
      title={t('ChallengeProgress-AppHeader')}
      screenName={SCREEN_NAME}
      route={route}
      hasOwnScrolling
      {...barColors}
    >
      <ChallengeProgress key={challengeId} challengeId={challengeId} initialTab={initialTab} />
    </Page>
  );
}

/**
 * Mounted with the challenge id as its key, so another id starts a fresh instance and no state of
 * the previous challenge carries over. It is a component of its own because the hooks need the id
 * that its parent reads from the route.
 */
function ChallengeProgress({challengeId, initialTab}: {challengeId: string; initialTab?: string}) {
  const isSleepEligible = useAppState('isSleepEligible');
  // One hook supplies the page to draw, the fetch state behind it and throwAway, which is used
  // below only for the leaderboard.
  const {fetch, pageProps: page, throwAway} = useChallengeProgressEffect(challengeId);
  // Also while the phone's storage is asked, before there is a request.
  if (!page) return <FetchHandlerScreen fetch={{...fetch, isLoading: !fetch.isError}} />;
  // The configuration is spread straight into props, so its field names have to match those of the
  // placeholder page.
  if (isPlaceholder(page)) return <ProgressPlaceholderPage {...page} />;
  // Both the boundary and the page get throwAway, so a crash can be reported from either. The
  // fallback is given the same fetch state, from which the error page works.
  if (isLeaderboard(page)) {
    return (
      <CrashBoundary
        onCrash={throwAway}
        fallback={() => (
          <FullScreenWithCenterContent>
            <ErrorPage fetch={fetch} screenName={SCREEN_NAME} />
          </FullScreenWithCenterContent>
        )}
      >
        <LeaderboardPage
          tabs={page.tabs}
          initActivity={initialTab}
          onCrash={throwAway}
          screenName={SCREEN_NAME}
          testID="leaderboard-progress-page"
        />
      </CrashBoundary>
    );
  }
  // What is neither placeholder nor leaderboard is a page of cards. For users who aren't eligible
  // for sleep its tabs pass through withoutSleep first; if that leaves no tab to choose,
  // ProgressCardPage shows its empty view.
  return (
    <ProgressCardPage
      tabs={isSleepEligible ? page.tabs : withoutSleep(page.tabs)}
      initialTab={initialTab}
      apiEffect={fetch}
      screenName={SCREEN_NAME}
      testID="progress-card-page"
    />
  );
}
