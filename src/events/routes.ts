import {Navigation} from '../core/routeNames';
import type {ScreenTable} from '../core/screenProps';
import {ExploreEventsScreen} from './explore/ExploreEventsScreen';
import {EventsFilterScreen} from './explore/filters/EventsFilterScreen';
import {MyScheduleScreen} from './schedule/MyScheduleScreen';
import {EventEntryCodeScreen} from './EventEntryCodeScreen';
import {EventSessionDetailScreen} from './session/EventSessionDetailScreen';
import {UnableToJoinScreen} from './session/UnableToJoinScreen';
import {SurveyScreen} from './survey/SurveyScreen';

export const eventsRoutes: ScreenTable = {
  [Navigation.ExploreEvents]: () => ExploreEventsScreen,
  [Navigation.EventsFilter]: () => EventsFilterScreen,
  [Navigation.MySchedule]: () => MyScheduleScreen,
  [Navigation.EventEntryCode]: () => EventEntryCodeScreen,
  [Navigation.EventSessionDetail]: () => EventSessionDetailScreen,
  [Navigation.EventSessionDetailsUnableToJoinSessionErrorScreen]: () => UnableToJoinScreen,
  [Navigation.Survey]: () => SurveyScreen,
};
