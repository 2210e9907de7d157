// One-time codes: they expire, count wrong attempts and resends, and lock the account.
import {randomInt, randomUUID} from 'node:crypto';
import type {Person} from './people';
import type {CodeChallenge, World} from './world';

const VALID_MS = 3 * 60_000;
const QUIET_MS = 30 * 60_000;
const MOST_ATTEMPTS = 5;
const MOST_CODES = 8;

interface Addressee {
  mobileNumber: string;
  person?: Person;
}

/** Undefined when this number has been sent too many codes. */
export function sendCode(world: World, {mobileNumber, person}: Addressee) {
  const now = world.now();
  const sent = world.codesSent.get(mobileNumber);
  const count = sent && now - sent.since < QUIET_MS ? sent.count + 1 : 1;
  if (count > MOST_CODES) return undefined;
  world.codesSent.set(mobileNumber, {count, since: now});

  const owner = [...world.people.values()].find(one => one.mobileNumber === mobileNumber);
  const challenge: CodeChallenge = {
    token: randomUUID(),
    code: owner?.code ?? String(randomInt(10_000)).padStart(4, '0'),
    mobileNumber,
    personId: person?.id,
    expiresAt: now + VALID_MS,
    wrongAttempts: 0,
    paysForExchange: false,
    isUsed: false,
  };
  world.codes.set(challenge.token, challenge);
  world.textMessages.unshift({mobileNumber, text: `Your Tavrin code is ${challenge.code}`, sentAt: now});
  return {otpToken: challenge.token, resendRemaining: MOST_CODES - count};
}

export type CodeCheck =
  | {outcome: 'right'; challenge: CodeChallenge}
  | {outcome: 'wrong'; message: string}
  | {outcome: 'locked'; message: string};

interface EnteredCode {
  token: string;
  code: string;
}

const LOCKED_MESSAGE = 'Too many wrong codes. Please try again in 30 minutes.';

export function checkCode(world: World, {token, code}: EnteredCode): CodeCheck {
  const challenge = world.codes.get(token);
  const isSpent = challenge?.isUsed && !challenge.paysForExchange;
  if (!challenge || isSpent || challenge.expiresAt < world.now()) {
    return {outcome: 'wrong', message: 'This code has expired. Please ask for a new one.'};
  }
  if (challenge.wrongAttempts >= MOST_ATTEMPTS) return {outcome: 'locked', message: LOCKED_MESSAGE};
  if (challenge.code !== code) {
    challenge.wrongAttempts++;
    const left = MOST_ATTEMPTS - challenge.wrongAttempts;
    if (left > 0)
      return {outcome: 'wrong', message: `Incorrect code. ${left} ${left > 1 ? 'tries' : 'try'} left.`};
    const person = challenge.personId && world.people.get(challenge.personId);
    if (person) person.state = 'locked';
    return {outcome: 'locked', message: LOCKED_MESSAGE};
  }
  challenge.paysForExchange = false;
  challenge.isUsed = true;
  return {outcome: 'right', challenge};
}
