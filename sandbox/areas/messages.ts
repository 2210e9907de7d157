// The inbox. Opening a message reads it; the back end knows no other sign.
import type {Message, MessageHistory} from '../../src/api/userApi';
import {featureToggleNames} from '../../src/core/featureToggles';
import {DashboardDataStatus} from '../../src/home/dashboardData';
import {signedIn, type Handlers, type SignedInCall} from '../calls/calls';
import {ok, refuse, type Answer} from '../calls/http';
import {pageUrl} from '../calls/pages';
import {dayOf, daysAfter, midnight, shownClock, weekdayOf} from '../state/calendar';
import {DAYS_OF_HISTORY, diaryDay, diaryDays} from '../state/diary';
import {goalsOn} from '../state/goals';
import {perPerson} from '../state/perPerson';
import type {Owner, Slots, World} from '../state/types';
import {bookingsOf} from './events/bookings';
import {sessionOf} from './events/timetable';
import {appointmentsOf} from './pairing/appointments';
import {trackersOf} from './tracker/registry';

const MINUTE_MS = 60_000;

/**
 * What a text says, before message() adds its id, its time and its unread state.
 */
type Letter = Pick<Message, 'category' | 'type' | 'title' | 'text' | 'link'>;

interface InboxMessage extends Message {
  /**
   * In milliseconds. It decides the order of the inbox, and the day and clock time shown.
   */
  sentAt: number;
}

/** To everybody, before the sandbox started; the newest first. */
const announcements = (world: World): Letter[] => [
  {
    category: 'nudge',
    type: 'SAM_NUDGE',
    title: 'A short walk before lunch?',
    text: 'Ten minutes make the difference.',
  },
  {
    category: 'announcement',
    type: 'SCHEDULED_NOTIFICATION',
    title: 'Join Sleep Better Week',
    text: 'Seven evenings, seven small habits.',
    link: pageUrl(world, 'Sleep-Better-Week'),
  },
  {
    category: 'promotion',
    type: 'SCHEDULED_NOTIFICATION',
    title: 'Zestcoins for breakfast',
    text: 'Scan the receipt of a healthier meal, and it earns you Zestcoins.',
    link: 'tavr://my-wallet?defaultSelectedTab=wallet',
  },
  {
    category: 'info',
    type: 'SCHEDULED_NOTIFICATION',
    title: 'Your collection centre has moved',
    text: 'You find it at Sunbird Walk now. Call us if you need help.',
    link: 'tel:18000000000||Call the helpdesk',
  },
  {
    category: 'news',
    type: 'SCHEDULED_NOTIFICATION',
    title: 'Qigong in the Park is back',
    text: 'Every Sunday at eight.',
    link: 'tavr://event-details?eventId=qigong&sessionId=qigong-1',
  },
];

/**
 * Category and type are left out because written() gives all of these the same ones.
 */
interface DueLetter extends Omit<Letter, 'category' | 'type'> {
  /**
   * Built from the reason for writing, so working out the same letter again gives the same id.
   * That is how inboxOf knows what it has already delivered.
   */
  messageId: string;
  due: number;
  /** Until then it can still be sent, when a sync or a booking comes late. */
  until: number;
}

/** On the hour nobody writes: each day has its own minute. */
const timeOn = (day: string, hour: number) =>
  midnight(day) + (hour * 60 + 5 + ((Number(day.slice(-2)) * 17) % 50)) * MINUTE_MS;

/** Whether the days before are complete. Phones that nobody here plays sync by themselves. */
const hasSyncedSince = (owner: Owner, at: number) =>
  (owner.person.playedSince ?? Infinity) > at ||
  Date.parse(trackersOf(owner).active?.lastSyncedAt ?? '') >= at;

