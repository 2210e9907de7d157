// The credit wallet, and the merchants' codes that it pays.
import {BFFErrorCodes} from '../../../src/api/errorCodes';
import type {
  GovWalletMerchantDetail,
  MvlCreditAccount,
  MvlCreditMerchantSection,
  MvlCreditPaymentRequest,
  MvlCreditPaymentResult,
  MvlCreditTransaction,
} from '../../../src/rewards/credit/creditApi';
import {MvlCreditTransactionTypes} from '../../../src/rewards/vocabulary';
import {signedIn, type Handlers, type SignedInCall} from '../../calls/calls';
import {ok, refuse, textField} from '../../calls/http';
import {dayOf} from '../../state/calendar';
import {perPerson} from '../../state/perPerson';

const DAY_MS = 24 * 60 * 60_000;
const {AddedCredit, UsedCredit} = MvlCreditTransactionTypes;

interface CreditBook {
  balance: number;
  transactions: MvlCreditTransaction[];
  /** By idempotency key: a payment that is sent again gets the same answer and costs nothing. */
  paid: Map<string, MvlCreditPaymentResult>;
}

const bookOf = perPerson<CreditBook>((world, {hasHistory}) => {
  const daysAgo = (days: number) => new Date(world.now() - days * DAY_MS).toISOString();
  const earlier: MvlCreditTransaction[] = [
    {
      dateTime: daysAgo(4),
      merchantName: 'Heron Market',
      paymentReferenceText: 'HM-20418',
      transactionType: UsedCredit,
      amount: 7.4,
    },
    {
      dateTime: daysAgo(9),
      creditSource: 'Zestcoins Redeemed',
      transactionType: AddedCredit,
      amount: 50,
    },
  ];
  return {balance: hasHistory ? 42.6 : 0, transactions: hasHistory ? earlier : [], paid: new Map()};
});

export function topUpCredit(call: SignedInCall, dollars: number): void {
  const book = bookOf(call);
  book.balance += dollars;
  book.transactions.unshift({
    dateTime: new Date(call.world.now()).toISOString(),
    creditSource: 'Zestcoins Redeemed',
    transactionType: AddedCredit,
    amount: dollars,
  });
}

/** What a merchant's code says, by its text. */
const merchants: Record<string, GovWalletMerchantDetail> = {
  'pay://heron-market': {merchantId: 'M-204', merchantName: 'Heron Market'},
  'pay://kingfisher-kopi/12.50': {
    merchantId: 'M-377',
    merchantName: 'Kingfisher Kopi',
    transactionAmount: 12.5,
  },
  'pay://thunder-stall': {merchantId: 'M-911', merchantName: 'Thunder Stall'},
};

/** For the device panel. */
export const merchantCodes: Record<string, string> = {
  'Heron Market': 'pay://heron-market',
  'Kingfisher Kopi, $12.50': 'pay://kingfisher-kopi/12.50',
  'Thunder Stall (the first answer gets lost)': 'pay://thunder-stall',
  'Half a code': 'pay://heron',
  'No merchant': 'https://example.com',
};

function accountOf(call: SignedInCall): MvlCreditAccount {
  const {balance, transactions} = bookOf(call);
  const soon = new Date(call.world.now() + 20 * DAY_MS).toISOString();
  return {
    balance,
    dateModified: transactions[0]?.dateTime ?? '',
    name: 'Healthy Credit$',
    highlights: 'Pay at healthier stalls with your phone.',
    howToUse: '• Look for the label at the counter\n• Scan the merchant’s code\n• Show the receipt',
    termsOfUse: '• Credit$ can’t be exchanged for cash\n• They last for a year',
    isActivated: transactions.length > 0,
    catalogueId: 'tavr-4004-1',
    expiringCredits: balance > 10 ? [{amount: 10, expiryDate: soon}] : [],
  };
}

const sections: (MvlCreditMerchantSection & {key: string})[] = [
  {
    region: 'Central',
    key: 'central',
    data: [
      {merchantName: 'Heron Market', address: '5 Plover Road', postalCode: '570005'},
      {merchantName: 'Kingfisher Kopi', address: '18 Sunbird Walk', postalCode: '560018'},
    ],
  },
  {
    region: 'NorthEast',
    key: 'north-east',
    data: [{merchantName: 'Thunder Stall', address: '2 Swallow Lane', postalCode: '530002'}],
  },
];

function pay(call: SignedInCall) {
  const {headers, body} = call.request;
  const key = String(headers['idempotency-key'] ?? '');
  const {qrString, merchantMid, amount} = body as MvlCreditPaymentRequest;
  const merchant = merchants[qrString];
  const book = bookOf(call);
  const earlier = book.paid.get(key);
  if (earlier) return ok(earlier);

  const dollars = amount / 100;
  const isPossible = key && merchant?.merchantId === merchantMid && Number.isInteger(amount) && amount > 0;
  if (!isPossible || dollars > book.balance) return refuse({message: 'This can’t be paid'});
  book.balance = Math.round(book.balance * 100 - amount) / 100;
  const result = {
    amount: dollars,
    paymentReferenceText: `TV-${1000 + book.paid.size}`,
    merchantName: merchant!.merchantName,
    dateTime: new Date(call.world.now()).toISOString(),
  };
  book.paid.set(key, result);
  book.transactions.unshift({...result, transactionType: UsedCredit});
  const getsLost = qrString === merchantCodes['Thunder Stall (the first answer gets lost)'];
  return getsLost ? {status: 504, body: {message: 'Gateway time-out'}} : ok(result);
}

const byDay = (transactions: MvlCreditTransaction[]) => {
  const dayPaid = ({dateTime}: MvlCreditTransaction) => dayOf(Date.parse(dateTime));
  return [...new Set(transactions.map(dayPaid))].map(dateLabel => ({
    dateLabel,
    data: transactions.filter(transaction => dayPaid(transaction) === dateLabel),
  }));
};

export const creditHandlers: Handlers = {
  'GET /wallet/mvl-credit-wallet': signedIn(call => ok({data: accountOf(call)})),
  'GET /catalogue/:/participating-merchants': signedIn(() => ok({data: sections})),
  'GET /wallet/mvl-credit-wallet/transactions': signedIn(call => {
    const {transactions} = bookOf(call);
    return ok({
      added: byDay(transactions.filter(({transactionType}) => transactionType === AddedCredit)),
      used: byDay(transactions.filter(({transactionType}) => transactionType === UsedCredit)),
    });
  }),
  'POST /wallet/mvl-credit-wallet/scan-data': signedIn(({request}) => {
    const text = textField(request.body, 'qrData');
    const merchant = merchants[text];
    if (merchant) return ok(merchant);
    const code = text.startsWith('pay://')
      ? BFFErrorCodes.GOV_WALLET_DEFORMED_QR
      : BFFErrorCodes.GOV_WALLET_INVALID_MERCHANT_QR_CODE;
    return refuse({code, message: 'This is no merchant’s code'});
  }),
  'POST /wallet/mvl-credit-wallet/payment': signedIn(pay),
};
