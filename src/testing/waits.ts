// How long tests wait for what they expect to see. Screen tests share the machine with one another, and with
// whoever else is busy there: what takes a moment alone takes half a minute then. A wait that is too long costs
// time in a red run only. Who runs a single file by hand learns of a failure at once.
const isWholeRun = !!process.env.CI;

export const USUAL_WAIT_MS = isWholeRun ? 60_000 : 5000;

/** For what the app itself takes its time for. */
export const LONG_WAIT = {timeout: isWholeRun ? 60_000 : 15_000};
