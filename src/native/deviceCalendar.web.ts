// The browser's calendar: kept with the page, and shown on the device panel.
import type {CalendarAccess, DeviceCalendar, NewCalendarEvent} from './deviceCalendar';
import {showOnPanel} from './simulator.web';

type Kept = Omit<NewCalendarEvent, 'startDate' | 'endDate'> & {id: string; start: string; end: string};

const EVENTS = 'device-calendar';
/** "denied", "restricted" or "undetermined" here lets one try the phone's refusals. */
const ACCESS = 'device-calendar-access';

const read = (): Record<string, Kept[]> =>
  JSON.parse(localStorage.getItem(EVENTS) ?? '{}') as Record<string, Kept[]>;

const eventsOf = (title: string): Kept[] => read()[title] ?? [];

function write(title: string, events: Kept[]): void {
  localStorage.setItem(EVENTS, JSON.stringify({...read(), [title]: events}));
  showOnPanel('calendar', {events});
}

const readAccess = async () => (localStorage.getItem(ACCESS) ?? 'undetermined') as CalendarAccess;

export const deviceCalendar: DeviceCalendar = {
  readAccess,
  async requestAccess() {
    if ((await readAccess()) === 'undetermined') localStorage.setItem(ACCESS, 'authorized');
    return readAccess();
  },
  async open(title) {
    if ((await readAccess()) !== 'authorized') throw new Error('The calendar may not be read');
    return {
      listEvents: async (from, to) =>
        eventsOf(title)
          .filter(({start, end}) => new Date(end) >= from && new Date(start) <= to)
          .map(({id, notes}) => ({
            notes,
            remove: async () =>
              write(
                title,
                eventsOf(title).filter(event => event.id !== id),
              ),
          })),
      async addEvent({startDate, endDate, ...event}) {
        const times = {start: startDate.toISOString(), end: endDate.toISOString()};
        write(title, [...eventsOf(title), {...event, ...times, id: Math.random().toString(36)}]);
      },
    };
  },
};
