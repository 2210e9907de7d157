// Why a scanned code led to nothing, sorted by the page that tells it.
import {BFFErrorCodes, type ApiErrorBody} from '../api/errorCodes';

export enum ScanErrorType {
  Generic = 'Generic',
  Network = 'Network',
  Event = 'Event',
  Purchase = 'Purchase',
  NTVO = 'NTVO',
  QrEvent = 'QrEvent',
  ScanWin = 'ScanWin',
  /** A merchant's code that can't be paid. */
  Business = 'Business',
}

export interface ScanErrorDetails {
  type: ScanErrorType;
  code?: string;
  /** The key of a text, or the back end's own words; like the detail. */
  message: string;
  detail?: string;
  extras?: Record<string, unknown>;
}

export const genericErrorDetail = 'Global-Error-ScanTavrQRCode-Desc';

export const genericScanError: ScanErrorDetails = {
  type: ScanErrorType.Generic,
  message: 'Global-Label-SthWentWrong',
};
export const networkError: ScanErrorDetails = {
  type: ScanErrorType.Network,
  message: 'Global-Error-CheckConnection-Title',
  detail: 'Global-Error-SeemsOffline-Desc',
};

export const SCAN_FROM_GALLERY = 'SCAN-FROM-Gallery';
/** A picture could have been taken anywhere. */
export const scanFromGalleryError: ScanErrorDetails = {
  type: ScanErrorType.ScanWin,
  message: 'ScanWin-Error-InvalidGalleryQRCode-Desc',
  code: SCAN_FROM_GALLERY,
};

const c = BFFErrorCodes;
const typeOfCode: Readonly<Record<string, ScanErrorType>> = Object.fromEntries(
  Object.entries({
    [ScanErrorType.Purchase]: [
      c.PENDING_RDCS_DATA,
      c.QR_ALREADY_SCANNED,
      c.QR_CODE_EXPIRED,
      c.QR_FAIL_TO_PROCESS,
      c.QR_RDCS_STATUS_ERROR,
      c.INVALID_QR_CODE,
      c.QR_UNKNOWN_MERCHANT,
      c.USER_CONSENT_NOT_FOUND,
      c.QR_TICKET_INVALID,
      c.QR_TICKET_NOT_ACTIVATED,
    ],
    [ScanErrorType.QrEvent]: [
      c.QR_EVENT_INVALID,
      c.QR_EVENT_UNSUCCESSFUL_SCAN,
      c.QR_EVENT_HAS_NOT_JOINED_CHALLENGE,
      c.QR_EVENT_VOUCHER_FAILED,
      c.QR_EVENT_VOUCHER_STATUS_INACTIVE,
      c.QR_EVENT_VOUCHER_OUT_OF_STOCK,
    ],
    [ScanErrorType.Event]: [
      c.ATTENDANCE_ALREADY_CHECKIN,
      c.ATTENDANCE_ALREADY_CHECKOUT,
      c.CHECKIN_AND_CHECKOUT_CLOSED,
      c.SESSION_UNREGISTERED,
      c.SESSION_TO_ATTEND_FULL,
      c.USER_GAQ_DECLARATION_STATUS_IS_UNFIT,
    ],
    [ScanErrorType.ScanWin]: [
      c.QR_SCANWIN_NOT_PROCESSED,
      c.QR_SCANWIN_NOT_ACTIVATED,
      c.QR_SCANWIN_OUT_OF_LOCATION,
      c.QR_SCANWIN_ALREADY_SCANNED,
      c.QR_SCANWIN_SCAN_LIMIT,
      c.QR_SCANWIN_CHALLENGE_NOT_JOINED,
    ],
    [ScanErrorType.NTVO]: [c.QR_NTVO_HAS_NOT_JOINED],
  }).flatMap(([type, codes]) => codes.map(code => [code, type as ScanErrorType])),
);

/** From the back end's refusal. */
export function getErrorNavigatorParams({
  code = '',
  message = '',
  detail,
  extras,
}: ApiErrorBody): ScanErrorDetails {
  const type = typeOfCode[code] ?? ScanErrorType.Generic;
  const error = {type, code, message, extras};
  if (code === c.QR_TICKET_NOT_ACTIVATED) return {...error, detail: 'NTVO-Error-QRTicketNotActivated-Desc'};
  if (type === ScanErrorType.Purchase) return {...error, detail: detail || genericErrorDetail};
  return type === ScanErrorType.Generic ? {...error, detail: genericErrorDetail} : error;
}
