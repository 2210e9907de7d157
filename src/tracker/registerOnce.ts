import {tryOnce} from '../api/attempts';
import {readActiveTracker, type ActiveTracker} from './activeTracker';
import {noteRegistered, trackerApi, type RegistrationResult, type TrackerRegistration} from './trackerApi';

/** Makes something the user's source. When the answer gets lost, the back end tells which source counts now. */
export const registerOnce = (registration: TrackerRegistration | ActiveTracker) =>
  tryOnce<RegistrationResult, string | undefined>({
    wish: `count with ${registration.model} ${registration.deviceId}`,
    lookBefore: async () => (await readActiveTracker())?.deviceId,
    // Whole: a refusal comes beside the data.
    send: async () => ({data: await trackerApi.registerTracker(registration)}),
    async findOut({before}) {
      const {current} = (await trackerApi.fetchActiveTracker()).data;
      // Of a source that is only renewed nothing can be told.
      if (current?.deviceId !== registration.deviceId || before === registration.deviceId) return undefined;
      await noteRegistered(current);
      return {data: {data: current}};
    },
  });
