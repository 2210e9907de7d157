/*
 * Sends the registration for a challenge and then leads to the page that suits it. The hook
 * returns a function that starts the request and gives nothing back, so callers learn of success
 * through onSuccess. After a success the accepted declaration is noted, the banner appears,
 * onSuccess runs and the navigation comes last.
 */
import {useAppStateSetters} from '../../core/appState';
import {NavigationService} from '../../core/navigationService';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {noteAcceptedDeclaration} from '../../activity/health/acceptedDeclaration';
import {BFFErrorCodes} from '../../api/errorCodes';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {CHALLENGE_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {BannerNotification} from '../../ui/overlays/banners';
import {ChallengeStateStatus, SchemaVersion, type ChallengeInfo} from '../challenge';
import {challengeService, type ChallengeRegistration} from '../challengeService';
import {isOffline} from '../detail/detailRules';
import {progressPageOf} from '../detail/viewChallengeProgress';

interface RegisterOptions {
  /** The next page takes the place of this one. */
  replaces?: boolean;
  /**
   * Changes the words of the success banner, not what is sent.
   */
  isRestoreProgress?: boolean;
  /**
   * Runs before the navigation, whether or not one follows.
   */
  onSuccess?: () => void;
}

/** Joins a challenge and leads to its progress. */
export function useChallengeRegisterEffect(
  challenge: ChallengeInfo | null | undefined,
  {replaces = false, isRestoreProgress, onSuccess}: RegisterOptions,
) {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  const navigation = useScreenNavigation();
  const {setIsUserGAQFit} = useAppStateSetters();

  const goOn = (joined: ChallengeInfo) => {
    // Whoever has left the page meanwhile stays where they are.
    if (!navigation.isFocused()) return;
    // An offline challenge doesn't lead to a progress page. On the detail page the user stays put;
    // from another page, such as the health declaration, they go one step back.
    if (isOffline(joined.participationType)) {
      if (NavigationService.currentRoute()?.name !== Navigation.ChallengeDetail) navigation.goBack();
      return;
    }
    // A challenge that hasn't started passes with any schema version. One in another state needs
    // version 1 or 2, or else home opens.
    const {schemaVersion, challengeState} = joined;
    const hasPage =
      challengeState === ChallengeStateStatus.NOT_STARTED ||
      schemaVersion === SchemaVersion.VERSION1 ||
      schemaVersion === SchemaVersion.VERSION2;
    if (!hasPage) return navigation.navigate(Navigation.HomeScreen);
    // This challenge is the one from before the joining, so its consent is set by hand for the
    // progress page.
    const {route, params} = progressPageOf({...joined, userConsent: true});
    navigation[replaces ? 'replace' : 'navigate'](route, params as never);
  };
  const [send] = usePostApiEffect(
    async (registration: ChallengeRegistration) => {
      const result = await challengeService.register(registration);
      if (result.data) noteAcceptedDeclaration(result.data, setIsUserGAQFit);
      return result;
    },
    {
      showsLoader: true,
      didReceiveDataHandler() {
        BannerNotification.success(
          isRestoreProgress ? t('ChallengeDetails-Restored-Progress') : t('ChallengeDetails-CTA-Joined'),
        );
        onSuccess?.();
        if (challenge) goOn(challenge);
      },
      // One code has a text of its own; the others pass undefined and leave the words to the
      // banner.
      didReceiveBusinessErrorHandler: ({code}) =>
        BannerNotification.genericError(
          code === BFFErrorCodes.GAQ_ALREADY_DECLARED
            ? t('Global-Notification-GAQAlreadyDeclared')
            : undefined,
        ),
    },
  );
  return (registration: ChallengeRegistration) => void send(registration);
}
