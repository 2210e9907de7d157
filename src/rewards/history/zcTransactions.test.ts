/*
 * Checks which rows and days survive into the sections, and which sign an amount gets.
 */
import {completedSections, zcTransactionTypeHelper} from './zcTransactions';

test('rows without an amount, and days without rows, are left out', () => {
  const row = (zestCoins?: number) => ({reason: 'Steps', type: 'credited', zestCoins, happenedAt: ''});
  const earned = [
    {dateLabel: '2026-12-20', items: [row(0), row()]},
    {dateLabel: '2026-12-19', items: [row(5), row(-3)]},
    {dateLabel: '2026-12-18'},
  ];
  // The 20th loses both rows and the 18th has none, so just the 19th stays, without its -3.
  expect(completedSections({earned}, 'earned')).toEqual([{title: '19 Dec 2026', data: [row(5)]}]);
  expect(completedSections({earned}, 'used')).toEqual([]);
});

// An invented type has no sign of its own, so the list decides.
test.each([
  ['credited', 'earned', '+'],
  ['expired', 'used', '-'],
  ['invented later', 'earned', '+'],
  ['invented later', 'used', '-'],
])('an amount %s among the %s has the sign %s', (type, list, sign) =>
  expect(zcTransactionTypeHelper.getTransactionTypeDesc(type, list)).toBe(sign),
);
