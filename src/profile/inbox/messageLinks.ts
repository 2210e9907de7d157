import type {Message} from '../../api/userApi';

export interface ShownMessage extends Message {
  /** What the phone opens, when the message's link names a number or a mail address. */
  protocol?: string;
}

/** "tel:1800||Call us" becomes the address to open and the text of its button. */
export function withReadableLink(message: Message): ShownMessage {
  if (!/^(tel|mailto):/.test(message.link ?? '')) return message;
  const [protocol, link = ''] = message.link!.split('||');
  return {...message, protocol, link};
}

export const isAppLink = (link: string, path: string): boolean =>
  link.startsWith('tavr://') && link.includes(path);
