/*
 * Shares the series state and its dispatch with all screens below the provider, by way of one
 * reducer. When a login ends the state begins afresh, so the next user finds nothing of the last
 * one.
 */
import React, {
  createContext,
  useContext,
  useEffect,
  useMemo,
  useReducer,
  type Dispatch,
  type ReactNode,
} from 'react';
import {onLoginEnd} from '../api/personalData';
import {initialSeriesState, seriesReducer, type SeriesAction, type SeriesContextState} from './seriesState';

interface SeriesContextValue extends SeriesContextState {
  dispatch: Dispatch<SeriesAction>;
}

/**
 * Outside a provider, readers get the initial state and a dispatch that does nothing.
 */
const SeriesContext = createContext<SeriesContextValue>({...initialSeriesState, dispatch: () => undefined});
export const useSeriesContext = () => useContext(SeriesContext);

/** Stands around the navigation: quizzes and workouts lie above the series that they belong to. */
export function SeriesProvider({children}: {children: ReactNode}) {
  const [state, dispatch] = useReducer(seriesReducer, initialSeriesState);
  useEffect(() => onLoginEnd(() => dispatch({type: 'BEGIN_AFRESH'})), []);
  // Memoized so that consumers render again only when the state changes.
  const value = useMemo(() => ({...state, dispatch}), [state]);
  return <SeriesContext.Provider value={value}>{children}</SeriesContext.Provider>;
}
