/*
 * Plays the session page through the whole rendered app against a sandbox world, covering booking,
 * cancelling, lost answers and a page that is handed another session. A test opens the page as
 * some person, presses what a user would press, then checks the text on screen and mostly also the
 * bookings that the sandbox holds. The world and person that open returns are live, so tests
 * change them in mid-flow to stage a full class, a rival booking or a failing request. The moment
 * of such a change matters: made too early, it would already be seen or used up by the requests
 * that open the page.
 */
import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {bookingFor, bookingsOf, cancel, register} from '../../../sandbox/areas/events/bookings';
import {sessionOf, sessionsOf} from '../../../sandbox/areas/events/timetable';
import {NavigationService} from '../../core/navigationService';
import {Navigation} from '../../core/routeNames';
import {AsyncStorageUtils, StorageKeys} from '../../core/storage';
import {watchAlerts} from '../../testing/answerAlert';
import {renderApp} from '../../testing/renderApp';
import {calendarSync} from '../calendarSync';
import type {Owner} from '../../../sandbox/state/types';

/**
 * findByText waits for the text but throws when several elements match, so texts that can occur
 * more than once are picked with findAllByText or getAllByText and at(-1) instead.
 */
const press = async (text: string | RegExp) => fireEvent.press(await screen.findByText(text));
/** The page's button rests for a moment after each press. */
const pressButton = async (text?: string) => {
  // The same test id serves one step after another, so an enabled button alone does not tell which
  // step is up. Passing the text makes sure that the right step has come.
  if (text) await screen.findByText(text);
  // getByTestId throws while the button is absent, and waitFor tries again, so this waits for it
  // to appear as well as to become enabled.
  await waitFor(() => expect(screen.getByTestId('cta-button')).toBeEnabled());
  fireEvent.press(screen.getByTestId('cta-button'));
};
/**
 * Session ids are the event id, a hyphen and a number: open('qigong', 2) shows 'qigong-2'.
 */
const open = (eventId: string, number: number, as = 'amara') =>
  renderApp({as, at: Navigation.EventSessionDetail, params: {eventId, sessionId: `${eventId}-${number}`}});

test('a parent books two sessions with a child, and cancels one', async () => {
  const answer = watchAlerts();
  const {world, person} = await open('family-swim', 2);
  await screen.findByText('Parent-child event');
  await pressButton();
  await press('Kit Sunbird');
  // Picking a child is not enough: the button stays off until the box below is ticked as well.
  await waitFor(() => expect(screen.getByTestId('cta-button')).toBeDisabled());
  fireEvent.press(await screen.findByLabelText(/^Checkbox for I verify/));
  await waitFor(() => expect(screen.getByTestId('cta-button')).toBeEnabled());
  await pressButton('Next');
  // The session the page was opened for is already chosen, so one more makes the 2 in the next
  // button's text.
  fireEvent.press((await screen.findAllByText('10:00 AM - 11:00 AM')).at(-1)!);
  await pressButton('Confirm booking (2)');
  expect(await screen.findByText('Your booking is successful')).toBeVisible();
  // The child was picked by name on screen; the sandbox has to hold the matching dependent id.
  expect(bookingFor({world, person}, 'family-swim-2')).toMatchObject({dependentIds: ['1']});
  // Six bookings stand before the test, so the two made here give 8.
  expect(bookingsOf({world, person}).booked).toHaveLength(8);

  await pressButton('Go to Explore Events');
  await screen.findByRole('tab', {name: 'Home'});
  // Navigation from outside a press changes React state, so it is wrapped in act to have the new
  // screen rendered before the next query.
  act(() =>
    NavigationService.navigate(Navigation.EventSessionDetail, {
      eventId: 'family-swim',
      sessionId: 'family-swim-2',
    }),
  );
  await press('Cancel my booking');
  await answer('Yes, cancel');
  await waitFor(() => expect(bookingFor({world, person}, 'family-swim-2')).toBeUndefined());
});

test('a booking whose answer got lost is found, not made twice', async () => {
  const {world, person, timesAsked} = await open('qigong', 2);
  await pressButton();
  await screen.findByText('Select sessions to book');
  // The request fails once with a server error, while the next line puts the very same booking
  // into the sandbox by hand. To the app this looks like a request that went through without a
  // proper answer. Both happen after the sheet has opened, or the page would have shown the
  // session as booked from the start.
  world.faults.push({kind: 'server error', path: 'register-sessions', times: 1});
  register({world, person}, {eventId: 'qigong', sessionIds: ['qigong-2'], dependentIds: [], source: 'tavr'});
  await pressButton();
  expect(await screen.findByText('You have booked for this session')).toBeVisible();
  await waitFor(() => expect(screen.queryByTestId('cta-button')).toBeNull());
  // One request in all: the page found the booking by looking it up and did not send it again.
  expect(timesAsked('register-sessions')).toBe(1);
});

