/*
 * Fetches the quick links and holds the answer and the stored copy to the same needed fields.
 */
import type {RouteName} from '../../core/routeNames';
import {itemsWith, needItems} from '../../api/answers';
import {client} from '../../api/httpClient';

export interface QuicklinkItem {
  id: string;
  title: string;
  /** Address of a picture. */
  icon: string;
  screen: RouteName;
  navigationParams?: {targetUrl?: string; [name: string]: unknown};
}

/**
 * The icon isn't among them: its tile has a placeholder picture.
 */
const needed = ['id', 'title', 'screen'] as const;

export const usableQuicklinks = (links: QuicklinkItem[]) => itemsWith(links, ...needed);

export const fetchQuicklinks = () =>
  client()
    .get<QuicklinkItem[]>('quicklinks')
    .then(needItems(...needed));
