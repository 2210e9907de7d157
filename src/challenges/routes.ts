import {Navigation} from '../core/routeNames';
import type {ScreenTable} from '../core/screenProps';
import {ChallengesScreen} from './list/ChallengesScreen';
import {ChallengeEntryCodeScreen} from './detail/ChallengeEntryCodeScreen';
import {ChallengeDetailScreen} from './detail/ChallengeDetailScreen';
import {ChallengeHealthDeclarationScreen} from './join/ChallengeHealthDeclarationScreen';
import {ChallengeTermsScreen} from './join/ChallengeTermsScreen';
import {BadgeChallengeProgressScreen} from './detail/BadgeChallengeProgressScreen';
import {BadgeChallengeFormScreen} from './detail/BadgeChallengeFormScreen';
import {ProgrammeScreen} from './programmes/ProgrammeScreen';
import {RecommendationListScreen} from './programmes/RecommendationListScreen';
import {ProgrammePreProgressScreen} from './programmes/ProgrammePreProgressScreen';
import {ChallengeProgressScreen} from './progress/passport/ChallengeProgressScreen';
import {ChallengeProgressScreenV2} from './progress/ChallengeProgressScreenV2';
import {ChallengeProgressHistoryScreen} from './progress/ChallengeProgressHistoryScreen';
import {LeaderboardVizScreen, LeaderboardCommunityVizScreen} from './progress/leaderboard/sampleScreens';
import {PartnersScreen} from './partners/PartnersScreen';
import {PartnerDetailScreen} from './partners/PartnerDetailScreen';
import {PartnerLoginScreen} from './partners/PartnerLoginScreen';
import {PartnerLinkingSuccessScreen, PartnerLinkingErrorScreen} from './partners/partnerResults';
import {PdrPartnerOutletsScreen} from './outlets/PdrPartnerOutletsScreen';
import {PDRScanHistoryScreen} from './outlets/PDRScanHistoryScreen';

export const challengesRoutes: ScreenTable = {
  [Navigation.Challenges]: () => ChallengesScreen,
  [Navigation.ChallengeEntryCode]: () => ChallengeEntryCodeScreen,
  [Navigation.ChallengeDetail]: () => ChallengeDetailScreen,
  [Navigation.ChallengeHealthDeclaration]: () => ChallengeHealthDeclarationScreen,
  [Navigation.ChallengeTerms]: () => ChallengeTermsScreen,
  [Navigation.BadgeChallengeProgressScreen]: () => BadgeChallengeProgressScreen,
  [Navigation.BadgeChallengeFormScreen]: () => BadgeChallengeFormScreen,

  [Navigation.Programmes]: () => ProgrammeScreen,
  [Navigation.RecommendationsListScreen]: () => RecommendationListScreen,
  [Navigation.ProgrammePreProgress]: () => ProgrammePreProgressScreen,

  [Navigation.ChallengeProgress]: () => ChallengeProgressScreen,
  [Navigation.ChallengeProgressV2]: () => ChallengeProgressScreenV2,
  [Navigation.ChallengeProgressHistory]: () => ChallengeProgressHistoryScreen,
  LeaderBoardVizScreen: () => LeaderboardVizScreen,
  LeaderBoardCommunityVizScreen: () => LeaderboardCommunityVizScreen,

  [Navigation.PartnerList]: () => PartnersScreen,
  [Navigation.PartnerDetail]: () => PartnerDetailScreen,
  [Navigation.PartnerLoginScreen]: () => PartnerLoginScreen,
  [Navigation.PartnerLinkingSuccessScreen]: () => PartnerLinkingSuccessScreen,
  [Navigation.PartnerLinkingErrorScreen]: () => PartnerLinkingErrorScreen,
  [Navigation.PdrPartnerOutletsScreen]: () => PdrPartnerOutletsScreen,
  [Navigation.PDRScanHistoryScreen]: () => PDRScanHistoryScreen,
};
