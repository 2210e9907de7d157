import {useEffect, useRef} from 'react';
import {useIsScreenFocused} from '../app/core/screenProps';

/** Runs each time the screen comes back from being covered; not when it first opens. */
export function useRefocusEffect(operation: () => void): void {
  const isFocused = useIsScreenFocused();
  const wasFocused = useRef(isFocused);
  useEffect(() => {
    const isBack = isFocused && !wasFocused.current;
    wasFocused.current = isFocused;
    if (isBack) operation();
  }, [isFocused]); // eslint-disable-line react-hooks/exhaustive-deps -- only a change of focus counts
}
