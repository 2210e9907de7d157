// How much can be redeemed, and what it costs. Everything that is sent goes through `zestcoinsToSpend`.
import {getRatio, roundDownTwoDecimalPlaces} from '../../core/text';
import {RewardType} from '../vocabulary';
import type {CatalogueItem} from './catalogueApi';

/** Vouchers in one redemption. */
export const MAXIMUM_ALLOWED_PURCHASE_BATCH_SIZE = 5;
/** Zestcoins in one redemption from a slider. */
export const MAXIMUM_POINTS_REDEEMABLE = 4500;

export const isSliderItem = ({zestCoinsMultiplier}: CatalogueItem): boolean => !!zestCoinsMultiplier;

/** What one unit of the slider costs. */
const ratioOf = ({zestCoinsMultiplier = '1:1'}: CatalogueItem): number => getRatio(zestCoinsMultiplier) || 1;

/** Vouchers may be free. What has no price is not for sale, nor is a slider that begins with nothing. */
export const isForSale = (item: CatalogueItem): boolean =>
  isSliderItem(item) ? !!item.zestCoinsRequired : item.zestCoinsRequired !== undefined;

export function mostVouchers(item: CatalogueItem, balance: number): number {
  if (!isForSale(item)) return 0;
  const affordable = item.zestCoinsRequired ? Math.floor(balance / item.zestCoinsRequired) : Infinity;
  return Math.max(0, Math.min(affordable, item.voucherCount ?? 0, MAXIMUM_ALLOWED_PURCHASE_BATCH_SIZE));
}

/** In the partner's unit. */
export function sliderLimits(item: CatalogueItem, balance: number) {
  const ratio = ratioOf(item);
  const whole = item.rewardType === RewardType.MVL_CREDIT$ ? Math.floor : (value: number) => value;
  const min = (item.zestCoinsRequired ?? 0) / ratio;
  const top = whole(roundDownTwoDecimalPlaces(Math.min(balance, MAXIMUM_POINTS_REDEEMABLE) / ratio));
  return {min, max: Math.max(min, top), step: ratio < 1 ? Math.floor(1 / ratio) : 1};
}

/** What the page begins with: one voucher, or the least that the slider offers. */
export const firstSelection = (item: CatalogueItem): number =>
  isSliderItem(item) ? (item.zestCoinsRequired ?? 0) / ratioOf(item) || 1 : 1;

/** Why the item can't be redeemed now. */
export function obstacleTo(item: CatalogueItem, balance: number): 'out of stock' | 'not enough' | undefined {
  if (!isSliderItem(item) && !item.voucherCount) return 'out of stock';
  return balance < (item.zestCoinsRequired ?? 0) ? 'not enough' : undefined;
}

export function zestcoinsToSpend(item: CatalogueItem, selected: number, balance: number): number {
  const {zestCoinsRequired = 0} = item;
  if (!isSliderItem(item)) return selected * zestCoinsRequired;
  // The top of the slider stands for all that may be spent, whose last Zestcoins make no whole unit.
  const most = Math.min(balance, MAXIMUM_POINTS_REDEEMABLE);
  const isTop = !Number.isInteger(selected) && selected >= sliderLimits(item, balance).max;
  const cost = isTop ? most : Math.round(selected * ratioOf(item));
  return Math.min(most, Math.max(zestCoinsRequired, cost));
}
