import {useSyncExternalStore} from 'react';

const reducedMotion = globalThis.matchMedia?.('(prefers-reduced-motion: reduce)');

const subscribe = (listener: () => void) => {
  reducedMotion?.addEventListener('change', listener);
  return () => reducedMotion?.removeEventListener('change', listener);
};

export const useReducedMotion = (): boolean =>
  useSyncExternalStore(subscribe, () => reducedMotion?.matches ?? false);

/** Browsers keep it to themselves. */
export const useScreenReader = (): boolean => false;
