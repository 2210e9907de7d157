// The inbox. Opening a message reads it; the back end knows no other sign.
import type {Message, MessageHistory} from '../../src/api/userApi';
import {featureToggleNames} from '../../src/core/featureToggles';
import {signedIn, type Handlers, type SignedInCall} from '../calls/calls';
import {ok, refuse, type Answer} from '../calls/http';
import {pageUrl} from '../calls/pages';
import {dayOf, shownClock} from '../state/calendar';
import {perPerson} from '../state/perPerson';
import type {Slots, World} from '../state/types';

const DAY_MS = 24 * 60 * 60_000;
const PER_DAY = 3;
const OLD_MESSAGES = 3;

interface InboxMessage extends Message {
  sentAt: number;
}

const templates = (world: World): Pick<Message, 'category' | 'type' | 'title' | 'text' | 'link'>[] => [
  {
    category: 'nudge',
    type: 'SAM_NUDGE',
    title: 'A short walk before lunch?',
    text: 'Yesterday you were 1,200 steps short of your goal. Ten minutes make the difference.',
  },
  {
    category: 'announcement',
    type: 'SCHEDULED_NOTIFICATION',
    title: 'Sleep Better Week begins',
    text: 'Seven evenings, seven small habits.',
    link: pageUrl(world, 'Sleep-Better-Week'),
  },
  {
    category: 'promotion',
    type: 'SCHEDULED_NOTIFICATION',
    title: 'Zestcoins for breakfast',
    text: 'A wholemeal breakfast earns you double this week.',
    link: 'tavr://my-wallet?defaultSelectedTab=wallet',
  },
  {
    category: 'info',
    type: 'SCHEDULED_NOTIFICATION',
    title: 'Your collection centre moves',
    text: 'From January on you find it at Sunbird Walk. Call us if you need help.',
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

const inboxOf = perPerson<InboxMessage[]>((world, {unreadMessages}) => {
  const all = templates(world);
  const count = unreadMessages && unreadMessages + OLD_MESSAGES;
  return Array.from({length: count}, (_, index) => ({
    ...all[index % all.length]!,
    messageId: String(index + 1),
    sentAt: world.now() - Math.floor(index / PER_DAY) * DAY_MS,
    read: index >= unreadMessages,
    clicked: false,
  }));
});

function historyOf(call: SignedInCall): MessageHistory {
  const inbox = inboxOf(call).map(message => ({...message, day: dayOf(message.sentAt)}));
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
    unreadCount: call.person.unreadMessages,
  };
}

const withMessage = (use: (message: InboxMessage, call: SignedInCall) => Answer) =>
  signedIn(call => {
    const message = inboxOf(call).find(({messageId}) => messageId === call.parts[0]);
    return message ? use(message, call) : refuse({message: 'There is no such message'});
  });
const note = (change: Partial<Message>) =>
  withMessage(message => {
    Object.assign(message, change);
    return ok({});
  });

export const slots: Slots = {finished: [featureToggleNames.showNotificationMessageBellToggle]};

export const messageHandlers: Handlers = {
  'GET /users/messages': signedIn(call => ok(historyOf(call))),
  'GET /messages/:': withMessage((message, {person}) => {
    const answer = ok({...message});
    if (!message.read) person.unreadMessages--;
    message.read = true;
    return answer;
  }),
  'POST /messages/:/clicked': note({clicked: true}),
  'POST /messages/:/useful': note({useful: true}),
  'POST /messages/:/not_useful': note({useful: false}),
};
