const CLOCKS_DIFFER_BY_MS = 60_000;

/** Whether the back end has written something down since the phone sent its request, by two clocks. */
export const isSince = (sentAt: number, writtenAt: string): boolean =>
  Date.parse(writtenAt) > sentAt - CLOCKS_DIFFER_BY_MS;
