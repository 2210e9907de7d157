import {useCallback, useEffect, useEffectEvent, useMemo, useRef, useState} from 'react';
import {BannerNotification} from '../ui/overlays/banners';
import type {ApiFetchState} from '../ui/states/fetchState';
import {isBusinessRejection} from './errorCodes';
import {NetworkError} from './errors';
import {watchForPages} from './failureRouting';
import type {ApiResult} from './httpClient';
import {mainActions, refreshActions, useRequestState, type RequestActions} from './requestReducer';
import {useNewest} from '../core/useNewest';

interface FetchOptions {
  /** Off: nothing is fetched until `retry` or `refresh`. */
  autoFetch?: boolean;
}
type OnError = (failure: unknown) => void;
type ReportFailure = (failure: unknown, isLive: () => boolean) => void;

/**
 * The data that a screen shows. Fetches when the screen opens and whenever the argument changes. Another
 * service alone fetches nothing: what the answer depends on goes into the argument.
 */
export function useGetApiEffect<Data>(
  service: () => Promise<ApiResult<Data>>,
  argument?: undefined,
  options?: FetchOptions,
  onError?: OnError,
): [Data | null, ApiFetchState];
export function useGetApiEffect<Data, Argument>(
  service: (argument: Argument) => Promise<ApiResult<Data>>,
  argument: Argument,
  options?: FetchOptions,
  onError?: OnError,
): [Data | null, ApiFetchState];
export function useGetApiEffect<Data, Argument>(
  service: (argument: Argument) => Promise<ApiResult<Data>>,
  argument: Argument,
  {autoFetch = true}: FetchOptions = {},
  onError?: OnError,
): [Data | null, ApiFetchState] {
  const [state, dispatch] = useRequestState<Data>({isLoading: autoFetch});
  const [retryCount, setRetryCount] = useState(0);
  const [refreshCount, setRefreshCount] = useState(0);
  const isRefreshWanted = useRef(false);
  const [isNetworkAvailable, setIsNetworkAvailable] = useState(true);
  const [errorDetails, setErrorDetails] = useState<unknown>(null);

  /** Gives the operation that makes this fetch stale: from then on its outcome changes nothing. */
  const startFetch = useEffectEvent((actions: RequestActions, reportFailure: ReportFailure) => {
    let isLive = true;
    const leadsToItsPage = watchForPages();
    const run = async () => {
      dispatch({type: actions.init});
      try {
        const {data} = await service(argument);
        if (!isLive) return;
        setIsNetworkAvailable(true);
        dispatch({type: actions.success, payload: data});
      } catch (failure) {
        if (!isLive) return;
        setErrorDetails(isBusinessRejection(failure) ? failure.error : undefined);
        if ((await leadsToItsPage(failure)) || !isLive) return;
        setIsNetworkAvailable(!(failure instanceof NetworkError));
        dispatch({type: actions.failure});
        reportFailure(failure, () => isLive);
      }
    };
    void run();
    return () => {
      isLive = false;
    };
  });

  const reportToCaller = useEffectEvent((failure: unknown) => onError?.(failure));
  const dropRefresh = useRef(() => {});
  const isWanted = autoFetch || retryCount > 0;
  const startMainFetch = useEffectEvent(() => {
    if (!isWanted) return;
    // A refresh still under way asked for what the screen no longer shows.
    dropRefresh.current();
    return startFetch(mainActions, failure => reportToCaller(failure));
  });
  const argumentText = JSON.stringify(argument);
  // Once a new argument is asked about, what was answered to the old one isn't drawn any more.
  const [drawnArgument, setDrawnArgument] = useState(argumentText);
  if (drawnArgument !== argumentText) {
    setDrawnArgument(argumentText);
    if (isWanted) dispatch({type: mainActions.init});
  }
  useEffect(() => startMainFetch(), [argumentText, retryCount]);

  useEffect(() => {
    if (refreshCount === 0) return;
    dropRefresh.current = startFetch(refreshActions, (_, isLive) => {
      if (isRefreshWanted.current) BannerNotification.refreshError(isLive);
    });
    return () => dropRefresh.current();
  }, [refreshCount]);

  const {isRefreshing} = state;
  useEffect(() => {
    // An unasked refresh that takes the place of a wanted one still answers it.
    if (!isRefreshing) isRefreshWanted.current = false;
  }, [isRefreshing]);

  // Two calls within one draw ask for the same fetch.
  const drawn = useNewest({retryCount});
  const retry = useCallback(() => {
    // With the count: one draw for both.
    dispatch({type: mainActions.init});
    setRetryCount(drawn.current.retryCount + 1);
  }, [dispatch, drawn]);
  const refresh = useCallback(
    (isUnasked = false) => {
      isRefreshWanted.current ||= !isUnasked;
      dispatch({type: refreshActions.init});
      setRefreshCount(count => count + 1);
    },
    [dispatch],
  );

  const request = useMemo<ApiFetchState>(() => {
    const {data: _, ...flags} = state;
    const showLoaderWithRetry = flags.isError || flags.isLoading;
    return {...flags, showLoaderWithRetry, errorDetails, isNetworkAvailable, retryCount, retry, refresh};
  }, [state, errorDetails, isNetworkAvailable, retryCount, retry, refresh]);
  return [state.data, request];
}