/** What the diary gives reason to write on a day: about yesterday, and on Mondays about the week. */
function aboutSteps(owner: Owner, day: string): DueLetter[] {
  // Before the first sync of the day, yesterday's steps may be incomplete, so nothing is written
  // yet. A later call tries again.
  if (!hasSyncedSince(owner, midnight(day))) return [];
  const stepsOf = (ago: number) => diaryDay(owner, daysAfter(day, -ago)).steps;
  // Each day is measured against the goals of that same day.
  const hasReachedGoal = (ago: number) => stepsOf(ago) >= goalsOn(owner, daysAfter(day, -ago)).step;
  // The seven days before this one; for a Monday, that is the Monday to Sunday just past.
  const week = diaryDays(owner, daysAfter(day, -7), daysAfter(day, -1));
  const total = week.reduce((sum, {steps}) => sum + steps, 0);
  const letters: DueLetter[] = [];
  // Only the first day of a run counts: with the goal reached on Tuesday and Wednesday, the letter
  // comes on Wednesday about Tuesday, and none follows on Thursday.
  if (hasReachedGoal(1) && !hasReachedGoal(2))
    letters.push({
      messageId: `goal-${day}`,
      due: timeOn(day, 7),
      until: midnight(daysAfter(day, 1)),
      title: 'You reached your goal',
      text: `You walked ${stepsOf(1).toLocaleString('en')} steps yesterday.`,
    });
  // Weekday 0 is Monday. A week without steps gets no summary.
  if (weekdayOf(day) === 0 && total)
    letters.push({
      messageId: `week-${day}`,
      due: timeOn(day, 8),
      until: midnight(daysAfter(day, 7)),
      title: 'Your weekly summary is ready',
      text: `You walked ${total.toLocaleString('en')} steps last week.`,
    });
  return letters;
}

function reminders(owner: Owner): DueLetter[] {
  // For a start on the 28th at 10:00 the reminder is due on the 27th at 17:14, the minute being 5
  // + (27 × 17) % 50. It ends at midnight, because "tomorrow" would be wrong on the day itself.
  const dayBefore = (start: number) => ({
    due: timeOn(daysAfter(dayOf(start), -1), 17),
    until: midnight(dayOf(start)),
  });
  // A booking whose session is not found is dropped.
  const sessions = bookingsOf(owner).booked.flatMap(({sessionId}) => sessionOf(owner.world, sessionId) ?? []);
  // The id of an appointment contains its start, so one with a new time gets a new reminder. A
  // session's id does not.
  return [
    ...sessions
      .filter(({change}) => change !== 'canceled')
      .map(({id, event, start}) => ({
        messageId: `session-${id}`,
        ...dayBefore(start),
        title: 'Your event is tomorrow',
        text: `${event.name} begins at ${shownClock(start)}.`,
        link: `tavr://event-details?eventId=${event.id}&sessionId=${id}`,
      })),
    ...appointmentsOf(owner).map(({type, centre, start}) => ({
      messageId: `appointment-${type}-${start}`,
      ...dayBefore(start),
      title: 'Your appointment is tomorrow',
      text: `${centre}, ${shownClock(start)}.`,
    })),
  ];
}

/**
 * The first day limits only the letters about steps. Reminders come for all bookings and
 * appointments, also those not yet due, so callers have to filter by due.
 */
function lettersSince(owner: Owner, from: string): DueLetter[] {
  const days = diaryDays(owner, from, dayOf(owner.world.now()));
  return [...days.flatMap(({day}) => aboutSteps(owner, day)), ...reminders(owner)];
}

const message = (letter: Letter, messageId: string, sentAt: number): InboxMessage => ({
  ...letter,
  messageId,
  sentAt,
  read: false,
  clicked: false,
});
/**
 * The second parameter is the reason to wrap this in a function for map, which would otherwise
 * pass the index as the time.
 */
const written = ({messageId, due, title, text, link}: DueLetter, sentAt = due) =>
  message({category: 'info', type: 'SCHEDULED_NOTIFICATION', title, text, link}, messageId, sentAt);

const byTime = (a: InboxMessage, b: InboxMessage) => b.sentAt - a.sentAt;

interface Inbox {
  /** The newest first. */
  messages: InboxMessage[];
  /**
   * The time of the last look at the inbox, from which inboxOf tells which letters could still be
   * sent.
   */
  askedAt: number;
}

/**
 * Builds the inbox as it is at the first look. Without a history it starts empty, and inboxOf adds
 * what is still open.
 */
