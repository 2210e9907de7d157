/*
 * Shows the history of a user's progress in one challenge as pages of cards. The hook at the end
 * fetches the data and renews it on a new day; the screen only chooses between the cards and the
 * loading or error view. Once there is data the cards stay mounted during a refresh, and the same
 * fetch state serves their pull to refresh.
 */
import React from 'react';
import type {ScreenProps} from '../../core/screenProps';
import {useNewDayEffect} from '../../core/useNewDayEffect';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {CHALLENGE_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {FetchHandlerScreen} from '../../ui/states/FetchHandlerScreen';
import {barColors} from '../barColors';
import {progressApi} from './progressApi';
import {ProgressCardPage} from './ProgressCardPage';

/**
 * Merges this route into the shared interface of route parameters, which is what lets ScreenProps
 * accept its name and type its parameters.
 */
declare module '../../core/screenProps' {
  interface RouteParams {
    ChallengeProgressHistory: {challengeId?: string};
  }
}

const SCREEN_NAME = 'ChallengeProgressHistoryScreen';

export function ChallengeProgressHistoryScreen({route}: ScreenProps<'ChallengeProgressHistory'>) {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  // The parameters may be missing altogether, hence the optional chaining; the hook then falls
  // back to its default id.
  const {visualization, fetch} = useChallengeProgressHistoryEffect(route.params?.challengeId);
  return (
    <Page
      title={t('ChallengeProgressHistory-AppHeader')}
      screenName={SCREEN_NAME}
      route={route}
      hasOwnScrolling
      {...barColors}
    >
      {visualization ? (
        <ProgressCardPage
          tabs={visualization.tabs}
          initialTab={visualization.initialTab}
          apiEffect={fetch}
          screenName={SCREEN_NAME}
          testID="progress-history-card-page"
        />
      ) : (
        <FetchHandlerScreen fetch={fetch} />
      )}
    </Page>
  );
}

/**
 * The callback decides by the current state: after a failure it retries, otherwise it refreshes
 * and passes on whether anybody asked for it. The id is handed to useGetApiEffect as an argument
 * for the request function, so the function itself stays the same reference on each render.
 */
export function useChallengeProgressHistoryEffect(challengeId = '') {
  const [visualization, fetch] = useGetApiEffect(progressApi.fetchChallengeProgressHistory, challengeId);
  // Behind the content: the chosen tab and the place on the page stay.
  useNewDayEffect(isUnasked => (fetch.isError ? fetch.retry() : fetch.refresh(isUnasked)), {
    alsoOnReturn: true,
  });
  return {visualization, fetch};
}
