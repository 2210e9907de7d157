// Turns any value into a log text without what must stay secret. The log leaves the phone with
// diagnostic reports, so everything that goes there passes through here. It never throws, and the
// length of the text and the time it takes are bounded, whatever the value.

/** Personal data, by the names in which it travels. */
export const SENSITIVE_FIELDS = [
  'nric',
  'mobileNumber',
  'emergencyContactNumber',
  'yearOfBirth',
  'age',
  'email',
  'name',
  'gender',
  'postalCode',
  'ethnicity',
  'maritalStatus',
  'citizenship',
  'employmentStatus',
  'leisureTimeActivity',
  'phoneOS',
  'dateOfBirth',
  'dateOfDeath',
  'height',
  'weight',
  'numChildren',
  'firstName',
  'lastName',
  'middleName',
  'otpToken',
  'otpInput',
  'uinfin',
  'mobile',
  'postal',
  'identifier',
  'contactNumber',
  'inquiryName',
  'inquiryEmail',
  'inquiryContactNumber',
  'canId',
] as const;

/**
 * All others: add new ones here. A star stands for any beginning, so that "*email" also masks "next_of_kin_email" and
 * what nobody has thought of yet.
 */
const MORE_SENSITIVE_FIELDS = [
  // Who somebody is, and where.
  '*nric',
  '*uinfin',
  '*dateOfBirth',
  'userName',
  'userAge',
  '*email',
  '*mobile',
  '*mobileNumber',
  '*phoneNumber',
  '*contactNumber',
  '*address',
  'addressLine',
  '*postal',
  '*postalCode',
  '*unitNo',
  'unitNumber',
  'userGRC',
  '*latitude',
  '*longitude',
  '*geoLocation',
  'workplace',
  'workplaceCluster',
  'base64Image',

  // How somebody lives.
  'weightGoal',
  'isUserFit',
  'GAQStatus',
  'isUserGaqValid',
  'userHasInvalidGaq',
  '*declaration',
  'sleep',
  'sleepDuration',
  '*sleepSession',
  '*sleepSessions',
  'mealLog',

  // What opens or pays for something.
  'state',
  'pin',
  'qr',
  'otp_value',
  'authorization',
  '*password',
  '*passcode',
  '*secret',
  '*token',
  'loginUrl',
  'ktlUserId',
  'fitbitUserId',
  'garminUserId',
  'polarUserId',
  'huaweiUserId',
  'partnerUserId',
  '*memberId',
  '*canId',
  '*cardId',
  '*cardNumber',
  // Of a transit card.
  'serialNumber',
  '*entryCode',
  '*voucherCode',
  '*rewardCode',
];

const MASK = '***';
const LEFT_OUT = '(left out)';
const LONGEST_MESSAGE = 16_000;
const LONGEST_TEXT = 4_000;
const LONGEST_PAGE = 200;
const MOST_ITEMS = 100;
const MOST_VALUES = 3_000;
const DEEPEST_LEVEL = 12;
const MOST_ENCODINGS = 3;

const fields = [...SENSITIVE_FIELDS, ...MORE_SENSITIVE_FIELDS].map(name => name.replace(/[A-Z]/g, '_?$&'));
const endings = fields.filter(name => name.startsWith('*')).map(name => name.slice(1));
const wholeNames = fields.filter(name => !name.startsWith('*'));
const anySecretName = [...wholeNames, `\\w*(?:${endings.join('|')})`].join('|');
const secretName = new RegExp(`^(?:${anySecretName})$`, 'i');
/** The same few hundred names come all day, and each takes the pattern longer than the rest of its field. */
const knownNames = new Map<string, boolean>();
const MOST_KNOWN_NAMES = 2_000;

function isSecretName(name: string): boolean {
  const known = knownNames.get(name) ?? secretName.test(name);
  if (knownNames.size < MOST_KNOWN_NAMES) knownNames.set(name, known);
  return known;
}

