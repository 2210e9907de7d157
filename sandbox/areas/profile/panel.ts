// What the device panel shows of the phone's calendar and of the diagnostic reports.
import {escapeHtml} from '../../calls/pages';
import {inSingapore} from '../../state/calendar';
import type {PanelPart, SimulatedDevice, World} from '../../state/types';
import {supportReportsOf} from './reports';

/**
 * The start has to be text that Date.parse understands, and it is also what the events are sorted
 * by.
 */
interface CalendarEvent {
  title: string;
  start: string;
  location?: string;
}

/**
 * Weak keys let the events go together with the world they belong to.
 */
const calendars = new WeakMap<World, CalendarEvent[]>();

/**
 * The new list replaces the former one whole; events are not merged.
 */
export const calendar: SimulatedDevice = (world, state) => {
  calendars.set(world, (state as {events: CalendarEvent[]}).events);
};

const time = inSingapore({dateStyle: 'medium', timeStyle: 'short'}, 'en-SG');

/**
 * Rows are put in as HTML just as they come, so whoever builds them has to escape the text inside.
 */
const list = (rows: string[], nothing: string) =>
  rows.length ? `<ul>${rows.map(row => `<li>${row}</li>`).join('')}</ul>` : `<p class="soft">${nothing}</p>`;

export const panel: PanelPart = {
  title: 'Calendar and diagnostic reports',
  show(world) {
    // Sorts a copy, because sort works in place and would reorder the stored list. Comparing as
    // text gives the order of time when all starts are written in the same form and offset.
    const events = [...(calendars.get(world) ?? [])].sort((a, b) => a.start.localeCompare(b.start));
    const eventRows = events.map(
      ({title, start, location = ''}) =>
        `<b>${time(Date.parse(start))}</b> ${escapeHtml(title)}, ${escapeHtml(location)}`,
    );
    const reportRows = supportReportsOf(world).map(({description, archive}) => {
      // The whole zip travels inside the link, so the download needs no route of its own.
      const address = `data:application/zip;base64,${archive.toString('base64')}`;
      return `${escapeHtml(description)} <a href="${address}" download="tavrin-log.zip">Its log</a>`;
    });
    return (
      list(eventRows, 'The phone’s calendar is empty. Settings have a switch that fills it.') +
      list(reportRows, 'No diagnostic report has been sent.')
    );
  },
};
