import {Navigation} from '../../src/core/routeNames';
import type {ScreenLines} from '../sweep/screenLine';

export const screens: ScreenLines = {
  [Navigation.ExploreEvents]: {},
  [Navigation.EventsFilter]: {},
  [Navigation.EventSessionDetail]: {params: {eventId: 'family-swim', sessionId: 'family-swim-2'}},
  [Navigation.EventSessionDetailsUnableToJoinSessionErrorScreen]: {},
  [Navigation.MySchedule]: {},
  [Navigation.EventEntryCode]: {},
  [Navigation.Survey]: {as: 'noel', params: {id: 'interests'}},
};
