// What costs, counts or declares something happens once, however often it is pressed. An attempt is written down
// before it is sent. When its answer gets lost, the back end is asked what became of it: at once, and before the
// next attempt at the same thing, which may come from another page, after a restart or after a new login.
import {AsyncStorageUtils, remember, StorageKeys} from '../core/storage';
import {randomUUID} from '../native/random';
import {isInternetReachable} from '../native/reachability';
import type {Attempt} from './changes';
import {isBusinessRejection, type ApiErrorBody} from './errorCodes';
import {
  AuthenticationError,
  InternalServerError,
  NetworkError,
  SystemMaintenanceError,
  TimeoutError,
} from './errors';
import {isUnanswered, type ApiResult} from './httpClient';
import {numberOfLogin} from './personalData';

export type {Attempt};

interface Trial<Answer, Before> {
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
  /** What the back end says now, to be compared with later. Its failure ends the trial: nothing has been sent. */
  lookBefore?: () => Promise<Before>;
  /** Makes its client with the attempt. */
  send: (attempt: Attempt<Before>) => Promise<ApiResult<Answer>>;
  /**
   * Asks the back end what became of an attempt without an answer: gives its result, or undefined when nothing
   * came of it. With a refusal, that of a later copy.
   */
  findOut: (attempt: Attempt<Before>, refusal?: ApiErrorBody) => Promise<ApiResult<Answer> | undefined>;
}

/** What costs may still go through, so nothing more has been sent. */
export class UnsettledError extends TimeoutError {}

/** So long a request without an answer may still be on its way, or be worked on. */
const MAY_ARRIVE_MS = 2 * 60_000;
/** The doubt lasts until the back end has answered. After a day, people have seen for themselves what came of it. */
const DOUBT_MS = 24 * 60 * 60_000;

type Attempts = Record<string, Attempt>;

/** Also of one that was sent by a clock that has been put back since. */
const ageOf = ({sentAt}: Attempt): number => Math.abs(Date.now() - sentAt);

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
const keep = (wish: string, attempt: Attempt, again: string) =>
  change(
    attempts => ({...attempts, [wish]: attempt}),
    again === 'costs' ? AsyncStorageUtils.setObject : remember,
  );
/** Never fails: what has worked would be told as failed. */
const settle = (wish: string) => change(({[wish]: _settled, ...others}) => others);

/** Neither an answer, nor a failure that has a page or a message of its own. */
const isLost = (failure: unknown): boolean =>
  !isBusinessRejection(failure) &&
  !(failure instanceof NetworkError) &&
  !(failure instanceof AuthenticationError) &&
  !(failure instanceof SystemMaintenanceError);

/** The back end's own error: the call has ended, and whoever asks now learns what came of it. */
const hasEnded = (failure: unknown): boolean =>
  failure instanceof InternalServerError && !isUnanswered(failure);

/** Fails as `send` does. A failure that is no refusal leaves the attempt open for the next one. */
export async function tryOnce<Answer, Before = undefined>({
  wish,
  again,
  byAnybody,
  key,
  lookBefore,
  send,
  findOut,
}: Trial<Answer, Before>): Promise<ApiResult<Answer> & {isEarlier?: boolean}> {
  const login = numberOfLogin();
  const earlier = (await readAttempts())[wish] as Attempt<Before> | undefined;
  const canRepeat = (open: Attempt) => again === 'refused' || open.key === key;
  if (earlier && !canRepeat(earlier)) {
    // Its failure ends this attempt too: nobody may pay twice for want of an answer.
    const result = await findOut(earlier);
    if (result) {
      await settle(wish);
      return {...result, isEarlier: true};
    }
    if (again === 'costs' && ageOf(earlier) < MAY_ARRIVE_MS) throw new UnsettledError();
  }
  const request =
    earlier && canRepeat(earlier)
      ? earlier
      : {key: key ?? randomUUID(), before: (await lookBefore?.()) as Before};
  // What never leaves the phone leaves no doubt.
  if ((await isInternetReachable().catch(() => undefined)) === false) throw new NetworkError();
  const attempt = {...request, sentAt: Date.now()};
  await keep(wish, attempt, again);

  let doubted = earlier;
  /** A copy without any answer may still arrive. */
  let isOnItsWay = !!earlier && canRepeat(earlier);
  const repeat = (failure: unknown) => {
    if (!canRepeat(attempt) || !isLost(failure) || numberOfLogin() !== login) throw failure;
    doubted = attempt;
    isOnItsWay ||= !hasEnded(failure);
    return send(attempt);
  };
  try {
    const result = await send(attempt).catch(repeat);
    await settle(wish);
    return result;
  } catch (failure) {
    // Whoever has logged in meanwhile would be asked, and would lose their own record.
    if (numberOfLogin() !== login) throw failure;
    const refusal = isBusinessRejection(failure) ? failure.error : undefined;
    const open = refusal && !byAnybody ? doubted : attempt;
    let isKnown = hasEnded(failure) && !isOnItsWay;
    const result =
      open &&
      (await findOut(open, refusal).catch((noAnswer: unknown) => {
        // What a refusal means is not known then.
        if (refusal || noAnswer instanceof AuthenticationError) throw noAnswer;
        isKnown = false;
      }));
    if (refusal || result || isKnown) await settle(wish);
    if (result) return refusal && earlier ? {...result, isEarlier: true} : result;
    throw again === 'costs' && isLost(failure) && !isKnown ? new UnsettledError() : failure;
  }
}
