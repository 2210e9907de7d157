import {Navigation} from '../../core/routeNames';
import type {ScreenNavigation} from '../../core/screenProps';
import {usePostApiEffectWithNavigate} from '../../api/usePostApiEffect';
import {challengeService} from '../challengeService';

/** Sends the consent of somebody who is in the challenge already. Without a step of its own, home follows. */
export function useChallengeAddUserConsentEffect(
  navigate: ScreenNavigation['navigate'],
  successAction?: () => void,
) {
  const [send, {isLoading}] = usePostApiEffectWithNavigate(
    challengeService.addUserConsent,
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
