import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {NavigationService} from '../core/navigationService';
import {Navigation} from '../core/routeNames';
import {renderApp} from '../testing/renderApp';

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
  expect(person.zestCoins).toBe(350);
  expect(screen.getByText('350')).toBeVisible();
});

test('after an attempt whose answer was lost, the next press pays nothing more', async () => {
  const cheapOffer = {...offer, zestCoinsRequired: 100};
  const {world, person, timesAsked} = await openOffer(cheapOffer);
  world.faults.push({kind: 'offline', path: '/catalogue/redeem', times: 1});
  await confirmTwo();
  await waitFor(() => expect(timesAsked('catalogue/redeem')).toBe(1));
  // It had arrived all the same.
  person.zestCoins -= 200;
  // The page may be another one by then, and something else may have failed too.
  const openAnew = async (catalogueItem: typeof offer) => {
    await screen.findByText('Redeem');
    NavigationService.pop();
    await waitFor(() => expect(screen.queryByText('Redeem')).not.toBeOnTheScreen());
    NavigationService.navigate(Navigation.CatalogueItemDetail, {catalogueItem});
    await confirmTwo();
  };
  world.faults.push({kind: 'offline', path: '/catalogue/redeem', times: 1});
  await openAnew({...cheapOffer, id: 'tavr-3002-1'});
  await waitFor(() => expect(timesAsked('catalogue/redeem')).toBe(2));
  await openAnew(cheapOffer);
  expect(await screen.findByText('My Rewards')).toBeVisible();
  expect(timesAsked('catalogue/redeem')).toBe(2);
  expect(person.zestCoins).toBe(1050);
});
