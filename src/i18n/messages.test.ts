/*
 * Compares every translated table with its English counterpart, row by row, and fails with a list
 * of the faults found. Nested groups are first flattened to dotted paths, then keys and
 * placeholders are compared. The message files are also read as raw text, because a repeated key
 * is no longer visible once the JSON is parsed.
 */
import {readFileSync} from 'node:fs';
import path from 'node:path';
import {en} from './messages/en';
import {ms} from './messages/ms';
import {ta} from './messages/ta';
import {zh} from './messages/zh';

type Table = {[key: string]: string | Table};

/**
 * Flattens groups by calling itself with a longer prefix: `{group: {firmware: 'New'}}` becomes one
 * row, "group.firmware" with "New".
 */
const rowsOf = (table: Table, prefix = ''): [key: string, text: string][] =>
  Object.entries(table).flatMap(([key, value]) =>
    typeof value === 'string'
      ? [[prefix + key, value] as [string, string]]
      : rowsOf(value, `${prefix}${key}.`),
  );

/** What callers fill in or look for: placeholders with their format, the firmware version, references, marks. */
const tokensOf = (text: string) =>
  (text.match(/{{.*?}}|#versionNumber|\$t\(.*?\)|<.*?>/g) ?? []).sort().join(' ');

/**
 * Lists keys unknown to English first, then gaps and differing placeholders in English order. An
 * empty translation counts as present, and the order of placeholders within a text is free.
 */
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

test('the check of a translated table names every fault', () => {
  const english = {greeting: 'Hi {{name}}', group: {firmware: 'New (#versionNumber)'}, bye: 'Bye'};
  expect(
    faultsOf({greeting: '{{name}}，您好', group: {firmware: '(#versionNumber)'}, bye: ''}, english),
  ).toEqual([]);
  // "bey" for "bye" yields two faults, one for the unknown key and one for the missing one.
  expect(faultsOf({greeting: 'Hai {{nama}}', group: {firmware: 'Baharu'}, bey: 'Bai'}, english)).toEqual([
    'bey: not in English',
    'greeting: needs {{name}}',
    'group.firmware: needs #versionNumber',
    'bye: missing',
  ]);
});

/**
 * English is compared with itself, which finds nothing, but its files still get the check for
 * repeated keys.
 */
const languages: Record<string, Record<string, Table>> = {en, zh, ms, ta};

test.each(Object.keys(languages))('%s has the keys and placeholders of English, each key once', language => {
  // Walks the namespaces that the language has, so one that is left out altogether is no fault.
  // One that English lacks would throw.
  const faults = Object.entries(languages[language]!).flatMap(([name, table]) => {
    // Counts lines that begin with spaces, a key and a text, so the files need one row per line.
    // Heads of groups don't match.
    const file = readFileSync(path.join(__dirname, 'messages', language, `${name}.json`), 'utf8');
    // Of two rows with one key, as a merge can leave them, the second would silently win.
    const isTwice = file.match(/^ +".+": "/gm)?.length !== rowsOf(table).length;
    return [...faultsOf(table, languages.en![name]!), ...(isTwice ? ['a key stands twice'] : [])].map(
      fault => `${name}/${fault}`,
    );
  });
  expect(faults).toEqual([]);
});
