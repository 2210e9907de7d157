import {useCallback, useEffect, useReducer, useRef} from 'react';
import {NavigationService} from '../app/core/navigationService';
import {BannerNotification} from '../ui/banners';
import {isBusinessRejection, type ApiErrorBody} from './errorCodes';
import {NetworkError} from './errors';
import {leadsToItsPage, type Navigate} from './failureRouting';
import type {ApiResult} from './httpClient';
import {ActionType, requestReducer} from './requestReducer';

/** Each is called in place of the app's own message where it says so; every one may be left out. */
export interface ApiRequestHandlers<Argument = unknown, Data = unknown, Refusal = ApiErrorBody> {
  willSendRequestHandler?: (argument: Argument) => void;
  didReceiveDataHandler?: (data: Data) => void;
  /** First, on every failure, before anything else happens. */
  didReceiveErrorHandler?: (failure: unknown) => void;
  /** In place of the network banner. */
  didReceiveNetworkErrorHandler?: (error: NetworkError) => void;
  /** In place of the generic banner; the body also becomes the state's data. */
  didReceiveBusinessErrorHandler?: (body: Refusal) => void;
  /** After every other error, network errors included. */
  didReceiveInternalErrorHandler?: (error: Error) => void;
  /** In place of the generic banner, for errors other than a missing network. Called last. */
  overrideGenericInternalErrorHandler?: (error: Error) => void;
  /** Beside the generic banner, when no business handler is given. */
  didReceiveValidationErrorHandler?: () => void;
}

export interface SentRequestState<Data> {
  isLoading: boolean;
  isError: boolean;
  data: Data | null;
}

type Send<Argument> = undefined extends Argument
  ? (argument?: Argument) => Promise<void>
  : (argument: Argument) => Promise<void>;

/**
 * Writes, and other requests that the user starts. The send operation keeps its identity, always
 * calls the newest handlers, and never fails towards its caller.
 */
export const usePostApiEffect = <Argument, Data, Refusal = ApiErrorBody>(
  service: (argument: Argument) => Promise<ApiResult<Data>>,
  handlers: ApiRequestHandlers<Argument, Data, Refusal> = {},
  ignoreErrors = false,
) => usePostApiEffectWithNavigate(service, handlers, NavigationService.navigate as Navigate, ignoreErrors);

export function usePostApiEffectWithNavigate<Argument, Data, Refusal = ApiErrorBody>(
  service: (argument: Argument) => Promise<ApiResult<Data>>,
  handlers: ApiRequestHandlers<Argument, Data, Refusal> = {},
  navigate: Navigate,
  ignoreErrors = false,
): [Send<Argument>, SentRequestState<Data>] {
  const [state, dispatch] = useReducer(requestReducer.reducer, {
    ...requestReducer.initialState,
    isLoading: false,
  });
  const newest = useRef({service, handlers, navigate, ignoreErrors});
  useEffect(() => {
    newest.current = {service, handlers, navigate, ignoreErrors};
  });

  const send = useCallback(async (argument: Argument) => {
    const given = newest.current;
    const fail = (payload?: unknown) => dispatch({type: ActionType.REQUEST_FAILURE, payload});
    dispatch({type: ActionType.REQUEST_INIT});
    try {
      given.handlers.willSendRequestHandler?.(argument);
      const result = await given.service(argument);
      newest.current.handlers.didReceiveDataHandler?.(result.data);
      dispatch({type: ActionType.REQUEST_SUCCESS, payload: 'error' in result ? result : result.data});
    } catch (failure) {
      if (!given.ignoreErrors) await routeFailure(failure, newest.current.handlers, given.navigate, fail);
    }
  }, []);

  const {isLoading, isError, data} = state;
  return [send as Send<Argument>, {isLoading, isError, data: data as Data | null}];
}

async function routeFailure<Argument, Data, Refusal>(
  failure: unknown,
  handlers: ApiRequestHandlers<Argument, Data, Refusal>,
  navigate: Navigate,
  fail: (payload?: unknown) => void,
): Promise<void> {
  handlers.didReceiveErrorHandler?.(failure);
  if (await leadsToItsPage(failure, navigate)) return;

  if (failure instanceof Error) {
    const override =
      failure instanceof NetworkError ? undefined : handlers.overrideGenericInternalErrorHandler;
    if (failure instanceof NetworkError) {
      if (handlers.didReceiveNetworkErrorHandler) handlers.didReceiveNetworkErrorHandler(failure);
      else BannerNotification.networkError();
    } else if (!override) BannerNotification.genericError();
    fail();
    handlers.didReceiveInternalErrorHandler?.(failure);
    override?.(failure);
    return;
  }

  if (isBusinessRejection(failure) && handlers.didReceiveBusinessErrorHandler) {
    fail(failure.error);
    handlers.didReceiveBusinessErrorHandler(failure.error as Refusal);
    return;
  }
  fail();
  if (isBusinessRejection(failure)) handlers.didReceiveValidationErrorHandler?.();
  BannerNotification.genericError();
}
