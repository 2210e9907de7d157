import {TaskFeedbackOptions} from '../vocabulary';
import {acknowledgementOf} from './acknowledgements';
import {workoutDetailsOf} from './workoutApi';
import {nextPlace, START, type Place} from './workoutFlow';

const way = (...rests: (number | undefined)[]) => {
  const steps = rests.map((restDuration, index) => ({
    name: '',
    videoUrl: '',
    sequenceNumber: index + 1,
    restDuration,
  }));
  const places: Place[] = [START];
  while (places.at(-1)!.phase !== 'finished') places.push(nextPlace(steps, places.at(-1)!));
  return places.map(({step, phase}) => `${step} ${phase}`);
};

test('rests come where they are asked for, but not after the last exercise', () => {
  expect(way(5, 0, undefined, 30)).toEqual([
    '0 exercise',
    '0 rest',
    '1 exercise',
    '2 exercise',
    '3 exercise',
    '3 finished',
  ]);
  expect(way(20)).toEqual(['0 exercise', '0 finished']);
});

test('what is missing or odd in a workout costs itself alone', () => {
  expect(workoutDetailsOf(undefined)).toMatchObject({steps: [], safetyDisclaimers: []});
  const exercise = {name: 'Squats', sequenceNumber: null};
  const odd = [null, {videoUrl: 'v'}, {exercise}, {videoUrl: 'v', exercise}];
  const details = workoutDetailsOf({
    workout: {name: 'Legs', safetyDisclaimers: [null, {title: 'Make room', sequence: 1}] as never},
    exerciseVariations: odd as never,
  });
  expect(details.steps).toEqual([{videoUrl: 'v', name: 'Squats', sequenceNumber: 1}]);
  expect(details.safetyDisclaimers).toHaveLength(1);
});

const {TOO_EASY, JUST_RIGHT, TOO_HARD} = TaskFeedbackOptions;
test.each([
  [TOO_HARD, 'FIRST_BLOCK', 'EASIEST_WORKOUT'],
  [TOO_HARD, 'LAST_BLOCK', TOO_HARD],
  [TOO_EASY, 'LAST_BLOCK', 'TOUGHEST_WORKOUT'],
  [TOO_EASY, undefined, TOO_EASY],
  [JUST_RIGHT, 'LAST_BLOCK', JUST_RIGHT],
] as const)('%s at %s is answered as %s', (feedback, position, expected) => {
  expect(acknowledgementOf(feedback, position)).toBe(expected);
});
