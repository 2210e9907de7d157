import {useEffect, useState} from 'react';

const PATIENCE_MS = 250;

/** True once `isWaiting` has lasted for a moment: a loader that only flashes looks like a fault. */
export function useIsLate(isWaiting: boolean, afterMs = PATIENCE_MS): boolean {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => setIsLate(true), afterMs);
    return () => {
      clearTimeout(timer);
      setIsLate(false);
    };
  }, [isWaiting, afterMs]);
  return isWaiting && isLate;
}
