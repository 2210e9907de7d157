// Mirrors the user's booked sessions into a calendar of the app's own on the phone. It asks for no
// permission: without one, or without a calendar, nothing happens.
import {dayjs} from '../core/dates';
import {KTLRNLogger} from '../core/logger';
import {AsyncStorageUtils, StorageKeys} from '../core/storage';
import {itemsWith} from '../api/answers';
import {NetworkError} from '../api/errors';
import {client} from '../api/httpClient';
import {numberOfLogin} from '../api/personalData';
import {deviceCalendar, type NewCalendarEvent, type OpenCalendar} from '../native/deviceCalendar';
import {BannerNotification} from '../ui/overlays/banners';
import {palettes} from '../ui/theme/theme';

const TITLE = 'Tavrin+';
/** How the app knows its own events; what people add to its calendar themselves stays. */
const MARK = 'Added by Tavrin+';
/** The back end lists the bookings of as many days. */
const DAYS = 28;
const ALARM_MINUTES = 60;

export interface CalendarBooking {
  name: string;
  startTimestamp: string;
  endTimestamp: string;
  address: string;
}

async function fetchBookings(): Promise<CalendarBooking[]> {
  const {data} = await client().get<unknown>('sync-calendar');
  // The list comes by itself or as the answer's `data`.
  const list = Array.isArray(data) ? data : (data as {data?: unknown} | null)?.data;
  return itemsWith(list as CalendarBooking[], 'name');
}

/** Null for an entry that no calendar could hold. */
function eventOf(booking: CalendarBooking): NewCalendarEvent | null {
  const [start, end] = [dayjs(booking.startTimestamp ?? NaN), dayjs(booking.endTimestamp ?? NaN)];
  if (!start.isValid() || !end.isValid() || end.isBefore(start)) return null;
  return {
    title: booking.name,
    startDate: start.toDate(),
    endDate: end.toDate(),
    location: booking.address,
    notes: MARK,
    alarmMinutes: ALARM_MINUTES,
  };
}

/** Runs all; one that fails costs only itself. */
async function each(changes: (() => Promise<void>)[]): Promise<void> {
  const results = await Promise.allSettled(changes.map(change => change()));
  const failures = results.flatMap(result => (result.status === 'rejected' ? [String(result.reason)] : []));
  if (failures.length) KTLRNLogger.error('Brisko', {message: 'The calendar refused changes', failures});
}

/** Completes in any case; a failure ends in a banner. */
export async function showNotificationIfError(call: () => Promise<void>, messageKey?: string): Promise<void> {
  try {
    await call();
  } catch (error) {
    if (error instanceof NetworkError) BannerNotification.networkError();
    else BannerNotification.genericError(messageKey);
  }
}

async function rebuild(): Promise<void> {
  let calendar: OpenCalendar;
  try {
    calendar = await deviceCalendar.open(TITLE, palettes.calendarTheme);
  } catch {
    return;
  }
  const now = new Date();
  const events = await calendar.listEvents(now, dayjs(now).add(DAYS, 'day').toDate());
  const login = numberOfLogin();
  await showNotificationIfError(async () => {
    // Asked first: without an answer the phone keeps what it has.
    const bookings = await fetchBookings();
    if (login !== numberOfLogin()) return;
    await each(events.filter(({notes}) => notes === MARK).map(event => event.remove));
    const additions = bookings.map(eventOf).filter(event => event !== null);
    await each(additions.map(event => () => calendar.addEvent(event)));
  });
}

let running: Promise<void> | undefined;
let next: Promise<void> | undefined;

function start(): Promise<void> {
  running = rebuild().finally(() => {
    running = undefined;
  });
  return running;
}

export const calendarSync = {
  /** Fails only when the phone's calendar can't be read. Two runs at once would add every event twice. */
  syncEvents(): Promise<void> {
    if (!running) return start();
    // The run under way may have asked before the latest booking; one more serves all who wait.
    next ??= running
      .catch(() => undefined)
      .then(() => {
        next = undefined;
        return start();
      });
    return next;
  },
};

/** For everybody whose news concern the calendar: runs only for users who want it, and never fails. */
export async function refreshCalendar(): Promise<void> {
  try {
    if (await AsyncStorageUtils.getObject<boolean>(StorageKeys.PREFERENCE_CALENDAR))
      await calendarSync.syncEvents();
  } catch (error) {
    KTLRNLogger.error('Brisko', {message: 'The calendar could not be refreshed', error});
  }
}
