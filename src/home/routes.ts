import {Navigation} from '../core/routeNames';
import type {ScreenTable} from '../core/screenProps';
import {FeedbackScreen} from './rating/FeedbackScreen';

// The home page itself stands in src/app/navigation/screens.ts, for starts begin there.
export const homeRoutes: ScreenTable = {
  [Navigation.Feedback]: () => FeedbackScreen,
};
