import {useMemo, useReducer} from 'react';
import {isDeepEqual} from '../core/equality';

/** The state of one request as its screen sees it. */
export interface ApiRequestState<Data = unknown> {
  isLoading: boolean;
  isError: boolean;
  isRefreshing: boolean;
  isRefreshingError: boolean;
  /** The last data, or the body of a refusal that the caller handles itself. */
  data: Data | null;
}

export enum ActionType {
  REQUEST_INIT = 'REQUEST_INIT',
  REQUEST_SUCCESS = 'REQUEST_SUCCESS',
  REQUEST_FAILURE = 'REQUEST_FAILURE',
  REQUEST_INIT_REFRESH = 'REQUEST_INIT_REFRESH',
  REQUEST_SUCCESS_REFRESH = 'REQUEST_SUCCESS_REFRESH',
  REQUEST_FAILURE_REFRESH = 'REQUEST_FAILURE_REFRESH',
}

export interface RequestAction {
  type: ActionType;
  payload?: unknown;
}

export interface RequestActions {
  init: ActionType;
  success: ActionType;
  failure: ActionType;
}

/** Clears the screen for new data. */
export const mainActions: RequestActions = {
  init: ActionType.REQUEST_INIT,
  success: ActionType.REQUEST_SUCCESS,
  failure: ActionType.REQUEST_FAILURE,
};

/** Keeps the data on the screen meanwhile. */
export const refreshActions: RequestActions = {
  init: ActionType.REQUEST_INIT_REFRESH,
  success: ActionType.REQUEST_SUCCESS_REFRESH,
  failure: ActionType.REQUEST_FAILURE_REFRESH,
};

const initialState: ApiRequestState = {
  isLoading: true,
  isError: false,
  isRefreshing: false,
  isRefreshingError: false,
  data: null,
};

function reducer(state: ApiRequestState, {type, payload}: RequestAction): ApiRequestState {
  // A failure without a payload keeps what is shown.
  const failed = payload === undefined ? {} : {data: payload};
  switch (type) {
    case ActionType.REQUEST_INIT: {
      // What was being refreshed is gone from the screen.
      const cleared = {...state, data: null, isLoading: true, isError: false, isRefreshing: false};
      return isDeepEqual(state, cleared) ? state : cleared;
    }
    case ActionType.REQUEST_SUCCESS:
      return {...state, isLoading: false, isError: false, data: payload};
    case ActionType.REQUEST_FAILURE:
      return {...state, isLoading: false, isError: true, ...failed};
    case ActionType.REQUEST_INIT_REFRESH:
      return {...state, isRefreshing: true, isRefreshingError: false};
    case ActionType.REQUEST_SUCCESS_REFRESH:
      // Also after a first load that failed: there is something to show now.
      return {...state, isRefreshing: false, isRefreshingError: false, isError: false, data: payload};
    case ActionType.REQUEST_FAILURE_REFRESH:
      return {...state, isRefreshing: false, isRefreshingError: true, ...failed};
    default:
      return state;
  }
}

export const requestReducer = {reducer, initialState};

/** A request's state in its hook: the same record until it changes. There is no data while it is loading. */
export function useRequestState<Data>({isLoading}: Pick<ApiRequestState, 'isLoading'>) {
  const [state, dispatch] = useReducer(reducer, {...initialState, isLoading});
  const shown = useMemo(
    () => ({...state, data: state.isLoading ? null : state.data}) as ApiRequestState<Data>,
    [state],
  );
  return [shown, dispatch] as const;
}
