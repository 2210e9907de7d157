// What opens together is read from its beginning. What comes up in it later has to be told.
import React, {createContext, useContext, useState, type ReactNode} from 'react';

// Some of it comes out of the store, and a page's first answer may be drawn in steps. Nobody presses as early.
const OPENING_MS = 500;

const OpenedAt = createContext(-Infinity);

/** Stands around whatever appears as a whole: a page's content, once it has loaded, or a sheet's. */
export function Opening({children}: {children?: ReactNode}) {
  const [now] = useState(() => Date.now());
  return <OpenedAt value={now}>{children}</OpenedAt>;
}

/** Whether the component has come up in something that was open already. */
export function useCameLater(): boolean {
  const openedAt = useContext(OpenedAt);
  return useState(() => Date.now() - openedAt > OPENING_MS)[0];
}
