import {useState} from 'react';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {endLoginHere} from '../../api/logout';
import {useGetApiRequestEffect} from '../../api/useGetApiRequestEffect';
import {userService} from '../../api/userService';
import type {ApiFetchState} from '../../ui/states/fetchState';

/** The request as the page shows it. Its retry only clears the failure: leaving takes a new decision. */
export function useAccountWithdrawEffect() {
  const navigation = useScreenNavigation();
  const [isCleared, setIsCleared] = useState(false);
  const [withdrawAccount, request] = useGetApiRequestEffect(userService.deactivateAccount, {
    willSendRequestHandler: () => setIsCleared(false),
    didReceiveDataHandler() {
      // The account is gone with the answer, and the phone must not go on as its owner's.
      void endLoginHere();
      navigation.navigate(Navigation.WithdrawFromAppSuccessScreen);
    },
  });
  const fetch: ApiFetchState = {
    ...request,
    isError: request.isError && !isCleared,
    retry: () => setIsCleared(true),
    refresh: () => undefined,
  };
  return {fetch, withdrawAccount: () => void withdrawAccount(undefined)};
}
