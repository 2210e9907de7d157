import type {Translate} from '../i18n/textKeys';

/**
 * The line under a field: the first message of the list that is a key, in the app's language, else the
 * last message as it stands. No messages, no line.
 */
export const fieldMessage = (
  t: Translate<'user-management'>,
  messages: string[] | undefined,
): string[] | undefined => messages && [t(messages)];
