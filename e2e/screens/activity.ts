/*
 * Tells a sweep of the app how to open the activity and health screens, and in which further
 * states to look at them. It is plain data keyed by route: params, steps, canned answers and the
 * person named by "as" stand beside the screen they belong to.
 */
import {Navigation} from '../../src/core/routeNames';
import type {ScreenLines} from '../sweep/screenLine';

export const screens: ScreenLines = {
  [Navigation.CalorieCalculator]: {
    // The address hangs on apiUrl, which is known only once a sandbox is handed in, so these
    // params are a function and not a plain object.
    params: ({apiUrl}) => ({url: `${apiUrl}/pages/Calorie-calculator`}),
  },
  [Navigation.HealthDeclaration]: {states: {unfit: {as: 'irma'}}},
  [Navigation.GAQ]: {},
  [Navigation.ActivityChallengeProgress]: {
    states: {
      challenges: {steps: ['Challenges']},
      goals: {steps: ['Edit goals']},
      month: {steps: ['Choose a day']},
      'without a tracker': {as: 'noel'},
    },
  },
  [Navigation.ActivityHistory]: {
    // Spelled out, as it is spoken.
    accepts: [
      'Elements must have their visible text as part of their accessible name: button[aria-label="M V P A"]',
    ],
    states: {
      sleep: {params: {initialSelectedTab: 'sleep'}},
      calories: {params: {initialSelectedTab: 'calories'}},
      'nothing yet': {as: 'noel'},
    },
  },
  [Navigation.MyPersonalGoalsScreen]: {},
  [Navigation.WhySetMyGoalsScreen]: {},
};
