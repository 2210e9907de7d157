import {Linking} from 'react-native';
import {DeviceEvents} from './deviceEvents';

/** `tavr://path?query` comes from other apps, `https://host/path?query` from pages that belong to the app. */
const LINK = /^(\w+):\/\/([^?#]*)\??([^#]*)/;

/** Such links lead into the app from wherever they stand. */
export const isAppLink = (url: string): boolean => url.startsWith('tavr:');

/** Tells whoever listens to links, and gives what they were told. */
export function receiveLink(url: string | null): string | undefined {
  const [, scheme, place = '', query = ''] = LINK.exec(url ?? '') ?? [];
  if (!url || !scheme) return undefined;
  const isOwn = isAppLink(url);
  const path = (isOwn ? place : place.replace(/^[^/]*\//, '')).replace(/\/$/, '');
  const kind = isOwn ? 'deep_link' : 'universal_link';
  const message = JSON.stringify({path, query, message_key: kind});
  DeviceEvents.emit(kind, message);
  return message;
}

let startMessage: string | undefined;

/** What was told of the link that has started the app, for whoever is loaded only later. */
export const messageOfStartLink = (): string | undefined => startMessage;

/** Links that start the app and links that reach it while it runs; gives the operation that ends it. */
export function hearSystemLinks(): () => void {
  // By the time of the answer, whoever listens to links is there.
  Linking.getInitialURL().then(
    url => {
      startMessage = receiveLink(url);
    },
    () => undefined,
  );
  const subscription = Linking.addEventListener('url', ({url}) => receiveLink(url));
  return () => subscription.remove();
}
