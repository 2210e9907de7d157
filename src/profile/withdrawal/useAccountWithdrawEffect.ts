import {useState} from 'react';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {isBusinessRejection} from '../../api/errorCodes';
import {AuthenticationError, NetworkError} from '../../api/errors';
import {endLoginHere} from '../../api/logout';
import {useGetApiRequestEffect} from '../../api/useGetApiRequestEffect';
import {userApi} from '../../api/userApi';
import {userService} from '../../api/userService';
import type {ApiFetchState} from '../../ui/states/fetchState';

const hasLoginEnded = () =>
  userApi.fetchUserProfile().then(
    () => false,
    failure => failure instanceof AuthenticationError,
  );

/** The request as the page shows it. Its retry only clears the failure: leaving takes a new decision. */
export function useAccountWithdrawEffect() {
  const navigation = useScreenNavigation();
  const [isCleared, setIsCleared] = useState(false);
  const deactivate = () =>
    userService.deactivateAccount().catch(async (failure: unknown) => {
      const isDecided = [AuthenticationError, NetworkError].some(kind => failure instanceof kind);
      // The answer got lost. An account that is gone has taken its login along. Only now does that say so: later,
      // the login may have ended for another reason.
      if (!isBusinessRejection(failure) && !isDecided && (await hasLoginEnded())) return {data: null};
      throw failure;
    });
  const [withdrawAccount, request] = useGetApiRequestEffect(deactivate, {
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
