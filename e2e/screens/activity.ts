import {Navigation} from '../../src/core/routeNames';
import type {ScreenLines} from '../sweep/screenLine';

export const screens: ScreenLines = {
  [Navigation.CalorieCalculator]: {
    params: ({apiUrl}) => ({url: `${apiUrl}/pages/Calorie-calculator`}),
  },
  [Navigation.HealthDeclaration]: {},
  [Navigation.GAQ]: {},
  [Navigation.ActivityChallengeProgress]: {},
  [Navigation.ActivityHistory]: {},
  [Navigation.MyPersonalGoalsScreen]: {},
  [Navigation.WhySetMyGoalsScreen]: {},
};
