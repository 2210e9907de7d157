import {Navigation} from '../core/routeNames';
import type {ScreenTable} from '../core/screenProps';

export const eventsRoutes: ScreenTable = {
  [Navigation.ExploreEvents]: () => import('./explore/ExploreEventsScreen').then(m => m.ExploreEventsScreen),
  [Navigation.EventsFilter]: () =>
    import('./explore/filters/EventsFilterScreen').then(m => m.EventsFilterScreen),
  [Navigation.MySchedule]: () => import('./schedule/MyScheduleScreen').then(m => m.MyScheduleScreen),
  [Navigation.EventEntryCode]: () => import('./EventEntryCodeScreen').then(m => m.EventEntryCodeScreen),
  [Navigation.EventSessionDetail]: () =>
    import('./session/EventSessionDetailScreen').then(m => m.EventSessionDetailScreen),
  [Navigation.EventSessionDetailsUnableToJoinSessionErrorScreen]: () =>
    import('./session/UnableToJoinScreen').then(m => m.UnableToJoinScreen),
  [Navigation.Survey]: () => import('./survey/SurveyScreen').then(m => m.SurveyScreen),
};
