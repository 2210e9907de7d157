// What a handler receives, and the guard of calls that need a login.
import {loginEnded, type Answer, type SandboxRequest} from './http';
import type {Person} from '../state/people';
import {sessionOf} from './tokens';
import type {Session, World} from '../state/types';

export interface Call {
  world: World;
  request: SandboxRequest;
  /** Parts of the path that the handler's name leaves open, in order. */
  parts: string[];
}
export interface SignedInCall extends Call {
  session: Session;
  person: Person;
}
export type Handler = (call: Call) => Answer;
/** "METHOD /path" to its handler; ":" in a path stands for any one part. */
export type Handlers = Record<string, Handler>;

/** For calls that need a login. */
export const signedIn =
  (handler: (call: SignedInCall) => Answer): Handler =>
  call => {
    const session = sessionOf(call.world, call.request.headers.authorization);
    const person = session && call.world.people.get(session.personId);
    if (!session || !person) return loginEnded;
    return handler({...call, session, person});
  };
