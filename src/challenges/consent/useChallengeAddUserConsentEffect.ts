/*
 * Wraps the sending of a consent in a hook with a loader and a step to take on success. The
 * service's answer is used to note the health declaration before that step runs.
 */
import {useAppStateSetters} from '../../core/appState';
import {Navigation} from '../../core/routeNames';
import type {ScreenNavigation} from '../../core/screenProps';
import {noteAcceptedDeclaration} from '../../activity/health/acceptedDeclaration';
import {usePostApiEffectWithNavigate} from '../../api/usePostApiEffect';
import {challengeService, type UserConsent} from '../challengeService';

/** Sends the consent of somebody who is in the challenge already. Without a step of its own, home follows. */
export function useChallengeAddUserConsentEffect(
  navigate: ScreenNavigation['navigate'],
  successAction?: () => void,
) {
  const {setIsUserGAQFit} = useAppStateSetters();
  const [send, {isLoading}] = usePostApiEffectWithNavigate(
    async (consent: UserConsent) => {
      const result = await challengeService.addUserConsent(consent);
      // Takes the declaration from the answer, not from the call: after an earlier signature it is
      // the one that stands. A consent without a declaration gives no data, and the user's fitness
      // is left alone.
      if (result.data) noteAcceptedDeclaration(result.data, setIsUserGAQFit);
      return result;
    },
    {
      showsLoader: true,
      didReceiveDataHandler: successAction ?? (() => navigate(Navigation.HomeScreen)),
    },
    navigate,
  );
  const addUserConsent = (challengeId: string, healthDeclaration?: string) =>
    send({challengeId, healthDeclaration});
  return {addUserConsent, isLoading};
}
