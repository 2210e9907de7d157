// What organisers do with a session, on the device panel. Whoever has booked it gets a push.
import {escapeHtml} from '../../calls/pages';
import type {PanelPart, World} from '../../state/types';
import {DOOR_MS} from './attendance';
import {bookingFor, upcomingOf} from './bookings';
import {venues} from './programme';
import {sessionOf, shownTimes, type Session} from './timetable';

/** Of those who are logged in; without any, everybody's. */
function bookedSessions(world: World): Session[] {
  // An empty set means that nobody is logged in, and then the filter below lets everybody through.
  const loggedIn = new Set([...world.sessions.values()].map(({personId}) => personId));
  const people = [...world.people.values()].filter(({id}) => !loggedIn.size || loggedIn.has(id));
  // Two people with the same session give one row. The Set compares objects, so this works because
  // the timetable hands out the same session to both.
  return [...new Set(people.flatMap(person => upcomingOf({world, person})))];
}

/**
 * Each session is a form of its own: the hidden id and the value of the pressed button arrive as
 * id and act in the panel's act. Moving is offered only where there is a venue.
 */
function row(session: Session): string {
  const {weekdayFull, date, startTime} = shownTimes(session);
  const {id, event, venue, change = ''} = session;
  const button = (act: string, text: string) => `<button name="act" value="${act}">${text}</button>`;
  return `<form><input type="hidden" name="id" value="${escapeHtml(id)}">
    <b>${escapeHtml(event.name)}</b> ${weekdayFull} ${date}, ${startTime}
    <span class="soft">${escapeHtml(venue?.location ?? event.platform ?? '')} ${change.replace('_', ' ')}</span><br>
    ${button('wait', 'Wait for it')} ${button('cancel', 'Cancel it')} ${venue ? button('move', 'Move it') : ''} ${button('fill', 'Fill it')}</form>`;
}

/**
 * Actions without a text here, such as filling a session, send no push.
 */
const pushTexts: Record<string, string> = {
  cancel: 'has been cancelled by the organiser',
  move: 'takes place somewhere else',
};

export const eventsPanel: PanelPart = {
  title: 'Booked event sessions',
  show: world =>
    bookedSessions(world).map(row).join('') || '<p class="soft">Nobody has booked a session.</p>',
  act(world, {act = '', id = ''}) {
    const session = sessionOf(world, id);
    if (!session) return;
    // Moves the clock forward only. For a 10:00 session it goes to 9:45; if it is 9:50 already,
    // nothing changes.
    if (act === 'wait') {
      // The door is open by then.
      world.ahead += Math.max(0, session.start - DOOR_MS / 2 - world.now());
      return {event: 'clock', ahead: world.ahead};
    }
    if (act === 'cancel') session.change = 'canceled';
    // placesLeft is 0 from then on, whatever the bookings add to it.
    if (act === 'fill') session.taken = session.event.places;
    if (act === 'move') {
      session.change = 'venue_updated';
      // Switches between two venues, so that moving a session again really changes its place.
      session.venue = session.venue === venues.square ? venues.hall : venues.square;
    }
    // Asks all people, not just those logged in whose sessions the panel lists.
    const isBooked = [...world.people.values()].some(person => bookingFor({world, person}, id));
    const text = pushTexts[act];
    if (!text || !isBooked) return;
    const body = `${session.event.name} ${text}`;
    const route = `event-details?eventId=${session.event.id}&sessionId=${id}`;
    const push = {title: 'Tavrin', body, alert: body, route, appState: 'foreground'};
    return {event: 'remote_notification', payload: JSON.stringify(push)};
  },
};
