import {needRecord} from './answers';
import {HttpClient} from './httpClient';

/** Whole Unix seconds. Needs no login. */
export const fetchServerTime = () =>
  new HttpClient().get<{timestamp: number}>('/server-time').then(needRecord('timestamp'));

/** In milliseconds. Without the server's clock the phone's own counts. */
export const fetchNow = (): Promise<number> =>
  fetchServerTime().then(
    ({data}) => data.timestamp * 1000,
    () => Date.now(),
  );
