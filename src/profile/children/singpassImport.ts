/*
 * Gets the children from Singpass and turns the user's choice into the request that adds them.
 * fetchFamily brings the list, chosenAmong finds the chosen ones in it by identifier, and
 * syncRequestFor shapes them for the back end. Nothing is stored here, so a choice kept as
 * identifiers can be applied to a newer list.
 */
import {singpassApi, type SingpassDependents} from '../../account/singpass/singpassApi';
import {itemsWith, needRecord} from '../../api/answers';
import {birthYearOf, profileStatusOf} from './childRules';

export type SingpassDependent = SingpassDependents['dependents'][number];

export interface DependentsSyncRequest {
  dependentsToCreate: {
    identifier: string;
    yearOfBirth: string;
    name: string;
    relationship: 'Child';
    gender: string;
    dateOfBirth?: string;
  }[];
  /**
   * The type admits only an empty array here and in the next field, as an import does nothing but
   * add.
   */
  dependentsToUpdate: never[];
  dependentsToRemove: never[];
}

export async function fetchFamily(login: {authToken: string; state: string}) {
  const {data} = await singpassApi.fetchAndSyncUsersDependendentsFromSingpass(login).then(needRecord());
  return {data: {...data, dependents: itemsWith(data.dependents, 'identifier', 'name')}};
}

/** In the order of choice. Whom a refresh has greyed since is no longer among them. */
export const chosenAmong = (children: SingpassDependent[], identifiers: string[]): SingpassDependent[] =>
  identifiers.flatMap(
    identifier =>
      children.find(child => child.identifier === identifier && profileStatusOf(child) === undefined) ?? [],
  );

/**
 * A date of 2016-01-01 gives the year 2016. Without withDateOfBirth the spread of false adds
 * nothing, so the key is absent, not undefined.
 */
export const syncRequestFor = (
  children: SingpassDependent[],
  {withDateOfBirth}: {withDateOfBirth: boolean},
): DependentsSyncRequest => ({
  dependentsToCreate: children.map(({identifier, dateOfBirth, name, gender}) => ({
    identifier,
    yearOfBirth: birthYearOf(dateOfBirth),
    name,
    relationship: 'Child',
    gender,
    ...(withDateOfBirth && {dateOfBirth}),
  })),
  dependentsToUpdate: [],
  dependentsToRemove: [],
});
