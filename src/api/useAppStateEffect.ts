import {useEffect, useRef, useState} from 'react';
import {AppState, type AppStateStatus} from 'react-native';

interface AppStateHandlers {
  onChange?: (state: AppStateStatus) => void;
  onForeground?: () => void;
  /** Once per leaving: "inactive" followed by "background" counts as one. */
  onBackground?: () => void;
}

/** Tells when the app comes to the foreground or leaves it. Gives its current state. */
export function useAppStateEffect(handlers: AppStateHandlers = {}): AppStateStatus {
  const [current, setCurrent] = useState<AppStateStatus>(AppState.currentState);
  const held = useRef(current);
  const newest = useRef(handlers);
  useEffect(() => {
    newest.current = handlers;
  });

  useEffect(() => {
    const subscription = AppState.addEventListener('change', next => {
      const previous = held.current;
      if (next === previous) return;
      held.current = next;
      setCurrent(next);
      if (next === 'active') newest.current.onForeground?.();
      else if (previous === 'active') newest.current.onBackground?.();
      newest.current.onChange?.(next);
    });
    return () => subscription.remove();
  }, []);

  return current;
}
