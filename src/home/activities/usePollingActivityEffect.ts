import {useCallback, useState} from 'react';
import {useFocusEffect} from '@react-navigation/native';
import {useAppStateEffect} from '../../core/useAppStateEffect';
import {useNewest} from '../../core/useNewest';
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
  const [returns, setReturns] = useState(0);
  useAppStateEffect({onForeground: () => setReturns(count => count + 1)});
  const tell = useNewest(onSummary);

  const follow = useCallback(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isCurrent = true;
    async function poll(): Promise<void> {
      const answer = await fetchActivitySummary().catch(() => undefined);
      // A newer poll has taken over.
      if (!isCurrent) return;
      if (answer) tell.current(answer.data);
      if (isProcessing(answer?.data)) timer = setTimeout(() => void poll(), intervalMs);
    }
    void poll();
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [trigger, returns, intervalMs]); // eslint-disable-line react-hooks/exhaustive-deps -- the first two begin anew
  // Being covered ends it without drawing the caller, home's largest section.
  useFocusEffect(follow);
}
