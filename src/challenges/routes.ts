import {Navigation} from '../core/routeNames';
import type {ScreenTable} from '../core/screenProps';

export const challengesRoutes: ScreenTable = {
  [Navigation.Challenges]: () => import('./list/ChallengesScreen').then(m => m.ChallengesScreen),
  [Navigation.ChallengeEntryCode]: () =>
    import('./detail/ChallengeEntryCodeScreen').then(m => m.ChallengeEntryCodeScreen),
  [Navigation.ChallengeDetail]: () =>
    import('./detail/ChallengeDetailScreen').then(m => m.ChallengeDetailScreen),
  [Navigation.ChallengeHealthDeclaration]: () =>
    import('./join/ChallengeHealthDeclarationScreen').then(m => m.ChallengeHealthDeclarationScreen),
  [Navigation.ChallengeTerms]: () => import('./join/ChallengeTermsScreen').then(m => m.ChallengeTermsScreen),
  [Navigation.BadgeChallengeProgressScreen]: () =>
    import('./detail/BadgeChallengeProgressScreen').then(m => m.BadgeChallengeProgressScreen),
  [Navigation.BadgeChallengeFormScreen]: () =>
    import('./detail/BadgeChallengeFormScreen').then(m => m.BadgeChallengeFormScreen),

  [Navigation.Programmes]: () => import('./programmes/ProgrammeScreen').then(m => m.ProgrammeScreen),
  [Navigation.RecommendationsListScreen]: () =>
    import('./programmes/RecommendationListScreen').then(m => m.RecommendationListScreen),
  [Navigation.ProgrammePreProgress]: () =>
    import('./programmes/ProgrammePreProgressScreen').then(m => m.ProgrammePreProgressScreen),

  [Navigation.ChallengeProgress]: () =>
    import('./progress/passport/ChallengeProgressScreen').then(m => m.ChallengeProgressScreen),
  [Navigation.ChallengeProgressV2]: () =>
    import('./progress/ChallengeProgressScreenV2').then(m => m.ChallengeProgressScreenV2),
  [Navigation.ChallengeProgressHistory]: () =>
    import('./progress/ChallengeProgressHistoryScreen').then(m => m.ChallengeProgressHistoryScreen),
  LeaderBoardVizScreen: () =>
    import('./progress/leaderboard/sampleScreens').then(m => m.LeaderboardVizScreen),
  LeaderBoardCommunityVizScreen: () =>
    import('./progress/leaderboard/sampleScreens').then(m => m.LeaderboardCommunityVizScreen),

  [Navigation.PartnerList]: () => import('./partners/PartnersScreen').then(m => m.PartnersScreen),
  [Navigation.PartnerDetail]: () => import('./partners/PartnerDetailScreen').then(m => m.PartnerDetailScreen),
  [Navigation.PartnerLoginScreen]: () =>
    import('./partners/PartnerLoginScreen').then(m => m.PartnerLoginScreen),
  [Navigation.PartnerLinkingSuccessScreen]: () =>
    import('./partners/partnerResults').then(m => m.PartnerLinkingSuccessScreen),
  [Navigation.PartnerLinkingErrorScreen]: () =>
    import('./partners/partnerResults').then(m => m.PartnerLinkingErrorScreen),
  [Navigation.PdrPartnerOutletsScreen]: () =>
    import('./outlets/PdrPartnerOutletsScreen').then(m => m.PdrPartnerOutletsScreen),
  [Navigation.PDRScanHistoryScreen]: () =>
    import('./outlets/PDRScanHistoryScreen').then(m => m.PDRScanHistoryScreen),
};
