// What the phone changes at the back end. Whoever makes a client for a call that changes something says what a
// second copy of it would do: on that depends what to make of a lost answer. And an answer that was asked for before
// a change may be from before it, so the clients count changes.

/** An attempt at something that must not happen twice. `tryOnce` makes it, writes it down and settles it. */
export interface Attempt {
  /** The same for every repetition, for calls that take an idempotency key. */
  key: string;
  /** The first copy. A later one may only bring its answer. */
  sentAt: number;
}

export type SecondCopy =
  /** Whatever it does, it is never sent again by itself, and it makes no page's data old. */
  | 'quiet'
  /** Nothing more than the first. When no answer comes, it is sent at once, and its answer is the answer. */
  | 'harmless'
  /** It counts again or is refused, and nobody can be asked what became of the first. */
  | 'unaskable'
  /** It counts again or is refused, and `tryOnce` finds out. */
  | Attempt;

let changes = 0;

export const numberOfChanges = (): number => changes;

/** For what no write tells: a message was read by opening it, a push brought news, hours have gone by. */
export const noteChange = (): void => void changes++;

/** A change counts when it is sent and when it is answered: in between, nobody knows whether it stands. */
export async function whileChanging<Result>(send: () => Promise<Result>): Promise<Result> {
  noteChange();
  try {
    return await send();
  } finally {
    noteChange();
  }
}
