/*
 * Fetches a challenge's partner outlets and the user's scans, passing both answers through checks
 * before a page gets them.
 */
import {client} from '../../api/httpClient';
import {itemsWith, needItems, needRecord} from '../../api/answers';

export interface PartnerOutlet {
  id: string;
  name: string;
  thumbnailImageUrl?: string;
  address: string;
  postalCode: string;
}

export interface PdrScan {
  id: string;
  /** The day, and the moment. */
  scanDate: string;
  createdAt: string;
  challengeName: string;
  outletName: string;
  scanAmount: number;
}
export interface PdrScanHistory {
  challengeName: string;
  items: PdrScan[];
}
export interface ScanHistoryQuery {
  challengeId?: string;
  startDate?: string;
}

/**
 * Encoding keeps the id within one part of the path: a/b becomes a%2Fb.
 */
export const fetchActivePartnerOutlets = (challengeId: string) =>
  client()
    .get<PartnerOutlet[]>(`pdr-partners/${encodeURIComponent(challengeId)}/active-partner-outlets`)
    .then(needItems('name'));

export const fetchPdrScanHistory = async ({challengeId, startDate}: ScanHistoryQuery) => {
  // Spreading a missing or empty value adds no key, so an unset filter isn't sent.
  const query = {...(challengeId && {challengeId}), ...(startDate && {startDate})};
  const {data} = await client().get<PdrScanHistory>('scan/user-scan-history', query).then(needRecord());
  // The items are checked for scanDate, the field by which scansByDay groups them.
  return {data: {...data, items: itemsWith(data.items, 'scanDate')}};
};
