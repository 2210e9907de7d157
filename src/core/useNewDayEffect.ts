import {useEffect, useEffectEvent, useRef} from 'react';
import {appToday} from './dates';
import {useScreenNavigation} from './screenProps';
import {useAppStateEffect} from './useAppStateEffect';
import {useRefocusEffect} from './useRefocusEffect';

const MINUTE_MS = 60_000;

interface Day {
  /** Whose day counts; core/README.md has them. */
  today?: () => string;
  /** Runs whenever people come back to the page from another one, too. */
  alsoOnReturn?: boolean;
}

/**
 * For whatever speaks of today: runs when another day has begun, as soon as its page is seen. The phone may have lain
 * aside at midnight, shown another page, or been in use.
 */
export function useNewDayEffect(operation: () => void, {today = appToday, alsoOnReturn}: Day = {}): void {
  const navigation = useScreenNavigation();
  const seenOn = useRef<string>(undefined);
  seenOn.current ??= today();
  const look = (isReturn?: boolean) => {
    const isNewDay = today() !== seenOn.current;
    if (!navigation.isFocused() || !(isNewDay || (isReturn && alsoOnReturn))) return;
    seenOn.current = today();
    operation();
  };
  useRefocusEffect(() => look(true));
  useAppStateEffect({onForeground: () => look()});
  const lookNow = useEffectEvent(look);
  useEffect(() => {
    const timer = setInterval(() => lookNow(), MINUTE_MS);
    return () => clearInterval(timer);
  }, []);
}
