/*
 * Runs the clients of `httpClient` against a fake back end and counts what arrives there, to
 * settle when a change is sent again and when a read is repeated. `openBackEnd` replaces the
 * default adapter of axios, which all tests share, so each test calls it before it makes a client.
 * Most tests of reads start one, wait until it has arrived, let something happen meanwhile and
 * only then release the answer through `answerRead`.
 */
import {waitFor} from '@testing-library/react-native';
import axios, {AxiosError, type AxiosResponse, type InternalAxiosRequestConfig} from 'axios';
import {isInternetReachable} from '../native/reachability';
import {noteChange, type SecondCopy} from './changes';
import {AuthorizedHttpClient} from './httpClient';
import {forgetPerson} from './personalData';

// Jest lifts this call above the imports, so the client gets the mock as well.
jest.mock('../native/reachability', () => ({isInternetReachable: jest.fn()}));
beforeEach(() => jest.mocked(isInternetReachable).mockResolvedValue(true));

// @ts-expect-error -- whoever changes something says what a second copy would do
void (() => new AuthorizedHttpClient().post('/weight'));

type Answer = number | 'lost';

/** Answers the writes in turn, as often as there are answers. */
function openBackEnd(...answers: Answer[]) {
  const backEnd = {writes: 0, reads: 0, weight: 64, answerRead: () => {}};
  axios.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    // Unlike the adapters of axios, this one rejects for no status: a 400 or 500 comes back as an
    // answer, and the client has to judge it.
    const answer = (status: number, data: unknown) =>
      ({status, data, config, headers: {}, statusText: ''}) as AxiosResponse;
    if (config.method === 'get') {
      backEnd.reads++;
      // Copied before the pause, so the slow answer still says 64 when the test has set 70
      // meanwhile.
      const {weight} = backEnd;
      // Only the first one is slow.
      if (backEnd.reads === 1) await new Promise<void>(resolve => (backEnd.answerRead = resolve));
      return answer(200, {weight});
    }
    // Counted even if its answer gets lost. When the given answers are used up, 200 follows, so an
    // unwanted second copy after `['lost']` would show twice: as `writes: 2` and as `works: true`.
    const outcome = answers[backEnd.writes++] ?? 200;
    if (outcome !== 'lost') return answer(outcome, {code: 'ANY'});
    throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config);
  };
  // The adapter keeps changing this very object, so tests have to read its fields late and not
  // destructure them.
  return backEnd;
}

test.each<[string, SecondCopy, Answer[], {isReachable?: false; writes: number; works: boolean}]>([
  [
    'a harmless one is sent again, and its answer counts',
    'harmless',
    ['lost', 200],
    {writes: 2, works: true},
  ],
  ['so is one that a server on the way gave up', 'harmless', [504, 200], {writes: 2, works: true}],
  ['a harmless one that is refused then was refused', 'harmless', ['lost', 400], {writes: 2, works: false}],
  ['a harmless one is sent twice at most', 'harmless', ['lost', 'lost'], {writes: 2, works: false}],
  [
    'without a network nothing is sent again',
    'harmless',
    ['lost'],
    {isReachable: false, writes: 1, works: false},
  ],
  ['what was answered is not sent again', 'harmless', [500], {writes: 1, works: false}],
  ['a quiet one is not worth it', 'quiet', ['lost'], {writes: 1, works: false}],
  ['what may count twice is never sent by itself', 'unaskable', ['lost'], {writes: 1, works: false}],
  ['nor is what `tryOnce` watches over', {key: 'k', sentAt: 0}, ['lost'], {writes: 1, works: false}],
])(
  'when the answer to a change gets lost: %s',
  async (_, secondCopy, answers, {isReachable = true, ...expected}) => {
    jest.mocked(isInternetReachable).mockResolvedValue(isReachable);
    const backEnd = openBackEnd(...answers);
    const works = await new AuthorizedHttpClient(secondCopy).post('/weight').then(
      () => true,
      () => false,
    );
    expect({writes: backEnd.writes, works}).toEqual(expected);
  },
);

/**
 * The client is made only when the function is called, because the table below is built before any
 * back end is open. The catch keeps a lost answer from ending the test.
 */
const save = (secondCopy: SecondCopy) => () =>
  new AuthorizedHttpClient(secondCopy).post('/weight').catch(() => {});

test.each<{name: string; meanwhile: () => unknown; answers?: Answer[]; reads: number; weight: number}>([
  {name: 'a change that worked', meanwhile: save('harmless'), reads: 2, weight: 70},
  {
    name: 'a change whose answer got lost',
    meanwhile: save('unaskable'),
    answers: ['lost'],
    reads: 2,
    weight: 70,
  },
  {name: 'a message that was read', meanwhile: noteChange, reads: 2, weight: 70},
  {name: 'a question', meanwhile: save('quiet'), reads: 1, weight: 64},
])('an answer from before $name: $reads asked', async ({meanwhile, answers = [], reads, weight}) => {
  const backEnd = openBackEnd(...answers);
  const asked = new AuthorizedHttpClient().get('/profile');
  // Before the read has arrived, `answerRead` does nothing and the 64 has not been copied yet.
  await waitFor(() => expect(backEnd.reads).toBe(1));
  await meanwhile();
  backEnd.weight = 70;
  backEnd.answerRead();
  expect((await asked).data).toEqual({weight});
  expect(backEnd.reads).toBe(reads);
});

test('whoever changes something without a pause gets an answer all the same', async () => {
  const backEnd = openBackEnd();
  const asked = new AuthorizedHttpClient().get('/profile');
  await waitFor(() => expect(backEnd.reads).toBe(1));
  backEnd.answerRead();
  let isAnswered = false;
  void asked.finally(() => (isAnswered = true));
  // `await null` lets other promises go on but no timers, so changes keep coming between the
  // client's steps. If the client repeated without a limit, this loop would never end, and Jest's
  // own time limit could not fire. The first read and two repetitions make the three expected
  // below.
  while (!isAnswered) {
    noteChange();
    await null;
  }
  expect(backEnd.reads).toBe(3);
});

test('an answer from before the login ended is not asked for in the name of the next person', async () => {
  const backEnd = openBackEnd();
  const asked = new AuthorizedHttpClient().get('/profile');
  await waitFor(() => expect(backEnd.reads).toBe(1));
  // Makes the awaited answer old. Without the end of the login, that would lead to a second read.
  noteChange();
  await forgetPerson();
  backEnd.answerRead();
  await expect(asked).rejects.toThrow('The login has ended meanwhile');
  expect(backEnd.reads).toBe(1);
});

test('what is answered only once is asked only once', async () => {
  const backEnd = openBackEnd();
  const asked = new AuthorizedHttpClient().getOnce('/token');
  await waitFor(() => expect(backEnd.reads).toBe(1));
  // After this a `get` would ask again, but `getOnce` has to keep the answer it was given.
  noteChange();
  backEnd.answerRead();
  await asked;
  expect(backEnd.reads).toBe(1);
});

test('a change whose answer got lost is not sent again in the name of the next person', async () => {
  const backEnd = openBackEnd('lost');
  const changed = new AuthorizedHttpClient('harmless').post('/weight');
  // The first table shows a harmless change being sent again after a lost answer, so here it is
  // the ended login that keeps `writes` at 1.
  await forgetPerson();
  await expect(changed).rejects.toThrow('The login has ended meanwhile');
  expect(backEnd.writes).toBe(1);
});
