import {Navigation} from '../../src/core/routeNames';
import type {ScreenLines} from '../sweep/screenLine';

export const screens: ScreenLines = {
  [Navigation.CalorieCalculator]: {
    params: ({apiUrl}) => ({url: `${apiUrl}/pages/Calorie-calculator`}),
  },
  [Navigation.HealthDeclaration]: {},
  [Navigation.GAQ]: {},
  [Navigation.ActivityChallengeProgress]: {},
  [Navigation.ActivityHistory]: {
    // Spelled out, as it is spoken.
    accepts: [
      'Elements must have their visible text as part of their accessible name: button[aria-label="M V P A"]',
    ],
  },
  [Navigation.MyPersonalGoalsScreen]: {},
  [Navigation.WhySetMyGoalsScreen]: {},
};
