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
import {DAY_MS, dayOf} from '../../state/calendar';
import {perPerson} from '../../state/perPerson';
import type {Owner} from '../../state/types';

const LASTS_DAYS = 60;
/** The app says that it shows three months. */
const SHOWN_DAYS = 90;
/**
 * accountOf lists a credit as expiring once its end is at most this many days away.
 */
const SOON_DAYS = 30;
const {AddedCredit, UsedCredit} = MvlCreditTransactionTypes;

/**
 * The order is relied on: endingUntil turns it round to start with the oldest credit, accountOf
 * takes the first entry as the latest change, and byDay keeps it for the days. New entries
 * therefore go in at the front.
 */
interface CreditBook {
  /** The newest first. They are the balance. */
  transactions: MvlCreditTransaction[];
  /** By idempotency key: a payment that is sent again gets the same answer and costs nothing. */
  paid: Map<string, MvlCreditPaymentResult>;
}

/**
 * The seeded balance is 20 + 30 - 7.4 = 42.6. The $20 was added 40 days ago and has 20 left, so it
 * already counts as expiring soon. Somebody without history starts with an empty book, which
 * accountOf reports as not activated.
 */
const everythingOf = perPerson<CreditBook>((world, {hasHistory}) => {
  const daysAgo = (days: number) => new Date(world.now() - days * DAY_MS).toISOString();
  const added = {creditSource: 'Zestcoins Redeemed', transactionType: AddedCredit};
  const earlier: MvlCreditTransaction[] = [
    {
      dateTime: daysAgo(4),
      merchantName: 'Heron Market',
      paymentReferenceText: 'HM-20418',
      transactionType: UsedCredit,
      amount: 7.4,
    },
    {...added, dateTime: daysAgo(9), amount: 30},
    {...added, dateTime: daysAgo(LASTS_DAYS - 20), amount: 20},
  ];
  return {transactions: hasHistory ? earlier : [], paid: new Map()};
});

/** Without the cents' fractions that adding up leaves. */
const sumOf = (transactions: MvlCreditTransaction[], type: string) =>
  Math.round(
    transactions.reduce(
      (sum, {transactionType, amount}) => sum + (transactionType === type ? amount * 100 : 0),
      0,
    ),
  ) / 100;
/**
 * Rounds to whole cents, as 0.3 - 0.1 would otherwise give 0.19999999999999998. endingUntil needs
 * this: it tells a used-up credit by a remainder of exactly 0.
 */
const difference = (one: number, other: number) => Math.round((one - other) * 100) / 100;

/**
 * Expired credit is booked as used, so plain subtraction is enough. This holds for a book that
 * comes from bookOf, which has booked what ended until now.
 */
const balanceOf = ({transactions}: CreditBook) =>
  difference(sumOf(transactions, AddedCredit), sumOf(transactions, UsedCredit));

/** What is left of each credit that ends until then, the next to end first. The oldest is used first. */
function endingUntil({transactions}: CreditBook, until: number) {
  // All that was ever used, expiries included, is handed out to the credits from the oldest on.
  // With 7.4 used and credits of 20 and 30, the first keeps 12.6 and brings `used` down to 0, so
  // the second keeps its full 30.
  let used = sumOf(transactions, UsedCredit);
  // filter makes a new array, so reverse doesn't turn the book itself round.
  const added = transactions.filter(({transactionType}) => transactionType === AddedCredit).reverse();
  return added.flatMap(({dateTime, amount}) => {
    const end = Date.parse(dateTime) + LASTS_DAYS * DAY_MS;
    const left = difference(amount, Math.min(amount, used));
    used = difference(used, amount - left);
    // `used` has to go down for every credit, even one that isn't returned, or the newer ones
    // would be charged for the same spending again. A credit with nothing left is dropped.
    return left && end <= until ? [{amount: left, expiryDate: new Date(end).toISOString()}] : [];
  });
}

/**
 * Settles the book before anybody reads or changes it: what is left of each ended credit becomes a
 * use dated at its end. Calling again books nothing twice, because that use now covers the credit
 * and endingUntil finds 0 left. The oldest comes first and each goes in at the front, so the
 * newest stays on top.
 */
