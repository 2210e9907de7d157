/*
 * Checks the rules behind a challenge's page on plain data, without rendering or requests. A table
 * covers the button's text and the allowed action for the states of membership. Two more tests
 * cover a bonus challenge with its main one, and the page and date for progress. The cases start
 * from a shared joinable challenge and change only the fields they are about.
 */
import {isGaqNotRequired, type ChallengeInfo} from '../challenge';
import {actionOf, getJoinText, isMissingCommunityInfo, joinsMainChallenge} from './detailRules';
import {progressPageOf, programmeDate} from './viewChallengeProgress';

/**
 * Joinable as it stands. The fields left out count as well: no joinLimitLeft means no limit, and
 * no keyName means no community.
 */
const open: ChallengeInfo = {
  id: 'c',
  isEligible: true,
  challengeState: 'STARTED',
  gaqRequirement: 'not_required',
};
/**
 * Without hasWithdrawn, a registered user counts as still taking part.
 */
const member = {...open, hasRegistered: true};

// A row holds its name, the challenge, the expected text key and some of the flags. Taking the
// flags' type from actionOf lets the type check find a misspelt one.
test.each<[string, ChallengeInfo, string, Partial<ReturnType<typeof actionOf>>]>([
  ['one to join', open, 'Global-CTA-JoinNow', {isShown: true, asksForTerms: true, isPossible: true}],
  [
    'one that needs a declaration',
    {...open, gaqRequirement: 'optional'},
    'Global-CTA-Next',
    {isPossible: true},
  ],
  [
    'one for others',
    {...open, isEligible: false},
    'Global-CTA-NotEligibleToJoin',
    {asksForTerms: false, isPossible: false},
  ],
  [
    'a member’s, ended',
    {...member, challengeState: 'ENDED'},
    'Global-CTA-VewProgress',
    {isShown: true, isPossible: true},
  ],
  [
    'a member’s, outdoors',
    {...member, participationType: 'offline'},
    'ChallengeDetails-CTA-Joined',
    {hasButton: true, isPossible: false},
  ],
  [
    'one that was left',
    {...member, hasWithdrawn: true},
    'Global-CTA-JoinNow',
    {isPossible: true, isRestoreProgress: true},
  ],
  [
    'one that was left too often',
    {...member, hasWithdrawn: true, joinLimitLeft: 0},
    'Global-CTA-JoinNow',
    {hasReachedLimit: true, hasButton: false, asksForTerms: false},
  ],
  [
    'one that was left, without a limit',
    {...member, hasWithdrawn: true, joinLimitLeft: null},
    'Global-CTA-JoinNow',
    {hasReachedLimit: false, isPossible: true},
  ],
  ['an ended one', {...open, challengeState: 'ENDED'}, 'Global-CTA-JoinNow', {isShown: false}],
  [
    'one of a community, address unknown',
    {...open, keyName: 'Community_x', userPostalCode: '1'},
    'Global-CTA-JoinNow',
    {isPossible: false},
  ],
])('%s', (_, challenge, text, action) => {
  expect(getJoinText(challenge)).toBe(text);
  // Only the flags named in the row are compared, so a row has to name each flag that it is meant
  // to guard.
  expect(actionOf(challenge)).toMatchObject(action);
});

test('a bonus challenge brings its main one along, with its declaration', () => {
  const bonus: ChallengeInfo = {
    ...open,
    mainChallenge: {gaqRequirement: 'optional', challengeState: 'STARTED'},
  };
  expect(joinsMainChallenge(bonus)).toBe(true);
  // This main challenge has been joined already, so there is nothing left to bring along.
  expect(joinsMainChallenge({...bonus, mainChallenge: {hasRegistered: true}})).toBe(false);
  // The bonus itself needs no declaration; the 'optional' of its main challenge is enough to ask
  // for one.
  expect(isGaqNotRequired(bonus)).toBe(false);
  expect(isGaqNotRequired(open)).toBe(true);
  expect(isMissingCommunityInfo(bonus)).toBe(false);
});

test('progress has a page for each kind of challenge, and a date of Singapore before it starts', () => {
  // 17:00 UTC on 1 March is 01:00 on 2 March eight hours further east, so using the UTC day would
  // fail here.
  const startDate = '2024-03-01T17:00:00Z';
  expect(programmeDate(startDate)).toBe('2 Mar 2024');
  expect(progressPageOf({...member, name: 'C', challengeState: 'NOT_STARTED', startDate})).toEqual({
    route: 'ProgrammePreProgress',
    params: {name: 'C', startDate: '2 Mar 2024'},
  });
  // An explicit false has to come through, as only a missing userConsent is replaced by true.
  expect(progressPageOf({...member, schemaVersion: 'v1', userConsent: false})).toMatchObject({
    route: 'ChallengeProgress',
    params: {userConsent: false},
  });
  expect(progressPageOf({...member, schemaVersion: 'v2'}).route).toBe('ChallengeProgressV2');
});
