// The wallet and the catalogue. Vouchers are used in `vouchers.ts`.
import {RewardType} from '../../../src/rewards/vocabulary';
import {isValidCanID} from '../../../src/rewards/cards/canId';
import {zestcoinsToSpend} from '../../../src/rewards/catalogue/amounts';
import type {ThirdPartyRedeemRequest, VoucherRedemption} from '../../../src/rewards/catalogue/catalogueApi';
import {BFFErrorCodes} from '../../../src/api/errorCodes';
import {featureToggleNames} from '../../../src/core/featureToggles';
import {signedIn, type Handlers, type SignedInCall} from '../../calls/calls';
import {ok, refuse, textField} from '../../calls/http';
import {pictureUrl} from '../../calls/pages';
import {DAY_MS, dayOf, shownDay} from '../../state/calendar';
import {balanceOf, comingTransactionsOf, spend, transactionsOf} from '../../state/purse';
import {perPerson} from '../../state/perPerson';
import {scansOf} from '../../state/scans';
import type {Owner, Slots, World} from '../../state/types';
import {elevated} from '../account';
import {choosePerson} from '../singpass';
import {catalogueOf, merchantsOf, offerOf} from './catalogue';
import {creditHandlers, topUpCredit} from './credit';
import {dayFromNow, holdingsOf, isExpiringSoon, noteUse} from './holdings';
import {tillPanel, voucherHandlers} from './vouchers';

/** Earning caps reached this year, and whether the person has been told. */
const capsOf = perPerson<{reachedAt: string; acknowledgedAt: Record<number, string>}>((world, {id}) => ({
  // Mei earns more than anybody may.
  reachedAt: id === 'mei' ? dayOf(world.now() - 9 * DAY_MS) : '',
  acknowledgedAt: {},
}));

/**
 * The first category alone depends on the person: its cap counts as exceeded when capsOf holds a
 * day for it. The acknowledgement stays '' until the PUT route below stores a time under id 1. The
 * wallet, the history and the dashboard all take their categories from here.
 */
function categoriesOf(call: Owner) {
  const {reachedAt, acknowledgedAt} = capsOf(call);
  return [
    {
      id: 1,
      name: 'Lifestyle',
      capExceeded: !!reachedAt,
      capExceededAt: reachedAt,
      capExceedAcknowledgedAt: acknowledgedAt[1] ?? '',
    },
    {id: 2, name: 'Partner programmes', capExceeded: false, capExceedAcknowledgedAt: ''},
  ];
}

function historyOf(call: SignedInCall) {
  // Copies each transaction, so the purse keeps its numeric times. The day is worked out from the
  // same number that is turned into ISO text for the answer.
  const transactions = transactionsOf(call).map(transaction => ({
    ...transaction,
    day: dayOf(transaction.happenedAt),
    happenedAt: new Date(transaction.happenedAt).toISOString(),
  }));
  const byDay = (isShown: (type: string) => boolean) => {
    const shown = transactions.filter(({type}) => isShown(type));
    // One group for each different day, in the order in which the days first turn up among the
    // transactions shown.
    return [...new Set(shown.map(({day}) => day))].map(dateLabel => ({
      dateLabel,
      items: shown.filter(({day}) => day === dateLabel),
    }));
  };
  // What went beyond the cap is listed with the earnings. Every other type falls under `used`, so
  // a new type of earning has to be added here.
  const isEarned = (type: string) => type === 'credited' || type === 'capExceeded';
  // A scan is pending as long as its pay-out lies ahead. Once the clock reaches paidAt it drops
  // out of this list.
  const pending = scansOf(call).filter(({paidAt}) => paidAt > call.world.now());
  // Unlike the groups above, each scan gets a group of its own, labelled with its full time and
  // not with a day.
  const scans = pending.map(({id, at}) => {
    const scannedAt = new Date(at).toISOString();
    return {dateLabel: scannedAt, items: [{id, scannedAt}]};
  });
  return {
    earned: byDay(isEarned),
    used: byDay(type => !isEarned(type)),
    pending: scans,
    rewardsCategoriesSummary: categoriesOf(call),
  };
}

const notEnough = (call: SignedInCall) =>
  refuse({
    code: BFFErrorCodes.INSUFFICIENT_USER_ZESTCOINS_BALANCE,
    message: 'Not enough Zestcoins',
    zestcoinsBalance: balanceOf(call),
  });

/**
 * The checks that cost nothing come first and spend comes last, so a refusal for a wrong offer or
 * an empty shelf takes no Zestcoins. Stock and vouchers change only after the price is paid. Two
 * bakery vouchers cost 2 × 450 = 900 and bring the stock from 12 to 10.
 */
