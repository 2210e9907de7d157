// Turns any value into a log text without what must stay secret. The log leaves the phone with
// diagnostic reports, so everything that goes there passes through here. It never throws.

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

/** One-time credentials and keys, in the spellings in which they travel. */
const CREDENTIAL_FIELDS = [
  'authToken',
  'state',
  'pin',
  'clientSecret',
  'client_secret',
  'voucherCode',
  'rewardCode',
  'otp_value',
  'otp_token',
  'access_token',
  'refresh_token',
];

const PHOTO_FIELDS = new Set(['base64image']);
const MASK = '***';
const LONGEST_TEXT = 4000;
const DEEPEST_LEVEL = 12;

const secretNames = [...SENSITIVE_FIELDS, ...CREDENTIAL_FIELDS];
const secretSet = new Set(secretNames.map(name => name.toLowerCase()));
const anySecretName = secretNames.join('|');

// "name=value" in addresses, query strings and forms, also percent-encoded; "name":"value" in JSON inside a longer text.
const inQuery = new RegExp(`(^|[?&;\\s"'])(${anySecretName})(=|%3D)[^&\\s"'#;]*`, 'gi');
const inJson = new RegExp(
  `(\\\\*["'])(${anySecretName})(\\1\\s*:\\s*)(?:\\\\*"(?:[^"\\\\]|\\\\[^"])*\\\\*"|[^,}\\]\\s]+)`,
  'gi',
);

function maskText(text: string, level: number): string {
  const start = text.trimStart()[0];
  if (start === '{' || start === '[') {
    try {
      return JSON.stringify(maskValue(JSON.parse(text), level + 1, new Set()));
    } catch {
      // Not JSON after all: treated as any other text.
    }
  }
  const masked = text.replace(inJson, `$1$2$3"${MASK}"`).replace(inQuery, `$1$2$3${MASK}`);
  return masked.length > LONGEST_TEXT
    ? `${masked.slice(0, LONGEST_TEXT)}… (${text.length} characters)`
    : masked;
}

function maskValue(value: unknown, level: number, above: Set<object>): unknown {
  if (typeof value === 'string') return maskText(value, level);
  if (typeof value === 'bigint' || typeof value === 'symbol') return String(value);
  if (typeof value === 'function') return undefined;
  if (typeof value !== 'object' || value === null) return value;
  if (above.has(value) || level > DEEPEST_LEVEL) return '(left out)';

  const path = new Set(above).add(value);
  if (Array.isArray(value)) return value.map(item => maskValue(item, level + 1, path));
  if (value instanceof Date) return Number.isNaN(value.getTime()) ? 'Invalid Date' : value.toISOString();

  // An error's own texts aren't enumerable; its other fields (a request, a code) are.
  const errorTexts =
    value instanceof Error ? {error: value.name, message: value.message, stack: value.stack} : {};
  const fields = Object.entries({...errorTexts, ...value});
  return Object.fromEntries(
    fields.map(([name, field]) => {
      const known = name.toLowerCase();
      if (PHOTO_FIELDS.has(known)) return [name, '(photo left out)'];
      const isSecret = secretSet.has(known) && field !== null && field !== undefined && field !== '';
      return [name, isSecret ? MASK : maskValue(field, level + 1, path)];
    }),
  );
}

export function maskSensitive(value: unknown): string {
  try {
    const masked = maskValue(value, 0, new Set());
    return typeof masked === 'string' ? masked : (JSON.stringify(masked) ?? String(masked));
  } catch {
    return '(a value that could not be written)';
  }
}
