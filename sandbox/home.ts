// The dashboard and what home asks beside it.
import {ok} from './http';
import {signedIn, type Handlers} from './calls';

export const homeHandlers: Handlers = {
  'GET /reward-status': signedIn(() => ok({status: false})),
  'GET /users/sleep/iseligible': signedIn(() => ok({isEligible: true})),
};
