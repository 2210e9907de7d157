import {AmountError, centsOf, errorOfAmount, fieldLengthFor, readAmount} from './amount';

test.each([
  ['$12.', '12.', 6, AmountError.invalid],
  ['$12,', '12.', 6, AmountError.invalid],
  ['$1,234', '1,234', 7, AmountError.invalid],
  ['$12.345', '12.34', 6, undefined],
  ['$1.2.', '1.2.', 5, AmountError.invalid],
  ['$0.00', '0.00', 5, AmountError.invalid],
  ['$.5', '.5', 4, AmountError.invalid],
  ['$00.50', '00.50', 6, undefined],
  ['$500', '500', 7, undefined],
  ['$500.01', '500.01', 7, AmountError.aboveLimit],
  ['$600', '600', 7, AmountError.aboveLimit],
  ['$510', '510', 7, AmountError.aboveLimit],
  ['', '', 7, AmountError.invalid],
])('"%s" is read as "%s"', (typed, amount, length, error) => {
  expect(readAmount(typed)).toBe(amount);
  expect(fieldLengthFor(amount)).toBe(length);
  expect(errorOfAmount(amount, 505)).toBe(error);
});

test('the balance can be paid to the last cent, which no rounding takes away', () => {
  expect(errorOfAmount('20', 20)).toBeUndefined();
  expect(errorOfAmount('20.01', 20)).toBe(AmountError.aboveBalance);
  expect(['19.99', '0.29', '8.2'].map(centsOf)).toEqual([1999, 29, 820]);
  expect(readAmount('$')).toBeUndefined();
});
