// The rules of the account and profile forms. A valid value gives nothing, any other a list of
// messages: translation keys of the user-management texts, or fixed English texts.
import {AppConfig} from '../core/appConfig';
import {phoneYear} from '../core/dates';

export type ValidationResult = string[] | undefined;

const when = (isWrong: boolean, message: string): ValidationResult => (isWrong ? [message] : undefined);

interface PatternRule {
  pattern: RegExp;
  message: string;
}
/** The optional form takes an empty text; a missing value passes either form. */
const byPattern =
  ({pattern, message}: PatternRule, requiredPattern = pattern) =>
  (text: string | undefined | null, isRequired = false): ValidationResult => {
    // An empty text stops here unless it is required; then it goes on to the pattern, and one such
    // as the mobile number's refuses it.
    if (text === undefined || text === null || (text === '' && !isRequired)) return undefined;
    return when(!(isRequired ? requiredPattern : pattern).test(text), message);
  };

const IDENTITY_NUMBER = /^[stgfm]\d{7}[a-z]$/i;

const identity = (message: string) => {
  const validate = byPattern({pattern: IDENTITY_NUMBER, message});
  // Passes on the text alone, so these rules have no required form and an empty number is valid.
  return (text: string | undefined) => validate(text);
};
export const nricValidator = identity('validation.NRIC');
export const birthCertNoValidator = identity('Enter valid birth cert no. or FIN');

export const mobileNumberValidator = byPattern({pattern: /^[89]\d{7}$/, message: 'validation.Mobile'});
export const mobileAndPhoneNumberValidator = byPattern({
  pattern: /^[689]\d{7}$/,
  message: 'validation.MobileAndPhone',
});
export const postalCodeValidator = byPattern({pattern: /^\d{6}$/, message: 'Enter a valid postal code'});

/**
 * The first pattern takes 2 to 60 letters and spaces (1 + 58 + 1), the required one sets no upper
 * limit. Neither lets a name begin or end with a space.
 */
export const userNameValidator = byPattern(
  {pattern: /^[a-z][a-z ]{0,58}[a-z]$/i, message: 'Enter a valid name'},
  /^[a-z][a-z ]*[a-z]$/i,
);

// Runs of word characters parted by single dots or hyphens. Each character can match in one way only,
// so that a long text that fits nowhere is refused at once.
const RUNS = '\\w+(?:[.-]\\w+)*';
const E_MAIL = new RegExp(`^${RUNS}@(${RUNS})$`);
/**
 * The last part has two or three characters: `x.co.sg` passes, `x.info` does not.
 */
const DOMAIN_END = /\.\w{2,3}$/;

/**
 * The group in `E_MAIL` holds the domain. No match gives an empty one, which the ending refuses
 * too.
 */
const isEmail = (text: string) => DOMAIN_END.test(E_MAIL.exec(text)?.[1] ?? '');

export function emailValidator(text: string | undefined | null, isRequired = false): ValidationResult {
  if (text === undefined || text === null || (text === '' && !isRequired)) return undefined;
  return when(!isEmail(text), 'validation.Email');
}

const singleLine = (message: string) => {
  // The dot matches no line break, so this refuses nothing but texts of several lines.
  const validate = byPattern({pattern: /^.*$/, message});
  return (text: string | undefined) => validate(text);
};
export const addressLineValidator = singleLine('Enter a address');
export const unitNumberValidator = singleLine('Enter a valid unit number');

export const addressValidator = (text: string) =>
  when(text.length >= 255, 'Should be less than 255 characters');
export const unitNoValidator = (text: string) =>
  when(text.length >= 250, 'Should be less than 250 characters');

const YEAR = /^[1-9]\d{3}$/;
const WRONG_YEAR = 'Enter a valid year of birth';
const OLDEST = 100;

/**
 * The difference of the years alone, whether or not this year's birthday has passed. In 2024,
 * `2000` gives 24.
 */
const ageIn = (year: string) => phoneYear() - Number(year);

export function yearOfBirthValidator(text: string): ValidationResult {
  if (text === '') return undefined;
  const youngest = AppConfig.revisedMinimumAgeToggle === 'true' ? 15 : 7;
  const age = ageIn(text);
  // Both ends are allowed: with the lower limit of 7, ages 7 to 100 pass.
  return when(!YEAR.test(text) || age < youngest || age > OLDEST, WRONG_YEAR);
}

export function dependentYearOfBirthValidator(text: string, maximumAge: number): ValidationResult {
  if (text === '') return undefined;
  if (!YEAR.test(text)) return [WRONG_YEAR];
  const age = ageIn(text);
  // With a maximum of 18, ages 1 to 17 pass; a child born this year gets the same message as one
  // too old.
  return when(age < 1 || age >= maximumAge, `You can only add children under ${maximumAge} years old`);
}

const NUMBER = /^-?(0|[1-9]\d*)(\.\d+)?$/;

/** Both bounds are included. */
function measureValidator(text: string | undefined, lowest: number, highest: number): ValidationResult {
  if (text === undefined) return undefined;
  // An empty text is refused here, unlike in the optional rules above, as the pattern wants a
  // digit. `07` and `.5` fail too, while `-0.5` goes on to the bounds.
  if (!NUMBER.test(text)) return ['validation.Number'];
  if (Number(text) < lowest) return [`Enter greater than ${lowest}`];
  return when(Number(text) > highest, `Enter less than or equal to ${highest}`);
}
/**
 * One rule under three names; the caller supplies the bounds.
 */
export const weightValidator = measureValidator;
export const weightGoalValidator = measureValidator;
export const heightValidator = measureValidator;
