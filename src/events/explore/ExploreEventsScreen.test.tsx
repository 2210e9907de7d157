/*
 * Renders the app at the explore or the filter screen and acts as a user would: typing, pressing,
 * scrolling to the end and going back. `open` starts the explore screen in a sandbox world of its
 * own, while the test of places opens the filter screen directly. What comes back from rendering
 * steers the rest: tests push faults into the world, fill its sessions, or count requests by path.
 * Most of what happens is asynchronous, so the `find` queries and `waitFor` must see one step
 * finished before the next begins.
 */
import {act, fireEvent, screen, waitFor, waitForElementToBeRemoved} from '@testing-library/react-native';
import {sessionsOf} from '../../../sandbox/areas/events/timetable';
import {createWorld} from '../../../sandbox/state/world';
import {NavigationService} from '../../core/navigationService';
import {Navigation} from '../../core/routeNames';
import {pressBack} from '../../native/backButton.web';
import {renderApp} from '../../testing/renderApp';

// Puts the app on the same module that `pressBack` is imported from, so that a press in a test
// reaches the handlers the app has registered.
jest.mock('../../native/backButton', () => jest.requireActual('../../native/backButton.web'));

// Shortly before midnight, no session would be left for today.
const morning = () => Date.parse('2026-12-23T10:00:00+08:00');
const open = (as: string, params?: Record<string, unknown>) =>
  renderApp({as, at: Navigation.ExploreEvents, params, world: createWorld('demo', {now: morning})});
const press = async (text: string | RegExp) => fireEvent.press(await screen.findByText(text));
/**
 * The wait between typing and submitting matters: the submit event carries no text, so the screen
 * must already have rendered the new value as its own.
 */
async function search(text: string): Promise<void> {
  const box = await screen.findByLabelText('Search by event or location');
  fireEvent.changeText(box, text);
  await waitFor(() => expect(box).toHaveProp('value', text));
  fireEvent(box, 'submitEditing');
}

test('a search goes on past days that are full, and shows a failure with its retry', async () => {
  const {world} = await open('amara');
  await screen.findByText('Enter Partner Code');
  // The fault is limited to one request, so the retry below gets a proper answer.
  world.faults.push({kind: 'server error', path: '/explore-events/countGroupedByDate', times: 1});
  await search('zumba');
  await press('Please try again');
  await screen.findAllByText('Zumba after Work');
  expect(screen.queryByText('FULL')).toBeNull();

  // With as many places taken as the event has, a search drops each session, and what remains is
  // the empty view that quotes the search text.
  for (const session of sessionsOf(world)) session.taken = session.event.places;
  await search('circuit');
  expect(await screen.findByText('There are no sessions matching your search ‘circuit’.')).toBeVisible();
});

test('whoever ends a search is back at today', async () => {
  await open('amara');
  await press('Tomorrow');
  expect(await screen.findByRole('button', {name: 'Tomorrow', selected: true})).toBeVisible();
  await search('zumba');
  // The partner code link sits in the header of the day, which is drawn only outside a search. Its
  // absence shows that the first search has begun before the next one ends it.
  await waitFor(() => expect(screen.queryByText('Enter Partner Code')).toBeNull());
  await search('');
  expect(await screen.findByRole('button', {name: 'Today', selected: true})).toBeVisible();
});

test('what could not be loaded at the end of the list is asked for by the user alone', async () => {
  const {world, timesAsked} = await open('amara');
  await screen.findByText('Enter Partner Code');
  await search('a');
  const [row] = await screen.findAllByText('Family Swim');
  // Without `times` the fault stays until the list of faults is emptied below, so a request sent
  // too early would fail as well and be counted.
  world.faults.push({kind: 'server error', path: '/explore-events'});
  const before = timesAsked('explore-events');
  // The event climbs from the row to the nearest ancestor that handles it, which is the list.
  fireEvent(row!, 'endReached');
  await screen.findByText('Please try again');
  // The footer has changed its height, so the list tells once more.
  fireEvent(row!, 'endReached');
  // One request for two events: after the first, ExploreList hands down no handler for the list's
  // end until new pages arrive.
  expect(timesAsked('explore-events')).toBe(before + 1);

  world.faults = [];
  await press('Please try again');
  // A lower bound is enough here, since only the retry itself has to be proven, not how many
  // requests follow it.
  await waitFor(() => expect(timesAsked('explore-events')).toBeGreaterThan(before + 1));
});

test('filters narrow the search until they are cleared, however the user leaves', async () => {
  await open('amara');
  await press('Filter');
  await press('Virtual');
  await press('Apply');
  expect(await screen.findByText('(1) Filter')).toBeVisible();
  await screen.findAllByText('Lunch in Ten Minutes');
  await waitFor(() => expect(screen.queryByText('Line Dance for Everybody')).toBeNull());
  // Nothing to see on a map.
  expect(screen.queryByText('Map View')).toBeNull();

  await press('(1) Filter');
  // Clearing has to reach the explore screen at once, through the `onClear` it handed over,
  // because the user then leaves without pressing Apply.
  await press('Clear filters');
  await waitFor(() => expect(screen.getByRole('checkbox', {name: 'Virtual'})).not.toBeChecked());
  // As a swipe does.
  act(() => NavigationService.pop());
  expect(await screen.findByText('Enter Partner Code')).toBeVisible();
  // A plain string must match the whole text, so "(1) Filter" would not pass here.
  expect(await screen.findByText('Filter')).toBeVisible();
});

test('going back closes the calendar, and the choices before it stay', async () => {
  await open('amara');
  await press('Filter');
  await press('Virtual');
  await press('Enter date');
  await screen.findByLabelText('Cancel Icon');
  pressBack();
  // This wait throws if the title is already gone when it starts, so the calendar must still be
  // there directly after the press.
  await waitForElementToBeRemoved(() => screen.queryByText('Event date'));
  expect(screen.getByRole('checkbox', {name: 'Virtual'})).toBeChecked();
});

test('a place counts once it is chosen, and another one drops the distance', async () => {
  const {timesAsked} = await renderApp({as: 'amara', at: Navigation.EventsFilter});
  const field = await screen.findByLabelText('Enter address, landmark or postal code');
  fireEvent(field, 'focus');
  fireEvent.changeText(field, 'he');
  fireEvent.changeText(field, 'heron');
  await press('Heron Pool');
  expect(timesAsked('location/heron')).toBe(1);
  await press('3km');
  fireEvent.changeText(field, '77 heron');
  await press(/^77 Heron Road/);
  await waitFor(() => expect(field).toHaveProp('value', '77 Heron Road, Singapore 310077'));
  // The distance was chosen for the earlier place and must not carry over to the new one.
  await waitFor(() => expect(screen.getByTestId('capsule-1')).not.toBeSelected());

  fireEvent.changeText(field, 'somewhere');
  await waitFor(() => expect(field).toHaveProp('value', 'somewhere'));
  // Text that was typed but not picked from the suggestions is no place: leaving the field empties
  // it, and the distances vanish with it.
  fireEvent(field, 'blur', {});
  await waitFor(() => expect(field).toHaveProp('value', ''));
  await waitFor(() => expect(screen.queryByText('3km')).toBeNull());
});

// Missing recommendations replace the results on their own tab only, so the same session must be
// there before and after the visit to it.
test('without the survey, recommendations lead to it, and everything else can be found', async () => {
  await open('noel');
  await screen.findByText('Stretch at Your Desk');
  await press('Recommended');
  expect(await screen.findByText('Complete now')).toBeVisible();
  await press('All');
  expect(await screen.findByText('Stretch at Your Desk')).toBeVisible();
});
