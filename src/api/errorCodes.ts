// The codes with which the back end refuses a request, compared whole and exactly: the number of
// digits belongs to the code.

/** The body of a refusal. Which fields it carries depends on the endpoint. */
export interface ApiErrorBody {
  /**
   * Compared with the constants below. `isEndedLogin` looks at the status too, so a code alone
   * does not end the login.
   */
  code?: string;
  message?: string;
  /**
   * A promise of the type only: nothing here checks a body at run time, so another text can
   * arrive.
   */
  type?: 'business' | 'validation';
  invalidParams?: {name: string; reason: string}[];
  detail?: string;
  /**
   * The values are unknown, so whoever reads one has to check its type first.
   */
  extras?: Record<string, unknown>;
}

/** What a service rejects with when the back end refuses for a business reason. */
export interface BusinessRejection<Body = ApiErrorBody> {
  /**
   * The body as it came, cast and not checked. For an answer without a body `refusalOf` puts a
   * string here in spite of the type; reading `code` from it gives undefined and does not throw.
   */
  error: Body;
}

/**
 * `as const` keeps each text as a type of its own, so the compiler can notice a comparison with a
 * text that is none of them. Don't even out the digits: SESSION_UNREGISTERED ends in 23 and
 * REDEEM_VOUCHER_INVALID_PIN in 029, and a padded 023 would equal neither. The order of the
 * entries means nothing.
 */
export const BFFErrorCodes = {
  LAST_SYNC_UPDATE_FAILED: 'Tavr-BFF-001',
  ATTENDANCE_ALREADY_CHECKOUT: 'Tavr-BFF-002',
  ATTENDANCE_ALREADY_CHECKIN: 'Tavr-BFF-018',
  DEPENDENT_ATTENDANCE_ALREADY_CHECKIN: 'Tavr-BFF-036',
  SESSION_UNREGISTERED: 'Tavr-BFF-23',
  SESSION_TO_ATTEND_FULL: 'Tavr-BFF-24',
  INVALID_QR_CODE: 'Tavr-BFF-003',
  USER_GAQ_DECLARATION_STATUS_IS_UNFIT: 'Tavr-BFF-042',
  CHECKIN_AND_CHECKOUT_CLOSED: 'Tavr-BFF-004',
  TRACKER_ALREADY_IN_USE: 'Tavr-BFF-005',
  UNREGISTERED_TRACKER_NOT_AVAILABLE_YET: 'Tavr-BFF-006',
  INVALID_QUANTITY: 'Tavr-BFF-007',
  CATALOGUE_ITEM_IS_OUT_OF_STOCK: 'Tavr-BFF-008',
  INSUFFICIENT_USER_ZESTCOINS_BALANCE: 'Tavr-BFF-009',
  CARD_NUMBER_VALIDATION_FAILED: 'Tavr-BFF-010',
  CHECKOUT_CATALOGUE_ITEM_FAILED: 'Tavr-BFF-015',
  VOUCHER_CLAIM_FAILED: 'Tavr-BFF-017',
  GAQ_ALREADY_DECLARED: 'Tavr-BFF-25',
  NO_SESSIONS_FOR_ENTRY_CODE: 'Tavr-BFF-26',
  EVENT_ENTRYCODE_NOT_FOUND: 'Tavr-BFF-27',
  CHALLENGE_CONSENT_ALREADY_SIGNED: 'Tavr-BFF-35',
  USER_CONSENT_NOT_FOUND: 'Tavr-BFF-28',
  REDEEM_VOUCHER_INVALID_PIN: 'Tavr-BFF-029',
  REDEEM_VOUCHER_ALREADY_REDEEMED: 'Tavr-BFF-030',
  REDEEM_VOUCHER_FAILED: 'Tavr-BFF-031',
  PARTNER_ALREADY_LINKED: 'Tavr-BFF-033',
  USER_WITHDRAWN_FROM_SERIES: 'Tavr-BFF-043',
  CAN_ID_BLACKLISTED: 'Tavr-BFF-038',
  CAN_ID_LIMIT_REACHED: 'Tavr-BFF-039',
  PENDING_RDCS_DATA: 'Tavr-BFF-SCAN-001',
  QR_ALREADY_SCANNED: 'Tavr-BFF-SCAN-002',
  QR_CODE_EXPIRED: 'Tavr-BFF-SCAN-003',
  QR_FAIL_TO_PROCESS: 'Tavr-BFF-SCAN-004',
  QR_NTVO_HAS_NOT_JOINED: 'Tavr-BFF-SCAN-005',
  QR_RDCS_STATUS_ERROR: 'Tavr-BFF-SCAN-006',
  QR_RESULT_NOT_FOUND: 'Tavr-BFF-SCAN-007',
  QR_TICKET_NOT_ACTIVATED: 'Tavr-BFF-SCAN-008',
  QR_EVENT_INVALID: 'Tavr-BFF-SCAN-009',
  QR_EVENT_UNSUCCESSFUL_SCAN: 'Tavr-BFF-SCAN-010',
  QR_EVENT_HAS_NOT_JOINED_CHALLENGE: 'Tavr-BFF-SCAN-011',
  QR_UNKNOWN_MERCHANT: 'Tavr-BFF-SCAN-012',
  QR_TICKET_INVALID: 'Tavr-BFF-SCAN-013',
  QR_EVENT_VOUCHER_FAILED: 'Tavr-BFF-SCAN-014',
  QR_EVENT_VOUCHER_STATUS_INACTIVE: 'Tavr-BFF-SCAN-015',
  QR_EVENT_VOUCHER_OUT_OF_STOCK: 'Tavr-BFF-SCAN-016',
  QR_SCANWIN_NOT_PROCESSED: 'Tavr-BFF-SCAN-017',
  QR_SCANWIN_NOT_ACTIVATED: 'Tavr-BFF-SCAN-018',
  QR_SCANWIN_OUT_OF_LOCATION: 'Tavr-BFF-SCAN-019',
  QR_SCANWIN_ALREADY_SCANNED: 'Tavr-BFF-SCAN-020',
  QR_SCANWIN_SCAN_LIMIT: 'Tavr-BFF-SCAN-021',
  QR_SCANWIN_CHALLENGE_NOT_JOINED: 'Tavr-BFF-SCAN-022',
  QR_SCANWIN_LOCATION_NOT_GRANTED: 'Tavr-BFF-SCAN-023',
  QR_SCANWIN_LOCATION_NOT_ACCESSIBLE: 'Tavr-BFF-SCAN-024',
  ZT_USER_ERROR_CODE: 'Tavr-BFF-SCAN-29',
  GOV_WALLET_INVALID_MERCHANT_QR_CODE: 'KTL-SVC-BFF-GOV-WALLET-001',
  GOV_WALLET_ACCOUNT_DOES_NOT_EXIST: 'KTL-SVC-BFF-GOV-WALLET-002',
  GOV_WALLET_REDEMPTION_FAILED: 'KTL-SVC-BFF-GOV-WALLET-003',
  GOV_WALLET_DEFORMED_QR: 'KTL-SVC-BFF-GOV-WALLET-004',
  GOV_WALLET_GENERIC_QR_ERROR: 'KTL-SVC-BFF-GOV-WALLET-005',
  SINGPASS_ACCOUNT_STATUS_ERROR: 'Tavr-BFF-SINGPASS-001',
  SINGPASS_INVALID_PRIMARY_INFO_ERROR: 'Tavr-BFF-SINGPASS-002',
  SINGPASS_MOBILE_NUMBER_MAX_USAGE_ERROR: 'Tavr-BFF-SINGPASS-003',
  SINGPASS_USER_EXISTING_ERROR: 'Tavr-BFF-SINGPASS-004',
  SINGPASS_NRIC_MISMATCH_ERROR: 'Tavr-BFF-SINGPASS-005',
  SINGPASS_TECHNICAL_ERROR: 'Tavr-BFF-SINGPASS-006',
  SINGPASS_STATE_MISMATCH_ERROR: 'Tavr-BFF-SINGPASS-007',
} as const;

