/*
 * Checks how much a balance can buy and what a selection costs, for vouchers counted in pieces and
 * for amounts on a slider.
 */
import {firstSelection, mostVouchers, obstacleTo, sliderLimits, zestcoinsToSpend} from './amounts';
import type {CatalogueItem} from './catalogueApi';

/**
 * Ten in stock is more than one redemption allows, so stock decides only where a case passes its
 * own count.
 */
const voucher = (zestCoinsRequired?: number, voucherCount = 10): CatalogueItem => ({
  id: 'x-1-1',
  name: 'Voucher',
  zestCoinsRequired,
  voucherCount,
});
const slider = (zestCoinsMultiplier: string, zestCoinsRequired: number, rewardType = '4'): CatalogueItem => ({
  ...voucher(zestCoinsRequired),
  zestCoinsMultiplier,
  rewardType,
});

test.each([
  [voucher(300), 1000, 3, undefined],
  [voucher(300), 10_000, 5, undefined],
  [voucher(300, 1), 1000, 1, undefined],
  [voucher(300, 0), 1000, 0, 'out of stock'],
  [voucher(300), 299, 0, 'not enough'],
  [voucher(0), 0, 5, undefined],
  [voucher(undefined), 1000, 0, undefined],
])('of %j, %i Zestcoins buy at most %i: %s', (item, balance, most, obstacle) => {
  expect(mostVouchers(item, balance)).toBe(most);
  expect(obstacleTo(item, balance)).toBe(obstacle);
});

// At 1:100, 1234 Zestcoins give a top of 12.34, and choosing it spends all 1234. Credit is rounded
// down to 12 and spends 1200. At 4:1 a unit costs 0.25, so 1000 Zestcoins reach 4000.
test.each([
  ['a card, with cents left over', slider('1:100', 500), 1234, 12.34, 1234],
  ['a card, up to the cap', slider('1:100', 500), 10_000, 45, 4500],
  ['a cap that makes no whole unit, not the whole balance', slider('1:200', 400), 10_000, 22.5, 4500],
  ['credit, in whole dollars', slider('1:100', 500, '11'), 1234, 12, 1200],
  ['points that cost less than a Zestcoin', slider('4:1', 100, '3'), 1000, 4000, 1000],
])('the top of the slider: %s', (_case, item, balance, max, spent) => {
  expect(sliderLimits(item, balance).max).toBe(max);
  expect(zestcoinsToSpend(item, max, balance)).toBe(spent);
});

// The first selection is 500 / 100 = 5 units. A selection of 1 would cost 100 and is raised to the
// minimum of 500.
test('a slider that nobody moved spends the least that the item takes', () => {
  const item = slider('1:100', 500);
  expect(zestcoinsToSpend(item, firstSelection(item), 2000)).toBe(500);
  expect(zestcoinsToSpend(item, 1, 2000)).toBe(500);
});
