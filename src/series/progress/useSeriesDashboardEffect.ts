import {useEffect, useRef, useState} from 'react';
import {isToday} from '../../core/dates';
import {useScreenNavigation} from '../../core/screenProps';
import {useAppStateEffect} from '../../core/useAppStateEffect';
import {useRefocusEffect} from '../../core/useRefocusEffect';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {seriesApi} from '../seriesApi';
import {useSeriesContext} from '../SeriesContext';
import {hasPassed} from './seriesOver';

/** The user's way through a series. The series state follows each answer. */
export function useSeriesDashboardEffect(seriesId: string, isBarred: boolean) {
  const {dispatch} = useSeriesContext();
  const [dashboard, fetch] = useGetApiEffect(seriesApi.getSeriesDashboard, seriesId);
  const {retry} = fetch;

  // An award is offered again with each answer, until it is used.
  const [closedFor, setClosedFor] = useState<typeof dashboard>(null);
  const award = dashboard?.outstandingGOC;
  const isPlayable = !isBarred && !hasPassed(dashboard?.userProgress?.endDate, Date.now());
  const showsAward = !!award && isPlayable && closedFor !== dashboard;

  const answeredAt = useRef(0);
  useEffect(() => {
    answeredAt.current = Date.now();
    dispatch({type: 'CLEAR_TODAY_TASK'});
    // Progress left beside no task would pass for a day without one: the timeline forgets what it has shown.
    dispatch(dashboard ? {type: 'SET_SERIES_DASHBOARD', payload: dashboard} : {type: 'CLEAR_USER_PROGRESS'});
  }, [dashboard, dispatch]);

  // Another day has another task.
  const askOnNewDay = () => {
    if (!isToday(answeredAt.current)) retry();
  };
  // A task or a play that is under way stays.
  const navigation = useScreenNavigation();
  useRefocusEffect(() => !showsAward && retry());
  useAppStateEffect({onForeground: () => navigation.isFocused() && !showsAward && askOnNewDay()});

  const closeAward = () => {
    setClosedFor(dashboard);
    askOnNewDay();
  };
  return {dashboard, fetch, award, showsAward, closeAward};
}
