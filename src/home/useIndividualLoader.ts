import {useCallback, useEffect, useState} from 'react';
import type {ApiFetchState} from '../ui/states/fetchState';

/** Lets one section show its own loader, though several share the request. */
export function useIndividualLoader({isLoading, retry}: Pick<ApiFetchState, 'isLoading' | 'retry'>) {
  const [isReloading, setIsReloading] = useState(false);
  useEffect(() => {
    if (!isLoading) setIsReloading(false);
  }, [isLoading]);

  const reload = useCallback(() => {
    setIsReloading(true);
    retry();
  }, [retry]);
  return {isReloading, retry: reload};
}
