import {useCallback, useEffect, useReducer, useRef, useState} from 'react';
import {NavigationService} from '../app/core/navigationService';
import {BannerNotification} from '../ui/banners';
import {isBusinessRejection, type ApiErrorBody} from './errorCodes';
import {NetworkError} from './errors';
import {leadsToItsPage, type Navigate} from './failureRouting';
import type {ApiResult} from './httpClient';
import {mainActions, requestReducer, type RequestActions} from './requestReducer';
import type {ApiRequestHandlers} from './usePostApiEffect';

export interface OnDemandHandlers<Argument, Data, Refusal = ApiErrorBody> extends Pick<
  ApiRequestHandlers<Argument, Data, Refusal>,
  | 'willSendRequestHandler'
  | 'didReceiveDataHandler'
  | 'didReceiveErrorHandler'
  | 'didReceiveNetworkErrorHandler'
  | 'didReceiveBusinessErrorHandler'
> {
  /** In place of the generic banner, for what is neither a refusal nor a missing network. */
  didReceiveGenericErrorHandler?: (failure: unknown) => void;
}

/** Fetches that start on demand: a search, a detail opened from a list. */
export function useGetApiRequestEffect<Argument, Data, Refusal = ApiErrorBody>(
  service: (argument: Argument) => Promise<ApiResult<Data>>,
  handlers: OnDemandHandlers<Argument, Data, Refusal> = {},
) {
  const [state, dispatch] = useReducer(requestReducer.reducer, {
    ...requestReducer.initialState,
    isLoading: false,
  });
  const [isNetworkAvailable, setIsNetworkAvailable] = useState(true);
  const newest = useRef({service, handlers});
  useEffect(() => {
    newest.current = {service, handlers};
  });

  const send = useCallback(async (argument: Argument, actions: RequestActions = mainActions) => {
    const fail = (payload?: unknown) => dispatch({type: actions.failure, payload});
    dispatch({type: actions.init});
    try {
      newest.current.handlers.willSendRequestHandler?.(argument);
      const {data} = await newest.current.service(argument);
      newest.current.handlers.didReceiveDataHandler?.(data);
      setIsNetworkAvailable(true);
      dispatch({type: actions.success, payload: data});
    } catch (failure) {
      const {handlers: now} = newest.current;
      now.didReceiveErrorHandler?.(failure);
      if (await leadsToItsPage(failure, NavigationService.navigate as Navigate)) return;

      if (failure instanceof NetworkError) {
        setIsNetworkAvailable(false);
        if (now.didReceiveNetworkErrorHandler) now.didReceiveNetworkErrorHandler(failure);
        else BannerNotification.networkError();
        return fail();
      }
      if (isBusinessRejection(failure) && failure.error && now.didReceiveBusinessErrorHandler) {
        fail(failure.error);
        return now.didReceiveBusinessErrorHandler(failure.error as Refusal);
      }
      fail();
      if (!isBusinessRejection(failure) && now.didReceiveGenericErrorHandler)
        now.didReceiveGenericErrorHandler(failure);
      else BannerNotification.genericError();
    }
  }, []);

  const {isLoading, isError, isRefreshing, isRefreshingError, data} = state;
  return [
    send,
    {
      showLoaderWithRetry: isError || isLoading,
      isLoading,
      isError,
      isNetworkAvailable,
      isRefreshing,
      isRefreshingError,
      data: data as Data | null,
    },
  ] as const;
}