/** With status 401 and 403 respectively: the login has ended. */
export const KTLAuthErrorCodes = {
  USER_NOT_AUTHENTICATED: 'KTL-AUTH-001',
  USER_NOT_AUTHORISED: 'KTL-AUTH-002',
} as const;

/**
 * This text does not decide about the maintenance page: `failureOf` goes by status 503 together
 * with the field `maintenanceMode`.
 */
export const GatewayErrorCodes = {
  SYSTEM_MAINTENANCE: 'maintenance_mode',
} as const;

/** The token store rejects with these texts themselves. */
export const AuthTokenErrorCodes = {
  TOKEN_REFRESH_ERROR: 'token_refresh_error',
  TOKEN_INVALID_OR_NOT_FOUND: 'token_invalid_or_not_found',
} as const;

/** Translation keys of what is shown when the national identity service fails. */
export const SingpassErrorMessages = {
  TECHNICAL_ERROR_MESSAGE: 'Global-Error-Desc-MyInfoSystemIssue',
  TOKEN_TECHNICAL_ERROR_MESSAGE: 'Global-Error-Desc-SingpassLoginSystemIssue',
} as const;

/**
 * Name and text are the same here, without prefix or number. It is the text that gets compared, so
 * it has to stay even if the name changes.
 */
export const GenreErrorCodes = {
  USER_PREFERENCE_NOT_FOUND: 'USER_PREFERENCE_NOT_FOUND',
} as const;

export const SurveyErrorCodes = {
  SURVEY_NOT_LIVE: 'KTL-SURVEY-066',
  RESPONSE_MAXIMUM_LENGTH_EXCEEDED: 'KTL-SURVEY-067',
  RESPONSE_CONTAINS_INVALID_CHARACTERS: 'KTL-SURVEY-068',
} as const;

/**
 * BFFErrorCodes has an entry of the same name with another text, 'Tavr-BFF-018'. The two are not
 * interchangeable: a check against one misses the other.
 */
export const EventErrorCodes = {
  ATTENDANCE_ALREADY_CHECKIN: 'KTL-SVC-EVENT-020',
} as const;

/** Refusals of a transit card, by code, as translation keys. */
export const ThirdPartyCanIdErrorCodeMap: Readonly<Record<string, string>> = {
  [BFFErrorCodes.CAN_ID_BLACKLISTED]: 'CardDetails-Error-ThirdParty-Desc-BlackListedCanID',
  [BFFErrorCodes.CAN_ID_LIMIT_REACHED]: 'CardDetails-Error-ThirdParty-Desc-LimitReached',
};

/**
 * Tells refusals from every other kind of failure. The order matters: `in` throws on a plain text
 * or null, so both are ruled out before it. Errors are excluded even if they have a field `error`,
 * which keeps ApiError and AxiosError out. So `{error: {code: 'Tavr-BFF-008'}}` passes, while the
 * token store's 'token_refresh_error' does not. What is inside `error` stays unchecked.
 * `leavesDoubt` builds on this: whatever passes here counts as a call that certainly did not do
 * its work.
 */
export const isBusinessRejection = (failure: unknown): failure is BusinessRejection =>
  typeof failure === 'object' && failure !== null && !(failure instanceof Error) && 'error' in failure;
