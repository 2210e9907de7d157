// Small pure helpers for texts, numbers and lists.
import {isDeepEqual} from './equality';

/** 4500 gives "4,500". Each run of four or more digits is grouped from its end. */
export const commaSeparateDigits = (value: number | string): string =>
  String(value).replace(/\d(?=(\d{3})+(?!\d))/g, '$&,');

export const currencyFormat = (amount: number): string => `$ ${commaSeparateDigits(amount.toFixed(2))}`;

export const pluralizeWithCommaSeparateDigits = (word: string, count: number): string =>
  `${commaSeparateDigits(count)} ${word}${count > 1 ? 's' : ''}`;

/** "1:100" gives 100. */
export function getRatio(ratio: string): number {
  const [first, second] = ratio.split(':').map(part => parseInt(part, 10));
  return (second ?? NaN) / (first ?? NaN);
}

export const roundDownTwoDecimalPlaces = (value: number): number => {
  // 1.15 * 100 is 114.99999999999999: the nearest short decimal decides, not the binary remainder.
  const hundredths = Number((value * 100).toPrecision(15));
  return Math.floor(hundredths) / 100;
};

export const removeSpaces = (text: string): string => text.replace(/\s/g, '');

export const splitLines = (text: string): string[] => text.split('\n').filter(line => line !== '');

// Scripts without capitals write vowels as marks on the letter before.
const WORD = /\p{Lu}+(?!\p{Ll})|\p{Lu}?\p{Ll}+|[\p{Lo}\p{M}]+|\d+/gu;

/** "Try again" and "try-again" give "TryAgain". */
export function pascalCase(text?: string | null): string {
  const plain = (text ?? '').normalize('NFD').replace(/[\u0300-\u036f]|['’]/g, '');
  const words = plain.match(WORD) ?? [];
  return words.map(word => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase()).join('');
}

export const joinWithDelimiter = (parts: readonly unknown[], delimiter = '-'): string =>
  parts.filter(Boolean).join(delimiter);

/** Order and repetitions don't count. */
export const isArrayEqual = (a: readonly unknown[], b: readonly unknown[]): boolean =>
  a.every(item => b.some(other => isDeepEqual(item, other))) &&
  b.every(item => a.some(other => isDeepEqual(item, other)));
