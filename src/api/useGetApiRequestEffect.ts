/*
 * Runs a service each time its caller asks, and keeps the outcome as request state with `retry`
 * and `refresh`. The send operation goes through `sendOnce`, which notes the argument, marks
 * itself as the latest of its kind, dispatches the start and then either stores the data or passes
 * the failure to `reportFailure`. Retry and refresh repeat the noted argument, so both do nothing
 * towards the service until something has been sent. Main actions empty the state's data first,
 * while refresh actions leave it in place.
 */
import {useCallback, useMemo, useRef, useState} from 'react';
import {BannerNotification} from '../ui/overlays/banners';
import {whileLoading} from '../ui/overlays/FullScreenLoader';
import type {ApiFetchState} from '../ui/states/fetchState';
import {isBusinessRejection, type ApiErrorBody} from './errorCodes';
import {NetworkError} from './errors';
import {watchForPages} from './failureRouting';
import type {ApiResult} from './httpClient';
import {
  mainActions,
  refreshActions,
  useRequestState,
  type ActionType,
  type ApiRequestState,
  type RequestActions,
} from './requestReducer';
import {useNewest} from '../core/useNewest';
import type {ApiRequestHandlers, Send} from './usePostApiEffect';

/**
 * A narrower set than the one for writes: a handler such as `didReceiveInternalErrorHandler` isn't
 * accepted, because nothing in this hook would call it.
 */
export interface OnDemandHandlers<Argument, Data, Refusal = ApiErrorBody> extends Pick<
  ApiRequestHandlers<Argument, Data, Refusal>,
  | 'showsLoader'
  | 'willSendRequestHandler'
  | 'didReceiveDataHandler'
  | 'didReceiveErrorHandler'
  | 'didReceiveNetworkErrorHandler'
  | 'didReceiveBusinessErrorHandler'
> {
  /** In place of the generic banner, for what is neither a refusal nor a missing network. */
  didReceiveGenericErrorHandler?: (failure: unknown) => void;
}

/** Lists and error pages take it as they take a screen's own fetch; their retry asks the same once more. */
export type OnDemandState<Data> = ApiRequestState<Data> & ApiFetchState;

/**
 * Fetches that start on demand: a search, a detail opened from a list. A new one replaces the one
 * before it, whose outcome is dropped: an older search must not cover the newer one's answer.
 */
export function useGetApiRequestEffect<Argument, Data, Refusal = ApiErrorBody>(
  service: (argument: Argument) => Promise<ApiResult<Data>>,
  handlers: OnDemandHandlers<Argument, Data, Refusal> = {},
): [Send<Argument, [actions?: RequestActions]>, OnDemandState<Data>] {
  const [state, dispatch] = useRequestState<Data>({isLoading: false});
  const [isNetworkAvailable, setIsNetworkAvailable] = useState(true);
  const [errorDetails, setErrorDetails] = useState<unknown>(null);
  const [retryCount, setRetryCount] = useState(0);
  // The argument is wrapped in an object so that an argument of undefined still counts as asked;
  // undefined here means that nothing was sent yet.
  const lastAsked = useRef<{argument: Argument}>(undefined);
  const newest = useNewest({service, handlers});
  const lastStarted = useRef(new Map<ActionType, symbol>());
  const hasFailed = useRef(false);

  const sendOnce = useCallback(
    async (argument: Argument, actions: RequestActions) => {
      lastAsked.current = {argument};
      // Each call gets its own symbol, even for an equal argument. Search "a", then "ab": the
      // second overwrites the entry under the same init action, so the first finds another symbol
      // there and drops its outcome.
      const self = Symbol();
      lastStarted.current.set(actions.init, self);
      const isReplaced = () => lastStarted.current.get(actions.init) !== self;
      const leadsToItsPage = watchForPages();

      dispatch({type: actions.init});
      // Ends the error banner only when this hook's own last fetch failed.
      if (hasFailed.current) BannerNotification.endError();
      hasFailed.current = false;
      try {
        newest.current.handlers.willSendRequestHandler?.(argument);
        const {data} = await newest.current.service(argument);
        if (isReplaced()) return;
        setIsNetworkAvailable(true);
        // Runs inside the try: a handler that throws sends the fetch down the failure path, and
        // the data isn't stored.
        newest.current.handlers.didReceiveDataHandler?.(data);
        // Asked again because the data handler may itself have sent a new fetch; the old data
        // would then end that one's loading state.
        if (!isReplaced()) dispatch({type: actions.success, payload: data});
      } catch (failure) {
        if (isReplaced()) return;
        hasFailed.current = true;
        setErrorDetails(isBusinessRejection(failure) ? failure.error : undefined);
        newest.current.handlers.didReceiveErrorHandler?.(failure);
        // When the failure leads to a page of its own, no banner is shown and no failure is
        // dispatched.
        if (await leadsToItsPage(failure)) return;
        if (failure instanceof NetworkError) setIsNetworkAvailable(false);
        reportFailure(failure, newest.current.handlers, body =>
          dispatch({type: actions.failure, payload: body}),
        );
      }
    },
    [dispatch, newest],
  );

  const send = useCallback(
    (argument: Argument, actions = mainActions) => {
      const run = () => sendOnce(argument, actions);
      return newest.current.handlers.showsLoader ? whileLoading(run) : run();
    },
    [newest, sendOnce],
  );

  const askAgain = useCallback(
    (actions: RequestActions) => {
      // The wrapper is tested, not the argument, so 0 or an empty text is asked again too.
      if (lastAsked.current) void send(lastAsked.current.argument, actions);
    },
    [send],
  );
  const retry = useCallback(() => {
    setRetryCount(count => count + 1);
    askAgain(mainActions);
  }, [askAgain]);
  const refresh = useCallback(() => askAgain(refreshActions), [askAgain]);

  const request = useMemo<OnDemandState<Data>>(() => {
    // A failed refresh doesn't count here: it sets `isRefreshingError`, and the data stays
    // drawable.
    const showLoaderWithRetry = state.isError || state.isLoading;
    return {...state, showLoaderWithRetry, errorDetails, isNetworkAvailable, retryCount, retry, refresh};
  }, [state, errorDetails, isNetworkAvailable, retryCount, retry, refresh]);
  return [send as Send<Argument, [actions?: RequestActions]>, request];
}

function reportFailure<Argument, Data, Refusal>(
  failure: unknown,
  handlers: OnDemandHandlers<Argument, Data, Refusal>,
  markFailed: (body?: unknown) => void,
): void {
  // False for anything but a refusal, otherwise its body.
  const refusal = isBusinessRejection(failure) && failure.error;
  if (failure instanceof NetworkError) {
    if (handlers.didReceiveNetworkErrorHandler) handlers.didReceiveNetworkErrorHandler(failure);
    else BannerNotification.networkError();
    markFailed();
  } else if (refusal && handlers.didReceiveBusinessErrorHandler) {
    markFailed(refusal);
    handlers.didReceiveBusinessErrorHandler(refusal as Refusal);
  } else {
    markFailed();
    // A refusal that has no business handler gets the generic banner, even where a generic handler
    // is given.
    if (!refusal && handlers.didReceiveGenericErrorHandler) handlers.didReceiveGenericErrorHandler(failure);
    else BannerNotification.genericError();
  }
}
