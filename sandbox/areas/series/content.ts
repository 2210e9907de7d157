// What the tasks hold: quizzes and workouts, by name.
import type {QuizDefinition, QuizQuestion} from '../../../src/series/quiz/quizApi';
import type {IntensityLevelDetails} from '../../../src/series/workout/workoutApi';
import {pictureUrl} from '../../calls/pages';
import type {World} from '../../state/types';

/** Right choices begin with a star. */
type Question = [title: string, choices: string[] | boolean, tip?: string];

/**
 * A boolean in place of the choices makes a true-or-false question, and is itself the right
 * answer. The keys are task names from the catalogue, and serve as quiz ids as well.
 */
const quizzes: Record<string, Question[]> = {
  'Good nights': [
    [
      'How much sleep do most adults need?',
      ['4 to 5 hours', '*7 to 9 hours', '11 to 12 hours'],
      'Going to bed at the same time helps more than sleeping in.',
    ],
    ['A bright screen makes it easier to fall asleep.', false],
  ],
  'Breathe out': [
    ['What helps when you feel tense?', ['*Breathing out slowly', 'Another coffee', '*A short walk']],
    ['And what is good for the last hour of the evening?', ['*Rest', 'A workout']],
  ],
  'Coffee and tea': [
    [
      'How long can a cup of coffee keep you awake?',
      ['Half an hour', '*Six hours or more', 'Two days'],
      'Have your last one at lunch.',
    ],
    ['Green tea has caffeine, too.', true],
  ],
  Daylight: [
    [
      'When does daylight help your sleep most?',
      ['*In the morning', 'Late in the afternoon', 'It makes no difference'],
      'Ten minutes outside are a good start.',
    ],
    ['A lamp in the room is as bright as a cloudy sky.', false],
  ],
  'A short nap': [
    [
      'How long is a good nap?',
      ['*10 to 20 minutes', 'One hour', 'Two hours'],
      'Set an alarm: after a longer one you wake up tired.',
    ],
    ['A nap in the evening makes it harder to fall asleep at night.', true],
  ],
  'Your bedroom': [
    ['What makes a good bedroom?', ['*It is dark', 'It is very warm', '*It is quiet']],
    [
      'Watching the clock helps when you lie awake.',
      false,
      'Turn it to the wall. Counting the hours keeps you awake.',
    ],
  ],
  'A head full of plans': [
    [
      'What helps when tomorrow keeps you awake?',
      ['Reading your messages', '*Writing a list', 'Thinking harder'],
      'What is on paper can wait until the morning.',
    ],
    ['If you lie awake for long, it is better to get up for a while.', true],
  ],
  'Nights to come': [
    [
      'Which habit helps most from now on?',
      ['Sleeping in on Sundays', 'A late supper', '*Getting up at the same time each day'],
      'Keep the one habit of these ten days that you liked best.',
    ],
    ['Alcohol gives you a deep sleep all night.', false],
  ],
  'Small steps': [
    [
      'How much brisk movement do adults need in a week?',
      ['30 minutes', '*150 minutes', '10 hours'],
      'That is a little more than 20 minutes a day.',
    ],
    ['A walk of five minutes is too short to count.', false],
  ],
  'Sitting less': [
    [
      'How often is it good to get up from your desk?',
      ['*Every half hour', 'At lunch', 'When your back hurts'],
      'Stand up whenever the phone rings.',
    ],
    ['Taking the stairs is exercise.', true],
  ],
  'Water first': [
    [
      'Which of these has no sugar?',
      ['Bubble tea', 'Orange juice', '*Water'],
      'Keep a bottle where you can see it.',
    ],
    ['Fruit juice can hold as much sugar as a soft drink.', true],
  ],
};

/** Choices that are shown as pictures. */
const pictures: Record<string, string> = {Rest: 'icons-sleep-better', 'A workout': 'series-workout-active'};

/**
 * The form of the choices decides the type: a boolean, several stars, pictures for all choices, or
 * else a plain list with one right answer.
 */
function questionOf(world: World, [title, choices, tipText]: Question, index: number): QuizQuestion {
  const question = {name: `question-${index + 1}`, title, tipText, isRequired: true};
  if (typeof choices === 'boolean')
    return {...question, type: 'boolean', correctAnswer: choices, labelTrue: 'True', labelFalse: 'False'};
  // Removes the first star found in each text, so a star can serve as a mark but not as part of a
  // choice.
  const texts = choices.map(choice => choice.replace('*', ''));
  // The texts have lost their stars by now, so the mark is read from the original choice at the
  // same place.
  const right = texts.filter((_, place) => choices[place]?.startsWith('*'));
  // "What helps when you feel tense?" has two stars, so it becomes a checkbox whose answer is the
  // list of both texts.
  if (right.length > 1) return {...question, type: 'checkbox', choices: texts, correctAnswer: right};
  // Exactly one is left here, provided that the question has a star at all: each list of choices
  // needs at least one.
  const [correctAnswer] = right;
  // One choice without a picture is enough to make it a plain list. "Rest" and "A workout" both
  // have one, so their question goes on to the pictures.
  if (!texts.every(text => pictures[text]))
    return {...question, type: 'radiogroup', choices: texts, correctAnswer};
  const pictured = texts.map(text => ({value: text, text, imageLink: pictureUrl(world, pictures[text]!)}));
  return {...question, type: 'imagepicker', showLabel: true, choices: pictured, correctAnswer};
}

