import {useEffect} from 'react';
import {useNewDayEffect} from '../../core/useNewDayEffect';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {useLeaderboardProgressCacheEffect} from './leaderboard/useLeaderboardProgressCacheEffect';
import {progressApi} from './progressApi';

/** The page to show for a challenge, asked for only when no leaderboard is kept. */
export function useChallengeProgressEffect(challengeId: string) {
  const [answer, fetch] = useGetApiEffect(progressApi.fetchChallengeProgressV2, challengeId, {
    autoFetch: false,
  });
  const {cachedProgress, expiresAt, throwAway} = useLeaderboardProgressCacheEffect(challengeId, answer);

  const {retry} = fetch;
  const isMissing = cachedProgress === null && !answer;
  useEffect(() => {
    if (isMissing) retry();
  }, [isMissing, retry]);

  useNewDayEffect(
    isUnasked => {
      const isKnown = !!expiresAt && Date.parse(expiresAt) >= Date.now();
      if (cachedProgress !== undefined && !isKnown && !fetch.isLoading) fetch.refresh(isUnasked);
    },
    {alsoOnReturn: true},
  );

  return {fetch, pageProps: (answer ?? cachedProgress)?.visualization, throwAway};
}
