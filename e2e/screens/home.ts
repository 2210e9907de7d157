/*
 * Lists the home screen and the feedback page. The home screen is also shown with one section of
 * /dashboard in error, and as somebody else sees it.
 */
import {Navigation} from '../../src/core/routeNames';
import type {ScreenLines} from '../sweep/screenLine';

export const screens: ScreenLines = {
  [Navigation.HomeScreen]: {
    states: {
      'a broken section': {
        answers: {'/dashboard': {activityInfo: {status: 'error', data: null}}},
        // What was there before stays until the answer has come.
        steps: ['Error loading My Daily Progress'],
      },
      'first questions': {as: 'noel'},
    },
  },
  [Navigation.Feedback]: {params: ({apiUrl}) => ({surveyUrl: `${apiUrl}/pages/Feedback`})},
};
