// The upload of what a tracker has counted. It is taken as it comes; the days are not added up.
import {signedIn, type Handlers} from '../calls/calls';
import {openEnvelope} from '../calls/envelope';
import {ok, refuse} from '../calls/http';

interface Upload {
  steps: unknown[];
  mvpa: unknown[];
}

export const activityHandlers: Handlers = {
  'POST /sync-activities': signedIn(({world, request}) => {
    const upload = openEnvelope<Upload>(request.body);
    if (!upload) return refuse({message: 'The signature does not fit the data'});
    const {steps, mvpa} = upload;
    return ok({data: {steps, mvpa, lastSyncedAt: new Date(world.now()).toISOString()}});
  }),
};
