/*
 * Checks what users are told when they try again after the answer to an addition was lost and the
 * child reached the account only later. Each case makes a first attempt that fails, lets the child
 * arrive, and then tries again in its own way.
 */
import {childrenOf} from '../../../sandbox/areas/profile/children';
import {userService} from '../../api/userService';
import {logIn} from '../../testing/logIn';
import {addChild, addChildren} from './childChanges';

const lark = {identifier: 'T2010010A', name: 'Lark Kingfisher', yearOfBirth: '2020', gender: 'F'};
const wren = {identifier: 'T1810010B', name: 'Wren Kingfisher', yearOfBirth: '2018', gender: 'M'};
const chosen = (...children: (typeof lark)[]) =>
  addChildren({
    dependentsToCreate: children.map(child => ({...child, relationship: 'Child'})),
    dependentsToUpdate: [],
    dependentsToRemove: [],
  });

test.each<{name: string; first: () => Promise<unknown>; then: () => Promise<unknown>; outcome: string}>([
  {name: 'the same again', first: () => addChild(lark), then: () => addChild(lark), outcome: 'done'},
  {
    name: 'a corrected name',
    first: () => addChild(lark),
    // Same identifier but another name. The lookup compares every field that was typed, so the
    // child on the account doesn't pass for this one and the refusal is shown.
    then: () => addChild({...lark, name: 'Lark Kingfisher Tan'}),
    outcome: 'This child has already been added to your account',
  },
  {name: 'a larger choice', first: () => chosen(lark), then: () => chosen(lark, wren), outcome: 'done'},
  {
    name: 'typed in once more',
    // Sends nothing, so the child arrives only through the direct call below.
    first: () => Promise.reject(new Error()),
    then: () => addChild(lark),
    outcome: 'This child has already been added to your account',
  },
  {
    name: 'by another phone',
    first: () => Promise.reject(new Error()),
    // For children chosen from Singpass a refusal counts as done if they are all on the account,
    // whoever added them.
    then: () => chosen(lark, wren),
    outcome: 'done',
  },
])('after a child was added too late for an answer: $name', async ({first, then, outcome}) => {
  const owner = await logIn('noel');
  // Both faults are needed: with only the POST's answer lost, the list could still tell that the
  // child was added.
  owner.world.faults.push({kind: 'answer lost', method: 'POST'}, {kind: 'server error', method: 'GET'});
  await expect(first()).rejects.toBeDefined();
  // The late arrival and the second attempt have to get through.
  owner.world.faults.length = 0;
  // Refused where the lost one has arrived.
  await userService.addNewDependent(lark, {key: '', sentAt: 0}).catch(() => undefined);

  const told = then().then(
    () => 'done',
    ({error}) => error.message,
  );
  expect(await told).toBe(outcome);
  expect(childrenOf(owner)[0]!.name).toBe(lark.name);
});
