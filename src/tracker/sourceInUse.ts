// Which session has the phone's tracker manager, and how often the user has chosen another source of steps.
// Who asks for the number before some work and after it knows whether the work is still about their source.
import {KTLTrackerManager} from '../native/trackerManager';

let holder: object | undefined;
let chosen = 0;

export const numberOfSource = (): number => chosen;

export const holderOfManager = (): object | undefined => holder;
export function holdManager(session: object): void {
  holder = session;
}

/** Releases whatever the manager holds. */
export function releaseManager(): void {
  holder = undefined;
  KTLTrackerManager.teardownDevice();
}

let uploads: Promise<unknown> = Promise.resolve();

/** For whatever brings steps to the back end, which counts them for the source that it knows when they arrive. */
export function whileUploading<Answer>(send: () => Promise<Answer>): Promise<Answer> {
  const sent = send();
  uploads = Promise.allSettled([uploads, sent]);
  return sent;
}

/**
 * Before another source is registered, not after: the back end may count for it while its answer is still on
 * the way. Everything that still reads the source before ends here, and has nothing left to release. What has
 * left the phone arrives first.
 */
export async function replaceSource(): Promise<void> {
  chosen++;
  if (holder) releaseManager();
  await uploads;
}
