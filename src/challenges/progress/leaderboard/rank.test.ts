/*
 * Checks readRank and ordinalSuffix together, including the teens (111th, not 111st) and input
 * that is no rank.
 */
import {ordinalSuffix, readRank} from './rank';

test.each<[rank: unknown, shown: string]>([
  [1, '1st'],
  ['3', '3rd'],
  [6, '6th'],
  [11, '11th'],
  [12, '12th'],
  [22, '22nd'],
  [101, '101st'],
  [111, '111th'],
  ['soon', '0th'],
  [undefined, '0th'],
])('rank %s', (rank, shown) => {
  const place = readRank(rank);
  expect(`${place}${ordinalSuffix(place)}`).toBe(shown);
});
