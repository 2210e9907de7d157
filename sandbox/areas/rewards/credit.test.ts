/*
 * Follows one wallet through 61 days by moving the world's clock and reading the wallet's answers
 * again. The seeded credits of $20 and $30, less $7.40 spent, and a new one of $5 must each run
 * out 60 days after they were added. Nothing runs in between: expiry is booked when the wallet is
 * next read.
 */
import type {SignedInCall} from '../../calls/calls';
import {phoneOf} from '../../phoneOf';
import {DAY_MS, dayOf} from '../../state/calendar';
import {topUpCredit} from './credit';

/* eslint-disable @typescript-eslint/no-explicit-any -- any call's answer */
test('each credit ends on its own day, and what was paid is taken from the oldest', () => {
  const {world, person, call} = phoneOf('amara', {startsAt: '2026-12-01T10:00:00+08:00'});
  const wallet = () => call('GET /wallet/mvl-credit-wallet').data;
  const ending = () =>
    wallet().expiringCredits?.map(({amount, expiryDate}: any) => [amount, dayOf(Date.parse(expiryDate))]);
  topUpCredit({world, person} as SignedInCall, 5);
  // The $30 ends on 21 January, beyond the 30 days that count as soon.
  expect(ending()).toEqual([[12.6, '2026-12-21']]);
  world.ahead = 35 * DAY_MS;
  const both = [
    [30, '2027-01-21'],
    [5, '2027-01-30'],
  ];
  expect(ending()).toEqual(both);

  world.ahead = 61 * DAY_MS;
  expect([wallet().balance, ending()]).toEqual([0, undefined]);
  const {used} = call('GET /wallet/mvl-credit-wallet/transactions');
  const expired = used.flatMap(({dateLabel, data}: any) =>
    data
      .filter(({creditSource}: any) => creditSource === 'Expired')
      .map(({amount}: any) => [amount, dateLabel]),
  );
  expect(expired).toEqual([...both.reverse(), [12.6, '2026-12-21']]);
});
