/*
 * Plays one person through 35 days and compares pages that show the same facts: unread messages,
 * coins and wallet credit must add up to the totals shown elsewhere. Each day's messages and
 * bookings are then kept, and the next day must still contain them.
 */
import {phoneOf} from '../phoneOf';
import {DAY_MS} from './calendar';

/* eslint-disable @typescript-eslint/no-explicit-any -- of any call's answer */
const sum = (days: any[], amountOf: (item: any) => number): number =>
  days.flatMap(({items, data}) => items ?? data).reduce((total, item) => total + amountOf(item), 0);

test.each(['amara', 'mei', 'noel'])(
  'every day the pages of %s tell the same, and what is past stays as it was',
  id => {
    // From 24 December, 35 days reach 27 January, so the run crosses both a new month and a new
    // year.
    const {world, call} = phoneOf(id, {startsAt: '2026-12-24T10:00:00+08:00'});
    let inbox: string[] = [];
    let paid: string[] = [];
    for (let day = 0; day < 35; day++) {
      const home = call('GET /dashboard');
      const {sections, unreadCount} = call('GET /users/messages');
      const messages = sections.flatMap(({items}: any) => items);
      expect(messages.filter(({read}: any) => !read)).toHaveLength(unreadCount);
      expect(home.unreadMessagesCount.data).toBe(unreadCount);

      const {earned, used} = call('GET /zc-transactions');
      // Coins above the cap are listed but never reach the balance, so they count as 0.
      const coins = ({type, zestCoins}: any) => (type === 'capExceeded' ? 0 : zestCoins);
      expect(sum(earned, coins) - sum(used, coins)).toBe(home.zestCoins.data);

      const credit = call('GET /wallet/mvl-credit-wallet/transactions');
      const dollars = ({amount}: any) => amount;
      const {balance} = call('GET /wallet/mvl-credit-wallet').data;
      expect(sum(credit.added, dollars) - sum(credit.used, dollars)).toBeCloseTo(balance);

      // Reversed to put the oldest first: new messages then come at the end, and yesterday's list
      // must be an exact beginning of today's.
      const told = messages.map(({messageId, sendDateTime}: any) => `${messageId} ${sendDateTime}`).reverse();
      const booked = [...earned, ...used].flatMap(({items}: any) =>
        items.map(({happenedAt}: any) => happenedAt),
      );
      expect(told.slice(0, inbox.length)).toEqual(inbox);
      expect(booked).toEqual(expect.arrayContaining(paid));
      [inbox, paid] = [told, booked];
      world.ahead += DAY_MS;
    }
    // Events and weeks that have gone by, for whoever has a past here.
    if (id !== 'noel') expect(inbox.at(-1)).not.toMatch(/^1 /);
  },
);
