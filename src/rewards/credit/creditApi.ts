// The credit wallet: dollars that participating merchants take.
import {itemsWith, needData} from '../../api/answers';
import {InternalServerError} from '../../api/errors';
import type {Attempt} from '../../api/changes';
import {AuthorizedHttpClient, client, quietly} from '../../api/httpClient';

export interface MvlCreditAccount {
  /** Dollars, as everywhere but in a payment. */
  balance: number;
  dateModified: string;
  name: string;
  highlights: string;
  /** Lines, like the terms. */
  howToUse: string;
  termsOfUse: string;
  isActivated: boolean;
  /** The offer that fills this wallet; its merchants are this wallet's. */
  catalogueId?: string | number;
  expiringCredits?: {amount?: number; expiryDate: string}[];
}

export interface MvlCreditMerchantSection {
  region: string;
  data: {merchantName: string; address: string; postalCode: string}[];
}

export interface MvlCreditTransaction {
  dateTime: string;
  /** As it stands. */
  creditSource?: string;
  merchantName?: string;
  paymentReferenceText?: string;
  transactionType: string;
  amount: number;
}
export interface MvlCreditDay {
  dateLabel: string;
  data: MvlCreditTransaction[];
}

export interface GovWalletMerchantDetail {
  merchantId: string;
  merchantName: string;
  /** A code may carry a fixed amount, in dollars. */
  transactionAmount?: number | string;
}

/**
 * The amount leaves in cents, while the wallet's balance is in dollars, so a caller comparing the
 * two has to convert: a balance of 12.5 covers an amount of 1250.
 */
export interface MvlCreditPaymentRequest {
  qrString: string;
  merchantMid: string;
  merchantName: string;
  /** Cents. */
  amount: number;
}
/**
 * What callers get after makePayment has turned the amount into a number; on the wire it may be a
 * text.
 */
export interface MvlCreditPaymentResult {
  amount: number;
  paymentReferenceText: string;
  merchantName: string;
  dateTime: string;
}

const wallet = 'wallet/mvl-credit-wallet';

/** Some amounts come as texts. NaN when there is none. */
const dollarsOf = (amount?: number | string | null): number => Number(amount ?? NaN);

export const creditApi = {
  async getMvlCreditAccountDetails() {
    const {data} = await client().get<{data?: MvlCreditAccount}>(wallet).then(needData);
    // The account sits one `data` deeper than the body, so needData is applied again, to the inner
    // level.
    const {data: account} = needData({data: data.data});
    // A missing balance becomes NaN and not 0, which keeps it apart from a wallet that is really
    // empty.
    const balance = dollarsOf(account.balance);
    // Without activation a missing balance is let through, so NaN can reach the caller; look at
    // isActivated before showing the number.
    if (account.isActivated && Number.isNaN(balance))
      throw new InternalServerError('The wallet has no balance');
    // An expiring credit without a readable amount counts as 0, since `|| 0` replaces NaN: null,
    // {amount: null} and {amount: '2.5'} end as 0 and 2.5, the null entry being dropped. A missing
    // list stays missing.
    const expiringCredits =
      account.expiringCredits &&
      itemsWith(account.expiringCredits).map(credit => ({...credit, amount: dollarsOf(credit.amount) || 0}));
    return {data: {...account, balance, expiringCredits}};
  },
  async getMvlCreditMerchants(catalogueItemId: string) {
    // Encoding keeps an ID in one path segment: 'a/b' becomes 'a%2Fb'.
    const path = `/catalogue/${encodeURIComponent(catalogueItemId)}/participating-merchants`;
    const {data} = await client().get<{data?: MvlCreditMerchantSection[]}>(path).then(needData);
    // Sections are checked for `data` first, because the next step reads the merchants out of it.
    const sections = itemsWith(data.data, 'region', 'data');
    return {data: sections.map(section => ({...section, data: itemsWith(section.data, 'merchantName')}))};
  },
  async getMvlCreditTxnHistory() {
    const {data} = await client()
      .get<{added?: MvlCreditDay[]; used?: MvlCreditDay[]}>(`/${wallet}/transactions`)
      .then(needData);
    const good = (days?: MvlCreditDay[]) =>
      itemsWith(days, 'dateLabel', 'data').map(day => ({...day, data: itemsWith(day.data, 'amount')}));
    return {data: {added: good(data.added), used: good(data.used)}};
  },
  // transactionAmount is handed on as it came, number or text, so the caller has to convert it.
  sendGovWalletQrData: (qrData: string) =>
    quietly().post<GovWalletMerchantDetail>(`${wallet}/scan-data`, {qrData}).then(needData),
  /** The same key is never charged twice. */
  async makePayment(payment: MvlCreditPaymentRequest, attempt: Attempt) {
    // The attempt's key goes out as a header, so a repeat of the same payment must bring the same
    // attempt; a new key would make it a new payment.
    const {data} = await new AuthorizedHttpClient(attempt)
      .post<MvlCreditPaymentResult>(`/${wallet}/payment`, payment, {'idempotency-key': attempt.key})
      .then(needData);
    // '5.00' becomes 5. The check below is negated because NaN compares false with everything:
    // `amount <= 0` would let it pass.
    const amount = dollarsOf(data.amount);
    // Whoever is shown a receipt without an amount may pay again.
    if (!(amount > 0)) throw new InternalServerError('The receipt has no amount');
    return {data: {...data, amount}};
  },
};
