/*
 * Runs the inbox and message pages against a sandbox back end whose faults are set per test. The
 * tests follow the unread count through storage, the screen and the sandbox, and check how votes,
 * retries and link reports behave when requests fail. Each test opens the app or logs in by
 * itself; stored values are cleared in between.
 */
import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import axios, {type AxiosAdapter} from 'axios';
import {leaveMessage, unreadOf} from '../../../sandbox/areas/messages';
import {createWorld} from '../../../sandbox/state/world';
import {Navigation} from '../../core/routeNames';
import {AsyncStorageUtils, StorageKeys} from '../../core/storage';
import {userApi} from '../../api/userApi';
import * as links from '../../native/links';
import {logIn} from '../../testing/logIn';
import {pullDown} from '../../testing/pullDown';
import {renderApp} from '../../testing/renderApp';

const storedCount = () => AsyncStorageUtils.getObject(StorageKeys.UNREAD_MESSAGES_COUNT);
const openInbox = (visit: object = {}) => renderApp({as: 'amara', at: Navigation.Messages, ...visit});

// A count stored by one test would otherwise be there when the next one starts.
beforeEach(async () => {
  await AsyncStorageUtils.removeKeys(await AsyncStorageUtils.allKeys());
});

test('a message that is opened counts as read, and takes one vote', async () => {
  const {person, world, timesAsked} = await openInbox();
  await screen.findByText('Join Sleep Better Week');
  // The count is written after the list has arrived, without anyone waiting for it, so the test
  // has to poll.
  await waitFor(async () => expect(await storedCount()).toBe(2));
  expect(screen.getAllByRole('button', {name: /UNREAD/})).toHaveLength(2);

  fireEvent.press(screen.getByText('A short walk before lunch?'));
  // "useful" is also part of "not_useful", so this single fault hits the first vote, the
  // thumbs-down.
  world.faults.push({kind: 'server error', path: 'useful', times: 1});
  fireEvent.press(await screen.findByLabelText('not-useful-button'));
  expect(await screen.findByText('Something went wrong. Please try again.')).toBeVisible();
  // Two thumbs at once are one vote.
  fireEvent.press(screen.getByLabelText('useful-button'));
  // Ignored, because the press before it is still being sent. The failed vote had released that
  // lock, or neither press would have counted.
  fireEvent.press(screen.getByLabelText('not-useful-button'));
  expect(await screen.findByText('Thanks for your vote!')).toBeVisible();
  expect(screen.getByLabelText('not-useful-button')).toBeDisabled();
  // One request each: the thumbs-down that failed and the thumbs-up that went through. A third
  // would mean that the double press got past the lock.
  expect([timesAsked('messages/1/useful'), timesAsked('messages/1/not_useful')]).toEqual([1, 1]);
  // Two unread messages less the one that was opened.
  await waitFor(async () => expect(await storedCount()).toBe(1));
  expect(unreadOf({world, person})).toBe(1);
});

test('a failed load can be tried again, and pulling down brings what is new', async () => {
  const world = createWorld();
  world.faults.push({kind: 'offline', path: '/users/messages', times: 1});
  const {person} = await openInbox({world});
  expect(await screen.findByText('Check your connection')).toBeVisible();
  fireEvent.press(screen.getByText('Please try again'));
  await screen.findByText('Join Sleep Better Week');
  leaveMessage({world, person}, 'Drink a glass of water');
  pullDown();
  // The two from the start and the new one.
  await waitFor(async () => expect(await storedCount()).toBe(3));

  // To the back end the message is read from the first attempt on.
  world.faults.push({kind: 'answer lost', path: '/messages/1', times: 1});
  fireEvent.press(screen.getByText('A short walk before lunch?'));
  fireEvent.press(await screen.findByText('Please try again'));
  // The second answer already calls the message read, but the inbox had handed it over as unread.
  // So it is still counted, once: 3 - 1 = 2.
  await waitFor(async () => expect(await storedCount()).toBe(2));
});

test('an inbox that was asked for before a message was read knows that it was', async () => {
  await logIn('amara');
  const ask = axios.defaults.adapter as AxiosAdapter;
  let arrive: (() => void) | undefined;
  // Gets the real answer first and then holds it back, so the inbox's content dates from before
  // the message is read. Only the first inbox request is held, as arrive is set from then on.
  axios.defaults.adapter = async config => {
    const answer = await ask(config);
    if (config.url === '/users/messages' && !arrive) await new Promise<void>(resolve => (arrive = resolve));
    return answer;
  };
  const inbox = userApi.fetchMessageHistory();
  // Reading the message any earlier could let the inbox answer include it, and the test would
  // prove nothing.
  await waitFor(() => expect(arrive).toBeDefined());
  await userApi.fetchMessage('1');
  arrive!();
  // The held answer was made with two unread messages; the one read meanwhile has to be taken off.
  expect((await inbox).data.unreadCount).toBe(1);
});

test('a link opens what it names, and its report is nobody’s business', async () => {
  const open = jest.spyOn(links, 'openUrl').mockResolvedValue();
  const {world, timesAsked} = await openInbox({at: Navigation.MessageDetail, params: {messageId: '4'}});
  // Has no times limit, unlike the faults above, so that the report can fail while the link must
  // still open.
  world.faults.push({kind: 'maintenance', path: 'clicked'});
  fireEvent.press(await screen.findByText('Call the helpdesk'));
  await waitFor(() => expect(open).toHaveBeenCalledWith('tel:18000000000'));
  fireEvent.press(screen.getByText('Call the helpdesk'));
  await waitFor(() => expect(open).toHaveBeenCalledTimes(2));
  // Two presses, one report: a failed report isn't repeated on the next press.
  expect(timesAsked('messages/4/clicked')).toBe(1);
  expect(screen.getByText('Call the helpdesk')).toBeVisible();
});
