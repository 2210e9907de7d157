/** What a scanner hands to the page that reads its codes. */
export interface ScannedCode {
  /** Empty when a picture holds no code. */
  qrCodeData?: string;
  /** The code comes from a picture of the phone's library. */
  fromGallery?: boolean;
  /** Dollars; of the payment scanner. */
  balance?: number;
}

declare module '../core/screenProps' {
  interface RouteParams {
    SendScanData: ScannedCode;
    SendGovWalletScanData: ScannedCode;
    ScanGovWalletQRScreen: Pick<ScannedCode, 'balance'>;
  }
}
