/*
 * Lists the scanning screens and those for paying with credit. What a camera would have read is
 * passed in as qrCodeData, so no code has to be scanned. The check-in also needs a session that is
 * going on, which its function arranges in the world.
 */
import {Navigation} from '../../src/core/routeNames';
import {sessionOf} from '../../sandbox/areas/events/timetable';
import type {Sandbox} from '../../sandbox/serve/start';
import type {ScreenLines} from '../sweep/screenLine';

/**
 * 60 minutes of 60,000 ms, which makes 3,600,000.
 */
const HOUR_MS = 60 * 60_000;

/** A session that Amara has booked with her child has just begun. */
function atTheDoor({world}: Sandbox) {
  // The world's own clock, not that of the machine, since the two may differ.
  const now = world.now();
  // Changes the session in place, so the world itself now has it run from this moment for one
  // hour.
  Object.assign(sessionOf(world, 'family-swim-4')!, {start: now, end: now + HOUR_MS});
  return {qrCodeData: 'tavr://event/check-in'};
}

/**
 * The state called too much depends on two numbers: 50 is entered against a balance of 42.6. Keep
 * the first above the second.
 */
export const screens: ScreenLines = {
  [Navigation.ScanTavrQR]: {},
  [Navigation.ScanGovWalletQRScreen]: {params: {balance: 120.5}},
  [Navigation.MvlCreditTransactionScreen]: {},
  ScanTrackerQR: {},
  [Navigation.SendScanData]: {
    params: {qrCodeData: 'tavr://receipt/meal'},
    states: {
      'rewarded in part': {params: {qrCodeData: 'tavr://receipt/in-part'}},
      'terms not agreed to': {params: {qrCodeData: 'tavr://receipt/without-consent'}},
      'not booked': {params: {qrCodeData: 'tavr://refusal/Tavr-BFF-23'}},
      'check-in with a child': {params: atTheDoor},
    },
  },
  [Navigation.SendGovWalletScanData]: {
    params: {qrCodeData: 'pay://heron-market', balance: 42.6},
    states: {'too much': {steps: [{field: 'Pay', text: '50'}]}},
  },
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
