import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {AppState, type AppStateStatus} from 'react-native';
import {isPermissionAsked} from '../native/permissionDialog';

interface AppStateHandlers {
  onChange?: (state: AppStateStatus) => void;
  onForeground?: () => void;
  /** Once per leaving: "inactive" followed by "background" counts as one. */
  onBackground?: () => void;
}

/**
 * Tells when the app comes to the foreground or leaves it. Gives its current state. Nobody leaves it by
 * answering a question for a permission.
 */
export function useAppStateEffect(handlers: AppStateHandlers = {}): AppStateStatus {
  const [current, setCurrent] = useState<AppStateStatus>(AppState.currentState);
  // Two changes may follow each other before the next draw.
  const held = useRef(current);

  const change = useEffectEvent((next: AppStateStatus) => {
    const previous = held.current;
    if (next === previous || (next !== 'active' && isPermissionAsked())) return;
    held.current = next;
    setCurrent(next);
    if (next === 'active') handlers.onForeground?.();
    else if (previous === 'active') handlers.onBackground?.();
    handlers.onChange?.(next);
  });
  useEffect(() => {
    const subscription = AppState.addEventListener('change', next => change(next));
    return () => subscription.remove();
  }, []);

  return current;
}
