/*
 * Counts down against a fixed end time, keeping the exact rest in a ref so that a pause loses
 * nothing.
 */
import {useEffect, useEffectEvent, useRef, useState} from 'react';

const TICK_MS = 250;

/** Seconds that are left. They pass by the clock, also while the phone sleeps. */
export function useCountdown(seconds: number, isRunning: boolean, onEnd: () => void): number {
  const [left, setLeft] = useState(seconds);
  const leftMs = useRef(seconds * 1000);
  const end = useEffectEvent(() => onEnd());

  useEffect(() => {
    if (!isRunning || leftMs.current <= 0) return;
    // Set anew on each start: paused with 12,400 ms left, it ends 12,400 ms after resuming, and 13
    // is shown.
    const endsAt = Date.now() + leftMs.current;
    const timer = setInterval(() => {
      leftMs.current = endsAt - Date.now();
      setLeft(Math.max(0, Math.ceil(leftMs.current / 1000)));
      if (leftMs.current > 0) return;
      clearInterval(timer);
      end();
    }, TICK_MS);
    return () => clearInterval(timer);
  }, [isRunning]);
  return left;
}
