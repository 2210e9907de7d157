// What stands on the packaging of the trackers, for the scanner.
import type {World} from '../../state/types';
import {devicesAround, type Device} from '../tracker/devices';

const codeOf = ({model, name}: Device) => {
  const id = name.slice(-4);
  return `MOD=${model};BFN=${name};MAC=${id};UID=${id}`;
};

/** By what a button for it says: one of nobody's yet for each model, and one that somebody wears. */
export function trackerCodes(world: World): Record<string, string> {
  const around = devicesAround(world);
  const free = new Map(around.filter(({wearer}) => !wearer).map(device => [device.model, device]));
  const worn = around.find(({wearer}) => wearer);
  return Object.fromEntries([
    ...[...free.values()].map(device => [`New ${device.name}`, codeOf(device)]),
    ...(worn ? [[`${worn.wearer?.person.userName}’s ${worn.name}`, codeOf(worn)]] : []),
  ]);
}
