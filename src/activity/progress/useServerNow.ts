import {useEffect, useState} from 'react';
import {useAppStateEffect} from '../../core/useAppStateEffect';
import {useRefocusEffect} from '../../core/useRefocusEffect';
import {fetchNow} from '../../api/serverTimeApi';

/** The server's time, in milliseconds; the phone's own until it is known. Taken again on every return. */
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
  const comeBack = () => setVisit(visit + 1);
  useRefocusEffect(comeBack);
  useAppStateEffect({onForeground: comeBack});
  return now;
}
