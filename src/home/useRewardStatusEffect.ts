import {useEffect, useRef} from 'react';
import {useAppState, useAppStateSetters} from '../core/appState';
import {useRefocusEffect} from '../core/useRefocusEffect';
import {useGetApiEffect} from '../api/useGetApiEffect';
import {fetchRewardStatus} from './dashboardApi';

/** Keeps the red dot of the Rewards tab up to date. Gives the operation that asks again. */
export function useRewardStatusEffect(): () => void {
  const skipRequestsOnAppLoad = useAppState('skipRequestsOnAppLoad');
  const {setRewardStatus} = useAppStateSetters();
  const [answer, {retry}] = useGetApiEffect(fetchRewardStatus, undefined, {
    autoFetch: !skipRequestsOnAppLoad,
  });
  useEffect(() => {
    if (answer) setRewardStatus(answer.status);
  }, [answer, setRewardStatus]);

  // One return is enough: from then on pushes light the dot.
  const hasAskedOnReturn = useRef(false);
  useRefocusEffect(() => {
    if (skipRequestsOnAppLoad || hasAskedOnReturn.current) return;
    hasAskedOnReturn.current = true;
    retry();
  });
  return retry;
}