function bookOf(owner: Owner): CreditBook {
  const book = everythingOf(owner);
  for (const {amount, expiryDate} of endingUntil(book, owner.world.now()))
    book.transactions.unshift({
      dateTime: expiryDate,
      creditSource: 'Expired',
      transactionType: UsedCredit,
      amount,
    });
  return book;
}

export function topUpCredit(call: SignedInCall, dollars: number): void {
  // bookOf comes first, so credits that ended before this moment are booked below the new entry
  // and the order holds.
  bookOf(call).transactions.unshift({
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
  const book = bookOf(call);
  const {transactions} = book;
  // bookOf has already used up everything that ended by now, so this finds just the credits that
  // end within the next 30 days. If there are none, the answer has no expiringCredits at all, not
  // an empty list.
  const ending = endingUntil(book, call.world.now() + SOON_DAYS * DAY_MS);
  return {
    balance: balanceOf(book),
    dateModified: transactions[0]?.dateTime ?? '',
    name: 'MVL Credit$',
    highlights: 'Pay at healthier stalls with your phone. 150 Zestcoins are $1.',
    howToUse: '• Look for the label at the counter\n• Scan the merchant’s code\n• Show the receipt',
    termsOfUse: '• Credit$ can’t be exchanged for cash\n• They last for 60 days',
    isActivated: transactions.length > 0,
    catalogueId: 'tavr-4004-1',
    ...(ending.length && {expiringCredits: ending}),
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
  // Looked up before any check: a payment sent again gets its first answer even if the balance has
  // since become too low for it.
  const earlier = book.paid.get(key);
  if (earlier) return ok(earlier);

  // The request counts in cents and the book in dollars: 1250 becomes 12.5.
  const dollars = amount / 100;
  // An empty key is refused, since all payments without one would otherwise pass for the same
  // payment. The amount must be a whole number of cents above 0.
  const isPossible = key && merchant?.merchantId === merchantMid && Number.isInteger(amount) && amount > 0;
  if (!isPossible || dollars > balanceOf(book)) return refuse({message: 'This can’t be paid'});
  // The reference counts the payments in this person's book: TV-1000, then TV-1001. Refused ones
  // are not stored and use up no number.
  const result = {
    amount: dollars,
    paymentReferenceText: `TV-${1000 + book.paid.size}`,
    merchantName: merchant!.merchantName,
    dateTime: new Date(call.world.now()).toISOString(),
  };
  book.paid.set(key, result);
  book.transactions.unshift({...result, transactionType: UsedCredit});
  // The payment is booked before this answer, so the time-out hides a success. Sending it again
  // with the same key finds the stored result and costs nothing more; a new key would pay a second
  // time.
  const getsLost = qrString === merchantCodes['Thunder Stall (the first answer gets lost)'];
  return getsLost ? {status: 504, body: {message: 'Gateway time-out'}} : ok(result);
}

const byDay = (transactions: MvlCreditTransaction[]) => {
  const dayPaid = ({dateTime}: MvlCreditTransaction) => dayOf(Date.parse(dateTime));
  // A Set keeps the order in which days first appear, so a list with the newest first gives groups
  // with the newest day first.
  return [...new Set(transactions.map(dayPaid))].map(dateLabel => ({
    dateLabel,
    data: transactions.filter(transaction => dayPaid(transaction) === dateLabel),
  }));
};

export const creditHandlers: Handlers = {
  'GET /wallet/mvl-credit-wallet': signedIn(call => ok({data: accountOf(call)})),
  'GET /catalogue/:/participating-merchants': signedIn(() => ok({data: sections})),
  'GET /wallet/mvl-credit-wallet/transactions': signedIn(call => {
    const oldest = call.world.now() - SHOWN_DAYS * DAY_MS;
    // Cuts only the list that is shown. The book keeps older entries, because the balance is
    // summed from all of them.
    const transactions = bookOf(call).transactions.filter(({dateTime}) => Date.parse(dateTime) >= oldest);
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
