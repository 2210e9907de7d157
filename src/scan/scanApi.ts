import {signPayload} from '../core/signing';
import {itemsWith, needRecord} from '../api/answers';
import type {Attempt} from '../api/changes';
import {AuthorizedHttpClient, client} from '../api/httpClient';
import {fetchServerTime} from '../api/serverTimeApi';
import type {EventDependentsInfo} from '../events/eventsService';
import {locationService} from '../events/locationService';

export interface EventAttendanceScanResult extends EventDependentsInfo {
  eventName: string;
  sessionId: string;
  attendanceId: string;
  area?: string;
  location?: string;
  startTimestamp: string;
  endTimestamp: string;
  /** Else the user has checked out. */
  isCheckin: boolean;
  /** Children were booked too. */
  isBookOnBehalf?: boolean;
  zestCoins?: number;
}

/** Its rewards take a while, and are fetched afterwards. */
export interface PurchaseScanResult {
  purchaseId: string;
}

export interface QrEventScanResult {
  qrEventTransactionId: string;
  successImageUrl?: string;
  successMessage?: string;
  itemType?: string;
  zestcoins?: number;
  itemName?: string;
}

export interface ScanWinScanResult {
  eligibleChallenges: {id: string; name: string}[];
}

export type ScanResult = Partial<EventAttendanceScanResult & PurchaseScanResult & QrEventScanResult>;

/** The shopping challenge that the user can join. */
export interface NtvoChallenge {
  id: string;
  entryCodeRequired?: boolean;
  hasRegistered?: boolean;
  hasWithdrawn?: boolean;
}

export interface PurchaseRewardResult {
  /** The back end's own headline. */
  nutrilitMessage?: {imageUrl?: string; message?: string};
  creditStatement?: string;
  rewards?: {type: string; rewardMessage?: string; name: string; quantity: number}[];
  hasProcessingError?: boolean;
  hasSomeProcessingError?: boolean;
}

/** The shopping challenge that the user has joined without agreeing to its terms. */
export interface NonConsentChallenge {
  id: string;
  name: string;
  termsAndConditionsUrl?: string;
}

export const scanApi = {
  async sendQrData(qrData: string, attempt: Attempt) {
    const {data} = await new AuthorizedHttpClient(attempt)
      .post<ScanResult>('scan', {qrData})
      .then(needRecord());
    const dependentRegistrations = itemsWith(data.dependentRegistrations, 'dependentId');
    const dependents = itemsWith(data.userDependents?.dependents, 'dependentId', 'name');
    return {data: {...data, dependentRegistrations, userDependents: {...data.userDependents, dependents}}};
  },

  /** Codes at places count only there: the position and the server's time go along. */
  async locateScan(qrData: string) {
    const [{latitude, longitude, timestamp}, serverTime] = await Promise.all([
      locationService.fetchUserLocation(),
      scanApi.fetchServerTimestamp(),
    ]);
    const locationCapturedAt = new Date(timestamp).toISOString();
    return {qrData, serverTime, latitude, longitude, locationCapturedAt};
  },
  async sendScanWinQrData(scan: object, attempt: Attempt) {
    const {data} = await new AuthorizedHttpClient(attempt)
      .post<ScanWinScanResult>('scan/scanwin-qr', signPayload(scan))
      .then(needRecord());
    return {data: {eligibleChallenges: itemsWith(data.eligibleChallenges, 'id', 'name')}};
  },
  fetchServerTimestamp: (): Promise<number> => fetchServerTime().then(({data}) => data.timestamp),

  getNtvoChallenge: () => client().get<NtvoChallenge>('scan/ntvo-challenge').then(needRecord('id')),
  async fetchPurchaseResult(purchaseId: string) {
    const {data} = await client()
      .get<PurchaseRewardResult>('ntvo-purchase-result', {purchaseId})
      .then(needRecord());
    return {data: {...data, rewards: itemsWith(data.rewards, 'type')}};
  },
  fetchNonConsentChallenge: () =>
    client()
      .get<NonConsentChallenge>('challenge-detail/ntvo-non-consent-challenge')
      .then(needRecord('id', 'name')),
};
