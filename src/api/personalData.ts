// Whose data is it? What belongs to a person ends with their login: what the phone has stored, what the app
// holds in its memory, and answers that are still on their way.
import {sha256Hex} from '../core/signing';
import {AsyncStorageUtils, StorageKeyMap, StorageKeys} from '../core/storage';
import {authTokenStore} from './authTokenStore';

const LAST_PERSON = 'LAST_PERSON';

let endedLogins = 0;
const listeners = new Set<() => void>();

/**
 * Another number after every login that has ended. Who asks before a request and after it knows whether the
 * answer still has an owner.
 */
export const numberOfLogin = (): number => endedLogins;

/** For what an area holds in memory outside its screens. Gives the operation that stops listening. */
export function onLoginEnd(forget: () => void): () => void {
  listeners.add(forget);
  return () => void listeners.delete(forget);
}

/**
 * The last step of every way out of a login. The tracker's stored state stays for the same person's return:
 * it is no longer the tracker of a login, but still the one on their wrist.
 */
export async function forgetPerson(): Promise<void> {
  dropWhatIsInMemory();
  const consentFlags = await AsyncStorageUtils.allKeys(StorageKeys.USER_CONSENT_POP_UP_SHOWN);
  const keys = new Set([...StorageKeyMap.UserKeys, StorageKeys.USER_VERIFIED_STATUS, ...consentFlags]);
  await AsyncStorageUtils.removeKeys([...keys]);
}

/** Before the new login's tokens are kept. Somebody else, or somebody unknown, finds the phone as new. */
export async function welcomePerson(nric: string | undefined): Promise<void> {
  const person = nric && sha256Hex(nric.toUpperCase());
  const last = await authTokenStore.get(LAST_PERSON).catch(() => undefined);
  if (person && person === last) return;

  dropWhatIsInMemory();
  const kept = new Set<string>(StorageKeyMap.AppKeys);
  await AsyncStorageUtils.removeKeys((await AsyncStorageUtils.allKeys()).filter(key => !kept.has(key)));
  await authTokenStore.set(LAST_PERSON, person ?? '');
}

function dropWhatIsInMemory(): void {
  endedLogins++;
  listeners.forEach(forget => forget());
}
