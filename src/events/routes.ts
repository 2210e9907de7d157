import {Navigation} from '../core/routeNames';
import type {ScreenTable} from '../core/screenProps';

export const eventsRoutes: ScreenTable = {
  [Navigation.MySchedule]: () => import('./schedule/MyScheduleScreen').then(m => m.MyScheduleScreen),
  [Navigation.EventEntryCode]: () => import('./EventEntryCodeScreen').then(m => m.EventEntryCodeScreen),
  [Navigation.EventSessionDetail]: () =>
    import('./session/EventSessionDetailScreen').then(m => m.EventSessionDetailScreen),
  [Navigation.EventSessionDetailsUnableToJoinSessionErrorScreen]: () =>
    import('./session/UnableToJoinScreen').then(m => m.UnableToJoinScreen),
};
