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

/**
 * Before another source is registered, not after: the back end may count for it while its answer is still on
 * the way. Everything that still reads the source before ends here, and has nothing left to release.
 */
export function replaceSource(): void {
  chosen++;
  if (holder) releaseManager();
}
