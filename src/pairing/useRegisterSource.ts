import {usePostApiEffect} from '../api/usePostApiEffect';
import type {ActiveTracker} from '../tracker/activeTracker';
import {registerOnce} from '../tracker/registerOnce';
import type {RegistrationRefusal} from '../tracker/trackerApi';

interface Outcomes {
  onRegistered: (tracker: ActiveTracker) => void;
  /** The back end said no. Now and then it gives neither a tracker nor a reason. */
  onRefused: (refusal?: RegistrationRefusal) => void;
  /** The request failed. The user has been told. */
  onFailed?: () => void;
  showsLoader?: boolean;
}

/**
 * Makes something the user's source of steps. Each answer is acted on once. Home loads the new source when the
 * user comes back to it, not before: its own questions would cover the success.
 */
export function useRegisterSource({onRegistered, onRefused, onFailed, showsLoader}: Outcomes) {
  const [register] = usePostApiEffect(registerOnce, {
    showsLoader,
    didReceiveErrorHandler: onFailed,
    didReceiveDataHandler({data, error}) {
      if (error || !data) return onRefused(error ?? undefined);
      onRegistered(data);
    },
  });
  return register;
}