function redeemVouchers(call: SignedInCall) {
  const {id, quantity} = call.request.body as VoucherRedemption;
  const offer = offerOf(call.world, id);
  // Comparing with undefined lets a price of 0 through. The quantity must be a whole number from 1
  // on: a negative one would make the price negative and raise the stock.
  if (offer?.zestCoinsRequired === undefined || !Number.isInteger(quantity) || quantity < 1) {
    return refuse({message: 'There is no such offer'});
  }
  if ((offer.voucherCount ?? 0) < quantity) {
    return refuse({code: BFFErrorCodes.CATALOGUE_ITEM_IS_OUT_OF_STOCK, message: 'Out of stock'});
  }
  if (!spend(call, offer.name, offer.zestCoinsRequired * quantity)) return notEnough(call);
  // `offer` is the shelf's own object, so the lower stock counts at once for everybody in this
  // world.
  offer.voucherCount! -= quantity;
  const holdings = holdingsOf(call);
  for (let i = 0; i < quantity; i++) {
    // The number serves as the id and within the voucher's code, so it must go up for each
    // voucher, also within one purchase. It starts at 600, clear of the seeded 501 to 503.
    const number = String(holdings.nextNumber++);
    holdings.vouchers.push({
      id: number,
      name: offer.name,
      imageUrl: pictureUrl(call.world, offer.picture),
      status: 'ACTIVE',
      expiryDate: dayFromNow(call.world, 90),
      highlights: offer.highlights,
      termsOfUse: offer.termsOfUse,
      howToUse: offer.howToUse,
      hasMerchants: offer.hasMerchants,
      catalogueId: offer.id,
      defaultUsageMode: 'IN_STORE',
      isGeneric: false,
      voucherCode: `VC-${number}`,
    });
  }
  return ok({zestcoinsBalance: balanceOf(call)});
}

/**
 * Trades Zestcoins for a partner's points, credit or a card top-up. No voucher is made: the
 * purchase goes straight into the used rewards through noteUse. What follows depends on the offer
 * and on whether a card number was sent.
 */
function redeemThirdParty(call: SignedInCall) {
  const {id, pointsRedeemed, canId} = call.request.body as ThirdPartyRedeemRequest;
  const offer = offerOf(call.world, id);
  if (!offer?.zestCoinsMultiplier) return refuse({message: 'There is no such offer'});
  const least = zestcoinsToSpend(offer, 0, Infinity);
  // Written with a negation so that a missing amount is refused too: every comparison with
  // undefined is false, and `pointsRedeemed < least` would let it pass.
  if (!(pointsRedeemed >= least)) return refuse({message: 'Below the least amount'});
  // Partners without a card send no canId, and that is fine. One that is sent has to pass the
  // check before anything is spent.
  if (canId !== undefined && !isValidCanID(canId)) {
    return refuse({code: BFFErrorCodes.CARD_NUMBER_VALIDATION_FAILED, message: 'This card has expired'});
  }
  if (!spend(call, offer.name, pointsRedeemed, 'claimed')) return notEnough(call);
  noteUse(call, {
    name: offer.name,
    imageUrl: pictureUrl(call.world, offer.picture),
    type: '3rd Party voucher',
    zestCoinsUsed: pointsRedeemed,
  });
  // 150 Zestcoins make one dollar, so 300 add a credit of $2 with its own end date.
  if (offer.rewardType === RewardType.MVL_CREDIT$) topUpCredit(call, pointsRedeemed / 150);
  const holdings = holdingsOf(call);
  if (canId) {
    // Kept under the offer's name, which is also the name that the card-details routes look up.
    holdings.cards[offer.name] = canId;
    // While a top-up is being processed, lastDay is the end of the processing. When those three
    // days are over, holdingsOf changes the status to ready and sets a new lastDay, 21 days after
    // the old one.
    holdings.topUps.unshift({
      serialNumber: `TL-${100 + holdings.topUps.length}`,
      name: offer.name,
      status: 'PROCESSING',
      lastDay: dayFromNow(call.world, 3),
    });
  }
  return ok({zestcoinsBalance: balanceOf(call)});
}

/**
 * By the catalogue's reward types these are SimplyGo and TapForMore. The other two offers with a
 * multiplier, types 12 and 11, are left out.
 */
const autoRedemptionItems = (world: World) =>
  catalogueOf(world).filter(({rewardType}) => rewardType === '4' || rewardType === '3');

