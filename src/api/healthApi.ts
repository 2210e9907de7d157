import {HttpClient} from './httpClient';

/** The service is up when `code` is the number 200. */
export const fetchBFFHealthApi = () => new HttpClient().get<{code?: number} | undefined>('/healthz');