test('what an earlier copy has booked counts as booked, also when it has reached the limit', async () => {
  const {world, person} = await open('line-dance', 3);
  await pressButton();
  await screen.findByText('Select sessions to book');
  fireEvent.press(screen.getAllByText('5:00 PM - 6:00 PM').at(-1)!);
  const sent = {eventId: 'line-dance', sessionIds: ['line-dance-3'], dependentIds: [], source: 'tavr'};
  // Books the first of the two chosen sessions behind the page's back, so the request for both
  // meets a booking that already stands.
  register({world, person}, sent);
  await pressButton('Confirm booking (2)');
  expect(await screen.findByText('BOOKED')).toBeVisible();
  expect(screen.getByText('FAILED TO BOOK')).toBeVisible();
  // Six from the start and the one registered by hand make 7; the second session added nothing.
  expect(bookingsOf({world, person}).booked).toHaveLength(7);

  act(() =>
    NavigationService.navigate(Navigation.EventSessionDetail, {eventId: 'qigong', sessionId: 'qigong-3'}),
  );
  await screen.findByText('Qigong in the Park');
  await pressButton();
  // Unlike a server error, a lost answer lets the request do its work first. That is why the count
  // below goes from 7 to 8 without a booking made by hand.
  world.faults.push({kind: 'answer lost', path: 'register-sessions', times: 1});
  await pressButton('Confirm booking (1)');
  expect(await screen.findByText('Your booking is successful')).toBeVisible();
  expect(bookingsOf({world, person}).booked).toHaveLength(8);
});

test('a lost answer is told for each session that was wanted', async () => {
  const {world, person} = await open('line-dance', 4);
  await pressButton();
  await screen.findByText('Select sessions to book');
  // Fills the other sessions only once the sheet is open, so that one of them can still be chosen
  // and then fails.
  for (const session of sessionsOf(world)) if (session.id !== 'line-dance-4') session.taken = 99;
  fireEvent.press(screen.getAllByText('5:00 PM - 6:00 PM').at(-1)!);
  world.faults.push({kind: 'answer lost', path: 'register-sessions', times: 1});
  await pressButton('Confirm booking (2)');
  expect(await screen.findByText('BOOKED')).toBeVisible();
  expect(screen.getByText('FAILED TO BOOK')).toBeVisible();
  // slice(6) skips the six earlier bookings and leaves what this test made, which must be
  // line-dance-4 alone.
  expect(bookingsOf({world, person}).booked.slice(6)).toMatchObject([{sessionId: 'line-dance-4'}]);
});

// Each row pairs the words for the test's name with a function that spoils the cancellation. The
// first loses the answer, the second also makes the next look at the session fail, and the third
// cancels beforehand, so that the app's own request finds nothing left to cancel.
test.each<[string, (owner: Owner) => void]>([
  ['at once', ({world: {faults}}) => faults.push({kind: 'answer lost', path: 'deregister', times: 1})],
  [
    'after a fresh look',
    ({world: {faults}}) =>
      faults.push(
        {kind: 'answer lost', path: 'deregister', times: 1},
        {kind: 'offline', path: 'event-session-detail', times: 1},
      ),
  ],
  // As browsers do by themselves: the first one has gone through.
  ['though it was sent twice', owner => cancel(owner, 'qigong-1')],
])('a cancellation whose answer got lost is told as done %s, and leaves the calendar', async (_, lose) => {
  const answer = watchAlerts();
  const sync = jest.spyOn(calendarSync, 'syncEvents').mockResolvedValue();
  const {world, person} = await open('qigong', 1);
  await AsyncStorageUtils.setObject(StorageKeys.PREFERENCE_CALENDAR, true);
  await press('Cancel my booking');
  // Runs between the press and the answer to the alert. Any earlier, the fault on
  // event-session-detail could be spent on loading the page, and in the third row there would be
  // no booking left to press on.
  lose({world, person});
  await answer('Yes, cancel');
  expect(await screen.findByText('Your booking has been cancelled.')).toBeVisible();
  expect(bookingFor({world, person}, 'qigong-1')).toBeUndefined();
  // The calendar is refreshed without the page waiting for it, so the call may come after the
  // message.
  await waitFor(() => expect(sync).toHaveBeenCalled());
});

