/*
 * Lists the screens on progress in challenges, on leader boards and on partners. Most open with
 * fixed params, and the state called complete also replaces an answer of the back end. The ids
 * have to match what the sandbox holds, since the screens get nothing else to go by.
 */
import {Navigation} from '../../src/core/routeNames';
import type {Sandbox} from '../../sandbox/serve/start';
import type {ScreenLines} from '../sweep/screenLine';

/**
 * The base of three sets of params. The states spread it and add to it, so each of them still
 * names the same challenge.
 */
const eatWell = {challengeId: 'eat-well', challengeName: 'Eat well, shop well'};

const partner = {
  partnerId: 'partner-nightowl',
  partnerKeyName: 'nightowl',
  partnerDisplayName: 'Night Owl Beds',
};

export const screens: ScreenLines = {
  [Navigation.ChallengeProgress]: {
    params: eatWell,
    states: {
      'terms not agreed to': {params: {...eatWell, userConsent: false, termsConditionsUrl: 'Master_TnC'}},
      complete: {
        params: {...eatWell, initialSelectedTab: 'grocery'},
        answers: {'/challenge-ntvo-progress': {metric: {grocery: {total: 5}}}},
      },
    },
  },
  [Navigation.ChallengeProgressV2]: {
    params: {challengeId: 'friends-step-race'},
    states: {
      'by cards': {params: {challengeId: 'step-season-7'}},
      'no ranks yet': {params: {challengeId: 'company-step-race'}},
    },
  },
  [Navigation.ChallengeProgressHistory]: {params: {challengeId: 'step-season-7'}},
  LeaderBoardVizScreen: {},
  LeaderBoardCommunityVizScreen: {},
  [Navigation.PartnerList]: {},
  [Navigation.PartnerDetail]: {params: partner},
  [Navigation.PartnerLoginScreen]: {
    // Takes the whole sandbox, because the login address begins with the apiBase of the world that
    // is running and cannot be written down beforehand.
    params: ({world}: Sandbox) => ({
      loginUrl: `${world.apiBase}/partner-login/amara-slowkitchen`,
      clientSecret: 'secret-of-amara-slowkitchen',
      callbackUrl: 'tavr://partner-slowkitchen-oauth',
    }),
  },
  [Navigation.PartnerLinkingSuccessScreen]: {params: {successMessage: 'You have linked your account'}},
  [Navigation.PartnerLinkingErrorScreen]: {
    params: {errorTitle: 'Not linked', errorDescription: 'Try again.'},
  },
  [Navigation.PdrPartnerOutletsScreen]: {params: {challengeId: 'step-season-7'}},
  [Navigation.PDRScanHistoryScreen]: {},
};
