import {readFileSync} from 'node:fs';
import path from 'node:path';
import {AllResources} from './resources';
import type {Namespace} from './textKeys';

type Table = {[key: string]: string | Table};

const rowsOf = (table: Table, prefix = ''): [key: string, text: string][] =>
  Object.entries(table).flatMap(([key, value]) =>
    typeof value === 'string'
      ? [[prefix + key, value] as [string, string]]
      : rowsOf(value, `${prefix}${key}.`),
  );

/** What the caller fills in: placeholders with their format, and the token of the firmware version. */
const tokensOf = (text: string) => (text.match(/{{.*?}}|#versionNumber/g) ?? []).sort().join(' ');

function faultsOf(table: Table, english: Table) {
  const rows = new Map(rowsOf(table));
  const englishRows = new Map(rowsOf(english));
  const unknown = [...rows.keys()].filter(key => !englishRows.has(key)).map(key => `${key}: not in English`);
  const different = [...englishRows].flatMap(([key, text]) => {
    const translation = rows.get(key);
    if (translation === undefined) return [`${key}: missing`];
    return tokensOf(translation) === tokensOf(text)
      ? []
      : [`${key}: needs ${tokensOf(text) || 'no placeholder'}`];
  });
  return [...unknown, ...different];
}

// Raise a number when you add texts. A lower count means that rows went missing, as in a careless merge.
const englishRows: Record<Namespace, number> = {
  common: 273,
  'challenge-management': 76,
  'dashboard-management': 182,
  'event-management': 186,
  'user-management': 299,
  'tracker-management': 160,
  'zc-transaction-history': 25,
  'wallet-management': 183,
  'meal-log': 65,
  'recommendation-management': 8,
  'activity-history': 53,
  'scan-qr-data-management': 27,
  'partner-management': 15,
  'survey-management': 8,
  'series-management': 52,
  workout_management: 39,
  'activity-challenge-dashboard': 81,
  'game-of-chance-management': 6,
};

test('English has lost no row', () => {
  const counts = Object.entries(AllResources.en).map(([name, table]) => [name, rowsOf(table).length]);
  expect(Object.fromEntries(counts)).toEqual(englishRows);
});

test('no key stands twice in a file, where the second would silently replace the first', () => {
  for (const [name, table] of Object.entries(AllResources.en)) {
    const file = readFileSync(path.join(__dirname, 'messages/en', `${name}.json`), 'utf8');
    expect([name, file.match(/^ +".+": "/gm)?.length]).toEqual([name, rowsOf(table).length]);
  }
});

test('the check of a translated table names every fault', () => {
  const english = {greeting: 'Hi {{name}}', group: {firmware: 'New (#versionNumber)'}, bye: 'Bye'};
  expect(
    faultsOf({greeting: '{{name}}，您好', group: {firmware: '(#versionNumber)'}, bye: ''}, english),
  ).toEqual([]);
  expect(faultsOf({greeting: 'Hai {{nama}}', group: {firmware: 'Baharu'}, bey: 'Bai'}, english)).toEqual([
    'bey: not in English',
    'greeting: needs {{name}}',
    'group.firmware: needs #versionNumber',
    'bye: missing',
  ]);
});

// A table without any row is still to be translated and shows English.
test.each(['zh', 'ms', 'ta'] as const)('%s has the keys and placeholders of English', language => {
  const tables: Record<string, Table> = AllResources[language];
  const started = Object.entries(tables).filter(([, table]) => Object.keys(table).length > 0);
  const faults = started.flatMap(([name, table]) =>
    faultsOf(table, AllResources.en[name as Namespace]).map(fault => `${name}/${fault}`),
  );
  expect(faults).toEqual([]);
});
