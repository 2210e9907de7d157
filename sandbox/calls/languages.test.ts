/*
 * Checks what a phone set to Chinese gets back from the sandbox's calls. `startPhone` gives each
 * test a phone of its own at a fixed time, and the tests send calls through it and look at the
 * answers. `englishIn` walks through an answer and returns the texts that still hold English, once
 * the names and dates in `SAME` have been taken out. Two tests also go the other way: quiz answers
 * sent back in Chinese have to count as right, and the address of a web page has to carry the
 * language by itself.
 */
import {phoneOf} from '../phoneOf';
import {DAY_MS} from '../state/calendar';

/** Of somebody who reads Chinese. */
const startPhone = () => phoneOf('mei', {startsAt: '2026-12-22T16:00:00+08:00', language: 'zh'});

/** Names of people, places and products, and dates, are the same in every language. */
const SAME = [
  'Sunbird|Heron|Oriole|Kingfisher|Plover|Swallow|Tern|Lakeside|Toa|Jurong|Green|Swim|Slow|Night|Rudiv',
  'Zestcoins?|Credit|MVL|SimplyGo|[AP]M',
  // The tabs by which the app finds texts of its own.
  'This Week|Last Week',
  '(?:Mon|Tue|Wed|Thu|Fri|Sat|Sun) \\d+|\\d+ (?:Jan|Feb|Mar|Apr|May|Jun|Jul|Aug|Sep|Oct|Nov|Dec)',
];
/**
 * A name takes the capitalised words after it along, so "Toa Payoh" goes as a whole. Tags and
 * addresses are matched too, or the attributes inside a tag would count as English.
 */
const same = new RegExp(`(?:\\b(?:${SAME.join('|')})\\b(?: [A-Z]\\w+| lawn)*)|<[^>]*>|http\\S+`, 'g');
/** By these the app decides, or asks again. */
const isCode = (field: string) => /^(type|status)$|id$/i.test(field);

/**
 * Goes down through records and arrays alike. The indexes of an array count as field names, and
 * since "0" or "1" is no code, its items are all looked at.
 */
function englishIn(value: unknown): string[] {
  if (typeof value === 'object' && value !== null)
    return Object.entries(value).flatMap(([field, inner]) => (isCode(field) ? [] : englishIn(inner)));
  // English means two Latin words in a row, so a single word goes unnoticed. "Swim at Lakeside
  // Green" becomes "· at ·" and passes. The dot keeps the words on both sides of a removed piece
  // from reading as neighbours.
  return typeof value === 'string' && /[a-z]+,? [a-z]+/i.test(value.replace(same, '·')) ? [value] : [];
}

test('whoever reads Chinese finds no English on the main pages, now, a week and a month later', () => {
  const {world, call} = startPhone();
  // A set, as the same text may turn up on several pages and on all three days.
  const found = new Set<string>();
  // Hands the answer on after checking it, so that the ids in a list can lead to the pages behind
  // it.
  const read = (path: string, query?: Record<string, string>) => {
    const answer = call(`GET /${path}`, undefined, query);
    for (const text of englishIn(answer)) found.add(text);
    return answer;
  };
  const main = `dashboard quicklinks prompt special-challenges activity-summary recommendations/programmes
    recommendations catalogue partners surveys/interests wallet/active-rewards wallet/history
    wallet/mvl-credit-wallet wallet/mvl-credit-wallet/transactions zc-transactions scan/user-scan-history`;
  for (const days of [0, 8, 30]) {
    // Set anew rather than added to, so the days count from the start: 22 December, 30 December
    // and 21 January, across the turn of the year.
    world.ahead = days * DAY_MS;
    for (const path of main.split(/\s+/)) read(path);
    read('prompt', {template: 'arc'});
    for (const {items} of read('users/messages').sections)
      for (const {messageId} of items) read(`messages/${messageId}`);
    for (const {id: challengeId} of read('challenges'))
      for (const page of ['challenge-detail', 'challenge-progress']) read(page, {challengeId});
    read('challenge-progress/progress-history', {challengeId: 'step-season-7'});
    for (const {id: sessionId} of read('my-schedule').upcoming) read('event-session-detail', {sessionId});
    for (const id of ['ten-calm-days', 'strong-at-home', 'fresh-start']) read(`series/${id}`);
  }
  // Compared as a list, so that a failure shows the very texts that lack a wording.
  expect([...found]).toEqual([]);
});

test('a quiz is answered in the language that it was asked in', () => {
  const {call} = startPhone();
  const {taskOfTheDay: task} = call('GET /series/ten-calm-days/dashboard');
  // The task carries two ids: `sourceTaskId` names the quiz to fetch, while `id` names this
  // person's task, to which the response is sent.
  const {definition} = call(`GET /quizzes/${task.sourceTaskId}/live`);
  // Without this the test would also pass if the quiz came in English, and nothing would have to
  // be turned back.
  expect(englishIn(definition)).toEqual([]);
  const questions: {name: string; correctAnswer: unknown}[] = definition.pages[0].elements;
  // Sends each `correctAnswer` back just as it was received, in Chinese. It counts as right only
  // if `inEnglish` finds the English words for it before the answers are compared.
  const result = call(`PUT /series/user-tasks/${task.id}`, {
    sourceTaskId: task.sourceTaskId,
    taskType: 'QUIZ',
    sourceTaskUserResponse: Object.fromEntries(
      questions.map(({name, correctAnswer}) => [name, correctAnswer]),
    ),
  });
  expect(result.taskCompletionStatus).toBe('success');
});

test('a search without words finds all sessions of the day', () => {
  const {call} = startPhone();
  const {sessionGroups} = call('POST /explore-events', {query: '', date: '2026-12-23'});
  expect(sessionGroups).toHaveLength(1);
});

test('a web page speaks as the app that leads to it', () => {
  const {world, call} = startPhone();
  const address: string = call('GET /submit-feedback-form-url');
  // Turns the full address into a call: the API base goes, and what is left starts with "/pages/".
  // `inLanguageOf` has put "zh/" before the name of the page, since a browser that opens it
  // wouldn't say which language the app speaks.
  const [name, page] = [address.replace(world.apiBase, 'GET '), '我们有哪些可以改进的地方？'];
  expect(call(name)).toContain(page);
});
