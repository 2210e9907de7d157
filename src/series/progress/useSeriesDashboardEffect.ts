import {useEffect, useRef, useState} from 'react';
import {useNewDayEffect} from '../../core/useNewDayEffect';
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

  /** A play that is under way stays: what it has put off comes at its end. */
  const isPutOff = useRef(false);
  useNewDayEffect(
    () => {
      isPutOff.current = showsAward;
      if (!showsAward) retry();
    },
    {alsoOnReturn: true},
  );
  const closeAward = () => {
    setClosedFor(dashboard);
    if (isPutOff.current) retry();
  };

  useEffect(() => {
    isPutOff.current = false;
    dispatch({type: 'CLEAR_TODAY_TASK'});
    // Progress left beside no task would pass for a day without one: the timeline forgets what it has shown.
    dispatch(dashboard ? {type: 'SET_SERIES_DASHBOARD', payload: dashboard} : {type: 'CLEAR_USER_PROGRESS'});
  }, [dashboard, dispatch]);
  return {dashboard, fetch, award, showsAward, closeAward};
}
