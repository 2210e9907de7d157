// What the tasks hold: quizzes and workouts.
import type {QuizDefinition} from '../../../src/series/quiz/quizApi';
import type {IntensityLevelDetails} from '../../../src/series/workout/workoutApi';
import {pictureUrl} from '../../calls/pages';
import type {World} from '../../state/types';

const quizzes = (world: World): QuizDefinition[] => [
  {
    title: 'Good nights',
    pages: [
      {
        elements: [
          {
            type: 'radiogroup',
            name: 'hours',
            title: 'How much sleep do most adults need?',
            isRequired: true,
            choices: ['4 to 5 hours', '7 to 9 hours', '11 to 12 hours'],
            correctAnswer: '7 to 9 hours',
            tipText: 'Going to bed at the same time helps more than sleeping in.',
          },
          {
            type: 'boolean',
            name: 'screen',
            title: 'A bright screen makes it easier to fall asleep.',
            isRequired: true,
            correctAnswer: false,
            labelTrue: 'True',
            labelFalse: 'False',
          },
        ],
      },
    ],
  },
  {
    title: 'Breathe',
    pages: [
      {
        elements: [
          {
            type: 'checkbox',
            name: 'calm',
            title: 'What calms you down within a minute?',
            isRequired: true,
            choices: ['Breathing out slowly', 'A short walk', 'Another coffee'],
            correctAnswer: ['A short walk', 'Breathing out slowly'],
          },
          {
            type: 'imagepicker',
            name: 'evening',
            title: 'And what is good for the last hour of the evening?',
            isRequired: true,
            showLabel: true,
            choices: [
              {value: 'Rest', text: 'Rest', imageLink: pictureUrl(world, 'icons-sleep-better')},
              {value: 'A workout', text: 'A workout', imageLink: pictureUrl(world, 'series-workout-active')},
            ],
            correctAnswer: 'Rest',
          },
        ],
      },
    ],
  },
];

export const QUIZ_NAMES = ['Good nights', 'Breathe'];
export const quizOf = (world: World, id?: string): QuizDefinition | undefined =>
  quizzes(world)[Number(id?.split('-').at(-1))];

const exercises: [name: string, clip: string, rest: number, hint?: string][] = [
  ['Arm circles', 'circles', 5, 'Shake your arms out and breathe'],
  ['Side steps', 'steps', 0],
  ['Slow squats', 'squats', 10],
];

export const videoUrl = ({apiBase}: Pick<World, 'apiBase'>, name: string) => `${apiBase}/videos/${name}`;

export const workoutOf = (world: World): IntensityLevelDetails => ({
  workout: {
    name: 'Three moves for the living room',
    bannerImageUrl: pictureUrl(world, 'strength'),
    estimatedTime: 3,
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
  exerciseVariations: exercises.map(([name, clip, restDuration, restIntervalHint], index) => ({
    videoUrl: videoUrl(world, clip),
    exercise: {
      sequenceNumber: index + 1,
      name,
      thumbnailImageUrl: pictureUrl(world, 'series-workout-active'),
      instructionsVideoUrl: index === 1 ? undefined : videoUrl(world, clip),
      restDuration,
      restIntervalHint,
    },
  })),
  videoBufferTimeout: 10_000,
});
