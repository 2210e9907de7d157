import {HttpClient} from './httpClient';

/** Whole Unix seconds. Needs no login. */
export const fetchServerTime = () => new HttpClient().get<{timestamp: number}>('/server-time');
