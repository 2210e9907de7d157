// The user's booked event sessions. Home, the events pages and the health declaration read them.
import {itemsWith, needRecord} from './answers';
import {client} from './httpClient';

export enum EventSessionStatus {
  AVAILABLE = 'available',
  FULL = 'full',
  FEW_SLOTS_LEFT = 'few_slots_left',
  /** The user's booked virtual session is open to join now. */
  CAN_JOIN = 'can_join',
  BOOKED = 'booked',
  CANCELED = 'canceled',
  /** The user holds another booking at the same time. */
  TIME_CONFLICTED = 'time_conflicted',
  VENUE_UPDATED = 'venue_updated',
  /** Venue and intensity have changed. */
  EVENT_UPDATED = 'event_updated',
  INTENSITY_UPDATED = 'intensity_updated',
}

export enum EventMode {
  Virtual = 'Virtual',
  OnGround = 'OnGround',
}

export enum Intensity {
  NA = 'NA',
  LOW = 'Low',
  MODERATE = 'Moderate',
  VIGOROUS = 'Vigorous',
}

/** One session as lists show it. Dates and times are texts to show as they are. */
export interface EventSessionSummary {
  id: string;
  eventId: string;
  eventName: string;
  /** The programme's name. */
  programme: string;
  /** Missing where the list groups its sessions by day. */
  startDate?: string;
  startTime: string;
  endTime: string;
  status: `${EventSessionStatus}`;
  mode: `${EventMode}`;
  isVirtual: boolean;
  virtualPlatform?: string;
  area?: string;
  location?: string;
  /** The organising agency's logo. */
  agencyUrl?: string;
  intensity?: `${Intensity}`;
  /** The user's health declaration must allow it. */
  isGAQRequired: boolean;
  /** Kilometres. */
  distance?: number;
  availableSlots?: number;
  isRecommended?: boolean;
  /** Of a booked session. */
  registrationId?: string;
  /** How long before its start a virtual session can be joined. */
  leadTimeInMins?: number;
}

export interface MyScheduleData {
  upcoming: EventSessionSummary[];
  attended: EventSessionSummary[];
  userGAQHealthDeclaration?: {status: string};
}

/** A booking that an unfit user should cancel. */
export const isUnsuitableWhenUnfit = ({
  isGAQRequired,
  mode,
  status,
}: Pick<EventSessionSummary, 'isGAQRequired' | 'mode' | 'status'>): boolean =>
  isGAQRequired &&
  (mode === EventMode.Virtual || mode === EventMode.OnGround) &&
  status !== EventSessionStatus.CANCELED;

export const myScheduleApi = {
  async fetchMyScheduleData() {
    const {data} = await client().get<MyScheduleData>('my-schedule').then(needRecord());
    const sessionsOf = (list: EventSessionSummary[]) =>
      itemsWith(list, 'id', 'eventId').map(session => ({...session, eventName: session.eventName ?? ''}));
    return {data: {...data, upcoming: sessionsOf(data.upcoming), attended: sessionsOf(data.attended)}};
  },
};
