/*
 * Checks the rules for children that need no screen: who can still be chosen, what is sent for
 * them, and how years, ages and identifiers are read from text.
 */
import {ageOf, birthYearOf, maskedIdentifier} from './childRules';
import {chosenAmong, syncRequestFor, type SingpassDependent} from './singpassImport';

const child = (identifier: string, changes: Partial<SingpassDependent> = {}): SingpassDependent => ({
  identifier,
  name: `Child ${identifier}`,
  gender: 'F',
  dateOfBirth: '2016-01-01',
  ...changes,
});

test('children are sent in the order of choice, without those that can’t be chosen any more', () => {
  const children = [child('a'), child('b', {status: 'PROFILE UPDATED'}), child('c', {status: 'NEW'})];
  // The child b drops out for its status and gone for not being in the list. NEW doesn't block a
  // choice, and c stays ahead of a because the identifiers give the order.
  const chosen = chosenAmong(children, ['c', 'b', 'a', 'gone']);
  const sent = {name: 'Child c', relationship: 'Child', gender: 'F', yearOfBirth: '2016', identifier: 'c'};
  expect(syncRequestFor(chosen, {withDateOfBirth: false})).toEqual({
    dependentsToCreate: [sent, {...sent, name: 'Child a', identifier: 'a'}],
    dependentsToUpdate: [],
    dependentsToRemove: [],
  });
  expect(syncRequestFor(chosen, {withDateOfBirth: true}).dependentsToCreate[0]?.dateOfBirth).toBe(
    '2016-01-01',
  );
});

test('years and identifiers', () => {
  // The first two get a fixed year, so that they don't depend on the clock.
  expect([ageOf('2025', 2026), ageOf(2016, 2026), ageOf(undefined), ageOf(0)]).toEqual([
    ...[1, 10, undefined, undefined],
  ]);
  expect(['2016-01-01', '1 Jan 2016', ''].map(birthYearOf)).toEqual(['2016', '2016', '']);
  expect(maskedIdentifier('T1610010A')).toBe('•••••010A');
});
