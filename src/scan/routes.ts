import {Navigation} from '../core/routeNames';
import type {ScreenTable} from '../core/screenProps';
import {ScanTavrQRScreen} from './scanner/ScanTavrQRScreen';
import {ScanGovWalletQRScreen} from './scanner/ScanGovWalletQRScreen';
import {ScanTrackerQRScreen} from './scanner/ScanTrackerQRScreen';
import {SendScanDataScreen} from './SendScanDataScreen';
import {SendGovWalletScanDataScreen} from './payment/SendGovWalletScanDataScreen';
import {MvlCreditTransactionReviewScreen} from './payment/MvlCreditTransactionReviewScreen';
import {MvlCreditTransactionSuccessScreen} from './payment/MvlCreditTransactionSuccessScreen';

export const scanRoutes: ScreenTable = {
  [Navigation.ScanTavrQR]: () => ScanTavrQRScreen,
  [Navigation.ScanGovWalletQRScreen]: () => ScanGovWalletQRScreen,
  // Whoever is sent straight to the amount has yet to say whom they pay.
  [Navigation.MvlCreditTransactionScreen]: () => ScanGovWalletQRScreen,
  ScanTrackerQR: () => ScanTrackerQRScreen,
  [Navigation.SendScanData]: () => SendScanDataScreen,

  [Navigation.SendGovWalletScanData]: () => SendGovWalletScanDataScreen,
  [Navigation.MvlCreditTransactionReviewScreen]: () => MvlCreditTransactionReviewScreen,
  [Navigation.MvlCreditTransactionSuccessScreen]: () => MvlCreditTransactionSuccessScreen,
};
