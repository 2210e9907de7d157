// Adding and removing children. When an answer gets lost, the account's own list tells what became of it.
import {tryOnce} from '../../api/attempts';
import type {Attempt} from '../../api/changes';
import type {ApiResult} from '../../api/httpClient';
import {userService, type Dependent} from '../../api/userService';
import type {DependentsSyncRequest} from './singpassImport';

type WantedChild = {[Field in keyof Dependent]?: string};

const listChildren = async () => (await userService.fetchDependents()).data.dependents;

/** Undefined unless all are on the account, just as they are wanted now: an earlier attempt may have sent others. */
async function findAsWanted(wanted: WantedChild[]) {
  const added = await listChildren();
  const isSame = (child: WantedChild, other: Dependent) =>
    Object.entries(child).every(
      ([field, text]) => String(other[field as keyof Dependent]).toLowerCase() === text.toLowerCase(),
    );
  return wanted.every(child => added.some(other => isSame(child, other))) ? {data: added} : undefined;
}

interface Change {
  wish: string;
  send: (attempt: Attempt) => Promise<ApiResult<unknown>>;
  findOut: () => Promise<ApiResult<unknown> | undefined>;
  /** What is refused because it stands already, perhaps since another phone has done it, counts as done. */
  byAnybody: boolean;
}

const changeOnce = (change: Change) => tryOnce<unknown>({...change, again: 'refused'});

const ADD = 'add children';

/** One whose data were typed by hand. */
export const addChild = (child: WantedChild) =>
  changeOnce({
    wish: ADD,
    send: attempt => userService.addNewDependent(child, attempt),
    findOut: () => findAsWanted([child]),
    // Whoever types in a child that is there already wants to know.
    byAnybody: false,
  });

export const addChildren = (changes: DependentsSyncRequest) =>
  changeOnce({
    wish: ADD,
    send: attempt => userService.addNewSingpassDependentsToUserProfile(changes, attempt),
    findOut: () => findAsWanted(changes.dependentsToCreate.map(({identifier}) => ({identifier}))),
    byAnybody: true,
  });

export const removeChild = (id: string) =>
  changeOnce({
    wish: `remove child ${id}`,
    send: attempt => userService.removeDependent(id, attempt),
    findOut: async () =>
      (await listChildren()).some(({dependentId}) => dependentId === id) ? undefined : {data: null},
    byAnybody: true,
  });
