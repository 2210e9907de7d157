import {useEffect, useEffectEvent} from 'react';

/** Something that one place tells, and whoever is on the screen hears. */
export function createNews<Told = void>() {
  const listeners = new Set<(told: Told) => void>();

  function useNews(onNews: (told: Told) => void): void {
    const hear = useEffectEvent(onNews);
    useEffect(() => {
      const listener = (told: Told) => hear(told);
      listeners.add(listener);
      return () => void listeners.delete(listener);
    }, []);
  }
  return {tell: (told: Told) => listeners.forEach(listener => listener(told)), useNews};
}
