// The rules of the secondary information: what may be typed, when it may be sent, and what is sent.
import {userProfileUtils} from '../../account/userProfileUtils';
import {
  addressLineValidator,
  heightValidator,
  mobileAndPhoneNumberValidator,
  postalCodeValidator,
  unitNumberValidator,
  weightGoalValidator,
  weightValidator,
  type ValidationResult,
} from '../../account/validators';
import type {ApiErrorBody} from '../../api/errorCodes';
import type {UserProfile} from '../../api/userApi';

const addressFields = ['postalCode', 'addressLine', 'unitNumber'] as const;
const measures = ['weight', 'height', 'weightGoal'] as const;
const organisations = ['workplace', 'workplaceCluster', 'educationInstitute'] as const;

export type OrganisationField = (typeof organisations)[number];
export type FormField =
  'emergencyContactNumber' | (typeof addressFields)[number] | (typeof measures)[number] | OrganisationField;

/** Every field as it stands on the screen. */
export type FormTexts = Record<FormField, string>;

export interface FormState {
  saved: UserProfile;
  texts: FormTexts;
  /** Fields that have been changed or left: only these show what is wrong with them. */
  touched: Partial<Record<FormField, boolean>>;
  /** What the back end said of a field. */
  refusals: Partial<Record<FormField, string[]>>;
  /** Names that the searches have found. Any other text names no organisation. */
  known: Partial<Record<OrganisationField, string[]>>;
  /** Fields that were sent without an answer: nobody knows what is saved of them. */
  inDoubt: Partial<Record<FormField, boolean>>;
}

export const NOT_FROM_LIST = 'Please select a option from the list';

const MOST_KG = 999.9;
const MOST_CM = 300;

/** Undefined for a text without a usable number, and for 0. */
const measureOf = (text: string | number | undefined): number | undefined => Number(text) || undefined;

const textsOf = (user: UserProfile): FormTexts => ({
  emergencyContactNumber: user.emergencyContactNumber ?? '',
  postalCode: user.postalCode ?? '',
  addressLine: user.addressLine ?? '',
  unitNumber: user.unitNumber ?? '',
  weight: String(measureOf(user.weight) ?? ''),
  height: String(measureOf(user.height) ?? ''),
  weightGoal: String(measureOf(user.weightGoal) ?? ''),
  workplace: user.workplace ?? '',
  workplaceCluster: user.workplaceCluster ?? '',
  educationInstitute: user.educationInstitute ?? '',
});

export const formOf = (saved: UserProfile): FormState => ({
  saved,
  texts: textsOf(saved),
  touched: {},
  refusals: {},
  known: {},
  inDoubt: {},
});

/** Singpass keeps the address of verified users. */
export const hasAddressBlock = ({saved}: FormState): boolean => saved.isSingpassVerified !== true;

const validators: Record<Exclude<FormField, OrganisationField>, (text: string) => ValidationResult> = {
  emergencyContactNumber: text => mobileAndPhoneNumberValidator(text, true),
  postalCode: text => postalCodeValidator(text, true),
  addressLine: addressLineValidator,
  unitNumber: unitNumberValidator,
  weight: text => weightValidator(text, 1, MOST_KG),
  height: text => heightValidator(text, 1, MOST_CM),
  weightGoal: text => weightGoalValidator(text, 1, MOST_KG),
};

export const isOrganisation = (field: string): field is OrganisationField =>
  (organisations as readonly string[]).includes(field);

function check(field: FormField, {texts, saved, known}: FormState): ValidationResult {
  const text = texts[field];
  const savedText = textsOf(saved)[field];
  // A field that was empty may be empty again; the postal code is needed wherever it is asked for.
  if (text === savedText && field !== 'postalCode') return undefined;
  if (!isOrganisation(field)) return validators[field](text);
  return !text || known[field]?.includes(text) ? undefined : [NOT_FROM_LIST];
}

