// Adding and removing children. When an answer gets lost, the account's own list tells what became of it.
import {tryOnce} from '../../api/attempts';
import {userService} from '../../api/userService';
import {sha256Hex} from '../../core/signing';
import type {DependentsSyncRequest} from './singpassImport';

const listChildren = async () => (await userService.fetchDependents()).data.dependents;

/** One whose data were typed by hand. */
export const addChild = (child: {identifier: string; [field: string]: string}) =>
  tryOnce<unknown>({
    wish: `add children ${sha256Hex(child.identifier)}`,
    send: () => userService.addNewDependent(child),
    async findOut() {
      const wanted = child.identifier.toUpperCase();
      const added = (await listChildren()).find(({identifier}) => identifier === wanted);
      return added && {data: added};
    },
  });

export function addChildren(changes: DependentsSyncRequest) {
  const wanted = changes.dependentsToCreate.map(({identifier}) => identifier);
  return tryOnce<unknown>({
    // Wishes are stored, identity numbers never.
    wish: `add children ${sha256Hex(wanted.join())}`,
    send: () => userService.addNewSingpassDependentsToUserProfile(changes),
    async findOut() {
      const added = (await listChildren()).map(({identifier}) => identifier);
      return wanted.every(identifier => added.includes(identifier)) ? {data: null} : undefined;
    },
  });
}

export const removeChild = (id: string) =>
  tryOnce<unknown>({
    wish: `remove child ${id}`,
    send: () => userService.removeDependent(id),
    findOut: async () =>
      (await listChildren()).some(({dependentId}) => dependentId === id) ? undefined : {data: null},
  });
