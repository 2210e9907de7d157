// The browser twins' line to the device panel of the development sandbox. A build without the
// setting SIMULATOR_URL has no panel, and nothing here does anything.
import {RNTavrLibConfig} from './buildConfig';
import {DeviceEvents} from './deviceEvents';

type PanelMessage =
  | {event: 'remote_notification' | 'deep_link' | 'universal_link'; payload: string}
  | {event: 'network'; online: boolean}
  /** Milliseconds before the real time. The page's host brings the clock along, `sandbox/serve/pageClock.js`. */
  | {event: 'clock'; ahead: number}
  /** Erases everything that the page keeps, as a new phone would have it. */
  | {event: 'forget'}
  /** Asks for the log's archive, as a diagnostic report carries it. */
  | {event: 'log'}
  | {event: 'reload'};

declare global {
  var __TAVR_MOVE_CLOCK__: ((ahead: number) => void) | undefined;
}

let isNetworkOn = true;

const panelUrl = (): string | undefined => RNTavrLibConfig()?.SIMULATOR_URL as string | undefined;

export const isSimulatedNetworkOn = (): boolean => isNetworkOn;

/** Shows the panel what a simulated device holds now; the sandbox's area of that device draws it. */
export function showOnPanel(device: string, state: object): void {
  const url = panelUrl();
  if (!url) return;
  void fetch(`${url}/${device}`, {
    method: 'POST',
    headers: {'Content-Type': 'application/json'},
    body: JSON.stringify(state),
  }).catch(() => undefined);
}

/** Tells the panel what the phone would tell an outside service. */
export const reportToPanel = (report: {kind: string; [detail: string]: unknown}): void =>
  showOnPanel('report', report);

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
    case 'clock':
      return globalThis.__TAVR_MOVE_CLOCK__?.(message.ahead);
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
