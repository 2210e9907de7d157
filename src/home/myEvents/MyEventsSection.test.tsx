/*
 * Tries both event tabs of home in the whole app: joining a booked virtual session, and
 * recommendations before and after the survey.
 */
import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {preferencesOf} from '../../../sandbox/areas/events/recommendations';
import {NavigationService} from '../../core/navigationService';
import {openUrl} from '../../native/links';
import {renderApp} from '../../testing/renderApp';

// No link is really opened; a join shows as a call of this mock.
jest.mock('../../native/links', () => ({openUrl: jest.fn().mockResolvedValue(undefined)}));

test('a booked virtual session is joined from home, unless the declaration forbids it', async () => {
  await renderApp({as: 'amara'});
  fireEvent.press(await screen.findByText('Join Session'));
  await waitFor(() => expect(openUrl).toHaveBeenCalledWith(expect.stringContaining('Virtual-session')));
  screen.unmount();

  await renderApp({as: 'irma'});
  fireEvent.press(await screen.findByText('Join Session'));
  expect(await screen.findByText('Unable to join')).toBeVisible();
  // The one call is still that of the first person, so the second press opened nothing.
  expect(openUrl).toHaveBeenCalledTimes(1);
});

test('recommendations ask for the survey until it is filled in', async () => {
  const {world, person} = await renderApp({as: 'noel'});
  fireEvent.press(await screen.findByText('Recommended'));
  await screen.findByText('Complete now');
  // The survey is filled in behind the app's back. Leaving home and coming back makes the tab
  // notice, and the wait in between ensures that home has really been left.
  preferencesOf({world, person}).genres = ['calm', 'dance'];
  NavigationService.navigate('Settings');
  await waitFor(() => expect(screen.queryByText('Complete now')).not.toBeOnTheScreen());
  NavigationService.pop();
  expect(await screen.findByText('Calm and supple')).toBeVisible();
  expect(screen.getByText('View all recommended events')).toBeVisible();
});
