import {Navigation} from '../../src/core/routeNames';
import type {ScreenLines} from '../sweep/screenLine';

export const screens: ScreenLines = {
  [Navigation.EventSessionDetail]: {params: {eventId: 'family-swim', sessionId: 'family-swim-2'}},
  [Navigation.EventSessionDetailsUnableToJoinSessionErrorScreen]: {},
  [Navigation.MySchedule]: {},
  [Navigation.EventEntryCode]: {},
};
