/*
 * Drives the rendered app through rating a session: with a failure followed by a second try, with
 * a lost answer, and with the sheet closed unrated. Faults are queued on the test's world before
 * the press that is to meet them.
 */
import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {Animated} from 'react-native';
import {AsyncStorageUtils} from '../../core/storage';
import {pullDown} from '../../testing/pullDown';
import {renderApp} from '../../testing/renderApp';
import {DISMISSED_SESSION_KEY} from '../dashboardReactions';

/**
 * Matches part of the label, since a star's reads '4 of 5: Great'. Finding waits, as the sheet
 * comes only after home has its data.
 */
const star = (word: string) => screen.findByLabelText(new RegExp(word));

test('the last star pressed counts, and stays when sending fails', async () => {
  const {world} = await renderApp({as: 'amara'});
  fireEvent.press(await star('Great'));
  fireEvent.press(await star('Poor'));
  expect(await screen.findByText('Poor')).toBeVisible();
  // Holds for one request, so the second press of Submit gets through with the score still in
  // place.
  world.faults.push({kind: 'server error', path: 'create-session-feedback', times: 1});
  fireEvent.press(screen.getByText('Submit'));
  expect(await screen.findByText('Something went wrong. Please try again.')).toBeVisible();
  expect(screen.getByText('Poor')).toBeVisible();
  fireEvent.press(screen.getByText('Submit'));
  expect(await screen.findByText('Thank you for your feedback!')).toBeVisible();
  // The thanks go only after a pause and the slide down, so their absence has to be waited for.
  await waitFor(() => expect(screen.queryByText('Thank you for your feedback!')).not.toBeOnTheScreen());
});

test('a rating whose answer gets lost counts once, and is thanked for though home asks no more', async () => {
  const {person, world, timesAsked} = await renderApp({as: 'amara'});
  fireEvent.press(await star('Great'));
  // The request fails for the app although the rating was counted. Sending it again would count it
  // twice, so the app has to find out from the dashboard instead.
  world.faults.push({kind: 'answer lost', path: 'create-session-feedback', times: 1});
  // The thanks stay until the test has looked: no sheet gets to the end of its way.
  jest.spyOn(Animated, 'timing').mockReturnValue({start() {}, stop() {}, reset() {}});
  fireEvent.press(await screen.findByText('Submit'));
  await screen.findByText('Thank you for your feedback!');
  // A new balance makes the reload visible: once 1,300 is on the screen, home has taken in fresh
  // data, and the thanks must have outlived it.
  person.zestCoins = 1300;
  pullDown();
  await screen.findByText('1,300');
  expect(screen.getByText('Thank you for your feedback!')).toBeVisible();
  expect(timesAsked('create-session-feedback')).toBe(1);
});

test('a closed session is not offered again', async () => {
  await renderApp({as: 'amara'});
  await star('Great');
  fireEvent.press(screen.getByLabelText('Close'));
  await waitFor(() => expect(screen.queryByLabelText(/Great/)).not.toBeOnTheScreen());
  // The stored text is the session's id, which is how home knows the session to leave out.
  expect(await AsyncStorageUtils.getText(DISMISSED_SESSION_KEY)).toBe('zumba-12');
});
