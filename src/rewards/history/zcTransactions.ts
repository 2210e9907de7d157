/*
 * Fetches the coin history and turns it into sections for the lists. A reply is first cleaned of
 * unusable entries, then completedSections or pendingSections picks a list, formats its day labels
 * and drops days left without rows. The sign helper serves the rows when they are drawn.
 */
import type {RewardsCategorySummary} from '../../core/sharedTypes';
import {BIG_DATE, convertToDateString} from '../../core/dates';
import {itemsWith, needRecord} from '../../api/answers';
import {client} from '../../api/httpClient';

/**
 * Two levels share this enum: completed and pending are the page's main tabs, earned and used the
 * lists within completed. The wallet's tab puts pending beside the latter two.
 */
export enum ZCHistoryType {
  Completed = 'completed',
  Earned = 'earned',
  Pending = 'pending',
  Used = 'used',
}

export enum ZestCoinTransactionType {
  CREDITED = 'credited',
  REDEEMED = 'redeemed',
  CLAIMED = 'claimed',
  EXPIRED = 'expired',
  /** Earned beyond the year's cap, and so not credited. */
  CAP_EXCEEDED = 'capExceeded',
}

export interface ZCTransactionRecord {
  reason: string;
  /**
   * A plain string, as types outside the enum may arrive.
   */
  type: string;
  zestCoins?: number;
  happenedAt: string;
}

export interface ZCPendingTransaction {
  id: string;
  scannedAt: string;
  failedTransaction?: boolean;
}

interface DaySection<Item> {
  dateLabel: string;
  items?: Item[];
}

export interface ZCTransactionHistoryReply {
  earned?: DaySection<ZCTransactionRecord>[];
  used?: DaySection<ZCTransactionRecord>[];
  pending?: DaySection<ZCPendingTransaction>[];
  rewardsCategoriesSummary?: RewardsCategorySummary[];
}

const good = <Item>(days?: DaySection<Item>[]): DaySection<Item>[] =>
  itemsWith(days, 'dateLabel').map(day => ({...day, items: itemsWith(day.items)}));

export const zcTransactionsApi = {
  async getZCTransactionHistory() {
    const {data} = await client().get<ZCTransactionHistoryReply>('zc-transactions').then(needRecord());
    // The reply is rebuilt field by field, so a new field has to be named here to reach the
    // screens.
    const {earned, used, pending, rewardsCategoriesSummary} = data;
    return {
      data: {
        earned: good(earned),
        used: good(used),
        pending: good(pending),
        rewardsCategoriesSummary: itemsWith(rewardsCategoriesSummary, 'id', 'name'),
      },
    };
  },
};

/** A label that is no date stands as it is. */
function shownDay(dateLabel: string): string {
  // '2026-12-19' parses and is shown as '19 Dec 2026'; 'Today' gives NaN and stays.
  const isDate = !Number.isNaN(Date.parse(dateLabel));
  return isDate ? convertToDateString(dateLabel, BIG_DATE) : dateLabel;
}

/** Days without rows are left out. */
const byDay = <Item>(days: DaySection<Item>[] = [], isShown: (item: Item) => boolean = () => true) =>
  days
    .map(({dateLabel, items = []}) => ({
      title: shownDay(dateLabel),
      data: items.filter(isShown),
    }))
    .filter(({data}) => data.length > 0);

/**
 * Any type but 'earned', even 'pending', reads the used list. A missing amount counts as 0 and is
 * dropped like a negative one.
 */
export const completedSections = (reply: ZCTransactionHistoryReply | null, type: string) =>
  byDay(type === ZCHistoryType.Earned ? reply?.earned : reply?.used, ({zestCoins = 0}) => zestCoins > 0);

/**
 * Pending scans have no amount to filter by, so failed ones stay in too.
 */
export const pendingSections = (reply: ZCTransactionHistoryReply | null) => byDay(reply?.pending);

/**
 * CAP_EXCEEDED is left out because its row shows no amount.
 */
const signs: Record<string, string> = {
  [ZestCoinTransactionType.CREDITED]: '+',
  [ZestCoinTransactionType.CLAIMED]: '-',
  [ZestCoinTransactionType.REDEEMED]: '-',
  [ZestCoinTransactionType.EXPIRED]: '-',
};

export const zcTransactionTypeHelper = {
  /** A type that this version doesn't know takes the sign of its list. */
  getTransactionTypeDesc: (type: string, list: string): string =>
    signs[type] ?? (list === ZCHistoryType.Earned ? '+' : '-'),
};
