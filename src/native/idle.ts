const LONGEST_WAIT_MS = 500;

/** Resolves when the first screen has been drawn, or soon anyway: what it doesn't need must not hold it back. */
export const whenIdle = (): Promise<void> =>
  new Promise(resolve => {
    if (typeof requestIdleCallback === 'function') {
      requestIdleCallback(() => resolve(), {timeout: LONGEST_WAIT_MS});
    } else setTimeout(resolve, LONGEST_WAIT_MS / 5);
  });
