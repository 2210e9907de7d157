import {Navigation} from '../../src/core/routeNames';
import type {Sandbox} from '../../sandbox/serve/start';
import type {ScreenLines} from '../sweep/screenLine';

const partner = {
  partnerId: 'partner-nightowl',
  partnerKeyName: 'nightowl',
  partnerDisplayName: 'Night Owl Beds',
};

export const screens: ScreenLines = {
  [Navigation.ChallengeProgress]: {params: {challengeId: 'eat-well', challengeName: 'Eat well, shop well'}},
  [Navigation.ChallengeProgressV2]: {params: {challengeId: 'friends-step-race'}},
  [Navigation.ChallengeProgressHistory]: {params: {challengeId: 'step-season-7'}},
  LeaderBoardVizScreen: {},
  LeaderBoardCommunityVizScreen: {},
  [Navigation.PartnerList]: {},
  [Navigation.PartnerDetail]: {params: partner},
  [Navigation.PartnerLoginScreen]: {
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
