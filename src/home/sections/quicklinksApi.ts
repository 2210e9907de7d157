import type {RouteName} from '../../core/routeNames';
import {InternalServerError} from '../../api/errors';
import {AuthorizedHttpClient} from '../../api/httpClient';

export interface QuicklinkItem {
  id: string;
  title: string;
  /** Address of a picture. */
  icon: string;
  screen: RouteName;
  navigationParams?: {targetUrl?: string; [name: string]: unknown};
}

export async function fetchQuicklinks() {
  const result = await new AuthorizedHttpClient().get<QuicklinkItem[]>('quicklinks');
  // Anything else would be stored and break the page at every start.
  if (!Array.isArray(result.data)) throw new InternalServerError();
  return result;
}
