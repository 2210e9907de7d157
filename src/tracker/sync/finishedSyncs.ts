// Home shows what a sync has brought in, also one that was started on another page or in a sheet over home.
import {useEffect, useEffectEvent} from 'react';
import type {LatestDayActivity} from './syncTypes';

type Listener = (latestDay: LatestDayActivity) => void;

const listeners = new Set<Listener>();

export const tellOfSync = (latestDay: LatestDayActivity): void =>
  listeners.forEach(listener => listener(latestDay));

export function useSyncsElsewhere(onSync: Listener): void {
  const hear = useEffectEvent(onSync);
  useEffect(() => {
    const listener: Listener = latestDay => hear(latestDay);
    listeners.add(listener);
    return () => void listeners.delete(listener);
  }, []);
}
