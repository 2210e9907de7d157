import {useEffect, useState} from 'react';
import {useNewDayEffect} from '../../core/useNewDayEffect';
import {fetchNow} from '../../api/serverTimeApi';

/** The server's time, in milliseconds; the phone's own until it is known. Taken again on every return and new day. */
export function useServerNow(): number {
  const [now, setNow] = useState(() => Date.now());
  const [visit, setVisit] = useState(0);
  useEffect(() => {
    let isCurrent = true;
    void fetchNow().then(time => isCurrent && setNow(time));
    return () => {
      isCurrent = false;
    };
  }, [visit]);
  useNewDayEffect(() => setVisit(visit + 1), {alsoOnReturn: true});
  return now;
}
