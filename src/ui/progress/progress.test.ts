/*
 * Checks the arithmetic, the sorting and the text parsing behind the progress cards with plain
 * values, without rendering anything.
 */
import {FontWeight} from '../theme/theme';
import {inOrder} from './cardSettings';
import {calculateProgress, segmentShares} from './milestones';
import {parseRichComponents, strongTagsIn} from './richText';

/**
 * Three segments of 50 each, so 120 fills two and leaves 20 of 50, or 40 per cent, in the third.
 */
const markers = [50, 100, 150].map(position => ({position}));

// A numeric string counts as no progress. With a magnitude of 30, progress 25 has 25 left to the
// first marker: 100 - 2500 / 30 = 16.67. At 120 the 30 left are not below the magnitude, so the
// last segment stays empty.
test.each<[progress: unknown, magnitude: number | undefined, filled: number[]]>([
  [25, undefined, [50, 0, 0]],
  [75, undefined, [100, 50, 0]],
  [120, undefined, [100, 100, 40]],
  [150, undefined, [100, 100, 100]],
  ['75', undefined, [0, 0, 0]],
  [NaN, undefined, [0, 0, 0]],
  [25, 30, [16.67, 0, 0]],
  [75, 30, [100, 16.67, 0]],
  [120, 30, [100, 100, 0]],
])('progress %s with a magnitude of %s', (progress, magnitude, filled) => {
  const shown = markers.map((_, index) => calculateProgress(markers, index, progress, magnitude));
  // Two decimals are enough to compare thirds.
  expect(shown.map(value => Math.round(100 * value) / 100)).toEqual(filled);
});

test('two milestones at one place, and one at the start, leave no share undefined', () => {
  // The second segment has no length. At 49 its start isn't reached, at 50 its marker is, so
  // neither case divides by zero.
  const twice = [{position: 50}, {position: 50}];
  expect(segmentShares(twice)).toEqual([1, 0]);
  expect([49, 50].map(progress => calculateProgress(twice, 1, progress))).toEqual([0, 100]);
  expect(segmentShares([{position: 0}])).toEqual([1]);
});

test('cards without an order come last, and equal ones keep their sequence', () => {
  const items = [{id: 'a'}, {id: 'b', order: 2}, {id: 'c', order: 1}, {id: 'd', order: 2}, {id: 'e'}];
  expect(inOrder(items).map(({id}) => id)).toEqual(['c', 'b', 'd', 'a', 'e']);
});

const {SemiBold: normal, ExtraBold: strong} = FontWeight;
/**
 * Written out, so a change of these theme colours shows up here.
 */
const [darkest, dark] = ['#262522', '#7B7874'];

// The second case has no text before, between or after its tags, and no empty runs may appear.
test.each<[text: string, runs: [text: string, weight: string, color?: string][]]>([
  [
    "Walk <strong style='big dark'>1,240</strong> steps",
    [
      ['Walk ', normal],
      ['1,240', strong, darkest],
      [' steps', normal],
    ],
  ],
  [
    "<strong style='light'>5</strong><strong>6</strong>",
    [
      ['5', strong, dark],
      ['6', strong, dark],
    ],
  ],
  ['<strong>two\nlines</strong>', [['<strong>two\nlines</strong>', normal]]],
])('the runs of %j', (text, runs) => {
  const found = parseRichComponents(text, strongTagsIn(text));
  expect(found.map(run => [run.text, run.weight, ...(run.color ? [run.color] : [])])).toEqual(runs);
});