function changedFields({texts, saved, inDoubt}: FormState): FormField[] {
  const savedTexts = textsOf(saved);
  const differs = (field: FormField) =>
    (measures as readonly string[]).includes(field)
      ? measureOf(texts[field]) !== measureOf(savedTexts[field])
      : texts[field] !== savedTexts[field];
  return (Object.keys(texts) as FormField[]).filter(field => inDoubt[field] || differs(field));
}
const hasChanges = (form: FormState): boolean => changedFields(form).length > 0;

export function messagesOf(field: FormField, form: FormState): ValidationResult {
  if (form.refusals[field]) return form.refusals[field];
  // Whoever has changed something learns why it can't be sent.
  const isNeeded = field === 'postalCode' && hasAddressBlock(form) && hasChanges(form);
  return form.touched[field] || isNeeded ? check(field, form) : undefined;
}

const shownFields = (form: FormState): FormField[] =>
  (Object.keys(form.texts) as FormField[]).filter(
    field => hasAddressBlock(form) || !(addressFields as readonly string[]).includes(field),
  );

export const canUpdate = (form: FormState): boolean =>
  hasChanges(form) && shownFields(form).every(field => !messagesOf(field, form));

export function changeText(form: FormState, field: FormField, text: string): FormState {
  // The name of an organisation grows letter by letter: nothing new is said before the field is left.
  const isTold = !isOrganisation(field) || !!messagesOf(field, form);
  return {
    ...form,
    texts: {...form.texts, [field]: text},
    touched: {...form.touched, [field]: isTold},
    refusals: {...form.refusals, [field]: undefined},
  };
}

export const learnNames = (form: FormState, field: OrganisationField, names: string[]): FormState => ({
  ...form,
  known: {...form.known, [field]: [...(form.known[field] ?? []), ...names]},
});

export const leaveFields = (form: FormState, fields: FormField[] = shownFields(form)): FormState => ({
  ...form,
  touched: {...form.touched, ...Object.fromEntries(fields.map(field => [field, true]))},
});

export const doubtChanges = (form: FormState): FormState => ({
  ...form,
  inDoubt: Object.fromEntries(changedFields(form).map(field => [field, true])),
});

/** The same changes to what is saved by now: the user may have changed other fields on another phone. */
export const moveChangesTo = (saved: UserProfile, form: FormState): FormState => ({
  ...form,
  saved,
  texts: {
    ...textsOf(saved),
    ...Object.fromEntries(changedFields(form).map(field => [field, form.texts[field]])),
  },
});

/** Sorts a refusal's reasons to their fields. What belongs to no field on the screen is left over. */
export function takeRefusal(form: FormState, {invalidParams = []}: ApiErrorBody) {
  const fields = shownFields(form);
  const refusals: FormState['refusals'] = {};
  const others: string[] = [];
  for (const {name, reason} of invalidParams) {
    const field = fields.find(one => one === name);
    if (field) refusals[field] = [...(refusals[field] ?? []), reason];
    else others.push(reason);
  }
  return {form: {...form, refusals}, others};
}

export function bmiText({weight, height}: FormTexts): string {
  const bmi = userProfileUtils.calculateBMI(Number(weight), Number(height));
  return Number.isFinite(bmi) ? String(bmi) : '';
}

/** The body of the update. */
export function updateOf(form: FormState): Partial<UserProfile> {
  const {texts, saved} = form;
  const {emergencyContactNumber, weight, height, weightGoal, postalCode, addressLine, unitNumber} = texts;
  const isNewContact = emergencyContactNumber && emergencyContactNumber !== saved.emergencyContactNumber;
  return {
    weight: measureOf(weight),
    height: measureOf(height),
    weightGoal: measureOf(weightGoal),
    workplace: texts.workplace,
    workplaceCluster: texts.workplaceCluster,
    educationInstitute: texts.educationInstitute,
    ...(isNewContact && {emergencyContactNumber}),
    ...(hasAddressBlock(form) && {postalCode, addressLine, unitNumber}),
  };
}
