import {Navigation} from '../../src/core/routeNames';
import type {ScreenLines} from '../sweep/screenLine';

export const screens: ScreenLines = {
  [Navigation.ScanTavrQR]: {},
  [Navigation.ScanGovWalletQRScreen]: {params: {balance: 120.5}},
  ScanTrackerQR: {},
  [Navigation.SendScanData]: {params: {qrCodeData: 'tavr://receipt/meal'}},
  [Navigation.SendGovWalletScanData]: {params: {qrCodeData: 'pay://heron-market', balance: 42.6}},
  [Navigation.MvlCreditTransactionReviewScreen]: {
    params: {
      merchantId: 'M-204',
      merchantName: 'Heron Market',
      inputAmount: '5',
      qrData: 'pay://heron-market',
    },
  },
  [Navigation.MvlCreditTransactionSuccessScreen]: {
    params: {amount: 5, merchant: 'Heron Market', paymentRefText: 'TV-1', dateTime: '2026-12-23T08:00:00Z'},
  },
};
