// Validation while the user types: half a second after the last change. Each variant is one instance
// for the whole app, so two fields that share one leave only the later call.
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

function debounced<Args extends unknown[]>(run: (...args: Args) => void) {
  let pending: Args | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const flush = () => {
    clearTimeout(timer);
    const args = pending;
    pending = undefined;
    if (args) run(...args);
  };
  const start = (...args: Args): void => {
    pending = args;
    clearTimeout(timer);
    timer = setTimeout(flush, PAUSE_MS);
  };
  /** Runs a pending validation at once. */
  return Object.assign(start, {flush});
}

type Report = (result: ValidationResult) => void;
const ofText = (validate: (text: string) => ValidationResult) =>
  debounced((text: string, report: Report) => report(validate(text)));

export const debouncedValidateMobileNumber = ofText(text => mobileNumberValidator(text));
export const debouncedValidateNric = ofText(nricValidator);
export const debouncedValidateBirthCertNo = ofText(birthCertNoValidator);
export const debouncedValidateUserName = ofText(text => userNameValidator(text));
export const debouncedValidatePostalCode = ofText(text => postalCodeValidator(text));
export const debouncedValidateYearOfBirth = ofText(yearOfBirthValidator);
export const debouncedValidateDependentYearOfBirth = debounced(
  (text: string, maximumAge: number, report: Report) =>
    report(dependentYearOfBirthValidator(text, maximumAge)),
);
export const debouncedValidateAddress = ofText(addressValidator);
export const debouncedValidateUnitNo = ofText(unitNoValidator);
