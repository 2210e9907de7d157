// Leaderboards are kept for two hours, each by its challenge: they change once a day and are dear to make.
import {AsyncStorageUtils, remember, StorageKeys} from '../../../core/storage';
import {i18n} from '../../../i18n/i18n';
import type {ChallengeProgressAnswer} from '../progressApi';

export interface LeaderboardProgressCacheEntry {
  progress: ChallengeProgressAnswer;
  /** ISO 8601, UTC. */
  expiresAt: string;
  /** In which the back end wrote it. */
  language: string;
}
type Entries = Record<string, LeaderboardProgressCacheEntry>;

const KEPT_MS = 2 * 60 * 60_000;

export const createEntry = (progress: ChallengeProgressAnswer): LeaderboardProgressCacheEntry => ({
  progress,
  expiresAt: new Date(Date.now() + KEPT_MS).toISOString(),
  language: i18n.language,
});

const isFresh = ({expiresAt, language}: LeaderboardProgressCacheEntry): boolean =>
  Date.parse(expiresAt) >= Date.now() && language === i18n.language;

/** The ones that still hold. What can't be read counts as nothing stored. */
async function readEntries(): Promise<Entries> {
  const key = StorageKeys.LEADERBOARD_CHALLENGE_PROGRESS;
  const stored = await AsyncStorageUtils.getObject<Entries>(key).catch(() => null);
  const entries = typeof stored === 'object' && stored ? Object.entries(stored) : [];
  return Object.fromEntries(entries.filter(([, entry]) => entry?.progress?.visualization && isFresh(entry)));
}

export async function readLeaderboard(challengeId: string): Promise<LeaderboardProgressCacheEntry | null> {
  const entries = await readEntries();
  return Object.hasOwn(entries, challengeId) ? entries[challengeId]! : null;
}

/** Without an entry, the stored one goes. */
export async function keepLeaderboard(
  challengeId: string,
  entry?: LeaderboardProgressCacheEntry,
): Promise<void> {
  const {[challengeId]: _replaced, ...others} = await readEntries();
  await remember(
    StorageKeys.LEADERBOARD_CHALLENGE_PROGRESS,
    entry ? {...others, [challengeId]: entry} : others,
  );
}
