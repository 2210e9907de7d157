import {BIG_DATE, convertToDateString} from '../../core/dates';
import type {MessageHistory, MessageSummary} from '../../api/userApi';
import type {Translate} from '../../i18n/textKeys';

export interface MessageGroup {
  title: string;
  data: MessageSummary[];
}

export const groupsOf = ({sections}: MessageHistory): MessageGroup[] =>
  sections.map(({dateLabel, items}) => ({title: convertToDateString(dateLabel, BIG_DATE), data: items}));

/** One message can stand in the list more than once. */
export const markRead = (groups: MessageGroup[], id: string): MessageGroup[] =>
  groups.map(group => ({
    ...group,
    data: group.data.map(item => (item.messageId === id ? {...item, read: true} : item)),
  }));

const categories = ['announcement', 'info', 'news', 'promotion', 'nudge'] as const;

/** Undefined for a category that the app doesn't know (yet). */
export function categoryText(category: string | undefined, t: Translate<'user-management'>) {
  const known = categories.find(one => one === category);
  return known && t(`Messages-Type-${known}`);
}
