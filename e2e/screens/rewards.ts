import {Navigation} from '../../src/core/routeNames';
import type {Sandbox} from '../../sandbox/serve/start';
import type {ScreenLines} from '../sweep/screenLine';

const catalogueItem = {
  id: 'tavr-3001-1',
  name: '$3 Oriole Bakery voucher',
  zestCoinsRequired: 450,
  voucherCount: 3,
  highlights: '• One',
};
const request = {id: 'tavr-4001-1', pointsRedeemed: 300, canId: '1111700000000002'};

function loginAtSingpass({world}: Sandbox) {
  const login = {authToken: 'sweep', state: 'sweep'};
  world.grants.set('sweep', {...login, personId: 'amara', expiresAt: Infinity, hasNoData: false});
  return {...login, redeemRequestBody: request};
}

export const screens: ScreenLines = {
  [Navigation.MyWallet]: {accepts: ['there is no way out']},
  [Navigation.ZCTransactionHistory]: {},
  [Navigation.RewardDetail]: {
    params: {
      reward: {id: '501', name: '$3 Oriole Bakery voucher', expiryDate: '5 Jan 2027', highlights: '• One'},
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
  [Navigation.CatalogueItemDetail]: {params: {catalogueItem}},
  [Navigation.CatalogueItemMerchants]: {params: {catalogueItemId: catalogueItem.id}},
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
