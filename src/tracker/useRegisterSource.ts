import {usePostApiEffect} from '../api/usePostApiEffect';
import type {ActiveTracker} from './activeTracker';
import {trackerApi, type RegistrationRefusal, type TrackerRegistration} from './trackerApi';

interface Outcomes {
  onRegistered: (tracker: ActiveTracker) => void;
  /** The back end said no. Now and then it gives neither a tracker nor a reason. */
  onRefused: (refusal?: RegistrationRefusal) => void;
  /** The request failed. The user has been told. */
  onFailed?: () => void;
  showsLoader?: boolean;
}

/** Whole: a refusal comes beside the data. */
const registerTracker = async (registration: TrackerRegistration | ActiveTracker) => ({
  data: await trackerApi.registerTracker(registration),
});

/**
 * Makes something the user's source of steps. Each answer is acted on once. Home loads the new source when the
 * user comes back to it, not before: its own questions would cover the success.
 */
export function useRegisterSource({onRegistered, onRefused, onFailed, showsLoader}: Outcomes) {
  const [register] = usePostApiEffect(registerTracker, {
    showsLoader,
    didReceiveErrorHandler: onFailed,
    didReceiveDataHandler({data, error}) {
      if (error || !data) return onRefused(error ?? undefined);
      onRegistered(data);
    },
  });
  return register;
}
