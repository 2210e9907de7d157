import {useCallback, useRef} from 'react';
import {NavigationService} from '../core/navigationService';
import {BannerNotification} from '../ui/overlays/banners';
import {whileLoading} from '../ui/overlays/FullScreenLoader';
import {isBusinessRejection, type ApiErrorBody} from './errorCodes';
import {NetworkError} from './errors';
import {watchForPages, type Navigate} from './failureRouting';
import type {ApiResult} from './httpClient';
import {mainActions, useRequestState, type ApiRequestState} from './requestReducer';
import {useNewest} from '../core/useNewest';

/** Each is called in place of the app's own message where it says so; every one may be left out. */
export interface ApiRequestHandlers<Argument = unknown, Data = unknown, Refusal = ApiErrorBody> {
  /** Covers the app until the outcome has been handled. A second press meanwhile sends nothing. */
  showsLoader?: boolean;
  willSendRequestHandler?: (argument: Argument) => void;
  /** When it throws, the request counts as failed. */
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

export type SentRequestState<Data> = Pick<ApiRequestState<Data>, 'isLoading' | 'isError' | 'data'>;

/** The argument may be left out where the service does without it. */
export type Send<Argument, More extends unknown[] = []> = undefined extends Argument
  ? (argument?: Argument, ...more: More) => Promise<void>
  : (argument: Argument, ...more: More) => Promise<void>;

/**
 * Writes, and other requests that the user starts. The send operation keeps its identity, always
 * calls the newest handlers, and never fails towards its caller.
 */
export const usePostApiEffect = <Argument, Data, Refusal = ApiErrorBody>(
  service: (argument: Argument) => Promise<ApiResult<Data>>,
  handlers: ApiRequestHandlers<Argument, Data, Refusal> = {},
  ignoreErrors = false,
) => usePostApiEffectWithNavigate(service, handlers, NavigationService.navigate, ignoreErrors);

export function usePostApiEffectWithNavigate<Argument, Data, Refusal = ApiErrorBody>(
  service: (argument: Argument) => Promise<ApiResult<Data>>,
  handlers: ApiRequestHandlers<Argument, Data, Refusal> = {},
  navigate: Navigate,
  /** On: a failure leaves no trace, and the state stays loading. */
  ignoreErrors = false,
): [Send<Argument>, SentRequestState<Data>] {
  const [{isLoading, isError, data}, dispatch] = useRequestState<Data>({isLoading: false});
  const newest = useNewest({service, handlers, navigate, ignoreErrors});
  const isWaiting = useRef(false);
  const hasFailed = useRef(false);

  const sendOnce = useCallback(
    async (argument: Argument) => {
      const leadsToItsPage = watchForPages(route => newest.current.navigate(route));
      dispatch({type: mainActions.init});
      if (hasFailed.current) BannerNotification.endError();
      hasFailed.current = false;
      try {
        newest.current.handlers.willSendRequestHandler?.(argument);
        isWaiting.current = true;
        const result = await newest.current.service(argument);
        isWaiting.current = false;
        newest.current.handlers.didReceiveDataHandler?.(result.data);
        dispatch({type: mainActions.success, payload: 'error' in result ? result : result.data});
      } catch (failure) {
        isWaiting.current = false;
        hasFailed.current = true;
        if (newest.current.ignoreErrors) return;
        newest.current.handlers.didReceiveErrorHandler?.(failure);
        if (await leadsToItsPage(failure)) return;
        reportFailure(failure, newest.current.handlers, body =>
          dispatch({type: mainActions.failure, payload: body}),
        );
      }
    },
    [dispatch, newest],
  );

  const send = useCallback(
    async (argument: Argument) => {
      if (!newest.current.handlers.showsLoader) return sendOnce(argument);
      if (!isWaiting.current) await whileLoading(() => sendOnce(argument));
    },
    [newest, sendOnce],
  );
  return [send as Send<Argument>, {isLoading, isError, data}];
}

function reportFailure<Argument, Data, Refusal>(
  failure: unknown,
  handlers: ApiRequestHandlers<Argument, Data, Refusal>,
  markFailed: (body?: unknown) => void,
): void {
  if (failure instanceof NetworkError) {
    if (handlers.didReceiveNetworkErrorHandler) handlers.didReceiveNetworkErrorHandler(failure);
    else BannerNotification.networkError();
    markFailed();
    handlers.didReceiveInternalErrorHandler?.(failure);
  } else if (failure instanceof Error) {
    if (!handlers.overrideGenericInternalErrorHandler) BannerNotification.genericError();
    markFailed();
    handlers.didReceiveInternalErrorHandler?.(failure);
    handlers.overrideGenericInternalErrorHandler?.(failure);
  } else if (isBusinessRejection(failure) && handlers.didReceiveBusinessErrorHandler) {
    markFailed(failure.error);
    handlers.didReceiveBusinessErrorHandler(failure.error as Refusal);
  } else {
    markFailed();
    if (isBusinessRejection(failure)) handlers.didReceiveValidationErrorHandler?.();
    BannerNotification.genericError();
  }
}
