/*
 * Runs the calendar sync against the sandbox back end and the web version of the phone's calendar,
 * which keeps its state as text in a map posing as `localStorage`. Each test logs in, prepares the
 * calendar or a fault, syncs, and then looks at the titles left, the banners shown or the faults
 * not yet used up.
 */
import {strayCalendarEntriesOf} from '../../sandbox/areas/events';
import {cancel} from '../../sandbox/areas/events/bookings';
import {deviceCalendar} from '../native/deviceCalendar';
import {logIn} from '../testing/logIn';
import {BannerNotification} from '../ui/overlays/banners';
import {calendarSync} from './calendarSync';

// Jest lifts this above the imports, so `calendarSync` and this test share the same web calendar.
jest.mock('../native/deviceCalendar', () => jest.requireActual('../native/deviceCalendar.web'));

/**
 * Shared by all tests, and emptied before each.
 */
const kept = new Map<string, string>();
const localStorage = {
  getItem: (key: string) => kept.get(key) ?? null,
  setItem: (key: string, text: string) => kept.set(key, text),
};
Object.assign(globalThis, {localStorage});

const TITLE = 'Tavrin+';
const DAY_MS = 24 * 60 * 60_000;
const inDays = (days: number) => new Date(Date.now() + days * DAY_MS);
/**
 * Sorted, so the order in which events were added doesn't count; a calendar not yet written gives
 * an empty list.
 */
const titles = () => {
  const calendars = JSON.parse(kept.get('device-calendar') ?? '{}') as Record<string, {title: string}[]>;
  return (calendars[TITLE] ?? []).map(({title}) => title).sort();
};
/**
 * Without `notes` the event counts as one that somebody added by hand, and a sync must leave it
 * alone.
 */
const addEvent = async (title: string, days: number, notes?: string) => {
  const calendar = await deviceCalendar.open(TITLE, '');
  await calendar.addEvent({title, notes, startDate: inDays(days), endDate: inDays(days), alarmMinutes: 0});
};

/**
 * Must stay in alphabetical order: one test compares it directly with the sorted titles.
 */
const booked = ['Family Swim', 'Qigong in the Park', 'Stretch at Your Desk'];
/**
 * Has to equal the mark in `calendarSync` to the letter, as events are matched by their whole
 * notes.
 */
const mark = 'Added by Tavrin+';

// Clearing comes first, since it also drops the access that the last test sets to denied.
beforeEach(async () => {
  kept.clear();
  await deviceCalendar.requestAccess();
});

test('the next four weeks are rebuilt, and only the app’s own events go', async () => {
  const {world, person} = await logIn('amara');
  await addEvent('Cancelled since', 3, mark);
  await addEvent('In five weeks', 35, mark);
  await addEvent('Lunch with Noel', 3);
  // A run of its own each would add every booking three times.
  await Promise.all([calendarSync.syncEvents(), calendarSync.syncEvents(), calendarSync.syncEvents()]);
  // Three calls make two runs: the second and third caller share the run that follows the first.
  // It removes the three marked events and adds them again, so each title is there once.
  expect(titles()).toEqual([...booked, 'In five weeks', 'Lunch with Noel'].sort());

  // Neither entry may stop the sync: "soon" is no valid date, and null is dropped from the list
  // before that.
  strayCalendarEntriesOf({world, person}).push({name: 'Without a date', startTimestamp: 'soon'}, null);
  cancel({world, person}, 'family-swim-4');
  await calendarSync.syncEvents();
  expect(titles()).toEqual([
    'In five weeks',
    'Lunch with Noel',
    'Qigong in the Park',
    'Stretch at Your Desk',
  ]);
});

test.each([
  {kind: 'offline', banner: 'networkError'},
  {kind: 'server error', banner: 'genericError'},
] as const)('a failed request ($kind) leaves the calendar as it was', async ({kind, banner}) => {
  const {world} = await logIn('amara');
  await calendarSync.syncEvents();
  // Spied on only after the good sync, so the one call counted below belongs to the failed one.
  const shown = jest.spyOn(BannerNotification, banner);
  world.faults.push({kind, path: 'sync-calendar'});
  await calendarSync.syncEvents();
  expect(titles()).toEqual(booked);
  expect(shown).toHaveBeenCalledTimes(1);
});

test('without access nothing is asked for and nobody is told', async () => {
  const {world} = await logIn('amara');
  kept.set('device-calendar-access', 'denied');
  const shown = jest.spyOn(BannerNotification, 'genericError');
  // Used up by the first request. One fault still waiting at the end proves that none was made.
  world.faults.push({kind: 'server error', times: 1});
  await calendarSync.syncEvents();
  expect([shown.mock.calls.length, world.faults.length]).toEqual([0, 1]);
});
