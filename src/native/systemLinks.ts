import {Linking} from 'react-native';
import {DeviceEvents} from './deviceEvents';

/** `tavr://path?query` comes from other apps, `https://host/path?query` from pages that belong to the app. */
const LINK = /^(\w+):\/\/([^?#]*)\??([^#]*)/;

function receive(url: string | null): void {
  const [, scheme, place = '', query = ''] = LINK.exec(url ?? '') ?? [];
  if (!scheme) return;
  const isOwn = scheme === 'tavr';
  const path = (isOwn ? place : place.replace(/^[^/]*\//, '')).replace(/\/$/, '');
  const kind = isOwn ? 'deep_link' : 'universal_link';
  DeviceEvents.emit(kind, JSON.stringify({path, query, message_key: kind}));
}

/** Links that start the app and links that reach it while it runs; gives the operation that ends it. */
export function hearSystemLinks(): () => void {
  // By the time of the answer, whoever listens to links is there.
  Linking.getInitialURL().then(receive, () => undefined);
  const subscription = Linking.addEventListener('url', ({url}) => receive(url));
  return () => subscription.remove();
}
