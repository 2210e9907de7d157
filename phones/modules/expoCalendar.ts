/*
 * Models the phone's calendars in memory. A calendar is a plain shelf with a title and a list of
 * events, kept in `device.around.calendars`; the two classes are thin views on a shelf or on one
 * of its events. Creating, listing and deleting begin with `needAccess`, so the app must have been
 * granted the permission before. Views are made anew for each answer and carry a fresh `id`, so
 * listing twice gives different ids for the same event.
 */
import {randomUUID} from 'node:crypto';
import type {Device} from '../types';
import {appError} from './answering';
import type {ExpoClasses} from './expoClasses';
import {permissionOf, requestPermission} from './permissions';

interface EventDetails {
  title?: string;
  notes?: string;
  startDate: string;
  endDate: string;
}
/** An iPhone's default calendar is often kept there. */
const GOOGLE = {id: 'google', name: 'Gmail', type: 'caldav'};
const ACCOUNTS = [GOOGLE, {id: 'icloud', name: 'iCloud', type: 'caldav'}];

type Shelf = {title: string; events: Record<string, unknown>[]};

export function calendarModule(device: Device, {SharedObject}: ExpoClasses): object {
  // Takes calendars that are already there and otherwise puts an empty list on the device, so that
  // what the app creates can be seen from outside.
  const shelves = (device.around.calendars ??= []);

  // Called inside async functions, so the app gets a rejected promise with this code, not an
  // immediate throw.
  function needAccess(): void {
    if (permissionOf(device, 'calendar').granted) return;
    throw appError(device, 'ERR_MISSING_CALENDAR_PERMISSION', 'The calendar permission is missing');
  }

  class ExpoCalendarEvent extends SharedObject {
    readonly id = randomUUID();
    constructor(
      private readonly shelf: Shelf,
      private readonly event: Record<string, unknown>,
    ) {
      super();
    }
    get title() {
      return this.event.title;
    }
    get notes() {
      return this.event.notes;
    }
    get startDate() {
      return this.event.startDate;
    }
    get endDate() {
      return this.event.endDate;
    }
    async delete() {
      needAccess();
      this.shelf.events.splice(this.shelf.events.indexOf(this.event), 1);
    }
  }

  class ExpoCalendar extends SharedObject {
    readonly id = randomUUID();
    constructor(private readonly shelf: Shelf) {
      super();
    }
    get title() {
      return this.shelf.title;
    }
    async listEvents(from: string, to: string) {
      needAccess();
      // Overlapping is enough, and the ends count: an event from 10:00 to 11:00 is found when
      // asking for 11:00 to 12:00. A date that can't be parsed is NaN and matches nothing.
      const touches = ({startDate, endDate}: EventDetails) =>
        Date.parse(startDate) <= Date.parse(to) && Date.parse(endDate) >= Date.parse(from);
      const own = this.shelf.events.filter(event => touches(event as unknown as EventDetails));
      // Hands on the stored record itself, not a copy, because `delete` looks it up by identity.
      return own.map(event => new ExpoCalendarEvent(this.shelf, event));
    }
    async createEvent(details: EventDetails) {
      needAccess();
      // A copy, so that the app can reuse or change its `details` without altering the stored
      // event.
      const event = {...details};
      this.shelf.events.push(event);
      return new ExpoCalendarEvent(this.shelf, event);
    }
  }

  return {
    ExpoCalendar,
    ExpoCalendarEvent,
    getCalendarPermissions: async () => permissionOf(device, 'calendar'),
    requestCalendarPermissions: () => requestPermission(device, 'calendar'),
    async getCalendars() {
      needAccess();
      return shelves.map(shelf => new ExpoCalendar(shelf));
    },
    getSourcesSync: () => ACCOUNTS,
    async createCalendar({title = '', sourceId = GOOGLE.id}: {title?: string; sourceId?: string}) {
      needAccess();
      // Google's account is also the default, so on an iPhone leaving out `sourceId` fails too;
      // the app has to pick the other account. Android accepts both.
      if (device.platform === 'ios' && sourceId === GOOGLE.id)
        throw appError(
          device,
          'ERR_CALENDAR',
          'That account does not allow calendars to be added or removed',
        );
      const shelf: Shelf = {title, events: []};
      shelves.push(shelf);
      return new ExpoCalendar(shelf);
    },
  };
}
