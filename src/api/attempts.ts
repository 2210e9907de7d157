// What costs, counts or declares something happens once, however often it is pressed. An attempt is written down
// before it is sent. When its answer gets lost, the back end is asked what became of it: at once, and before the
// next attempt at the same thing, which may come from another page, after a restart or after a new login.
import {AsyncStorageUtils, remember, StorageKeys} from '../core/storage';
import {randomUUID} from '../native/random';
import {isInternetReachable} from '../native/reachability';
import type {Attempt} from './changes';
import {isBusinessRejection, type ApiErrorBody} from './errorCodes';
import {AuthenticationError, hasEnded, isTurnedAway, leavesDoubt, NetworkError, TimeoutError} from './errors';
import type {ApiResult} from './httpClient';
import {soon, timeLeft, TIMEOUT_MS, within} from './patience';
import {numberOfLogin} from './personalData';

/** As it is written down. */
export interface OpenAttempt<Before = object, About = unknown> extends Attempt {
  about: About;
  before: Partial<Before>;
  /** Of the last copy. */
  lastSentAt: number;
}

interface Trial<Answer, Before, About> {
  /** Names what the user wants, not how: the same wish again is the same attempt. */
  wish: string;
  /**
   * What the back end does with a second copy. What it refuses is sent again at once when no answer comes, and without
   * a question later: the refusal then tells that an earlier copy may have worked. What it counts again is sent only
   * when an earlier attempt is known to have come to nothing; what it charges again, only when that one can't arrive
   * any more.
   */
  again: 'refused' | 'counts' | 'costs';
  /** What stands counts as done, whoever has done it: each refusal is looked into, as another phone may have. */
  byAnybody?: boolean;
  /**
   * For calls that take an idempotency key: that of this one request. The back end knows a copy by it, so an open
   * attempt with this key is sent again as if a second copy were refused.
   */
  key?: string;
  /** What `findOut` has to know of an attempt that another page made. */
  about?: About;
  /** What the back end says now, to be compared with later. Nobody waits long for it: what can't be had is missing. */
  lookBefore?: {[Part in keyof Before]: () => Promise<Before[Part]>};
  /** Makes its client with the attempt. */
  send: (attempt: Attempt) => Promise<ApiResult<Answer>>;
  /**
   * Asks the back end what became of an attempt without an answer: gives its result, or undefined when nothing
   * came of it. With a refusal, that of a later copy.
   */
  findOut: (
    attempt: OpenAttempt<Before, About>,
    refusal?: ApiErrorBody,
  ) => Promise<ApiResult<Answer> | undefined>;
}

/** What costs may still go through, so nothing more has been sent. */
export class UnsettledError extends TimeoutError {
  /** The attempt itself can be sent again at once. */
  constructor(readonly isRepeatable: boolean) {
    super();
  }
}

/** So long a request without an answer may still be on its way, or be worked on. */
const MAY_ARRIVE_MS = 2 * 60_000;
/** The doubt lasts until the back end has answered. After a day, people have seen for themselves what came of it. */
const DOUBT_MS = 24 * 60 * 60_000;

type Attempts = Record<string, OpenAttempt>;

/** Also of one that was sent by a clock that has been put back since. */
const ageOf = ({lastSentAt}: OpenAttempt): number => Math.abs(Date.now() - lastSentAt);

async function readAttempts(): Promise<Attempts> {
  const stored = await AsyncStorageUtils.getObject<Attempts>(StorageKeys.UNSETTLED_ATTEMPTS).catch(
    () => null,
  );
  return Object.fromEntries(Object.entries(stored ?? {}).filter(([, attempt]) => ageOf(attempt) < DOUBT_MS));
}

let lastChange = Promise.resolve();
/** One after the other: two attempts at once would each write down only their own. */
function change(edit: (attempts: Attempts) => Attempts, store = remember): Promise<void> {
  const write = async () => void (await store(StorageKeys.UNSETTLED_ATTEMPTS, edit(await readAttempts())));
  lastChange = lastChange.then(write, write);
  return lastChange;
}
/** With a full storage, what costs isn't sent. Nobody has to do without the rest. */
const keep = (wish: string, attempt: OpenAttempt, again: string) =>
  change(
    attempts => ({...attempts, [wish]: attempt}),
    again === 'costs' ? AsyncStorageUtils.setObject : remember,
  );
/** Leaves an earlier one that is still open. Never fails: what has worked would be told as failed. */
const settle = (wish: string, earlier?: OpenAttempt) =>
  change(({[wish]: _settled, ...others}) => (earlier ? {...others, [wish]: earlier} : others));

type Outcome<Answer> = ApiResult<Answer> & {isEarlier?: boolean};

