// Validation half a second after the last change, for a text outside a form; the fields of a form have
// it from `useFields`. Each variant is one instance for the whole app: of two calls, the later one counts.
import {debounce} from '../core/debounce';
import {
  addressValidator,
  birthCertNoValidator,
  dependentYearOfBirthValidator,
  mobileNumberValidator,
  nricValidator,
  postalCodeValidator,
  unitNoValidator,
  userNameValidator,
  yearOfBirthValidator,
  type ValidationResult,
} from './validators';

const PAUSE_MS = 500;

type Report = (result: ValidationResult) => void;
const ofText = (validate: (text: string) => ValidationResult) =>
  debounce((text: string, report: Report) => report(validate(text)), PAUSE_MS);

export const debouncedValidateMobileNumber = ofText(text => mobileNumberValidator(text));
export const debouncedValidateNric = ofText(nricValidator);
export const debouncedValidateBirthCertNo = ofText(birthCertNoValidator);
export const debouncedValidateUserName = ofText(text => userNameValidator(text));
export const debouncedValidatePostalCode = ofText(text => postalCodeValidator(text));
export const debouncedValidateYearOfBirth = ofText(yearOfBirthValidator);
export const debouncedValidateDependentYearOfBirth = debounce(
  (text: string, maximumAge: number, report: Report) =>
    report(dependentYearOfBirthValidator(text, maximumAge)),
  PAUSE_MS,
);
export const debouncedValidateAddress = ofText(addressValidator);
export const debouncedValidateUnitNo = ofText(unitNoValidator);
