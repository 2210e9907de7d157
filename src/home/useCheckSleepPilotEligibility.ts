/*
 * Fetches the user's sleep eligibility, copies it into the app's state and returns the value from
 * there, along with the request for asking again.
 */
import {useEffect} from 'react';
import {useAppState, useAppStateSetters} from '../core/appState';
import {useGetApiEffect} from '../api/useGetApiEffect';
import {userService} from '../api/userService';

/** Tells the whole app whether this user's sleep counts. */
export function useCheckSleepPilotEligibility() {
  const isSleepEligible = useAppState('isSleepEligible');
  const {setIsSleepEligible} = useAppStateSetters();
  const [answer, fetchSleepPilotEligibility] = useGetApiEffect(userService.fetchSleepPilotEligibility);
  useEffect(() => {
    // Until an answer comes the earlier value stays; a "no" is written too.
    if (answer) setIsSleepEligible(answer.isEligible);
  }, [answer, setIsSleepEligible]);
  return {isSleepPilotEligible: isSleepEligible, fetchSleepPilotEligibility};
}
