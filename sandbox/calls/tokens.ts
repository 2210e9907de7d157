// Bearer tokens that expire and refresh tokens that work once.
import {createHmac, randomUUID, timingSafeEqual} from 'node:crypto';
import type {Person} from '../state/people';
import type {Session, World} from '../state/types';

/**
 * In seconds, like `iat` and `exp` in the token, whereas `world.now()` counts milliseconds.
 */
const ACCESS_SECONDS = 15 * 60;

const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');
/**
 * `sessionOf` signs the received text again and compares, so a change of the world's key makes all
 * earlier access tokens invalid.
 */
const sign = (world: World, text: string) =>
  createHmac('sha256', world.signingKey).update(text).digest('base64url');

/**
 * Builds header, claims and signature, joined by dots. At 1,000,000,500 ms `iat` is 1,000,000 and
 * `exp` 1,000,900. The token names its session only by `sid`; whether that session still exists is
 * looked up at each use.
 */
function accessToken(world: World, {id, personId}: Session): string {
  const issued = Math.floor(world.now() / 1000);
  const claims = {sid: id, user_id: personId, iat: issued, exp: issued + ACCESS_SECONDS};
  const text = `${encode({alg: 'HS256', typ: 'JWT'})}.${encode(claims)}`;
  return `${text}.${sign(world, text)}`;
}

/**
 * Runs the `firstLogin` steps of the slots once per person; later logins return at once.
 */
export function beginToPlay(world: World, person: Person): void {
  if (person.playedSince) return;
  // Set before the steps run, so that they can already read it.
  person.playedSince = world.now();
  for (const {firstLogin} of world.slots) firstLogin?.({world, person});
}

/**
 * The person's first data is made before the session, so it is there by the time the tokens are
 * handed out. The session is kept under the same id that goes into the token as `sid`.
 */
export function startSession(world: World, person: Person) {
  beginToPlay(world, person);
  const session: Session = {
    id: randomUUID(),
    personId: person.id,
    refreshToken: randomUUID(),
    elevatedUntil: 0,
  };
  world.sessions.set(session.id, session);
  return {access_token: accessToken(world, session), refresh_token: session.refreshToken};
}

export function renewSession(world: World, refreshToken: string) {
  // Sessions are stored by id, so a refresh token has to be searched for. One that was used before
  // or never existed finds nothing.
  const session = [...world.sessions.values()].find(one => one.refreshToken === refreshToken);
  if (!session) return undefined;
  // Changes the stored session itself, which is why the old refresh token works no more. The id
  // stays, so access tokens given out earlier go on until they expire.
  session.refreshToken = randomUUID();
  return {access_token: accessToken(world, session), refresh_token: session.refreshToken};
}

/**
 * With the session gone, its access tokens stop working too, even before they expire, as
 * `sessionOf` no longer finds their `sid`. An unknown refresh token changes nothing.
 */
export function endSession(world: World, refreshToken: string): void {
  for (const [id, session] of world.sessions)
    if (session.refreshToken === refreshToken) world.sessions.delete(id);
}

/** Undefined for a token that is missing, forged, expired or revoked. */
export function sessionOf(world: World, authorization = ''): Session | undefined {
  const [header, claims, signature] = authorization.replace(/^Bearer /, '').split('.');
  if (!header || !claims || !signature) return undefined;
  const expected = Buffer.from(sign(world, `${header}.${claims}`));
  const given = Buffer.from(signature);
  // The lengths are compared first because `timingSafeEqual` throws when they differ.
  if (expected.length !== given.length || !timingSafeEqual(expected, given)) return undefined;
  // Read only after the signature has matched, so the claims are in the form that `accessToken`
  // gave them.
  const {sid, exp} = JSON.parse(Buffer.from(claims, 'base64url').toString()) as {sid: string; exp: number};
  // `exp` is in seconds, hence the factor. A token is refused from the very moment of `exp`, and
  // one whose session has ended gives undefined as well.
  return exp * 1000 > world.now() ? world.sessions.get(sid) : undefined;
}
