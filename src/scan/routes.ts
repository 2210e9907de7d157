import {Navigation} from '../core/routeNames';
import type {ScreenTable} from '../core/screenProps';

export const scanRoutes: ScreenTable = {
  [Navigation.ScanTavrQR]: () => import('./scanner/ScanTavrQRScreen').then(m => m.ScanTavrQRScreen),
  [Navigation.ScanGovWalletQRScreen]: () =>
    import('./scanner/ScanGovWalletQRScreen').then(m => m.ScanGovWalletQRScreen),
  ScanTrackerQR: () => import('./scanner/ScanTrackerQRScreen').then(m => m.ScanTrackerQRScreen),
  [Navigation.SendScanData]: () => import('./SendScanDataScreen').then(m => m.SendScanDataScreen),

  [Navigation.SendGovWalletScanData]: () =>
    import('./payment/SendGovWalletScanDataScreen').then(m => m.SendGovWalletScanDataScreen),
  [Navigation.MvlCreditTransactionReviewScreen]: () =>
    import('./payment/MvlCreditTransactionReviewScreen').then(m => m.MvlCreditTransactionReviewScreen),
  [Navigation.MvlCreditTransactionSuccessScreen]: () =>
    import('./payment/MvlCreditTransactionSuccessScreen').then(m => m.MvlCreditTransactionSuccessScreen),
};
