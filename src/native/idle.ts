/** A slow phone needs about this long for its first screen. */
const LONGEST_WAIT_MS = 2000;
const LONGEST_WORK_MS = 500;

let endWait: () => void;
const firstScreen = new Promise<void>(resolve => {
  endWait = resolve;
  setTimeout(resolve, LONGEST_WAIT_MS);
});

/** The shell calls it for every screen that it draws; the first one counts. */
export const noteDrawnScreen = (): void => endWait();

/** Resolves when the first screen has been drawn, or soon anyway: what it doesn't need must not hold it back. */
export async function whenIdle(): Promise<void> {
  await firstScreen;
  await new Promise<void>(resolve => {
    if (typeof requestIdleCallback === 'function') {
      requestIdleCallback(() => resolve(), {timeout: LONGEST_WORK_MS});
    } else setTimeout(resolve, LONGEST_WORK_MS / 5);
  });
}
