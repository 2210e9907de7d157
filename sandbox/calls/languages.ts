// The app says which language it speaks. What the back end itself words then comes in that one, as far as it
// stands in `wordings`; names of people, places, products and food stay, and so do dates, as in the app.
import type {Answer, SandboxRequest} from './http';
import {wordings} from './wordings';

type Translate = (text: string) => string | undefined;

/** "{steps} steps" finds every text of this form, and what stands for "{steps}" is put into its wording. */
function dictionary(pairs: [from: string, to: string][]): Translate {
  const whole = new Map(pairs);
  const forms = pairs
    .filter(([from]) => from.includes('{'))
    .map(([from, to]) => {
      const literally = from.replace(/[.*+?^$()|[\]\\]/g, '\\$&');
      return {form: new RegExp(`^${literally.replace(/{(\w+)}/g, '(?<$1>.+)')}$`), to};
    });
  const translate: Translate = text => {
    if (whole.has(text)) return whole.get(text);
    for (const {form, to} of forms) {
      const parts = form.exec(text)?.groups;
      if (parts) return to.replace(/{(\w+)}/g, (_, name: string) => translate(parts[name]!) ?? parts[name]!);
    }
    return undefined;
  };
  return translate;
}

const languages = new Map(
  ['zh', 'ms', 'ta'].map((language, place) => {
    const pairs = Object.entries(wordings).flatMap(([english, inOrder]): [string, string][] =>
      inOrder[place] === undefined ? [] : [[english, inOrder[place]]],
    );
    // A piece of a sentence may have no wording of its own: nothing leads back from there.
    const back = pairs.flatMap(([english, text]): [string, string][] => (text ? [[text, english]] : []));
    return [language, {language, translate: dictionary(pairs), toEnglish: dictionary(back)}];
  }),
);
const languageOf = ({headers}: SandboxRequest) =>
  languages.get(headers['accept-language']?.slice(0, 2) ?? '');

/** Line ends, tags and the points of a list. */
const BETWEEN = /(\s*(?:\\n|\n|<[^>]*>|•)\s*)/;

/** A text of several lines, or with tags, may also stand in the table piece by piece. */
const inWords = (text: string, translate: Translate): string =>
  translate(text) ??
  text
    .split(BETWEEN)
    .map(piece => translate(piece) ?? piece)
    .join('');

type Change = (text: string, field: string, record: object) => string;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

function withTexts(value: unknown, change: Change, field = '', record = {}): unknown {
  if (typeof value === 'string') return change(value, field, record);
  if (Array.isArray(value)) return value.map(item => withTexts(item, change, field, record));
  if (!isRecord(value)) return value;
  const fields = Object.entries(value);
  return Object.fromEntries(fields.map(([name, inner]) => [name, withTexts(inner, change, name, value)]));
}

/** Here a single word is for people too. Elsewhere it may be a code by which the app decides. */
const READ = new Set(
  `title header subtitle heading body text content message description name label value eventName programme
  reason shortText tagline dateRange validityText filterLabel ctaText dateLabel topTitle labelTrue labelFalse
  choices correctAnswer sourceTaskName creditSource`.split(/\s+/),
);

function isForPeople(text: string, field: string, record: object): boolean {
  // By an id the app asks again, and by the label of a page of cards it finds texts of its own.
  if (/id$/i.test(field) || (field === 'label' && 'title' in record && 'series' in record)) return false;
  // The status of something with a picture is its badge.
  return READ.has(field) || text.includes(' ') || (field === 'status' && 'imageUrl' in record);
}

/** Every answer goes through here. */
export function inLanguageOf(request: SandboxRequest, answer: Answer): Answer {
  const spoken = languageOf(request);
  // A script is no text to read.
  if (!spoken || (answer.contentType && !answer.contentType.startsWith('text/html'))) return answer;
  const {language, translate} = spoken;
  const body = withTexts(answer.body, (text, ...place) =>
    // Whoever opens a web page doesn't say which language the app speaks: its address does.
    /^http\S+$/.test(text)
      ? text.replace(/\/pages\/(?=[^/]+$)/, `/pages/${language}/`)
      : isForPeople(text, ...place)
        ? inWords(text, translate)
        : text,
  );
  return {...answer, body};
}

/** What was chosen from an answer, as in a quiz, comes back in the words of that answer. */
export function inEnglish(request: SandboxRequest): SandboxRequest {
  const spoken = languageOf(request);
  return spoken
    ? {...request, body: withTexts(request.body, text => spoken.toEnglish(text) ?? text)}
    : request;
}
