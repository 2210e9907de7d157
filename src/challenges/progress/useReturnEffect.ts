import {useRef} from 'react';
import {isToday} from '../../core/dates';
import {useScreenNavigation} from '../../core/screenProps';
import {useAppStateEffect} from '../../core/useAppStateEffect';
import {useRefocusEffect} from '../../core/useRefocusEffect';

/** For a page that counts today: runs when its reader comes back to it, or on another day to the app. */
export function useReturnEffect(operation: () => void): void {
  const navigation = useScreenNavigation();
  const seenAt = useRef(Date.now());
  useRefocusEffect(operation);
  useAppStateEffect({
    onForeground() {
      if (navigation.isFocused() && !isToday(seenAt.current)) operation();
      seenAt.current = Date.now();
    },
  });
}
