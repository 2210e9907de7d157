// The log that leaves the phone with a problem report, and what of a person must not stand in it.
import {strFromU8, unzipSync} from 'fflate';
import type {Sandbox} from '../sandbox/serve/start';
import {panel, personNamed, until} from './app';

/** As the phone would send it now. */
export async function readLog(sandbox: Sandbox): Promise<string> {
  await panel(sandbox, {do: 'tell', message: {event: 'log'}});
  const {archive} = await until(async () => (await panel(sandbox)).reports.find(({kind}) => kind === 'log'));
  const zip = Buffer.from(String(archive).split(',')[1]!, 'base64');
  return strFromU8(unzipSync(zip)['tavrin.log']!);
}

export function secretsOf(id: string): string[] {
  const {nric, mobileNumber, userName, email, address, postalCode, dateOfBirth} = personNamed(id);
  return [nric, mobileNumber, userName, email, address, postalCode, dateOfBirth];
}

/** Somewhere in Singapore, to some ten metres. */
const PLACE = /\b(?:1\.[2-4]|10[34]\.)\d{3,}\b/;
/** What somebody has eaten, and the phases of their nights. */
const HEALTH = /"(?:calories\\*"\s*:|(?:deep|rem|[sc]awake)\\*")/i;

/** Each with the words before it. */
export function findSecrets(log: string, secrets: Iterable<string>): string[] {
  const places = [...secrets]
    .map(secret => log.indexOf(secret))
    .concat(log.search(PLACE), log.search(HEALTH));
  return places.filter(at => at >= 0).map(at => log.slice(Math.max(0, at - 60), at + 20));
}
