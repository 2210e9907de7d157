// What may be typed as an amount to pay, in dollars.
const FIELD_LENGTH = 7;
const HIGHEST = 500;
const FORM = /^\d{1,6}(\.\d{1,2})?$/;

export const AmountError = {
  invalid: 'MVLCreditsWallet-Payment-InputError-InvalidAmt',
  aboveLimit: 'MVLCreditsWallet-Payment-InputError-AmtExceedsLimit',
  aboveBalance: 'MVLCreditsWallet-Payment-InputError-AmtExceedsBalance',
} as const;

/**
 * From the field's text, which begins with the dollar sign. Missing while only that is left. On phones of some
 * regions the keyboard has a comma in place of the point.
 */
export function readAmount(typed: string): string | undefined {
  if (typed === '$') return undefined;
  const [dollars, ...cents] = typed.replace('$', '').replace(/,$/, '.').split('.');
  return [dollars, ...cents.map(digits => digits.slice(0, 2))].join('.');
}

/** The most characters that the field takes, its dollar sign included: two after the point. */
export function fieldLengthFor(amount = ''): number {
  const point = amount.indexOf('.');
  return point < 0 ? FIELD_LENGTH : Math.min(FIELD_LENGTH, point + 4);
}

export function errorOfAmount(amount: string, balance?: number) {
  const dollars = Number(amount);
  if (!FORM.test(amount) || dollars <= 0) return AmountError.invalid;
  if (dollars > HIGHEST) return AmountError.aboveLimit;
  return balance !== undefined && dollars > balance ? AmountError.aboveBalance : undefined;
}

export const centsOf = (amount: string): number => Math.round(Number(amount) * 100);
