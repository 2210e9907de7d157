/*
 * Checks the look-ups of `createI18n` in two settings. The first runs a table of cases against the
 * app's real English texts: namespaces, groups, plurals, references and number formats. The second
 * builds small tables for several languages, to see what changes with the language and what falls
 * back to English. Each look-up follows at once on the set-up, with no waiting in between, because
 * the tables are in memory.
 */
import {createI18n} from './createI18n';
import {en} from './messages/en';

/**
 * One instance serves all rows below: it holds English alone and no row changes its language.
 */
const i18n = createI18n({en});

// Each row is the case's name, the key or list of keys, the options and the expected text. The
// expected texts come from the real message files, so rewording one of these English rows means
// changing it here too.
test.each([
  ['common when no namespace is named', 'Global-CTA-TryAgain', {}, 'Try again'],
  ['common behind the named namespace', 'Global-CTA-TryAgain', {ns: 'tracker-management'}, 'Try again'],
  [
    'the first of several namespaces',
    'TransactionHistory-Heading-Completed',
    {ns: ['zc-transaction-history', 'wallet-management']},
    'Completed transactions',
  ],
  ['a namespace that is not declared', 'Workout-Label-Step', {ns: 'workout_management'}, 'Step'],
  ['a row in a group', 'LoginScreen.InputTitle.NRIC', {ns: 'user-management'}, 'NRIC or FIN'],
  [
    'the first known key of a list',
    ['no such key', 'validation.NRIC'],
    {ns: 'user-management'},
    'Enter a correct NRIC format',
  ],
  ['an empty text', 'Global-Label-AgreeTermsAndConditions3', {}, ''],
  [
    'a text that is no key, unchanged',
    'Error: 5 Mar 2023, 14:07. Try: again',
    {},
    'Error: 5 Mar 2023, 14:07. Try: again',
  ],
  ['the name of a group, unchanged', 'LoginScreen', {ns: 'user-management'}, 'LoginScreen'],
  ['the row itself for one', 'Global-CTA-FilterCount', {count: 1}, '(1) Filter'],
  ['the plural row for several', 'Global-CTA-FilterCount', {count: 3}, '(3) Filters'],
  ['the plural row for none', 'Global-Label-AgeYearsOld', {count: 0}, '0 years old'],
  [
    'a row without plural for any count',
    'MyRewards-Rewards-Heading-Active',
    {ns: 'wallet-management', count: 0},
    'Active (0)',
  ],
  ['a built text with references', '3 $t(MySchedule-Upcoming-Title)', {ns: 'event-management'}, '3 Upcoming'],
  [
    'a built text with a time',
    '$t(Home-DailyProgress-Label-Updated) $t(Home-DailyProgress-Label-Today), 9:05 AM',
    {ns: 'dashboard-management'},
    'Updated today, 9:05 AM',
  ],
  [
    'values without escaping',
    'PersonalInfo-Greeting-Title',
    {ns: 'user-management', name: "D'Souza <3 $t(Global-CTA-No)"},
    "Hi D'Souza <3 $t(Global-CTA-No)",
  ],
  [
    'a number in groups of three',
    'ActivityChallenge-Card-STEPS-Title-DAILY',
    {ns: 'activity-challenge-dashboard', milestoneValue: 10000},
    'Achieve 10,000 Steps today',
  ],
])('finds %s', (_, key, options, text) => {
  expect(i18n.t(key, options)).toBe(text);
});

describe('with several languages', () => {
  // `retry` stands in English alone, so that a look-up in another language has to fall back for
  // it.
  const common = {
    stamp: '{{count}} stamp',
    stamp_plural: '{{count}} stamps',
    close: 'Close',
    retry: 'Try again',
  };
  // Builds a fresh instance for each call, so no language leaks from one test to the next. The
  // Chinese plural row is a trap: its text would show up if a count ever chose it.
  const speaking = (language: string) => {
    const instance = createI18n({
      en: {common, 'meal-log': {close: 'Close the log'}},
      zh: {common: {stamp: '{{count}} 个印章', stamp_plural: 'never by count', close: '关闭'}},
      ta: {common: {stamp: '{{count}} முத்திரை', stamp_plural: '{{count}} முத்திரைகள்'}},
    });
    // Not awaited on purpose: the tests ask for texts right afterwards and so prove that the
    // change takes hold at once.
    void instance.changeLanguage(language);
    return instance;
  };

  test('shows English until a language is applied, then that language at once', () => {
    expect(speaking('zh').t('close')).toBe('关闭');
    expect(speaking('zh').language).toBe('zh');
    // Having Chinese tables is not enough: without `changeLanguage` the text stays English.
    expect(createI18n({en: {common}, zh: {common: {close: '关闭'}}}).t('close')).toBe('Close');
  });

  // Chinese uses the bare row for every count, Tamil the "_plural" row for all but 1. Malay has no
  // table here, so the English rows answer by the English rule: 0 and 2 give "stamps", 1 gives
  // "stamp".
  test.each([
    ['zh', [0, 1, 2], ['0 个印章', '1 个印章', '2 个印章']],
    ['ta', [0, 1, 2], ['0 முத்திரைகள்', '1 முத்திரை', '2 முத்திரைகள்']],
    ['ms', [0, 1, 2], ['0 stamps', '1 stamp', '2 stamps']],
  ])('%s forms its plurals', (language, counts, texts) => {
    const {t} = speaking(language);
    expect(counts.map(count => t('stamp', {count}))).toEqual(texts);
  });

  // The namespace counts for more than the language: `close` in "meal-log" exists in English only,
  // yet it wins over the Chinese `close` of "common".
  test('falls back to English, in the named namespace before "common"', () => {
    const {t} = speaking('zh');
    expect(t('retry')).toBe('Try again');
    expect(t('close', {ns: 'meal-log'})).toBe('Close the log');
    expect(t('close', {lng: 'en'})).toBe('Close');
    expect(speaking('fr').t('close')).toBe('Close');
  });
});