// An unfinished text, record or list is masked to the end: logged texts may be cut anywhere.
const namedInJson = new RegExp(
  `"(${anySecretName})"\\s*:\\s*(?:"(?:[^"\\\\]|\\\\[\\s\\S])*"?|[{[][\\s\\S]*|[^\\s,}\\]]+)`,
  'gi',
);
// In an address "code" is what a login service hands over; in a record it is mostly an error's code.
const namedInAddress = new RegExp(`(^|\\W)(${anySecretName}|code)=[^&\\s"<>]*`, 'gi');
/** What follows one of these in a path opens something by itself, or says where somebody is. */
const codeInPath =
  /((?:^|[/"])(?:vouchers?|codes?|entry-?codes?|passcodes?|tokens?|qr|locations?)\/)[^/?#\s"<>]+/gi;
/**
 * What these calls send and bring says how somebody lives, in fields with names that say nothing: their health, sleep
 * and meals, where they work, whom they compete with, what they write in their own words. Steps stay readable: most
 * reports are about missing ones.
 */
const personalCalls =
  /health-declaration|sleep-|heart-rates|activity-dashboard|\bfood\b|organizations\/|challenge-progress|surveys\//;
/** The sync's own lines on the night and the age that it has found. */
const personalSentence = /\b((?:sleep-sessions|age) from [\w ]+: )[\s\S]+/g;
const identityNumber = /\b[STFGM]\d{7}[A-Z]\b/gi;
/** A place to some ten metres, an address for e-mail, a mobile number, the number of a card. */
const personalValues =
  /\b\d{1,3}\.\d{4,}\b|[\w.+-]+@[\w-]+\.[\w.-]+|(?<![\w.-])(?:\+?65[ -]?)?[89]\d{3}[ -]?\d{4}(?![\w.-])|(?<![\w-])\d{15,20}(?![\w-])/g;
const token = /\bBearer\s+[^\s"]+|\beyJ[\w-]+\.[\w.-]+/g;
// Pictures and documents travel as one unbroken run of characters.
const encodedFile = /[\w+/=-]{200,}/g;
const webPage = /^\s*<(?:!doctype|html|\?xml)/i;

const maskNamed = (text: string): string =>
  text
    .replace(personalSentence, `$1${MASK}`)
    .replace(namedInJson, `"$1":"${MASK}"`)
    .replace(namedInAddress, `$1$2=${MASK}`)
    .replace(codeInPath, `$1${MASK}`)
    .replace(token, MASK)
    .replace(identityNumber, MASK)
    .replace(personalValues, MASK);

function decoded(characters: string): string {
  try {
    return decodeURIComponent(characters);
  } catch {
    return characters;
  }
}

const withoutOneEncoding = (text: string): string =>
  text.replace(/\\+"/g, '"').replace(/(?:%[0-9a-f]{2})+/gi, decoded);

const shorten = (text: string, longest: number): string =>
  text.length > longest ? `${text.slice(0, longest)}… (${text.length} characters)` : text;

function maskText(text: string): string {
  if (webPage.test(text)) return shorten(text, LONGEST_PAGE);
  // An address may carry another one, or a record, as its parameter: masked, then unwrapped and masked again.
  let masked = maskNamed(text.slice(0, 2 * LONGEST_TEXT).replace(encodedFile, LEFT_OUT));
  for (let encoding = 0; encoding < MOST_ENCODINGS; encoding++) {
    const plain = withoutOneEncoding(masked);
    if (plain === masked) break;
    masked = maskNamed(plain);
  }
  return shorten(masked, LONGEST_TEXT);
}

function parsedRecord(text: string): object | null {
  if (!/^\s*[{[]/.test(text)) return null;
  try {
    return JSON.parse(text) as object;
  } catch {
    return null;
  }
}

/** An error's own texts aren't enumerable; its other fields (a status, a code) are. */
const textsOfError = ({name, message, stack, cause}: Error) => ({error: name, message, stack, cause});

function readField(record: object, name: string): unknown {
  try {
    return (record as Record<string, unknown>)[name];
  } catch {
    return '(could not be read)';
  }
}

class Masker {
  private values = 0;
  private readonly above = new Set<object>();

  mask(value: unknown): unknown {
    if (typeof value === 'string') {
      const record = parsedRecord(value);
      return record ? JSON.stringify(this.mask(record)) : maskText(value);
    }
    if (typeof value === 'number') return maskNamed(String(value)) === MASK ? MASK : value;
    if (typeof value === 'bigint' || typeof value === 'symbol') return String(value);
    if (typeof value === 'function') return undefined;
    if (typeof value !== 'object' || value === null) return value;

    const isTooMuch = this.above.size >= DEEPEST_LEVEL || ++this.values > MOST_VALUES;
    if (isTooMuch || this.above.has(value) || ArrayBuffer.isView(value)) return LEFT_OUT;
    this.above.add(value);
    try {
      return this.maskInside(value);
    } finally {
      this.above.delete(value);
    }
  }

  private maskInside(value: object): unknown {
    if (value instanceof Map) return this.maskRecord(Object.fromEntries(value));
    if (value instanceof Set) return this.maskList([...value]);
    if (Array.isArray(value)) return this.maskList(value);
    if (value instanceof Error) return this.maskRecord({...textsOfError(value), ...value});
    // Dates and addresses are records without fields, which write themselves.
    if ('toJSON' in value && typeof value.toJSON === 'function') return this.mask(value.toJSON());
    return this.maskRecord(value);
  }

  private maskList(list: unknown[]): unknown[] {
    const items = list.slice(0, MOST_ITEMS).map(item => this.mask(item));
    return list.length > MOST_ITEMS ? [...items, `… (${list.length} items)`] : items;
  }

  private maskRecord(record: object): object {
    const isLoginAnswer = 'code' in record && 'state' in record;
    const isPersonalCall = 'url' in record && personalCalls.test(String(readField(record, 'url')));
    const masked = Object.keys(record).map(name => {
      const field = readField(record, name);
      const isEmpty = field === null || field === undefined || field === '';
      const isSecret =
        isSecretName(name) ||
        (isLoginAnswer && name === 'code') ||
        (isPersonalCall && ['params', 'payload', 'data', 'response'].includes(name));
      return [name, isSecret && !isEmpty ? MASK : this.mask(field)];
    });
    return Object.fromEntries(masked);
  }
}

export function maskSensitive(value: unknown): string {
  try {
    const masked = new Masker().mask(value);
    return shorten(typeof masked === 'string' ? masked : String(JSON.stringify(masked)), LONGEST_MESSAGE);
  } catch {
    return '(a value that could not be written)';
  }
}