/** Before anything else is sent. Its failure ends the new attempt too: nobody may pay twice for want of an answer. */
async function settleEarlier<Answer, Before, About>(
  {wish, again, findOut}: Trial<Answer, Before, About>,
  earlier: OpenAttempt<Before, About>,
): Promise<Outcome<Answer> | undefined> {
  const result = await within(TIMEOUT_MS, findOut(earlier));
  if (result) await settle(wish);
  else if (again === 'costs' && ageOf(earlier) < MAY_ARRIVE_MS) throw new UnsettledError(false);
  return result && {...result, isEarlier: true};
}

async function look<Before>(parts: Trial<unknown, Before, unknown>['lookBefore']): Promise<Partial<Before>> {
  const before: Partial<Before> = {};
  const lookAt = async (part: keyof Before) => {
    before[part] = await soon(parts![part]());
  };
  await Promise.allSettled(Object.keys(parts ?? {}).map(part => lookAt(part as keyof Before)));
  return before;
}

/** Writes it down. A copy of an earlier one remains that attempt. */
async function begin<Answer, Before, About>(
  {wish, again, key = randomUUID(), about, lookBefore}: Trial<Answer, Before, About>,
  earlier?: OpenAttempt<Before, About>,
): Promise<OpenAttempt<Before, About>> {
  const before = earlier?.before ?? (await look(lookBefore));
  // What never leaves the phone leaves no doubt.
  if ((await isInternetReachable().catch(() => undefined)) === false) throw new NetworkError();
  const now = Date.now();
  const attempt = {key, sentAt: now, about: about as About, before, ...earlier, lastSentAt: now};
  await keep(wish, attempt, again);
  return attempt;
}

interface Copies<Before, About> {
  attempt: OpenAttempt<Before, About>;
  /** The last one without an answer. */
  doubted?: OpenAttempt<Before, About>;
  /** One of them may still arrive. */
  isOnItsWay: boolean;
}

/** Once more when that does no harm. */
async function sendCopies<Answer, Before, About>(
  {again, key, send}: Trial<Answer, Before, About>,
  copies: Copies<Before, About>,
): Promise<ApiResult<Answer>> {
  const login = numberOfLogin();
  const startedAt = Date.now();
  const {attempt} = copies;
  try {
    return await send(attempt);
  } catch (failure) {
    const canRepeat = again === 'refused' || !!key;
    if (!canRepeat || !leavesDoubt(failure) || numberOfLogin() !== login) throw failure;
    copies.doubted = attempt;
    copies.isOnItsWay ||= !hasEnded(failure);
    return within(timeLeft(startedAt), send(attempt));
  }
}

/** What a refusal or a lost answer means. Fails as `send` did when nothing came of it. */
async function explain<Answer, Before, About>(
  {wish, again, byAnybody, key, findOut}: Trial<Answer, Before, About>,
  {attempt, doubted, isOnItsWay}: Copies<Before, About>,
  failure: unknown,
): Promise<ApiResult<Answer>> {
  // An earlier press without an answer. What becomes of this one says nothing about it.
  const earlier = doubted === attempt ? undefined : doubted;
  // Unless a copy before it has failed: that one may have done its work.
  if (isTurnedAway(failure) && doubted !== attempt) {
    await settle(wish, earlier);
    if (!isOnItsWay) throw failure;
  }
  const refusal = isBusinessRejection(failure) ? failure.error : undefined;
  const open = refusal && !byAnybody ? doubted : attempt;
  let isKnown = hasEnded(failure) && !isOnItsWay;
  const result =
    open &&
    (await within(timeLeft(attempt.lastSentAt), findOut(open, refusal)).catch((noAnswer: unknown) => {
      // What a refusal means is not known then.
      if (refusal || noAnswer instanceof AuthenticationError) throw noAnswer;
      isKnown = false;
    }));
  if (refusal || result || isKnown) await settle(wish, result || isOnItsWay ? undefined : earlier);
  if (result) return result;
  throw again === 'costs' && leavesDoubt(failure) && !isKnown ? new UnsettledError(!!key) : failure;
}

/** Fails as `send` does. A failure that is no refusal leaves the attempt open for the next one. */
export async function tryOnce<Answer, Before = object, About = undefined>(
  trial: Trial<Answer, Before, About>,
): Promise<Outcome<Answer>> {
  const {wish, again, key} = trial;
  const login = numberOfLogin();
  const earlier = (await readAttempts())[wish] as OpenAttempt<Before, About> | undefined;
  const isCopy = !!earlier && (again === 'refused' || earlier.key === key);
  const outcome = earlier && !isCopy && (await settleEarlier(trial, earlier));
  if (outcome) return outcome;

  const attempt = await begin(trial, isCopy ? earlier : undefined);
  const copies = {attempt, doubted: earlier, isOnItsWay: isCopy};
  try {
    const result = await sendCopies(trial, copies);
    await settle(wish);
    return result;
  } catch (failure) {
    // Whoever has logged in meanwhile would be asked, and would lose their own record.
    if (numberOfLogin() !== login) throw failure;
    const result = await explain(trial, copies, failure);
    return isBusinessRejection(failure) && earlier ? {...result, isEarlier: true} : result;
  }
}
