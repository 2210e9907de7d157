// The browser twins' line to the device panel of the development sandbox. A build without the
// setting SIMULATOR_URL has no panel, and nothing here does anything.
import {RNTavrLibConfig} from './buildConfig';
import {DeviceEvents} from './deviceEvents';

type PanelMessage =
  | {event: 'remote_notification' | 'deep_link' | 'universal_link'; payload: string}
  | {event: 'network'; online: boolean}
  /** Erases everything that the page keeps, as a new phone would have it. */
  | {event: 'forget'}
  /** Asks for the log's archive, as a diagnostic report carries it. */
  | {event: 'log'}
  | {event: 'reload'};

let isNetworkOn = true;

const panelUrl = (): string | undefined => RNTavrLibConfig()?.SIMULATOR_URL as string | undefined;

export const isSimulatedNetworkOn = (): boolean => isNetworkOn;

/** Tells the panel what the phone would tell an outside service. */
export function reportToPanel(report: {kind: string; [detail: string]: unknown}): void {
  const url = panelUrl();
  if (!url) return;
  void fetch(`${url}/report`, {
    method: 'POST',
    headers: {'Content-Type': 'application/json'},
    body: JSON.stringify(report),
  }).catch(() => undefined);
}

async function eraseStorage(): Promise<void> {
  localStorage.clear();
  sessionStorage.clear();
  // A database that is still open goes when the page does.
  for (const {name} of await indexedDB.databases()) if (name) indexedDB.deleteDatabase(name);
}

async function reportLog(): Promise<void> {
  const {nativeFileLog} = await import('./fileLog');
  reportToPanel({kind: 'log', archive: await nativeFileLog.zipLogs()});
}

function receive(message: PanelMessage): void {
  switch (message.event) {
    case 'network':
      isNetworkOn = message.online;
      return;
    case 'forget':
      void eraseStorage().finally(() => window.location.reload());
      return;
    case 'log':
      return void reportLog();
    case 'reload':
      return window.location.reload();
    default:
      return DeviceEvents.emit(message.event, message.payload);
  }
}

/** Gives the operation that ends the connection. */
export function connectToPanel(): (() => void) | undefined {
  const url = panelUrl();
  if (!url) return undefined;
  const source = new EventSource(`${url}/events`);
  source.onmessage = event => receive(JSON.parse(event.data) as PanelMessage);
  return () => source.close();
}
