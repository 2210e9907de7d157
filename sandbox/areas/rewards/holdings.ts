// What each person holds: vouchers, used ones, top-ups on their way, linked cards.
import type {RewardHistoryItem, TransitLinkItem, WalletReward} from '../../../src/rewards/walletApi';
import {pictureUrl} from '../../calls/pages';
import {DAY_MS, dayOf, midnight, shownDay} from '../../state/calendar';
import {perPerson} from '../../state/perPerson';
import type {Owner, World} from '../../state/types';
import {catalogueOf} from './catalogue';

const SOON_DAYS = 14;
/** For a top-up that has been processed. */
const TO_COLLECT_DAYS = 21;

export const dayFromNow = (world: World, days: number): string => shownDay(world.now() + days * DAY_MS);

interface Holdings {
  vouchers: WalletReward[];
  /** The codes of vouchers that nobody used in time. */
  expired: Set<string>;
  /** Of the next voucher. No two ever share one: the code follows from it. */
  nextNumber: number;
  /** Printed codes, each good once. */
  claimed: Set<string>;
  /** The newest first. */
  used: RewardHistoryItem[];
  topUps: TransitLinkItem[];
  /** Card numbers by partner. */
  cards: Record<string, string>;
  /** The partner whose card Zestcoins turn into before they expire. */
  autoRedeemType: string;
}

const everythingOf = perPerson<Holdings>((world, {hasHistory}) => {
  const nothing: Holdings = {
    vouchers: [],
    expired: new Set(),
    nextNumber: 600,
    claimed: new Set(),
    used: [],
    topUps: [],
    cards: {},
    autoRedeemType: '',
  };
  if (!hasHistory) return nothing;
  const voucher = (id: string, name: string, more: Partial<WalletReward>): WalletReward => ({
    id,
    name,
    imageUrl: pictureOf(world, name),
    status: 'ACTIVE',
    expiryDate: dayFromNow(world, 60),
    highlights: '• Yours to use once',
    termsOfUse: '• One voucher for each bill',
    howToUse: '• Show the code at the counter',
    hasMerchants: true,
    catalogueId: 'tavr-3001-1',
    defaultUsageMode: 'IN_STORE',
    isGeneric: false,
    voucherCode: `VC-${id}`,
    ...more,
  });
  return {
    ...nothing,
    vouchers: [
      voucher('501', '$3 Oriole Bakery voucher', {expiryDate: dayFromNow(world, 5)}),
      voucher('502', '$5 Heron Market voucher', {defaultUsageMode: 'DIGITAL_PIN'}),
      voucher('503', 'Swallow Cinema ticket', {defaultUsageMode: 'ONLINE', hasMerchants: false}),
    ],
    used: [
      {
        serialNumber: 'SN-400',
        name: '$3 Oriole Bakery voucher',
        imageUrl: pictureUrl(world, 'rewards-redeem-single'),
        status: 'REDEEMED',
        redemptionDate: dayFromNow(world, -5),
        transactionId: 'TX-7401',
        type: 'Digital voucher',
        zestCoinsUsed: 450,
      },
      {
        serialNumber: 'SN-399',
        name: 'SimplyGo',
        imageUrl: pictureUrl(world, 'rewards-auto-redemption-cards'),
        status: 'REDEEMED',
        redemptionDate: dayFromNow(world, -41),
        transactionId: 'TX-7133',
        type: '3rd Party voucher',
        zestCoinsUsed: 750,
      },
    ],
    topUps: [
      {
        serialNumber: 'TL-88',
        name: 'SimplyGo',
        status: 'READY TO TOP UP',
        lastDay: dayFromNow(world, TO_COLLECT_DAYS),
      },
    ],
    cards: {SimplyGo: '1234567890123457'},
    autoRedeemType: '',
  };
});

/** What has expired is gone. */
export function holdingsOf(owner: Owner): Holdings {
  const holdings = everythingOf(owner);
  const today = midnight(dayOf(owner.world.now()));
  const startOf = (day: string) => Date.parse(`${day} 00:00 GMT+0800`);
  const daysLeft = (day = '') => (day ? (startOf(day) - today) / DAY_MS : Infinity);
  const isGood = ({expiryDate}: WalletReward) => daysLeft(expiryDate) >= 0;
  const expired = holdings.vouchers.filter(voucher => !isGood(voucher));
  for (const {voucherCode = ''} of expired) holdings.expired.add(voucherCode);
  if (expired.length) holdings.vouchers = holdings.vouchers.filter(isGood);
  for (const voucher of holdings.vouchers)
    voucher.status = daysLeft(voucher.expiryDate) <= SOON_DAYS ? 'EXPIRING' : 'ACTIVE';
  for (const topUp of holdings.topUps.filter(({status}) => status === 'PROCESSING')) {
    if (daysLeft(topUp.lastDay) >= 0) continue;
    topUp.status = 'READY TO TOP UP';
    topUp.lastDay = shownDay(startOf(topUp.lastDay) + TO_COLLECT_DAYS * DAY_MS);
  }
  holdings.topUps = holdings.topUps.filter(({lastDay}) => daysLeft(lastDay) >= 0);
  return holdings;
}

const offerNamed = (world: World, name: string) => catalogueOf(world).find(offer => offer.name === name);
/** A voucher has that of its offer. */
const pictureOf = (world: World, name: string) =>
  offerNamed(world, name)?.imageUrl ?? pictureUrl(world, 'icons-eat-healthy');

/** One that was won or printed, and not bought. */
export function giveVoucher(owner: Owner, name: string): void {
  const holdings = holdingsOf(owner);
  const offer = offerNamed(owner.world, name);
  holdings.vouchers.push({
    id: String(holdings.nextNumber++),
    name,
    imageUrl: pictureOf(owner.world, name),
    status: 'ACTIVE',
    expiryDate: dayFromNow(owner.world, 30),
    highlights: offer?.highlights ?? '• At every Kingfisher Kopi',
    termsOfUse: '• One voucher for each bill',
    howToUse: '• Press “Use now”\n• Show the code at the counter',
    isGeneric: true,
  });
}

/** A voucher is used at a till, a partner's reward with its purchase. */
export function noteUse(
  owner: Owner,
  reward: Pick<RewardHistoryItem, 'name' | 'imageUrl' | 'type' | 'zestCoinsUsed'>,
): void {
  const {used} = holdingsOf(owner);
  used.unshift({
    serialNumber: `SN-${400 + used.length}`,
    status: 'REDEEMED',
    redemptionDate: dayFromNow(owner.world, 0),
    transactionId: `TX-${7500 + used.length}`,
    ...reward,
  });
}

/** The wallet speaks of them first. */
export const isExpiringSoon = ({status}: WalletReward): boolean => status === 'EXPIRING';
