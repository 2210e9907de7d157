import {useEffect, useState} from 'react';
import {fetchServerTime} from '../../api/serverTimeApi';
import {useAppStateEffect} from '../../api/useAppStateEffect';
import {useRefocusEffect} from '../../api/useRefocusEffect';

/** The server's time, in milliseconds; the phone's own until it is known. Taken again on every return. */
export function useServerNow(): number {
  const [now, setNow] = useState(() => Date.now());
  const [visit, setVisit] = useState(0);
  useEffect(() => {
    let isCurrent = true;
    fetchServerTime().then(
      ({data}) => isCurrent && data?.timestamp && setNow(data.timestamp * 1000),
      () => isCurrent && setNow(Date.now()),
    );
    return () => {
      isCurrent = false;
    };
  }, [visit]);
  const comeBack = () => setVisit(visit + 1);
  useRefocusEffect(comeBack);
  useAppStateEffect({onForeground: comeBack});
  return now;
}
