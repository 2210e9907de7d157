// The phone's own time. It passes as everybody's does, and at once while somebody only waits for the app.

interface Timer {
  due: number;
  /** Of an interval, in milliseconds. */
  every?: number;
  action(): void;
}

/** Everything that the app has asked for so far gets its turn, promises included. */
export const turn = () => new Promise<void>(resolve => setImmediate(resolve));

export class Clock {
  private ahead = 0;
  private lastId = 0;
  private timers = new Map<number, Timer>();
  private wakeUp?: NodeJS.Timeout;
  private hasEnded = false;

  /** `machine` tells the time when the phone starts, and may be set to another day meanwhile. */
  constructor(private readonly machine: () => number) {}

  /** For what lasts. */
  now(): number {
    return performance.now() + this.ahead;
  }

  /** Date and time, in whole milliseconds. */
  today(): number {
    return Math.floor(this.machine() + this.ahead);
  }

  start(action: () => void, delay = 0, isInterval = false): number {
    const ms = Math.max(1, Number(delay) || 0);
    const id = ++this.lastId;
    this.timers.set(id, {due: this.now() + ms, every: isInterval ? ms : undefined, action});
    this.plan();
    return id;
  }

  stop(id: number): void {
    this.timers.delete(id);
  }

  /** Lets time pass without waiting for it. */
  async pass(ms: number): Promise<void> {
    const until = this.now() + ms;
    for (;;) {
      const [id, timer] = this.next();
      if (!timer || timer.due > until) break;
      this.ahead += Math.max(0, timer.due - this.now());
      this.ring(id, timer);
      await turn();
    }
    this.ahead += Math.max(0, until - this.now());
    this.plan();
  }

  end(): void {
    this.hasEnded = true;
    this.timers.clear();
    clearTimeout(this.wakeUp);
  }

  private next(): [number, Timer | undefined] {
    let first: [number, Timer | undefined] = [0, undefined];
    // In the order in which they were started, so the first of equals stays.
    for (const entry of this.timers) if (!first[1] || entry[1].due < first[1].due) first = entry;
    return first;
  }

  private plan(): void {
    clearTimeout(this.wakeUp);
    const [, timer] = this.next();
    if (timer && !this.hasEnded)
      this.wakeUp = setTimeout(() => this.ringNext(), Math.max(0, timer.due - this.now()));
  }

  private ringNext(): void {
    const [id, timer] = this.next();
    // Node's timers may come a moment early.
    if (timer && timer.due <= this.now() + 1) this.ring(id, timer);
    this.plan();
  }

  private ring(id: number, timer: Timer): void {
    if (timer.every) timer.due = this.now() + timer.every;
    else this.timers.delete(id);
    timer.action();
  }
}
