import {useEffect, useEffectEvent, useState} from 'react';
import {useIsScreenFocused} from '../../core/screenProps';
import {useAppStateEffect} from '../../core/useAppStateEffect';
import {fetchActivitySummary, isProcessing, type ActivitySummary} from '../../activity/activitySummary';

const POLLING_INTERVAL_MS = 10_000;

/**
 * Asks for the newest upload's fate while the screen is in sight, until the back end is done with it. Begins
 * anew with each change of the trigger, and with each return to the app.
 */
export function usePollingActivityEffect(
  onSummary: (summary: ActivitySummary | undefined) => void,
  trigger: unknown,
  intervalMs = POLLING_INTERVAL_MS,
): void {
  const isFocused = useIsScreenFocused();
  const [returns, setReturns] = useState(0);
  useAppStateEffect({onForeground: () => setReturns(count => count + 1)});
  const tell = useEffectEvent(onSummary);

  useEffect(() => {
    if (!isFocused) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isCurrent = true;
    async function poll(): Promise<void> {
      const answer = await fetchActivitySummary().catch(() => undefined);
      // A newer poll has taken over.
      if (!isCurrent) return;
      if (answer) tell(answer.data);
      if (isProcessing(answer?.data)) timer = setTimeout(() => void poll(), intervalMs);
    }
    void poll();
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [isFocused, trigger, returns, intervalMs]);
}