test('who cancels a session that clashes finds the way back to the one they wanted', async () => {
  const answer = watchAlerts();
  await open('family-yoga', 5);
  await press('View schedule');
  await press('Family Swim');
  await press('Cancel my booking');
  await answer('Yes, cancel');
  // The cancelled session was opened from the schedule, so leaving it lands there; one more pop
  // uncovers the yoga page, which has to load again before it offers the booking.
  await waitFor(() => expect(NavigationService.currentRoute()?.name).toBe(Navigation.MySchedule));
  act(() => NavigationService.pop());
  await screen.findByText('Yoga with Your Child');
  await pressButton();
  expect(await screen.findByText('Kit Sunbird')).toBeVisible();
});

test('an open page that is handed another session offers and books that one', async () => {
  const {world, person} = await open('qigong', 2);
  await pressButton();
  await screen.findByText('Confirm booking (1)');
  // The sheet is still open with one qigong session chosen. None of that may carry over into the
  // line dance booking.
  act(() =>
    NavigationService.navigate(Navigation.EventSessionDetail, {
      eventId: 'line-dance',
      sessionId: 'line-dance-3',
    }),
  );
  await screen.findByText('Line Dance for Everybody');
  await pressButton();
  await pressButton('Confirm booking (1)');
  await screen.findByText('Your booking is successful');
  expect(bookingsOf({world, person}).booked.at(-1)?.sessionId).toBe('line-dance-3');

  // As a push about it does.
  sessionOf(world, 'line-dance-3')!.change = 'canceled';
  // The status has changed in the sandbox alone; the notice can appear only if this navigation
  // makes the app load the session again.
  act(() =>
    NavigationService.navigateAfresh(Navigation.EventSessionDetail, {
      eventId: 'line-dance',
      sessionId: 'line-dance-3',
    }),
  );
  expect(await screen.findByText('Organiser has cancelled this session')).toBeVisible();
});

test('a class that was full says so, and not that the limit is reached', async () => {
  const {world} = await open('line-dance', 4);
  await pressButton();
  await screen.findByText('Confirm booking (1)');
  // Filled while the sheet is open, so the page still believes in a free place and only the
  // booking request finds out.
  sessionOf(world, 'line-dance-4')!.taken = 99;
  await pressButton();
  expect(await screen.findByText('Somebody was faster: this session is full.')).toBeVisible();
  expect(screen.queryByText(/sessions are allowed/)).toBeNull();
});

test('after the health declaration the booking goes on by itself, with the penalty warning', async () => {
  const answer = watchAlerts();
  const {person} = await open('circuit', 1, 'noel');
  await pressButton();
  fireEvent.press(await screen.findByRole('radio', {name: /^Yes, I verify/}));
  await waitFor(() => expect(screen.getByRole('button', {name: 'Confirm'})).toBeEnabled());
  await press('Confirm');
  await answer('Proceed');
  expect(await screen.findByText('Select sessions to book')).toBeVisible();
  // The declaration is stored on the person, and the sheet has opened without a second press on
  // the booking button.
  expect(person.isFit).toBe(true);
});

test('a refused cancellation tells why', async () => {
  const answer = watchAlerts();
  const {world, person} = await open('qigong', 1);
  await screen.findByText('Cancel my booking');
  // A refusal carries a body, and its message is expected on screen word for word.
  world.faults.push({
    kind: 'refusal',
    path: 'deregister',
    times: 1,
    body: {code: 'X', message: 'Call us, please'},
  });
  await press('Cancel my booking');
  await answer('Yes, cancel');
  expect(await screen.findByText('Call us, please')).toBeVisible();
  // Another phone has cancelled, and booked again.
  bookingFor({world, person}, 'qigong-1')!.registrationId = 'another';
  await press('Cancel my booking');
  await answer('Yes, cancel');
  expect(await screen.findByText('There is no such booking')).toBeVisible();
  // Once checked in, the cancellation ends in a second alert, answered with 'Go back', and the
  // booking must stay.
  bookingFor({world, person}, 'qigong-1')!.attendance = 'checked in';
  await press('Cancel my booking');
  await answer('Yes, cancel');
  await answer('Go back');
  expect(bookingFor({world, person}, 'qigong-1')).toBeDefined();
});
