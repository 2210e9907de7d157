/*
 * Runs the text, number and list helpers through tables of inputs and expected results, with most
 * of the rows at the edges of their rules.
 */
import {
  commaSeparateDigits,
  currencyFormat,
  getRatio,
  isArrayEqual,
  joinWithDelimiter,
  pascalCase,
  pluralizeWithCommaSeparateDigits,
  roundDownTwoDecimalPlaces,
  splitLines,
} from './text';

// The helpers run while the table is built, so one that throws stops the whole table. Rounding
// goes towards minus infinity: -1.151 becomes -115.1 hundredths, then -116, then -1.16. toEqual
// accepts NaN as equal to NaN.
test.each([
  [commaSeparateDigits(999), '999'],
  [commaSeparateDigits(-4500), '-4,500'],
  [commaSeparateDigits(1234567.125), '1,234,567.125'],
  [commaSeparateDigits('ID123 and 4500 points'), 'ID123 and 4,500 points'],
  [currencyFormat(4500.891), '$ 4,500.89'],
  [currencyFormat(0), '$ 0.00'],
  [pluralizeWithCommaSeparateDigits('point', 4500), '4,500 points'],
  [pluralizeWithCommaSeparateDigits('point', 1), '1 point'],
  [pluralizeWithCommaSeparateDigits('point', 0), '0 point'],
  [getRatio('1:100'), 100],
  [getRatio('100'), NaN],
  [roundDownTwoDecimalPlaces(1.15), 1.15],
  [roundDownTwoDecimalPlaces(1.159), 1.15],
  [roundDownTwoDecimalPlaces(-1.151), -1.16],
  [joinWithDelimiter(['Home', '', undefined, 'Card']), 'Home-Card'],
  [splitLines('a\n\n \nb'), ['a', ' ', 'b']],
])('case %#: %j', (actual, expected) => expect(actual).toEqual(expected));

// A run of capitals ends before the one that starts a lower-case word, so XMLHttp splits into XML
// and Http. The apostrophe goes before words are sought, which keeps "Dont" whole.
test.each([
  ['Try again', 'TryAgain'],
  ['my-wallet', 'MyWallet'],
  ['ActivityHistoryCTA', 'ActivityHistoryCta'],
  ['XMLHttp2request', 'XmlHttp2Request'],
  ["Don't café", 'DontCafe'],
  ['立即 登录', '立即登录'],
  ['உதவி தேவை', 'உதவிதேவை'],
  [undefined, ''],
])('"%s" becomes %s', (text, expected) => expect(pascalCase(text)).toBe(expected));

// The last row needs the comparison in both directions: every item of an empty list is found in
// any other list.
test.each([
  [[1, 1, 2], [2, 1], true],
  [[{a: 1, b: [2]}], [{b: [2], a: 1}], true],
  [[{a: 1}], [{a: 2}], false],
  [[], [1], false],
])('%j and %j hold the same items: %s', (a: unknown[], b: unknown[], expected) =>
  expect(isArrayEqual(a, b)).toBe(expected),
);
