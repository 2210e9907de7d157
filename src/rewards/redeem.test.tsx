/*
 * Drives the catalogue's redemption from the offer's page to the result, through the rendered app
 * and a simulated back end whose state the tests read and change. Both tests open an offer with
 * openOffer and buy two of it with confirmTwo. The second makes answers go missing, and follows
 * one unsettled purchase into the next attempt.
 */
import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {NavigationService} from '../core/navigationService';
import {Navigation} from '../core/routeNames';
import {renderApp} from '../testing/renderApp';
import {walletApi} from './walletApi';

const offer = {
  id: 'tavr-3001-1',
  name: '$3 Oriole Bakery voucher',
  imageUrl: '',
  zestCoinsRequired: 450,
  voucherCount: 12,
};

async function openOffer(catalogueItem = offer) {
  const visit = await renderApp({
    as: 'amara',
    at: Navigation.CatalogueItemDetail,
    params: {catalogueItem},
  });
  // Whoever has just entered a code needs no other.
  for (const session of visit.world.sessions.values()) session.elevatedUntil = Infinity;
  return visit;
}
/**
 * Waits between presses, because the button is enabled only at times: first when the balance has
 * come, then again after the quantity has gone from 1 to 2.
 */
async function confirmTwo() {
  const buttonIsOn = () => waitFor(() => expect(screen.getByTestId('cta-button')).toBeEnabled());
  // Once the balance is known.
  await buttonIsOn();
  fireEvent.press(await screen.findByText('Redeem'));
  fireEvent.press(await screen.findByLabelText('More'));
  await screen.findByText('2');
  await buttonIsOn();
  fireEvent.press(await screen.findByText('Confirm'));
}

test('the result names what was bought, and the balance falls by its price', async () => {
  const {person} = await openOffer();
  await confirmTwo();
  expect(await screen.findByText('You have redeemed 2 x $3 Oriole Bakery voucher.')).toBeVisible();
  // Two at 450 cost 900, so a remainder of 350 means the person began with 1250.
  expect(person.zestCoins).toBe(350);
  expect(await screen.findByText('350')).toBeVisible();
});

test('a lost answer is asked about: at once, else before anything more is paid', async () => {
  const {world, person, timesAsked} = await openOffer();
  person.zestCoins = 5000;
  world.faults.push({kind: 'answer lost', path: '/catalogue/redeem', times: 2});
  await confirmTwo();
  expect(await screen.findByText('You have redeemed 2 x $3 Oriole Bakery voucher.')).toBeVisible();
  // 5000 less 2 x 450 is 4100: the purchase counted once although its answer was lost.
  expect(await screen.findByText('4100')).toBeVisible();

  const openAnew = async (catalogueItem: typeof offer) => {
    act(() => NavigationService.pop());
    await waitFor(() => expect(screen.queryByText('Redeem')).not.toBeOnTheScreen());
    act(() => NavigationService.navigate(Navigation.CatalogueItemDetail, {catalogueItem}));
    await confirmTwo();
  };
  // The balance is asked for before the purchase and after it.
  const ask = walletApi.getZestCoinsInfo;
  // The first request for the balance goes through, so that the button comes on. The second, after
  // the purchase, fails, and with the fault below nothing is left to tell how the purchase ended.
  jest.spyOn(walletApi, 'getZestCoinsInfo').mockImplementationOnce(ask).mockRejectedValueOnce(new Error());
  world.faults.push({kind: 'server error', path: '/zc-transactions', times: 1});
  await openAnew(offer);
  expect(await screen.findByText(/^Your last redemption is still being checked/)).toBeVisible();
  // Whoever takes another one instead would pay for both.
  await openAnew({...offer, id: 'tavr-3002-1', zestCoinsRequired: 750});
  expect(
    await screen.findByText(/^Your earlier redemption of \$3 Oriole Bakery voucher went through/),
  ).toBeVisible();
  expect(await screen.findByText('Swallow Cinema ticket')).toBeVisible();
  // Two purchases were sent, one in each of the first two rounds. The third attempt settled the
  // earlier one and sent none of its own.
  expect(timesAsked('catalogue/redeem')).toBe(2);
  // 4100 less the second 900 is 3200. The offer at 750 was not paid for.
  expect(person.zestCoins).toBe(3200);
});
