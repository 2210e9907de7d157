// One-time codes: good for one purpose and a few minutes. Wrong attempts and resends are counted, and
// too many of them lock their owner out for a while.
import {randomInt, randomUUID} from 'node:crypto';
import type {CodeChallenge, CodePurpose, World} from '../state/types';

const VALID_MS = 3 * 60_000;
const LOCKED_OUT_MS = 30 * 60_000;
const MOST_ATTEMPTS = 5;
const MOST_CODES = 8;

export const LOCKED_OUT_MESSAGE = 'Too many wrong codes. Please try again in 30 minutes.';

interface CodeRequest {
  purpose: CodePurpose;
  nric: string;
  mobileNumber: string;
}

/** Undefined when this number has been sent too many codes since its last quiet half hour. */
export function sendCode(world: World, {purpose, nric, mobileNumber}: CodeRequest) {
  const now = world.now();
  const sent = world.codesSent.get(mobileNumber);
  const count = sent && now - sent.lastAt < LOCKED_OUT_MS ? sent.count + 1 : 1;
  if (count > MOST_CODES) return undefined;
  world.codesSent.set(mobileNumber, {count, lastAt: now});

  const owner = [...world.people.values()].find(person => person.mobileNumber === mobileNumber);
  const challenge: CodeChallenge = {
    token: randomUUID(),
    code: owner?.code ?? String(randomInt(10_000)).padStart(4, '0'),
    purpose,
    nric,
    mobileNumber,
    expiresAt: now + VALID_MS,
    wrongAttempts: 0,
    state: 'open',
  };
  world.codes.set(challenge.token, challenge);
  world.textMessages.unshift({mobileNumber, text: `Your Tavrin code is ${challenge.code}`, sentAt: now});
  return {otpToken: challenge.token, resendRemaining: MOST_CODES - count};
}

export const isLockedOut = (world: World, nric: string): boolean =>
  (world.lockedOutUntil.get(nric) ?? 0) > world.now();

export type CodeCheck =
  | {outcome: 'right'; challenge: CodeChallenge}
  | {outcome: 'wrong'; message: string}
  | {outcome: 'locked'; message: string};

interface EnteredCode {
  token: string;
  code: string;
}

/** What the code is to pay for. Every purpose but a step-up ends in an exchange for tokens. */
type Payment = 'account' | 'step-up' | 'exchange';

function isGoodFor({purpose, state}: CodeChallenge, payment: Payment): boolean {
  // The code that created an account pays once more, for the exchange that follows.
  if (payment === 'exchange') return purpose !== 'step-up' && state !== 'used';
  return purpose === payment && state === 'open';
}

export function checkCode(world: World, entered: EnteredCode, payment: Payment): CodeCheck {
  const challenge = world.codes.get(entered.token);
  if (!challenge || challenge.expiresAt < world.now() || !isGoodFor(challenge, payment)) {
    return {outcome: 'wrong', message: 'This code has expired. Please ask for a new one.'};
  }
  if (isLockedOut(world, challenge.nric)) return {outcome: 'locked', message: LOCKED_OUT_MESSAGE};
  if (challenge.code !== entered.code) {
    const left = MOST_ATTEMPTS - ++challenge.wrongAttempts;
    if (left > 0) {
      return {outcome: 'wrong', message: `Incorrect code. ${left} ${left > 1 ? 'tries' : 'try'} left.`};
    }
    world.lockedOutUntil.set(challenge.nric, world.now() + LOCKED_OUT_MS);
    return {outcome: 'locked', message: LOCKED_OUT_MESSAGE};
  }
  challenge.state = payment === 'account' ? 'paid for an account' : 'used';
  return {outcome: 'right', challenge};
}
