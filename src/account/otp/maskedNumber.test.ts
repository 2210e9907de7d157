import {maskMobileNumber, typedOverMask} from './maskedNumber';

const mask = maskMobileNumber('90000001');
const carets = Array.from({length: mask.length + 1}, (_, caret) => caret);
const insert = (typed: string, from: number, to = from) => mask.slice(0, from) + typed + mask.slice(to);

// With digits of the old number left in it, the new one would pass for valid, and belong to somebody else.
test.each(carets)('a new number begins alone, with the caret after %i characters of the mask', caret => {
  for (const typed of ['9', '0', '1', '98765432', '98760001']) {
    expect(typedOverMask(mask, insert(typed, caret))).toBe(typed);
  }
  expect(typedOverMask(mask, insert('', caret, caret + 1))).toBe('');
});

test.each([
  ['the stars by a digit', insert('9', 0, 4), '9'],
  ['all of it by a digit', '9', '9'],
  ['all of it by a number that ends alike', '98760001', '98760001'],
  ['nothing, for there was no number', '9', '9', ''],
])('what replaces %s', (_, text, number, shown = mask) => expect(typedOverMask(shown, text)).toBe(number));
