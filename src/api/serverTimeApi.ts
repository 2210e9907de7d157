import {HttpClient} from './httpClient';

/** Whole Unix seconds. Needs no login. */
export const fetchServerTime = () => new HttpClient().get<{timestamp: number}>('/server-time');

/** In milliseconds. Without the server's clock the phone's own counts. */
export async function fetchNow(): Promise<number> {
  const answer = await fetchServerTime().catch(() => undefined);
  return answer?.data?.timestamp ? answer.data.timestamp * 1000 : Date.now();
}
