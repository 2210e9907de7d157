import {Platform} from 'react-native';
import {
  CalendarAccessLevel,
  createCalendar,
  EntityTypes,
  getCalendarPermissions,
  getCalendars,
  getSourcesSync,
  requestCalendarPermissions,
  type Source,
} from 'expo-calendar';
import {whileAsking} from './permissionDialog';

/** "restricted": the phone no longer asks; only its settings can change that. */
export type CalendarAccess = 'authorized' | 'denied' | 'restricted' | 'undetermined';

export interface NewCalendarEvent {
  title: string;
  startDate: Date;
  endDate: Date;
  location?: string;
  notes?: string;
  /** Of its alarm, before the start. */
  alarmMinutes: number;
}

export interface KeptCalendarEvent {
  notes?: string;
  remove(): Promise<void>;
}

export interface OpenCalendar {
  /** Those that touch this span. */
  listEvents(from: Date, to: Date): Promise<KeptCalendarEvent[]>;
  addEvent(event: NewCalendarEvent): Promise<void>;
}

export interface DeviceCalendar {
  readAccess(): Promise<CalendarAccess>;
  /** Shows the system's question where it still may. */
  requestAccess(): Promise<CalendarAccess>;
  /** The calendar of this title, made when there is none. Fails without access. */
  open(title: string, color: string): Promise<OpenCalendar>;
}

type Answer = Awaited<ReturnType<typeof getCalendarPermissions>>;

function accessOf({granted, status, canAskAgain}: Answer): CalendarAccess {
  if (granted) return 'authorized';
  if (status !== 'denied') return 'undetermined';
  return Platform.OS === 'android' && !canAskAgain ? 'restricted' : 'denied';
}

const isICloud = ({name}: Source) => name === 'iCloud';

/** An iPhone asks for the account's number. Not every account takes new calendars: Google's doesn't. */
async function create(title: string, color: string) {
  const wish = {
    title,
    name: title,
    color,
    entityType: EntityTypes.EVENT,
    ownerAccount: title,
    accessLevel: CalendarAccessLevel.OWNER,
    source: {name: title, isLocalAccount: true, type: 'local'},
  };
  const accounts = Platform.OS === 'ios' ? getSourcesSync() : [];
  for (const {id} of [...accounts.filter(isICloud), ...accounts.filter(one => !isICloud(one))]) {
    const calendar = await createCalendar({...wish, sourceId: id}).catch(() => undefined);
    if (calendar) return calendar;
  }
  return createCalendar(wish);
}

export const deviceCalendar: DeviceCalendar = {
  readAccess: async () => accessOf(await getCalendarPermissions()),
  requestAccess: async () => accessOf(await whileAsking(requestCalendarPermissions)),
  async open(title, color) {
    const calendars = await getCalendars(EntityTypes.EVENT);
    const calendar = calendars.find(one => one.title === title) ?? (await create(title, color));
    return {
      async listEvents(from, to) {
        const events = await calendar.listEvents(from, to);
        return events.map(event => ({notes: event.notes, remove: () => event.delete()}));
      },
      async addEvent({alarmMinutes, ...event}) {
        // Before the start is negative on both kinds of phones.
        await calendar.createEvent({...event, alarms: [{relativeOffset: -alarmMinutes}]});
      },
    };
  },
};
