// Diagnostic reports, as customer support receives them.
import {signedIn, type Handlers, type SignedInCall} from '../../calls/calls';
import {ok, refuse, type Answer} from '../../calls/http';
import type {World} from '../../state/types';

/**
 * Counted for each person, not for the whole world. Reports are never removed here, so a sixth one
 * is refused.
 */
const MOST_REPORTS = 5;

export interface SupportReport {
  personId: string;
  description: string;
  /** A zip with the app's log. */
  archive: Buffer;
}

const received = new WeakMap<World, SupportReport[]>();
/**
 * The empty list is not stored, so adding to it would be lost; receive sets a new list instead.
 */
export const supportReportsOf = (world: World): SupportReport[] => received.get(world) ?? [];

/** The parts of a form with files, by name. Every byte is one character here. */
function formParts(body: Uint8Array, contentType = ''): Map<string, string> {
  const boundary = /boundary=(.+)$/.exec(contentType)?.[1];
  // The first piece is what stands before the first boundary and the last is the closing dashes,
  // so both are dropped.
  const parts = Buffer.from(body).toString('latin1').split(`--${boundary}`).slice(1, -1);
  return new Map(
    parts.map(part => {
      // A blank line ends the headers of a part. Its four characters are skipped, and the line
      // break before the next boundary is cut off the end.
      const end = part.indexOf('\r\n\r\n');
      // The space before name keeps the pattern from matching inside filename="…".
      const name = / name="([^"]*)"/.exec(part.slice(0, end))?.[1] ?? '';
      return [name, part.slice(end + 4, -2)];
    }),
  );
}

function receive({world, person, request}: SignedInCall): Answer {
  const reports = supportReportsOf(world);
  const isOwn = ({personId}: SupportReport) => personId === person.id;
  if (reports.filter(isOwn).length >= MOST_REPORTS) return refuse({code: 'LIMIT_REACHED'});
  const parts = formParts(request.body as Uint8Array, request.headers['content-type']);
  // Going back through latin1 restores the exact bytes. A missing file becomes an empty buffer,
  // which the next check refuses.
  const archive = Buffer.from(parts.get('logFile') ?? '', 'latin1');
  // What every zip begins with.
  if (archive.toString('latin1', 0, 2) !== 'PK') return refuse({message: 'The log is missing'});
  // Undoes percent escapes, so "caf%E9" becomes "café".
  const description = unescape(parts.get('description') ?? '');
  // The newest report goes first.
  received.set(world, [{personId: person.id, description, archive}, ...reports]);
  return {...ok({}), status: 201};
}

export const reportHandlers: Handlers = {'POST /service-request': signedIn(receive)};
