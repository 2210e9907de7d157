import {useCallback, useEffect, useRef, useState} from 'react';
import {useNewest} from '../../../core/useNewest';
import {isLeaderboard, type ChallengeProgressAnswer} from '../progressApi';
import {
  createEntry,
  keepLeaderboard,
  readLeaderboard,
  type LeaderboardProgressCacheEntry,
} from './leaderboardCache';

/** The kept leaderboard: undefined until the phone's storage has answered, null when there is none. */
export function useLeaderboardProgressCacheEffect(
  challengeId: string,
  fetched: ChallengeProgressAnswer | null,
) {
  const [entry, setEntry] = useState<LeaderboardProgressCacheEntry | null>();
  const undrawable = useRef<ChallengeProgressAnswer>(undefined);

  useEffect(() => {
    let isLive = true;
    void readLeaderboard(challengeId).then(kept => isLive && setEntry(kept));
    return () => {
      isLive = false;
    };
  }, [challengeId]);

  // Runs after the answer has been drawn, so one that couldn't be is known by now: kept, it would be shown
  // broken for two hours.
  useEffect(() => {
    if (!fetched || !isLeaderboard(fetched.visualization) || fetched === undrawable.current) return;
    const newEntry = createEntry(fetched);
    setEntry(newEntry);
    void keepLeaderboard(challengeId, newEntry);
  }, [challengeId, fetched]);

  const newest = useNewest({fetched, entry});
  const throwAway = useCallback(() => {
    undrawable.current = newest.current.fetched ?? newest.current.entry?.progress;
    setEntry(null);
    void keepLeaderboard(challengeId);
  }, [challengeId, newest]);

  return {cachedProgress: entry && entry.progress, expiresAt: entry?.expiresAt, throwAway};
}
