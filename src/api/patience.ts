// How long people wait. Whoever has waited for an answer in vain isn't kept waiting as long again.
import {TimeoutError} from './errors';

export const TIMEOUT_MS = 20_000;
/** For whatever is asked after that. */
const AT_LEAST_MS = 4000;
const SOON_MS = 2000;

/** For one more request, when the first one was sent at `startedAt`. The clock may have been put back since. */
export const timeLeft = (startedAt: number): number =>
  Math.min(TIMEOUT_MS, Math.max(AT_LEAST_MS, startedAt + TIMEOUT_MS - Date.now()));

/** Fails when there is no answer in time. What was asked goes on, unheard. */
export function within<Answer>(milliseconds: number, answer: Promise<Answer>): Promise<Answer> {
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new TimeoutError(`No answer after ${milliseconds} ms`)), milliseconds);
  });
  return Promise.race([answer, late]).finally(() => clearTimeout(timer));
}

/** For what is good to know, and worth no more than a moment. */
export const soon = <Answer>(answer: Promise<Answer>): Promise<Answer> => within(SOON_MS, answer);
