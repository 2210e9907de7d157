// What makes each part of the dashboard record usable. Home and whoever reads its stored copy can rely on the rest.
import {itemsWith, recordWith} from '../api/answers';
import {
  DashboardDataStatus,
  type DashboardAnnouncementItem,
  type DashboardData,
  type DashboardSection,
} from './dashboardData';

/**
 * Gives the part back in a usable form, or undefined if it can't be used.
 */
type Read<Part> = (part: Part) => Part | undefined;

/**
 * Nothing is converted: the text '5' is no number here and yields undefined.
 */
const number: Read<number> = value => (typeof value === 'number' ? value : undefined);
const record =
  <Data extends object>(...fields: (keyof Data)[]): Read<Data> =>
  value =>
    recordWith(value, ...fields);
/**
 * Anything but an array yields undefined, which a section around it turns into a failure.
 */
const list =
  <Item>(...fields: (keyof Item)[]): Read<Item[]> =>
  value =>
    Array.isArray(value) ? itemsWith(value, ...fields) : undefined;

/**
 * One object stands for all failed sections, so it must not be changed in place. It has no data,
 * which is how a failed section's data gets dropped.
 */
const failed = {status: DashboardDataStatus.ERROR};

/** A section with data that can't be read has failed, like one that says so. Neither hands any on. */
const section =
  <Part extends Partial<DashboardSection<unknown>>>(read: Read<NonNullable<Part['data']>>): Read<Part> =>
  part => {
    // A part that wasn't sent stays absent and doesn't count as failed.
    if (!part) return undefined;
    if (part.status === DashboardDataStatus.ERROR || !recordWith(part)) return failed as Part;
    // A section may lack data without having failed; it passes as it came, with its status.
    if (part.data === undefined || part.data === null) return part;
    const data = read(part.data);
    // Compares with undefined because 0 and an empty list are good data. A zestCoins section with
    // data 0 keeps it, while one with '5' comes out as failed.
    return data === undefined ? (failed as Part) : {...part, data};
  };

/**
 * Spares the screen the words 'null' and 'undefined'; a number such as 12 becomes '12'.
 */
const textOf = (value: unknown): string => (value === null || value === undefined ? '' : String(value));
/** A heading says enough. */
const announcements: Read<DashboardAnnouncementItem[]> = items =>
  list<DashboardAnnouncementItem>('header')(items)?.map(item => ({
    ...item,
    announcementId: textOf(item.announcementId),
    body: textOf(item.body),
  }));

/**
 * The -? makes each part of DashboardData required here, so a part added to the type won't compile
 * until it has a reader.
 */
const readers: {[Part in keyof DashboardData]-?: Read<NonNullable<DashboardData[Part]>>} = {
  zestCoins: section(number),
  activeRewardsCount: section(number),
  unreadMessagesCount: section(number),
  activityInfo: section(record()),
  mealLog: section(record()),
  challengeRegistrations: section(list('id', 'name')),
  seriesRegistrations: section(list('id', 'name')),
  registeredSessions: section(list('id', 'eventId')),
  userGAQDeclaration: section(record()),
  notificationData: section(list('type', 'title')),
  announcements: section(announcements),
  recommendedProgrammes: section(list('id', 'type', 'name')),
  rewardsCategoriesSummary: section(list('id', 'name')),
  trackerInfo: record('deviceId'),
  softPairedTracker: record('deviceId'),
  integratedDashboardConfiguration: record('metrics'),
  sessionToRate: record('id', 'eventId', 'sessionId', 'eventName', 'startTime', 'dateLabel'),
  afterLaunchJobs: list('type', 'meta'),
  appointmentBookingTogglesConfiguration: record(),
  userAge: number,
  autoEnrollChallenge: record(),
  hasValidOnboardingId: flag => flag,
};

/** Fields beside those of the record stay as they are. */
export function readDashboard<Sent extends DashboardData>(sent: Sent): Sent {
  // Goes by the readers and not by what was sent, so a part that is absent is read too and comes
  // out as undefined.
  const parts = Object.entries(readers).map(([name, read]) => [
    name,
    (read as Read<unknown>)(sent[name as keyof DashboardData]),
  ]);
  // The read parts go last to replace the raw ones. An unusable part is thus overwritten with
  // undefined, and the object passed in stays unchanged.
  return {...sent, ...Object.fromEntries(parts)};
}
