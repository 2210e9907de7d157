/*
 * Runs the survey screen in the rendered app against a back end whose failures are queued in
 * `world.faults`. `complete` plays the web form by sending its message with the answers as JSON,
 * and the tests then check which screen follows.
 */
import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {renderApp} from '../../testing/renderApp';

const webPage = () => waitFor(() => screen.UNSAFE_getByType('WebView' as never));
const complete = async (answers: object) =>
  fireEvent(await webPage(), 'message', {nativeEvent: {data: JSON.stringify(answers)}});

test('whatever happens to the answers, nobody fills in a survey twice', async () => {
  const {world} = await renderApp({as: 'noel', at: 'Survey', params: {id: 'interests'}});

  // The fault strikes once, so the next attempt gets through to the check of the characters.
  world.faults.push({kind: 'server error', path: '/surveys/interests/responses', times: 1});
  await complete({genres: ['dance'], wish: 'A choir #1'});
  fireEvent.press(await screen.findByText('Please try again'));
  // The reopened form gets the earlier answers through its injected script, so finding the text
  // there shows that they were kept.
  expect((await webPage()).props.injectedJavaScript).toContain('A choir #1');

  // "#" isn't allowed.
  await complete({genres: ['dance'], wish: 'A choir #1'});
  expect(await screen.findByText(/Please use only letters/)).toBeTruthy();
  fireEvent.press(screen.getByText('Please try again'));
  expect((await webPage()).props.injectedJavaScript).toContain('A choir #1');

  world.faults.push({kind: 'answer lost', path: '/surveys/interests/responses', times: 1});
  await complete({genres: ['dance'], wish: 'A choir'});
  expect(await screen.findByText('Thank you')).toBeTruthy();
});

test('whose earlier answers stand hears so, and is not thanked for new ones', async () => {
  const {world} = await renderApp({as: 'noel', at: 'Survey', params: {id: 'interests'}});
  const path = '/surveys/interests/responses';
  // A lost answer alone ends in thanks; followed by a refusal, it ends in the message for earlier
  // answers.
  world.faults.push({kind: 'answer lost', path, times: 1}, {kind: 'refusal', path, times: 1});
  await complete({genres: ['dance']});
  expect(await screen.findByText('Survey completed')).toBeTruthy();
});