export const quizOf = (world: World, name = ''): QuizDefinition | undefined =>
  quizzes[name] && {
    title: name,
    pages: [{elements: quizzes[name].map((question, index) => questionOf(world, question, index))}],
  };

/** By their clips. Those that tire have a hint for the rest after them. */
const moves = {
  bends: ['Side bends'],
  circles: ['Arm circles', 'Shake your arms out and breathe'],
  heels: ['Heel raises', 'Loosen your feet, one after the other'],
  knees: ['Knee lifts', 'Walk on the spot until your breath is calm'],
  squats: ['Slow squats', 'Stand tall and breathe out slowly'],
  steps: ['Side steps'],
} satisfies Record<string, [name: string, hint?: string]>;

/**
 * In the order in which they are done. The easiest level keeps just the first two, so the order
 * also decides what beginners get. A move may come twice, as the squats do in "Up and down".
 */
const workouts: Record<string, (keyof typeof moves)[]> = {
  'Loose shoulders': ['circles', 'bends', 'steps'],
  'Long and supple': ['bends', 'heels', 'circles'],
  'Warm and awake': ['steps', 'circles', 'knees'],
  'Strong legs': ['squats', 'steps', 'heels'],
  'Steady on your feet': ['heels', 'knees', 'bends'],
  'Up and down': ['squats', 'heels', 'squats'],
  'From shoulders to knees': ['circles', 'steps', 'squats'],
  'A strong middle': ['bends', 'knees', 'steps'],
  'The grand finale': ['knees', 'squats', 'circles', 'heels'],
  'Get moving': ['steps', 'knees', 'circles'],
  'Light on your feet': ['heels', 'steps', 'squats'],
};
/**
 * The dashboard takes every task that is not a workout for a quiz.
 */
export const isWorkout = (name: string): boolean => name in workouts;

/** From the easiest to the hardest. Rests are in seconds. */
const levels = [
  {mostMoves: 2, rounds: 1, rest: 15},
  {mostMoves: 4, rounds: 1, rest: 10},
  {mostMoves: 4, rounds: 2, rest: 5},
];
/**
 * Follows the list, so a level added at the end is reached without further changes. `levelOf`
 * stops here, and feedback reports it as the last block.
 */
export const HARDEST = levels.length - 1;

/**
 * What each exercise adds to the estimated time, besides its rest.
 */
const CLIP_SECONDS = 6;

/**
 * `workoutOf` splits this at the colon, so "Strong legs:1" comes back as a name and a level. Names
 * must not contain a colon.
 */
export const workoutId = (name: string, level: number) => `${name}:${level}`;

/**
 * "Strong legs:1" gives squats, steps and heels, once. Squats and heels have a rest of 10 seconds,
 * steps none: 3 × 6 + 20 = 38 seconds, which is rounded up to a minute, and with the minute to
 * make room the estimate is 2.
 */
export function workoutOf(world: World, id: string): IntensityLevelDetails | undefined {
  const [name = '', level] = id.split(':');
  // A level that is missing or not in the list falls back to the easiest.
  const {mostMoves, rounds, rest} = levels[Number(level)] ?? levels[0]!;
  // Shorter workouts stay whole: with `mostMoves` 4, a list of three moves keeps all three.
  const round = workouts[name]?.slice(0, mostMoves);
  if (!round) return undefined;
  // Repeats the round and flattens it before numbering, so the sequence runs on through the
  // rounds. "The grand finale" at the hardest level has 4 moves in 2 rounds, numbered 1 to 8.
  const exerciseVariations = Array.from({length: rounds}, () => round)
    .flat()
    .map((clip, index) => {
      // The cast makes the hint optional for every move, since "bends" and "steps" have none.
      const [move, restIntervalHint] = moves[clip] as [string, string?];
      // The name of the clip is the last part of the path, and `GET /videos/:` looks for a file of
      // that name. New clips must keep to letters, digits, underscores and hyphens.
      const videoUrl = `${world.apiBase}/videos/${clip}`;
      // The hint decides about the rest: without one, the rest is 0 and there is no instruction
      // video.
      return {
        videoUrl,
        exercise: {
          sequenceNumber: index + 1,
          name: move,
          thumbnailImageUrl: pictureUrl(world, 'series-workout-active'),
          instructionsVideoUrl: restIntervalHint && videoUrl,
          restDuration: restIntervalHint ? rest : 0,
          restIntervalHint,
        },
      };
    });
  // The rest after the last exercise counts, too. "The grand finale" at the hardest level takes 8
  // × (6 + 5) = 88 seconds, so the estimate is 1 + 2 = 3 minutes.
  const seconds = exerciseVariations.reduce(
    (sum, {exercise}) => sum + CLIP_SECONDS + exercise.restDuration,
    0,
  );
  return {
    workout: {
      name,
      bannerImageUrl: pictureUrl(world, 'strength'),
      // With a minute to make room.
      estimatedTime: 1 + Math.ceil(seconds / 60),
      safetyDisclaimers: [
        {
          title: 'Make room',
          description: 'An arm’s length to every side, and nothing to trip over.',
          imageUrl: pictureUrl(world, 'series-red-caution'),
          sequence: 1,
        },
        {
          title: 'Stop when it hurts',
          description: 'Warm muscles are fine, pain is not. Rest, and ask your doctor if it stays.',
          imageUrl: pictureUrl(world, 'series-red-caution'),
          sequence: 2,
        },
      ],
    },
    exerciseVariations,
    videoBufferTimeout: 10_000,
  };
}
