/*
 * Pins which card and member numbers pass; 5000000000000000 does because 2 × 5 = 10, 10 % 11 = 10
 * and 10 % 10 = 0, its last digit.
 */
import {isValidCanID, isValidMemberID} from './canId';

test.each([
  ['1234567890123457', true],
  ['5000000000000000', true],
  ['1111700000000002', true],
  ['1111600000000007', false],
  ['1234567890123456', false],
  ['123456789012345', false],
  ['12345678901234570', false],
  ['12345678 0123457', false],
])('card number %s: %s', (text, isValid) => expect(isValidCanID(text)).toBe(isValid));

test.each([
  ['ABCDE1234512345', true],
  ['ABCDE123451234', false],
  ['ABCDE-12345123456', false],
])('member number %s: %s', (text, isValid) => expect(isValidMemberID(text, 15)).toBe(isValid));
