/*
 * Lists the event screens and prepares the timetable for them. Some params are functions that
 * first change a session in the sandbox's world and then return what the screen opens with, so
 * asking for the params has a lasting effect on that world.
 */
import {Navigation} from '../../src/core/routeNames';
import {sessionOf} from '../../sandbox/areas/events/timetable';
import type {Sandbox} from '../../sandbox/serve/start';
import type {ScreenLines} from '../sweep/screenLine';

/**
 * Builds the session id from the event id and a number: session('family-swim', 2) gives the
 * sessionId family-swim-2.
 */
const session = (eventId: string, number: number) => ({eventId, sessionId: `${eventId}-${number}`});

/** Somebody takes the last place of the fourth morning of qigong. */
const withoutPlace =
  (opened: number) =>
  ({world}: Sandbox) => {
    // Infinity is above whatever number of places the session has, so it is full without that
    // number being known here.
    sessionOf(world, 'qigong-4')!.taken = Infinity;
    // The session opened need not be the full one: 4 opens the full morning itself, 3 the one
    // before it, from which the full one can still be chosen.
    return session('qigong', opened);
  };

function changedSchedule({world}: Sandbox) {
  // The change is made in the world, so the screen itself needs no params and gets an empty
  // object.
  sessionOf(world, 'family-swim-4')!.change = 'venue_updated';
  return {};
}

const offered = {weekdayFull: 'Sunday', startTime: '08:00 am', endTime: '09:00 am', status: 'available'};
/**
 * The second date has to agree with the step 'Sunday 17 Jan 2027', which looks for it by its
 * words.
 */
const upcomingSessions = [
  {...offered, id: 'qigong-3', date: '10 Jan 2027'},
  {...offered, id: 'qigong-4', date: '17 Jan 2027'},
];

export const screens: ScreenLines = {
  [Navigation.ExploreEvents]: {},
  [Navigation.EventsFilter]: {states: {'asked where': {steps: ['Enter address, landmark or postal code']}}},
  // Above what books more.
  [Navigation.MySchedule]: {states: {changed: {params: changedSchedule}}},
  [Navigation.EventSessionDetail]: {
    params: session('family-swim', 2),
    states: {
      full: {params: withoutPlace(4)},
      booked: {params: session('qigong', 1)},
      'about to begin': {params: session('stretch', 1)},
      'whom to book for': {steps: ['Book now']},
      'booked in part': {
        params: withoutPlace(3),
        answers: {'/event-session-detail': {upcomingSessions}},
        steps: ['Book now', 'Sunday 17 Jan 2027', 'Confirm booking (2)'],
      },
      'for somebody unfit': {as: 'irma', params: session('qigong', 3)},
      'after a missed one': {as: 'tan', params: session('qigong', 3)},
      'without a child': {as: 'noel'},
    },
  },
  [Navigation.EventSessionDetailsUnableToJoinSessionErrorScreen]: {},
  [Navigation.EventEntryCode]: {},
  [Navigation.Survey]: {as: 'noel', params: {id: 'interests'}},
};
