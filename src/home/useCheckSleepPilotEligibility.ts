import {useEffect} from 'react';
import {useAppStateContext} from '../core/appState';
import {useGetApiEffect} from '../api/useGetApiEffect';
import {userService} from '../api/userService';

/** Tells the whole app whether this user's sleep counts. */
export function useCheckSleepPilotEligibility() {
  const {isSleepEligible, setIsSleepEligible} = useAppStateContext();
  const [answer, fetchSleepPilotEligibility] = useGetApiEffect(userService.fetchSleepPilotEligibility);
  useEffect(() => {
    if (answer) setIsSleepEligible(answer.isEligible);
  }, [answer, setIsSleepEligible]);
  return {isSleepPilotEligible: isSleepEligible, fetchSleepPilotEligibility};
}