const everythingOf = perPerson<Inbox>((world, person) => {
  const askedAt = world.now();
  if (!person.hasHistory) return {messages: [], askedAt};
  const today = dayOf(askedAt);
  // The five announcements fall on yesterday at eleven and ten, the day before at eleven and ten,
  // and the day before that at eleven, each some minutes past.
  const sent = announcements(world).map((letter, index) =>
    // Two a day, until yesterday.
    message(
      letter,
      String(index + 1),
      timeOn(daysAfter(today, -1 - Math.floor(index / 2)), 11 - (index % 2)),
    ),
  );
  // Letters about goals look two days back, so the first day lies two days after the start of the
  // history. What has ended since is kept here, as it would have been delivered in its time.
  const earlier = lettersSince({world, person}, daysAfter(today, 2 - DAYS_OF_HISTORY))
    .filter(({due}) => due <= askedAt)
    .map(letter => written(letter))
    .sort(byTime);
  // Not in order of time yet; inboxOf sorts the list before it is used.
  const messages = [...sent, ...earlier];
  // Announcements first, so that the same ones are unread whatever day the sandbox starts on.
  for (const old of messages.slice(person.unreadMessages)) old.read = true;
  return {messages, askedAt};
});

/** Adds what has been written since somebody last asked. */
function inboxOf(owner: Owner): InboxMessage[] {
  const inbox = everythingOf(owner);
  const {messages, askedAt} = inbox;
  const now = owner.world.now();
  // A weekly summary can be sent until the next Monday, so its day may lie up to six days back:
  // for Sunday the 27th the search starts on Monday the 21st.
  for (const letter of lettersSince(owner, daysAfter(dayOf(askedAt), -6))) {
    const {messageId, due, until} = letter;
    // The end is compared with the last look, not with now, so a letter that came and ended in
    // between is still delivered. One that a late sync makes possible is dated no earlier than
    // that last look.
    const isDue = due <= now && until > askedAt;
    // The days searched overlap from one look to the next, so known ids have to be skipped.
    if (isDue && !messages.some(known => known.messageId === messageId))
      messages.push(written(letter, Math.max(due, askedAt)));
  }
  inbox.askedAt = now;
  // Sorts in place and returns the stored list itself, not a copy. Callers rely on this to add
  // messages and to mark them.
  return messages.sort(byTime);
}

/** What a push says stays in the inbox. */
export function leaveMessage(owner: Owner, title: string): void {
  const inbox = inboxOf(owner);
  const letter: Letter = {category: 'info', type: 'SCHEDULED_NOTIFICATION', title, text: ''};
  // Nothing here removes messages, so the length gives each push a new number.
  inbox.unshift(message(letter, `push-${inbox.length}`, owner.world.now()));
}

/**
 * Counting goes through inboxOf, so it can itself deliver letters that have become due.
 */
export const unreadOf = (owner: Owner): number => inboxOf(owner).filter(({read}) => !read).length;

function historyOf(call: SignedInCall): MessageHistory {
  const inbox = inboxOf(call).map(message => ({...message, day: dayOf(message.sentAt)}));
  // A set keeps the order of insertion, so the newest day comes first, as in the inbox.
  const days = [...new Set(inbox.map(({day}) => day))];
  return {
    sections: days.map(dateLabel => ({
      dateLabel,
      items: inbox
        .filter(({day}) => day === dateLabel)
        .map(({messageId, category, title, read, sentAt}) => ({
          messageId,
          category,
          shortText: title,
          read,
          sendDateTime: shownClock(sentAt),
        })),
    })),
    unreadCount: unreadOf(call),
  };
}

/**
 * Hands over the stored message, so what a handler changes on it stays. An unknown id is refused
 * before the handler runs.
 */
const withMessage = (use: (message: InboxMessage, call: SignedInCall) => Answer) =>
  signedIn(call => {
    const message = inboxOf(call).find(({messageId}) => messageId === call.parts[0]);
    return message ? use(message, call) : refuse({message: 'There is no such message'});
  });
/**
 * The two answers about usefulness set the same field, so the later one counts.
 */
const note = (change: Partial<Message>) =>
  withMessage(message => {
    Object.assign(message, change);
    return ok({});
  });

export const slots: Slots = {
  finished: [featureToggleNames.showNotificationMessageBellToggle],
  dashboard: owner => ({unreadMessagesCount: {status: DashboardDataStatus.OK, data: unreadOf(owner)}}),
};

export const messageHandlers: Handlers = {
  'GET /users/messages': signedIn(call => ok(historyOf(call))),
  'GET /messages/:': withMessage(message => {
    // The copy has to be taken before the message is marked, so that the first opening still
    // answers with it unread.
    const answer = ok({...message});
    message.read = true;
    return answer;
  }),
  'POST /messages/:/clicked': note({clicked: true}),
  'POST /messages/:/useful': note({useful: true}),
  'POST /messages/:/not_useful': note({useful: false}),
};
