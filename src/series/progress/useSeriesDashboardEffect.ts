import {useEffect, useRef, useState} from 'react';
import {isToday} from '../../core/dates';
import {useIsScreenFocused} from '../../core/screenProps';
import {useAppStateEffect} from '../../api/useAppStateEffect';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {useRefocusEffect} from '../../api/useRefocusEffect';
import {seriesApi} from '../seriesApi';
import {useSeriesContext} from '../SeriesContext';

/** The user's way through a series. The series state follows each answer. */
export function useSeriesDashboardEffect(seriesId: string) {
  const {dispatch} = useSeriesContext();
  const [dashboard, fetch] = useGetApiEffect(seriesApi.getSeriesDashboard, seriesId);
  const {retry} = fetch;

  // An award is offered again with each answer, until it is used.
  const [closedFor, setClosedFor] = useState<typeof dashboard>(null);
  const award = dashboard?.outstandingGOC;
  const showsAward = !!award && closedFor !== dashboard;

  const answeredAt = useRef(0);
  useEffect(() => {
    answeredAt.current = Date.now();
    dispatch({type: 'CLEAR_TODAY_TASK'});
    if (dashboard) dispatch({type: 'SET_SERIES_DASHBOARD', payload: dashboard});
  }, [dashboard, dispatch]);

  useRefocusEffect(retry);
  const isFocused = useIsScreenFocused();
  useAppStateEffect({
    onForeground() {
      // Another day has another task. A task or a play that is under way stays.
      if (isFocused && !showsAward && !isToday(answeredAt.current)) retry();
    },
  });

  return {dashboard, fetch, award, showsAward, closeAward: () => setClosedFor(dashboard)};
}
