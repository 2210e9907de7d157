import {useCallback, useRef} from 'react';
import {useScreenNavigation} from './screenProps';
import {useRefocusEffect} from './useRefocusEffect';

/**
 * For a screen that leads on when something has ended: at once while it is in front. Whoever has gone
 * elsewhere meanwhile, by a link perhaps, is led on when they come back to it.
 */
export function useGoOnEffect(): (goOn: () => void) => void {
  const navigation = useScreenNavigation();
  const waiting = useRef<() => void>(undefined);
  useRefocusEffect(() => {
    const goOn = waiting.current;
    waiting.current = undefined;
    goOn?.();
  });
  return useCallback(
    goOn => {
      if (navigation.isFocused()) goOn();
      else waiting.current = goOn;
    },
    [navigation],
  );
}
