/** What a screen's request tells its views: the loader, the error view, pull-to-refresh. */
export interface ApiFetchState {
  /** Loading or failed: the screen has no data to show. */
  showLoaderWithRetry: boolean;
  isLoading: boolean;
  isError: boolean;
  /** The body of the last business error. A later success leaves it. */
  errorDetails: unknown;
  isNetworkAvailable: boolean;
  /** Fetches anew with the loader. */
  retry: () => void;
  retryCount: number;
  /** Fetches anew while the data stays on screen. Whoever hasn't asked for it hears of no failure. */
  refresh: (isUnasked?: boolean) => void;
  isRefreshing: boolean;
  isRefreshingError: boolean;
}
