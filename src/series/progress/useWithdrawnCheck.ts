import {useGetApiEffect} from '../../api/useGetApiEffect';
import {useEffect} from 'react';
import {seriesApi} from '../seriesApi';
import {tellWithdrawn} from '../tellWithdrawn';
import {SeriesRegistrationStatus} from '../vocabulary';

/** Gives the operation that asks whether the user still takes part. The task opens meanwhile. */
export function useWithdrawnCheck(seriesId: string): () => void {
  const [registration, {refresh}] = useGetApiEffect(seriesApi.getRegistrationStatus, seriesId, {
    autoFetch: false,
  });
  useEffect(() => {
    if (registration?.status === SeriesRegistrationStatus.WITHDRAWN) tellWithdrawn();
  }, [registration]);
  return refresh;
}
