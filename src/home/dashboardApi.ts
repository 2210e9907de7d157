import {AsyncStorageUtils, remember, StorageKeys} from '../core/storage';
import {needRecord} from '../api/answers';
import {client, type ApiResult} from '../api/httpClient';
import {keepBalance} from '../rewards/balance';
import {TRACKER_STORAGE_KEYS} from '../tracker/vocabulary';
import type {DashboardData} from './dashboardData';
import {homeDay, type NotedDashboard} from './homeRecord';
import {readDashboard} from './readDashboard';

/** Read by the tracker sync, which tells the tracker how old its wearer is. */
const AGE_KEY = 'age';

/** Requests are numbered as they are sent: an answer that was overtaken says what a later one has replaced. */
let lastSent = 0;
let lastStored = 0;

export const dashboardApi = {
  /** Also stores what other areas read from the record. A full storage doesn't keep the record from home. */
  async syncDashboardData({onboardingId}: {onboardingId?: string}): Promise<ApiResult<NotedDashboard>> {
    const lastAttempt = await AsyncStorageUtils.getText(StorageKeys.LAST_AUTO_ENROLL_CHALLENGE_ATTEMPT);
    const number = ++lastSent;
    const day = homeDay();
    const answer = client().get<DashboardData>('dashboard', {
      enableActivityAsync: 'true',
      onboardingId,
      lastAutoEnrollChallengeAttempt: lastAttempt || undefined,
    });
    // An empty answer would otherwise wipe the stored tracker.
    const data = {...readDashboard((await answer.then(needRecord())).data), day};
    if (number > lastStored) {
      lastStored = number;
      await storeForOtherAreas(data, lastAttempt);
    }
    return {data};
  },
};

async function storeForOtherAreas(record: DashboardData, knownAttempt: string | null): Promise<void> {
  const {userAge, autoEnrollChallenge, zestCoins, rewardsCategoriesSummary, trackerInfo} = record;

  if (userAge) await remember(AGE_KEY, userAge);
  const lastAttempt = autoEnrollChallenge?.lastAttempt;
  if (lastAttempt && lastAttempt !== knownAttempt) {
    await remember(StorageKeys.LAST_AUTO_ENROLL_CHALLENGE_ATTEMPT, lastAttempt);
  }
  // A section that failed leaves the last known balance.
  if (typeof zestCoins?.data === 'number') await keepBalance(zestCoins.data);
  if (rewardsCategoriesSummary) {
    await remember(StorageKeys.REWARDS_CATEGORIES_SUMMARY, rewardsCategoriesSummary.data ?? []);
  }
  if (trackerInfo) await remember(TRACKER_STORAGE_KEYS.ACTIVE_TRACKER, trackerInfo);
  else await AsyncStorageUtils.removeObject(TRACKER_STORAGE_KEYS.ACTIVE_TRACKER);
}

export const fetchRewardStatus = () => client().get<{status: boolean}>('reward-status');
