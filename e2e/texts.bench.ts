// What the texts cost: node --import tsx e2e/texts.bench.ts prints one line of JSON, measure -> value.
import {readdirSync, readFileSync} from 'node:fs';
import path from 'node:path';
import {setFlagsFromString} from 'node:v8';
import {runInNewContext} from 'node:vm';
import {gzipSync} from 'node:zlib';
import type {ResourceLanguage} from 'i18next';
import {createI18n} from '../src/i18n/createI18n';

// Node was started without this flag, and setting it now adds no `gc` to the context already
// running. A context made afterwards does have it, so the function is taken from a new one.
setFlagsFromString('--expose-gc');
const collectGarbage = runInNewContext('gc') as () => void;

const folder = path.join(import.meta.dirname, '../src/i18n/messages/en');
/**
 * Parsing and writing again drops the files' indentation, so the sizes below count the texts and
 * not their layout.
 */
const tables = readdirSync(folder).map(file => ({
  namespace: path.basename(file, '.json'),
  json: JSON.stringify(JSON.parse(readFileSync(path.join(folder, file), 'utf8'))),
}));

/** As the app starts: with English alone. */
function start() {
  // Parsed afresh in each call, so that the set-up time and the memory include the parsed tables.
  const en: ResourceLanguage = {};
  for (const {namespace, json} of tables) en[namespace] = JSON.parse(json);
  return createI18n({en});
}

function medianMs(runs: number, work: () => void) {
  const times = Array.from({length: runs}, () => {
    const begun = performance.now();
    work();
    return performance.now() - begun;
  });
  // For an even count this takes the upper of the two middle times: with 50 runs, index 25 of 0 to
  // 49.
  return times.sort((a, b) => a - b)[Math.floor(runs / 2)] ?? 0;
}

const json = tables.map(table => table.json).join('');
collectGarbage();
/**
 * The JSON strings are already on the heap here, so the difference shows what `start` adds. `i18n`
 * is still needed for the look-ups, which keeps it through the second collection.
 */
const heapBefore = process.memoryUsage().heapUsed;
const i18n = start();
collectGarbage();
const heapKb = (process.memoryUsage().heapUsed - heapBefore) / 1024;

const startMs = medianMs(50, start);

const lookUps = 10_000;
/**
 * Each run times 10,000 look-ups, as one alone is too short to measure. A median of 25 ms would
 * print as 2.5 µs each.
 */
const lookUpMs = medianMs(20, () => {
  for (let i = 0; i < lookUps; i++) i18n.t('Global-CTA-FilterCount', {ns: 'event-management', count: i});
});

console.log(
  JSON.stringify({
    'texts, English (KB)': Math.round(json.length / 1024),
    'texts, compressed (KB)': Math.round(gzipSync(json).length / 1024),
    'texts, set up (ms)': Number(startMs.toFixed(1)),
    'texts, memory (KB)': Math.round(heapKb),
    'one look-up with fallback and count (µs)': Number(((lookUpMs / lookUps) * 1000).toFixed(1)),
  }),
);
