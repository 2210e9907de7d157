// What Zestcoins can buy. Stock is shared by everybody and goes down.
import type {CatalogueItem, CatalogueMerchant} from '../../../src/rewards/catalogue/catalogueApi';
import {pictureUrl} from '../../calls/pages';
import type {World} from '../../state/types';

/**
 * The shelf keeps a picture's name, not its address, because pictureUrl needs the world to build
 * one. The address is made when an answer is put together.
 */
type Offer = Omit<CatalogueItem, 'imageUrl'> & {picture: string};

/**
 * A template that only gets copied. redeemVouchers refuses the cinema ticket from the start, as
 * its voucherCount is 0. redeemThirdParty takes just the entries with a zestCoinsMultiplier. Names
 * matter too: holdings look up an offer's picture by name, and cards are kept under it.
 */
const offers: Offer[] = [
  {
    id: 'tavr-3001-1',
    name: '$3 Oriole Bakery voucher',
    picture: 'rewards-redeem-single',
    zestCoinsRequired: 450,
    voucherCount: 12,
    highlights: '• $3 off any bread with wholemeal\n• At every Oriole Bakery',
    termsOfUse: '• One voucher for each bill\n• Not for delivery',
    howToUse: '• Show the code at the counter',
    hasMerchants: true,
  },
  {
    id: 'tavr-3002-1',
    name: '$5 Heron Market voucher',
    picture: 'rewards-use-in-store',
    zestCoinsRequired: 750,
    voucherCount: 3,
    highlights: '• $5 off fruit and vegetables',
    termsOfUse: '• From a bill of $20 on',
    howToUse: '• Show the code at the till',
    hasMerchants: true,
  },
  {
    id: 'tavr-3003-1',
    name: 'Swallow Cinema ticket',
    picture: 'rewards-use-online',
    zestCoinsRequired: 1500,
    voucherCount: 0,
    highlights: '• One ticket for any film',
  },
  {
    id: 'tavr-4001-1',
    name: 'SimplyGo',
    picture: 'rewards-auto-redemption-cards',
    zestCoinsRequired: 300,
    zestCoinsMultiplier: '1:150',
    rewardType: '4',
    voucherCount: 1000,
    highlights: '• Top up your transit card from $2 on',
    howToUse: '• Collect the amount at any ticketing kiosk',
  },
  {
    id: 'tavr-4002-1',
    name: 'TapForMore',
    picture: 'icons-star-filled',
    zestCoinsRequired: 150,
    zestCoinsMultiplier: '4:1',
    rewardType: '3',
    voucherCount: 1000,
    highlights: '• Four points for each Zestcoin',
  },
  {
    id: 'tavr-4003-1',
    name: 'CapitaStar',
    picture: 'rewards-gold-badge',
    zestCoinsRequired: 150,
    zestCoinsMultiplier: '4:1',
    rewardType: '12',
    voucherCount: 1000,
    highlights: '• STAR$® for your shopping centre',
  },
  {
    id: 'tavr-4004-1',
    name: 'MVL Credit$',
    picture: 'rewards-mvl-credit-wallet',
    zestCoinsRequired: 150,
    zestCoinsMultiplier: '1:150',
    rewardType: '11',
    voucherCount: 1000,
    highlights: '• Pay at healthier stalls with your phone\n• 150 Zestcoins are $1',
    hasMerchants: true,
  },
];

/** By world: a fresh one starts with full shelves. */
const shelves = new WeakMap<World, Offer[]>();
function shelfOf(world: World): Offer[] {
  // The deep copy keeps one world's sales out of the template and so out of every other world.
  const shelf = shelves.get(world) ?? structuredClone(offers);
  // Without storing the copy, each call would start from full shelves again and no sale would
  // last.
  shelves.set(world, shelf);
  return shelf;
}

/**
 * Builds new objects without `picture`, so setting a field on an answer leaves the shelf as it is.
 * The stock shown is that of the moment.
 */
export const catalogueOf = (world: World): CatalogueItem[] =>
  shelfOf(world).map(({picture, ...item}) => ({...item, imageUrl: pictureUrl(world, picture)}));

/**
 * Hands out the shelf's own object, not a copy: redeemVouchers lowers voucherCount on it, and the
 * next catalogueOf shows the lower number. An unknown id gives undefined.
 */
export const offerOf = (world: World, id: string): Offer | undefined =>
  shelfOf(world).find(offer => offer.id === id);

export const merchantsOf = (world: World): CatalogueMerchant[] => [
  {
    name: 'Oriole Bakery',
    imageUrl: pictureUrl(world, 'rewards-redeem-single'),
    description: 'Bishan, Tampines, Jurong',
  },
  {name: 'Heron Market', imageUrl: pictureUrl(world, 'rewards-use-in-store')},
];
