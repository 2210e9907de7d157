import {useEffect, useEffectEvent, useRef} from 'react';
import {appToday} from './dates';
import {useScreenNavigation} from './screenProps';
import {useAppStateEffect} from './useAppStateEffect';
import {useRefocusEffect} from './useRefocusEffect';

const MINUTE_MS = 60_000;

interface Options {
  /** What the page speaks of, if it isn't Singapore's day: another day of core/README.md, or a shorter time. */
  period?: () => string | number;
  /** Runs whenever people come back to the page from another one, too. */
  alsoOnReturn?: boolean;
}

/**
 * For whatever speaks of today: runs when another day has begun, as soon as its page is seen. The phone may have lain
 * aside at midnight, shown another page, or been in use. `isUnasked` unless people have just come back to the page.
 */
export function useNewDayEffect(
  operation: (isUnasked: boolean) => void,
  {period = appToday, alsoOnReturn}: Options = {},
): void {
  const navigation = useScreenNavigation();
  const seenIn = useRef<string | number>(undefined);
  seenIn.current ??= period();
  const look = (isReturn?: boolean) => {
    const isNew = period() !== seenIn.current;
    if (!navigation.isFocused() || !(isNew || (isReturn && alsoOnReturn))) return;
    seenIn.current = period();
    operation(!isReturn);
  };
  useRefocusEffect(() => look(true));
  useAppStateEffect({onForeground: () => look()});
  const lookNow = useEffectEvent(look);
  useEffect(() => {
    const timer = setInterval(() => lookNow(), MINUTE_MS);
    return () => clearInterval(timer);
  }, []);
}
