/*
 * Runs `redeemOnce` against a sandbox world in which the answer to a redemption, or the request
 * itself, gets lost. Each row of the table makes one such attempt, changes the purse or the
 * history afterwards, and then buys again to see whether the first attempt is recognised as paid.
 * The checks compare the sandbox balance before and after, so a double payment shows up as a
 * second deduction. A separate test covers an attempt that the back end answers with an error.
 */
import {earn, spend, transactionsOf, type Transaction} from '../../../sandbox/state/purse';
import {UnsettledError} from '../../api/attempts';
import {forgetPerson, welcomePerson} from '../../api/personalData';
import {logIn} from '../../testing/logIn';
import {catalogueApi} from './catalogueApi';
import {redeemOnce} from './redeemOnce';

/**
 * Payments are looked up in the history by exactly this price, so amounts used in the rows decide
 * whether an entry can be mistaken for the purchase.
 */
const PRICE = 450;
const AMARA = 'S8604171E';

/** What is lost stays lost: nobody can be asked what became of it either. */
async function visitShop() {
  await welcomePerson(AMARA);
  const {world, person} = await logIn('amara');
  // Elevation must outlast the twelve minutes by which the test later moves the clock, or the
  // second purchase would run into an expired one.
  for (const session of world.sessions.values()) session.elevatedUntil = Infinity;
  const buy = (loss?: 'answer lost' | 'offline') =>
    redeemOnce({name: 'Bread', price: PRICE, walletTab: 'rewards'}, attempt => {
      // The first fault hits the redemption. The second names no path, so it is there for the
      // question about the outcome that would follow.
      if (loss) world.faults.push({kind: loss, path: '/catalogue/redeem'}, {kind: 'offline'});
      return catalogueApi.redeemCatalogueItem({id: 'tavr-3001-1', quantity: 1}, attempt);
    });
  return {world, person, buy};
}
type Shop = Awaited<ReturnType<typeof visitShop>>;

// `beforehand` runs before the lost attempt, `meanwhile` between it and the next one. `isEarlier`
// says whether the next purchase should be answered with the lost one in place of paying again.
test.each<{
  name: string;
  loss: 'answer lost' | 'offline';
  beforehand?: (shop: Shop) => unknown;
  meanwhile?: (shop: Shop) => unknown;
  isEarlier: boolean;
}>([
  {name: 'had worked', loss: 'answer lost', isEarlier: true},
  {
    name: 'had worked, and more was earned since',
    loss: 'answer lost',
    meanwhile: shop => earn(shop, 'Steps', 500),
    isEarlier: true,
  },
  {
    name: 'had worked, more was earned since, and an older one of its price has left the history',
    loss: 'answer lost',
    // One entry of this price is added by the purchase and one is removed here, so merely counting
    // the entries would not reveal the payment.
    meanwhile(shop) {
      earn(shop, 'Steps', 500);
      const transactions = transactionsOf(shop) as Transaction[];
      transactions.splice(
        transactions.findLastIndex(({zestCoins}) => zestCoins === PRICE),
        1,
      );
    },
    isEarlier: true,
  },
  {
    name: 'had worked, and exactly its price was earned since',
    loss: 'answer lost',
    // The balance goes from 3500 to 3050 and back to 3500, as if nothing had been paid. Only the
    // history can tell.
    meanwhile: shop => earn(shop, 'Steps', PRICE),
    isEarlier: true,
  },
  {
    name: 'had worked, and the same person has logged in again',
    loss: 'answer lost',
    meanwhile: async () => {
      await forgetPerson();
      await welcomePerson(AMARA);
    },
    isEarlier: true,
  },
  {
    name: 'had worked, which the balance tells alone',
    loss: 'answer lost',
    meanwhile: ({world}) => world.faults.push({kind: 'server error', path: '/zc-transactions'}),
    isEarlier: true,
  },
  {
    name: 'had worked while the history couldn’t be had, and more was earned since',
    loss: 'answer lost',
    beforehand: ({world}) => world.faults.push({kind: 'server error', path: '/zc-transactions', times: 1}),
    meanwhile: shop => earn(shop, 'Steps', 500),
    isEarlier: true,
  },
  {name: 'had not arrived', loss: 'offline', isEarlier: false},
  {
    name: 'had not arrived, which the balance tells alone',
    loss: 'offline',
    meanwhile: ({world}) => world.faults.push({kind: 'server error', path: '/zc-transactions'}),
    isEarlier: false,
  },
  {
    name: 'had not arrived, and something else was bought since',
    loss: 'offline',
    // The balance has dropped, but by 300 and not by 450, and this drop must not pass for the
    // redemption.
    meanwhile: shop => spend(shop, 'SimplyGo', 300),
    isEarlier: false,
  },
])('an attempt without an answer $name', async ({loss, beforehand, meanwhile, isEarlier}) => {
  const shop = await visitShop();
  const {world, person, buy} = shop;
  person.zestCoins = 3000;
  // Earned since the app last asked.
  earn(shop, 'Steps', 500);
  await beforehand?.(shop);
  await expect(buy(loss)).rejects.toThrow();
  // Cleared before `meanwhile` runs, because some rows add faults there that have to be in place
  // for the next purchase.
  world.faults.splice(0);
  await meanwhile?.(shop);
  const before = person.zestCoins;

  // It still may.
  if (!isEarlier) await expect(buy()).rejects.toThrow(UnsettledError);
  expect(person.zestCoins).toBe(before);
  // Twelve minutes in milliseconds. Until then a payment that can't be found is still unsettled;
  // afterwards it counts as not made, and buying goes ahead.
  world.ahead += 12 * 60_000;
  const {data, isEarlier: saysEarlier = false} = await buy();
  expect(saysEarlier).toBe(isEarlier);
  expect(person.zestCoins).toBe(isEarlier ? before : before - PRICE);
  expect(data.zestcoinsBalance).toBe(person.zestCoins);
  // Settled: who wants another one gets it.
  await buy();
  // In the plain row with a lost answer, 3500 falls to 3050 at once, stays there when settled, and
  // falls to 2600 here. If the request never arrived, 3500 falls to 3050 when buying again and to
  // 2600 here.
  expect(person.zestCoins).toBe(isEarlier ? before - PRICE : before - 2 * PRICE);
});

// The first purchase leaves a genuine payment of 450 behind. The second is refused with a server
// error, which must reach the caller as an error and not be reported as success on the strength of
// that older payment. The balance therefore stays at 2550.
test('a redemption that failed is not taken for the one of the same price before it', async () => {
  const {world, person, buy} = await visitShop();
  person.zestCoins = 3000;
  await buy();
  world.faults.push(
    {kind: 'server error', path: '/zc-transactions', times: 1},
    {kind: 'server error', path: '/catalogue/redeem', times: 1},
  );
  await expect(buy()).rejects.toThrow('Internal server error');
  expect(person.zestCoins).toBe(3000 - PRICE);
});
