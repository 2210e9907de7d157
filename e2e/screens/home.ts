import {Navigation} from '../../src/core/routeNames';
import type {ScreenLines} from '../sweep/screenLine';

export const screens: ScreenLines = {
  [Navigation.HomeScreen]: {},
  [Navigation.Feedback]: {params: ({apiUrl}) => ({surveyUrl: `${apiUrl}/pages/Feedback`})},
};