export const slots: Slots = {
  build: {GOV_WALLET: 'true'},
  panel: tillPanel,
  finished: [
    featureToggleNames.plenzaCappingCapExceedModalToggle,
    featureToggleNames.canIdSingpassVerificationToggle,
  ],
  // The count includes vouchers that expire soon, but none that have expired, as holdingsOf
  // removes those first.
  dashboard: owner => ({
    rewardsCategoriesSummary: {data: categoriesOf(owner)},
    activeRewardsCount: {status: 'ok' as never, data: holdingsOf(owner).vouchers.length},
  }),
};

/**
 * The spreads come first, so a route written below would replace one of the same name from the
 * credit or voucher handlers.
 */
export const rewardsHandlers: Handlers = {
  ...creditHandlers,
  ...voucherHandlers,
  'GET /wallet/zestcoins': signedIn(call =>
    ok({
      total: balanceOf(call),
      expiry: comingTransactionsOf(call)
        .filter(({type}) => type === 'expired')
        .map(({zestCoins, happenedAt}) => ({zestCoins, timestamp: shownDay(happenedAt)})),
      rewardsCategories: categoriesOf(call),
    }),
  ),
  'GET /wallet/active-rewards': signedIn(call => {
    // holdingsOf sets each status afresh from the days left. The two lists below therefore fit
    // today's date, and each voucher is in exactly one of them.
    const {vouchers} = holdingsOf(call);
    return ok({
      expiringSoon: vouchers.filter(isExpiringSoon),
      active: vouchers.filter(voucher => !isExpiringSoon(voucher)),
    });
  }),
  'GET /wallet/transit-link': signedIn(call => ok(holdingsOf(call).topUps)),
  'GET /zc-transactions': signedIn(call => ok(historyOf(call))),
  'PUT /rewards/categories/:/acknowledge-cap-exceeded': signedIn(call => {
    // The id from the path arrives as text. As a number it is the key that categoriesOf reads, and
    // acknowledging again replaces the time.
    capsOf(call).acknowledgedAt[Number(call.parts[0])] = new Date(call.world.now()).toISOString();
    return ok({});
  }),

  'GET /wallet/auto-redemption/card-details': signedIn(call => {
    const {name = ''} = call.request.query;
    const {cards, autoRedeemType} = holdingsOf(call);
    // autoRedeemType is filled only if the partner asked about is the chosen one. A card can be
    // known without being the one that Zestcoins turn into.
    return ok({
      name,
      cardID: cards[name] ?? '',
      autoRedeemType: autoRedeemType === name ? name : '',
      imageUrl: pictureUrl(call.world, 'rewards-auto-redemption-cards'),
    });
  }),
  'POST /wallet/auto-redemption/card-details': signedIn(call => {
    const [name, cardID] = [textField(call.request.body, 'name'), textField(call.request.body, 'cardID')];
    // Checked before anything is stored, so a refused number leaves the earlier card and choice as
    // they were.
    if (!isValidCanID(cardID)) return refuse({message: 'There is no such card'});
    const holdings = holdingsOf(call);
    holdings.cards[name] = cardID;
    // There is one field for all partners, so choosing this one ends the choice of any other.
    holdings.autoRedeemType = name;
    return ok({});
  }),
  'POST /wallet/auto-redemption/disable': signedIn(call => {
    // Only the choice is cleared. The card number stays and is still given by the GET route.
    holdingsOf(call).autoRedeemType = '';
    return ok({});
  }),

  'GET /catalogue': signedIn(({world}) => ok(catalogueOf(world))),
  'GET /catalogue/auto-redemption': signedIn(({world}) => ok(autoRedemptionItems(world))),
  'GET /catalogue/fetch-merchants': signedIn(({world}) => ok(merchantsOf(world))),
  'POST /catalogue/redeem': elevated(redeemVouchers),
  'POST /catalogue/third-party/redeem': elevated(redeemThirdParty),
  'POST /catalogue/capitastar-validate': signedIn(({request}) =>
    textField(request.body, 'memberId').startsWith('0')
      ? refuse({message: 'There is no such member'})
      : ok({}),
  ),
  'POST /catalogue/third-party/validateCanId': signedIn(({request}) =>
    // A card for trying a refusal.
    textField(request.body, 'canId') === '5000000000000000'
      ? refuse({code: BFFErrorCodes.CAN_ID_LIMIT_REACHED, message: 'Linked to several accounts'})
      : ok({}),
  ),
  'GET /singpass/oauth/login-auth-url': choosePerson,
};
