/*
 * Lists the wallet, voucher, catalogue and card screens. The objects above the table are shared
 * between entries, so that screens which belong together speak of the same item. One entry needs
 * an identity login, and its function puts the grant into the world before it returns the params.
 */
import {Navigation} from '../../src/core/routeNames';
import type {Sandbox} from '../../sandbox/serve/start';
import type {ScreenLines} from '../sweep/screenLine';

/**
 * Its id is used again for the merchants screen, so both show the same item.
 */
const catalogueItem = {
  id: 'tavr-3001-1',
  name: '$3 Oriole Bakery voucher',
  zestCoinsRequired: 450,
  voucherCount: 3,
  highlights: '• One',
};
/**
 * The counterpart to the voucher above: with this item, pressing Redeem leads to the question of
 * how much.
 */
const topUp = {
  id: 'tavr-4001-1',
  name: 'SimplyGo',
  rewardType: '4',
  zestCoinsMultiplier: '1:150',
  zestCoinsRequired: 300,
};
/**
 * Names no way of use. The two states at the counter add defaultUsageMode and a voucherCode, then
 * press the same steps, so only the mode tells them apart.
 */
const reward = {
  id: '501',
  name: '$3 Oriole Bakery voucher',
  expiryDate: '5 Jan 2027',
  highlights: '• One',
};
/**
 * Agrees with the top-up above: the same id, and 300 points for its 300 zestCoinsRequired. Change
 * them together.
 */
const request = {id: 'tavr-4001-1', pointsRedeemed: 300, canId: '1111700000000002'};

function loginAtSingpass({world}: Sandbox) {
  const login = {authToken: 'sweep', state: 'sweep'};
  // Stored under the value that is both token and state, so either of them finds it. With Infinity
  // as its end it cannot lapse during a run.
  world.grants.set('sweep', {...login, personId: 'amara', expiresAt: Infinity, hasNoData: false});
  // Besides the login, the screen gets the redemption that was waiting for it, since it goes on
  // from there to the Otp screen.
  return {...login, redeemRequestBody: request};
}

/**
 * Where a state has its own params, they are written out in full, as with the top-up in place of
 * the voucher.
 */
export const screens: ScreenLines = {
  [Navigation.MyWallet]: {
    accepts: ['there is no way out'],
    states: {new: {as: 'noel'}, vouchers: {steps: ['My Rewards']}},
  },
  [Navigation.ZCTransactionHistory]: {
    states: {'nothing pending': {as: 'noel', params: {initialTab: 'pending'}}},
  },
  [Navigation.RewardDetail]: {
    params: {reward},
    states: {
      'at the counter': {
        params: {reward: {...reward, defaultUsageMode: 'IN_STORE', voucherCode: 'VC-501'}},
        steps: ['Use now', 'Next'],
      },
      'with the shop’s PIN': {
        params: {reward: {...reward, defaultUsageMode: 'DIGITAL_PIN', voucherCode: 'VC-501'}},
        steps: ['Use now', 'Next'],
      },
    },
  },
  [Navigation.VoucherClaim]: {},
  [Navigation.RewardsHistory]: {},
  [Navigation.RewardTerms]: {},
  [Navigation.MvlCreditWallet]: {},
  [Navigation.MvlCreditMerchants]: {params: {catalogueItemId: 'tavr-4004-1'}},
  [Navigation.MvlCreditTermsScreen]: {params: {termsOfUse: '• One'}},
  [Navigation.MvlCreditTransactionHistory]: {},
  [Navigation.Catalogue]: {},
  [Navigation.CatalogueItemDetail]: {
    params: {catalogueItem},
    states: {
      'how much': {params: {catalogueItem: topUp}, steps: ['Redeem']},
      'too dear': {as: 'noel'},
    },
  },
  [Navigation.CatalogueItemMerchants]: {
    params: {catalogueItemId: catalogueItem.id},
    without: {'empty data': 'without merchants there is only the title'},
  },
  [Navigation.AutoRedemptionCatalogue]: {},
  [Navigation.CardDetails]: {params: {name: 'SimplyGo'}},
  [Navigation.ThirdPartyRedemptionCardDetails]: {
    params: {name: 'SimplyGo', catalogueId: 'tavr-4001-1', selectedQuantity: 300, rewardType: '4'},
  },
  [Navigation.CanIDSingpassVerificationScreen]: {params: {request}},
  [Navigation.SingpassTokenValidationScreen]: {
    params: loginAtSingpass,
    leadsTo: Navigation.Otp,
    without: {
      'the back end failing': 'hands on to the error page of the identity login',
      'no network': 'the same',
    },
  },
  [Navigation.SingpassCanIDValidationErrorScreen]: {
    params: {businessError: {code: 'x', message: 'No'}},
    accepts: ['it says: Something went wrong'],
  },
};
