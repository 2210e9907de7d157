// The wallet's side of the back end. A text "as it stands" is shown without any formatting here.
import type {RewardsCategorySummary} from '../core/sharedTypes';
import {remember, StorageKeys} from '../core/storage';
import {itemsWith, needData, needItems, needRecord} from '../api/answers';
import type {Attempt} from '../api/changes';
import {AuthorizedHttpClient, client, harmlessly} from '../api/httpClient';
import {keepBalance} from './balance';

export interface ZestCoinsInfo {
  total: number;
  /** The back end decides what is listed; each time stands as it is. */
  expiry?: {zestCoins?: number; timestamp: string}[];
  rewardsCategories?: RewardsCategorySummary[];
}

/** A voucher that the user holds. */
export interface WalletReward {
  id: string;
  name: string;
  imageUrl: string;
  /** As it stands, like the status. */
  expiryDate?: string;
  status: string;
  highlights?: string;
  termsOfUse?: string;
  howToUse?: string;
  hasMerchants?: boolean;
  catalogueId?: string;
  /** In a shop when missing. */
  defaultUsageMode?: string;
  /** One code for everybody, not tracked by the back end. */
  isGeneric?: boolean;
  voucherCode?: string;
}

export interface TransitLinkItem {
  serialNumber: string;
  name: string;
  status?: string;
  /** To top up or, while processing, of processing. As it stands. */
  lastDay: string;
}

export interface AutoRedemptionCardDetails {
  cardID?: string;
  /** Of the card that is linked; empty or missing when none is. */
  autoRedeemType?: string;
  name?: string;
  imageUrl?: string;
}

export interface RewardHistoryItem {
  serialNumber?: string;
  name: string;
  imageUrl: string;
  status: string;
  redemptionDate: string;
  transactionId: string;
  type: string;
  zestCoinsUsed: number;
}

export const walletApi = {
  async getZestCoinsInfo() {
    // A missing balance isn't 0.
    const {data} = await client().get<ZestCoinsInfo>('wallet/zestcoins').then(needRecord('total'));
    const rewardsCategories = itemsWith(data.rewardsCategories, 'id', 'name');
    await keepBalance(data.total);
    if (data.rewardsCategories) await remember(StorageKeys.REWARDS_CATEGORIES_SUMMARY, rewardsCategories);
    return {data: {...data, rewardsCategories, expiry: itemsWith(data.expiry, 'timestamp')}};
  },
  async getActiveRewards() {
    const {data} = await client()
      .get<{expiringSoon?: WalletReward[]; active?: WalletReward[]}>('wallet/active-rewards')
      .then(needRecord());
    const good = (list?: WalletReward[]) => itemsWith(list, 'id', 'name');
    return {data: {expiringSoon: good(data.expiringSoon), active: good(data.active)}};
  },
  getRewardsHistory: () => client().get<RewardHistoryItem[]>('wallet/history').then(needItems('name')),
  activateReward: (reward: {rewardId: string}) =>
    harmlessly().post<{rewardCode?: string}>('wallet/activate-reward', reward),
  getCardDetails: (name: string) =>
    client().get<AutoRedemptionCardDetails>('wallet/auto-redemption/card-details', {name}),
  updateAutoRedemptionDetails: (card: {name: string; cardID: string}) =>
    harmlessly().post('wallet/auto-redemption/card-details', card),
  getTransitLinkRedemption: () =>
    client().get<TransitLinkItem[]>('wallet/transit-link').then(needItems('serialNumber', 'name')),
  disableAutoRedemption: () => harmlessly().post('wallet/auto-redemption/disable', {autoRedeemType: false}),
  redeemVoucherWithPin: (redemption: {pin: string; voucherCode: string}, attempt: Attempt) =>
    new AuthorizedHttpClient(attempt).post<unknown>('wallet/redeem-voucher/pin', redemption).then(needData),
  checkVoucherStatus: (rewardCode: string) =>
    client().get<{status?: string}>(`wallet/voucher/${encodeURIComponent(rewardCode)}/status`),
  fetchRewardTermsUrl: () => client().get<string>('/wallet/rewards/terms-and-conditions').then(needData),
};

/** All that can still be used. */
export async function listVouchers(): Promise<WalletReward[]> {
  const {data} = await walletApi.getActiveRewards();
  return [...data.expiringSoon, ...data.active];
}
