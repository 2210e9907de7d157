// What costs, counts or declares something happens once, however often it is pressed. An attempt is written down
// before it is sent. When its answer gets lost, the back end is asked what became of it: at once, and before the
// next attempt at the same thing, which may come from another page, after a restart or after a new login.
import {AsyncStorageUtils, remember, StorageKeys} from '../core/storage';
import {randomUUID} from '../native/random';
import {isBusinessRejection, type ApiErrorBody} from './errorCodes';
import type {ApiResult} from './httpClient';
import {numberOfLogin} from './personalData';

export interface Attempt<Before = unknown> {
  /** The same for every repetition, for calls that take an idempotency key. */
  key: string;
  sentAt: number;
  /** What `lookBefore` had found. */
  before: Before;
}

interface Trial<Answer, Before> {
  /** Says what the user wants: the same wish again is the same attempt. */
  wish: string;
  /** For who remembers the key of an earlier attempt for longer than is done here. */
  key?: string;
  /** What the back end says now, to be compared with later. Its failure ends the trial: nothing has been sent. */
  lookBefore?: () => Promise<Before>;
  send: (key: string) => Promise<ApiResult<Answer>>;
  /**
   * Asks the back end what became of an attempt without an answer: gives its result, or undefined when nothing
   * came of it. Left out where the key alone keeps the back end from doing it twice.
   */
  findOut?: (attempt: Attempt<Before>, refusal?: ApiErrorBody) => Promise<ApiResult<Answer> | undefined>;
  /**
   * For what the back end refuses to do twice. The next attempt is sent without a question, and only its refusal
   * leaves the doubt whether an earlier one had worked.
   */
  isGoodOnce?: boolean;
}

/** Who wants the same again later than this wants it twice. */
const RETRY_MS = 10 * 60_000;

type Attempts = Record<string, Attempt>;

async function readAttempts(): Promise<Attempts> {
  const stored = await AsyncStorageUtils.getObject<Attempts>(StorageKeys.UNSETTLED_ATTEMPTS).catch(
    () => null,
  );
  const isRecent = ([, {sentAt}]: [string, Attempt]) => Date.now() - sentAt < RETRY_MS;
  return Object.fromEntries(Object.entries(stored ?? {}).filter(isRecent));
}

let lastChange = Promise.resolve();
/** One after the other: two attempts at once would each write down only their own. */
function change(edit: (attempts: Attempts) => Attempts): Promise<void> {
  const write = async () => void (await remember(StorageKeys.UNSETTLED_ATTEMPTS, edit(await readAttempts())));
  lastChange = lastChange.then(write, write);
  return lastChange;
}
const keep = (wish: string, attempt: Attempt) => change(attempts => ({...attempts, [wish]: attempt}));
const settle = (wish: string) => change(({[wish]: _settled, ...others}) => others);

/** Fails as `send` does. A failure that is no refusal leaves the attempt open for the next one. */
export async function tryOnce<Answer, Before = undefined>({
  wish,
  key,
  lookBefore,
  send,
  findOut,
  isGoodOnce,
}: Trial<Answer, Before>): Promise<ApiResult<Answer> & {isEarlier?: boolean}> {
  const login = numberOfLogin();
  const earlier = (await readAttempts())[wish] as Attempt<Before> | undefined;
  if (earlier && findOut && !isGoodOnce) {
    // Its failure ends this attempt too: nobody may pay twice for want of an answer.
    const result = await findOut(earlier);
    if (result) {
      await settle(wish);
      return {...result, isEarlier: true};
    }
  }
  const before = earlier && isGoodOnce ? earlier.before : ((await lookBefore?.()) as Before);
  const attempt = {key: earlier?.key ?? key ?? randomUUID(), before, sentAt: Date.now()};
  await keep(wish, attempt);
  try {
    const result = await send(attempt.key);
    await settle(wish);
    return result;
  } catch (failure) {
    // Whoever has logged in meanwhile would be asked, and would lose their own record.
    if (numberOfLogin() !== login) throw failure;
    const refusal = isBusinessRejection(failure) ? failure.error : undefined;
    const isInDoubt = !refusal || (earlier && isGoodOnce);
    const result = isInDoubt
      ? await findOut?.(attempt, refusal).catch((noAnswer: unknown) => {
          // What a refusal means is not known then.
          if (refusal) throw noAnswer;
        })
      : undefined;
    if (refusal || result) await settle(wish);
    if (result) return result;
    throw failure;
  }
}
