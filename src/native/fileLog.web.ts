// The browser's log file: batches of lines in a database of the page's own, the oldest dropped first.
import {levelsOver, type FileLog} from './logLine';

const DATABASE = 'tavrin-log';
const BATCHES = 'batches';
const MOST_CHARACTERS = 2_000_000;
/** How much may be written before old batches are dropped again. */
const SLACK = 200_000;
const WRITE_AFTER_MS = 300;

const done = <Value>(request: IDBRequest<Value>): Promise<Value> =>
  new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

let database: Promise<IDBDatabase> | undefined;

function openDatabase(): Promise<IDBDatabase> {
  const request = indexedDB.open(DATABASE, 1);
  request.onupgradeneeded = () => request.result.createObjectStore(BATCHES, {autoIncrement: true});
  return done(request);
}

async function batches(mode: IDBTransactionMode): Promise<IDBObjectStore> {
  database ??= openDatabase();
  return (await database).transaction(BATCHES, mode).objectStore(BATCHES);
}

let waiting: string[] = [];
let timer: ReturnType<typeof setTimeout> | undefined;
// An earlier visit may have left a full log.
let writtenSinceDrop = SLACK;

async function writeWaiting(): Promise<void> {
  clearTimeout(timer);
  timer = undefined;
  if (!waiting.length) return;
  const batch = waiting.join('');
  waiting = [];
  const store = await batches('readwrite');
  const written = done(store.add(batch));
  // Without it, a page that is closing would take the batch along.
  store.transaction.commit();
  await written;
  writtenSinceDrop += batch.length;
  if (writtenSinceDrop >= SLACK) await dropOldest();
}

async function dropOldest(): Promise<void> {
  writtenSinceDrop = 0;
  const store = await batches('readwrite');
  const [keys, texts] = await Promise.all([done(store.getAllKeys()), done<string[]>(store.getAll())]);
  let room = MOST_CHARACTERS;
  const lastDropped = texts.findLastIndex(text => (room -= text.length) < 0);
  if (lastDropped >= 0) await done(store.delete(IDBKeyRange.upperBound(keys[lastDropped])));
}

// A browser without a database (private windows of some) has no log file; the app goes on.
const writeIfPossible = () => void writeWaiting().catch(() => undefined);

function write(line: string): void {
  waiting.push(line);
  timer ??= setTimeout(writeIfPossible, WRITE_AFTER_MS);
}

// The last lines before a reload are often the ones that explain it.
window.addEventListener('pagehide', writeIfPossible);

export const nativeFileLog: FileLog = {
  ...levelsOver(write),
  async zipLogs() {
    const {zipAsDataUrl} = await import('./logArchive');
    await writeWaiting();
    const texts = await done<string[]>((await batches('readonly')).getAll());
    return zipAsDataUrl({'tavrin.log': texts.join('')});
  },
};
