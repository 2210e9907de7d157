import {useEffect, useEffectEvent, useRef} from 'react';
import {useIsScreenFocused} from './screenProps';

/** Runs each time the screen comes back from being covered; not when it first opens. */
export function useRefocusEffect(operation: () => void): void {
  const isFocused = useIsScreenFocused();
  const wasFocused = useRef(isFocused);
  const comeBack = useEffectEvent(operation);

  useEffect(() => {
    const isBack = isFocused && !wasFocused.current;
    wasFocused.current = isFocused;
    if (isBack) comeBack();
  }, [isFocused]);
}
