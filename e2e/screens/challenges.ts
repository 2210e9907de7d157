/*
 * Lists the challenge screens, from the overview through entry code, detail, declaration and terms
 * to badges and programmes. The states of the detail screen differ only in the answer given for
 * /challenge-detail, while the challenge asked for stays the same.
 */
import {Navigation} from '../../src/core/routeNames';
import type {ScreenLines} from '../sweep/screenLine';

/**
 * Handed to the declaration screen whole, as a ready object and not as an id.
 */
const challengeData = {
  id: 'friends-step-race',
  name: 'Walk with your friends',
  gaqRequirement: 'required',
  isEligible: true,
  dateRange: '1 Dec - 31 Dec',
  criteria: 'Everybody',
  challengeState: 'STARTED',
};

export const screens: ScreenLines = {
  [Navigation.Challenges]: {},
  [Navigation.ChallengeEntryCode]: {params: {challengeId: 'company-step-race'}},
  [Navigation.ChallengeDetail]: {
    params: {challengeId: 'bishan-walks'},
    states: {
      'joined too often': {
        answers: {'/challenge-detail': {hasRegistered: true, hasWithdrawn: true, joinLimitLeft: 0}},
      },
      'for others': {answers: {'/challenge-detail': {isEligible: false}}},
    },
  },
  [Navigation.ChallengeHealthDeclaration]: {params: {challengeData}},
  [Navigation.ChallengeTerms]: {
    // A function, since apiUrl comes with the sandbox.
    params: ({apiUrl}) => ({termsAndConditionsUrl: `${apiUrl}/pages/Terms-of-the-challenge`}),
  },
  [Navigation.BadgeChallengeProgressScreen]: {},
  [Navigation.BadgeChallengeFormScreen]: {
    // Only the address depends on the sandbox; the title is fixed.
    params: ({apiUrl}) => ({url: `${apiUrl}/pages/Badges`, title: 'Badges'}),
  },
  [Navigation.Programmes]: {},
  [Navigation.RecommendationsListScreen]: {},
  [Navigation.ProgrammePreProgress]: {params: {name: 'Company Step Race', startDate: '4 Jan 2027'}},
};
