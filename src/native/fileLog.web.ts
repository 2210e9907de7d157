// The browser's log file: lines in a database of the page's own, written in batches, oldest dropped first.
import {logLine, zipAsDataUrl, type FileLog} from './logArchive';

const DATABASE = 'tavrin-log';
const LINES = 'lines';
const MOST_LINES = 5000;
const WRITE_AFTER_MS = 300;

const done = <Value>(request: IDBRequest<Value>): Promise<Value> =>
  new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

let database: Promise<IDBDatabase> | undefined;

function openDatabase(): Promise<IDBDatabase> {
  const request = indexedDB.open(DATABASE, 1);
  request.onupgradeneeded = () => request.result.createObjectStore(LINES, {autoIncrement: true});
  return done(request);
}

const lines = async (mode: IDBTransactionMode): Promise<IDBObjectStore> => {
  database ??= openDatabase();
  return (await database).transaction(LINES, mode).objectStore(LINES);
};

let waiting: string[] = [];
let timer: ReturnType<typeof setTimeout> | undefined;

async function writeWaiting(): Promise<void> {
  clearTimeout(timer);
  timer = undefined;
  const batch = waiting;
  waiting = [];
  if (!batch.length) return;
  const store = await lines('readwrite');
  const keys = await Promise.all(batch.map(line => done(store.add(line))));
  const newest = Number(keys.at(-1));
  if (newest > MOST_LINES) await done(store.delete(IDBKeyRange.upperBound(newest - MOST_LINES)));
}

function write(line: string): void {
  waiting.push(line);
  // A browser without a database (private windows of some) has no log file; the app goes on.
  timer ??= setTimeout(() => void writeWaiting().catch(() => undefined), WRITE_AFTER_MS);
}

export const nativeFileLog: FileLog = {
  info: (tag, text) => write(logLine('info', tag, text)),
  warning: (tag, text) => write(logLine('warning', tag, text)),
  error: (tag, text) => write(logLine('error', tag, text)),
  async zipLogs() {
    await writeWaiting();
    const all = (await done((await lines('readonly')).getAll())) as string[];
    return zipAsDataUrl({'tavrin.log': all.join('')});
  },
};
