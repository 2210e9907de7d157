/*
 * Sends a reviewed record through saveWithSingpass while the sandbox's back end loses the request
 * or its answer, and checks what the caller learns and what the account holds in the end. Each row
 * pairs its faults with the outcomes expected, and the number of outcomes is also the number of
 * attempts.
 */
import type {Fault} from '../../../sandbox/calls/faults';
import {logIn} from '../../testing/logIn';
import {mapUserToPersonalInformation} from './personalInformation';
import {saveWithSingpass} from './saveWithSingpass';
import {userApi} from '../../api/userApi';

const EMAIL = 'new@people.example.com';
const lost = (times: number, path = '/v2/primary-info'): Fault => ({kind: 'answer lost', path, times});
const neverArrives: Fault = {kind: 'server error', path: '/v2/primary-info', times: 1};

test.each<[string, {faults: Fault[]; hasExpired?: true}, string[]]>([
  ['whose answer gets lost', {faults: [lost(1)]}, ['saved']],
  ['that gets lost itself', {faults: [neverArrives]}, ['saved']],
  [
    'that nobody can tell anything of, until it is sent again',
    {faults: [lost(2), lost(1, '/get-profile')]},
    ['failed', 'saved'],
  ],
  [
    'that gets lost itself, with a login that has expired since',
    {faults: [neverArrives], hasExpired: true},
    ['Tavr-BFF-SINGPASS-007', 'Tavr-BFF-SINGPASS-007'],
  ],
])('a save %s', async (_, {faults, hasExpired}, expected) => {
  // Both ways of recognising a finished save are needed: with isVerifyFlow the account's verified
  // mark is enough, without it the changeable fields are compared.
  for (const [id, isVerifyFlow] of [['olga', true] as const, ['amara', undefined] as const]) {
    const {world, person} = await logIn(id);
    for (const session of world.sessions.values()) session.elevatedUntil = Infinity;
    const expiresAt = hasExpired ? 0 : Infinity;
    const grant = {authToken: 'token', state: 'state', personId: id, expiresAt, hasNoData: false};
    world.grants.set(grant.authToken, grant);
    const user = mapUserToPersonalInformation((await userApi.fetchUserProfile()).data);
    // The new address sets the record apart from the account; otherwise the comparison would find
    // it saved before anything was sent.
    const record = {...user, email: EMAIL, state: grant.state, termsAndConditionsConsent: true} as const;
    // Both accounts get the same row, so copies keep a fault used up by one from changing the
    // other's.
    world.faults.push(...faults.map(fault => ({...fault})));

    const outcomes: string[] = [];
    for (const _attempt of expected) {
      const outcome = await saveWithSingpass({...record, isVerifyFlow}).then(
        () => 'saved',
        (failure: {error?: {code: string}}) => failure.error?.code ?? 'failed',
      );
      outcomes.push(outcome);
    }
    expect(outcomes).toEqual(expected);
    expect(person.email === EMAIL).toBe(!hasExpired);
  }
});
