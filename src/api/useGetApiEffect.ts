import {useCallback, useEffect, useReducer, useRef, useState} from 'react';
import {NavigationService} from '../app/core/navigationService';
import {BannerNotification} from '../ui/banners';
import type {ApiFetchState} from '../ui/fetchState';
import {isBusinessRejection} from './errorCodes';
import {NetworkError} from './errors';
import {leadsToItsPage, type Navigate} from './failureRouting';
import type {ApiResult} from './httpClient';
import {ActionType, mainActions, refreshActions, requestReducer, type RequestActions} from './requestReducer';

interface FetchOptions {
  /** Off: nothing is fetched until `retry` or `refresh`. */
  autoFetch?: boolean;
}

/**
 * The data that a screen shows. Fetches when the screen opens and whenever its argument changes.
 * Give it a service with a lasting identity: a function made while drawing would fetch for ever.
 */
export function useGetApiEffect<Data, Argument = undefined>(
  service: (argument: Argument) => Promise<ApiResult<Data>>,
  argument?: Argument,
  {autoFetch = true}: FetchOptions = {},
  onError?: (failure: unknown) => void,
): [Data | null, ApiFetchState] {
  const [state, dispatch] = useReducer(requestReducer.reducer, {
    ...requestReducer.initialState,
    isLoading: autoFetch,
  });
  const [retryCount, setRetryCount] = useState(0);
  const [refreshCount, setRefreshCount] = useState(0);
  const [isNetworkAvailable, setIsNetworkAvailable] = useState(true);
  const [errorDetails, setErrorDetails] = useState<unknown>(null);
  const newest = useRef({argument, onError});
  useEffect(() => {
    newest.current = {argument, onError};
  });

  /** Gives the operation that makes this fetch stale: from then on its outcome changes nothing. */
  const startFetch = useCallback(
    (actions: RequestActions, onFailure: (failure: unknown) => void) => {
      let isLive = true;
      const run = async () => {
        dispatch({type: actions.init});
        try {
          const {data} = await service(newest.current.argument as Argument);
          if (!isLive) return;
          setIsNetworkAvailable(true);
          dispatch({type: actions.success, payload: data});
        } catch (failure) {
          if (!isLive) return;
          setErrorDetails(isBusinessRejection(failure) ? failure.error : undefined);
          if (await leadsToItsPage(failure, NavigationService.navigate as Navigate)) return;
          if (!isLive) return;
          setIsNetworkAvailable(!(failure instanceof NetworkError));
          dispatch({type: actions.failure});
          onFailure(failure);
        }
      };
      void run();
      return () => {
        isLive = false;
      };
    },
    [service],
  );

  const argumentText = JSON.stringify(argument);
  useEffect(() => {
    if (!autoFetch && retryCount === 0) return;
    return startFetch(mainActions, failure => newest.current.onError?.(failure));
  }, [argumentText, retryCount, startFetch]); // eslint-disable-line react-hooks/exhaustive-deps -- autoFetch counts only at the start

  useEffect(() => {
    if (refreshCount === 0) return;
    return startFetch(refreshActions, () => BannerNotification.genericError('Error refreshing the page'));
  }, [refreshCount]); // eslint-disable-line react-hooks/exhaustive-deps -- only the user refreshes

  const retry = useCallback(() => setRetryCount(retryCount + 1), [retryCount]);
  const refresh = useCallback(() => {
    dispatch({type: ActionType.REQUEST_INIT_REFRESH});
    setRefreshCount(count => count + 1);
  }, []);

  const {isLoading, isError, isRefreshing, isRefreshingError, data} = state;
  const fetchState: ApiFetchState = {
    showLoaderWithRetry: isError || isLoading,
    isLoading,
    isError,
    errorDetails,
    isNetworkAvailable,
    retry,
    retryCount,
    refresh,
    isRefreshing,
    isRefreshingError,
  };
  return [data as Data | null, fetchState];
}
