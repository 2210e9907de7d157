import {RNTavrLibConfig} from './buildConfig';
import {DeviceEvents} from './deviceEvents';

/**
 * Pages that end a login outside hand the return link to the window that opened them, as
 * `{deepLink: text}`. Only pages of our own back end may.
 */
export function receiveReturnLink(message: unknown, origin: string): void {
  const backEnd = new URL(String(RNTavrLibConfig()?.apiBaseUrl ?? window.location.href));
  const link = (message as {deepLink?: unknown} | null)?.deepLink;
  if (origin === backEnd.origin && typeof link === 'string') DeviceEvents.emit('deep_link', link);
}
