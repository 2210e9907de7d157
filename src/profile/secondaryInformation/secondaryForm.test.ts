/*
 * Checks the rules of the form without rendering anything. Each test builds a state with formOf,
 * passes it through functions that return a new state, and asks the result for its messages,
 * whether it can be sent and what would be sent. Since no step alters its input, a test can branch
 * several times from one state.
 */
import type {UserProfile} from '../../api/userApi';
import {
  bmiText,
  canUpdate,
  changeText,
  formOf,
  learnNames,
  leaveFields,
  messagesOf,
  NOT_FROM_LIST,
  takeRefusal,
  updateOf,
  type FormField,
} from './secondaryForm';

/**
 * Verified, so the address stays out of the rules unless a test overrides it.
 */
const user: UserProfile = {
  name: 'Amara',
  mobileNumber: '90000001',
  isSingpassVerified: true,
  emergencyContactNumber: '90000091',
  weight: 70,
  height: 175,
  workplace: 'Library',
};
const open = (changes: Partial<UserProfile> = {}) => formOf({...user, ...changes});
/**
 * Each change starts from the result of the one before, as keystrokes do.
 */
const typed = (form: ReturnType<typeof open>, ...texts: [FormField, string][]) =>
  texts.reduce((before, [field, text]) => changeText(before, field, text), form);

// An empty text is refused here because the saved profile has a value; a field saved as empty may
// stay so.
test.each<[FormField, string, string | undefined]>([
  ['emergencyContactNumber', '50000000', 'validation.MobileAndPhone'],
  ['emergencyContactNumber', '', 'validation.MobileAndPhone'],
  ['emergencyContactNumber', '61234567', undefined],
  ['weight', '', 'validation.Number'],
  ['weight', '070', 'validation.Number'],
  ['weight', '0.9', 'Enter greater than 1'],
  ['weight', '999.9', undefined],
  ['weight', '1000', 'Enter less than or equal to 999.9'],
  ['height', '300.1', 'Enter less than or equal to 300'],
  ['weightGoal', '70.25', undefined],
])('%s "%s" is answered with %s', (field, text, message) => {
  const form = changeText(open(), field, text);
  expect(messagesOf(field, form)).toEqual(message && [message]);
  expect(canUpdate(form)).toBe(!message);
});

test('what was empty may be empty again, and what says the same is no change', () => {
  const empty = open({emergencyContactNumber: undefined, weight: undefined});
  const emptied = typed(empty, ['emergencyContactNumber', '9'], ['emergencyContactNumber', '']);
  expect(messagesOf('emergencyContactNumber', emptied)).toBeUndefined();
  // The emptied weight is neither wrong nor a change; the height, 176 against 175, is what makes
  // the form worth sending.
  expect(canUpdate(typed(emptied, ['weight', '6'], ['weight', ''], ['height', '176']))).toBe(true);
  // Measures are compared as numbers: "70.0" and "70" are both 70.
  expect(canUpdate(typed(open(), ['weight', '70.0']))).toBe(false);
  expect(canUpdate(typed(open(), ['emergencyContactNumber', '90000091']))).toBe(false);
});

test('the address counts while it is shown', () => {
  expect(canUpdate(changeText(open(), 'weight', '71'))).toBe(true);
  const unverified = changeText(open({isSingpassVerified: false}), 'weight', '71');
  // Shown though the field was never touched: the changed weight is enough to ask for the postal
  // code.
  expect(messagesOf('postalCode', unverified)).toEqual(['Enter a valid postal code']);
  expect(canUpdate(unverified)).toBe(false);
  const complete = typed(unverified, ['postalCode', '560012'], ['addressLine', '12 Sunbird Walk']);
  expect(canUpdate(complete)).toBe(true);
  // The emergency contact is missing from the body because it has not changed.
  expect(updateOf(complete)).toEqual({
    weight: 71,
    height: 175,
    weightGoal: undefined,
    workplace: 'Library',
    workplaceCluster: '',
    educationInstitute: '',
    postalCode: '560012',
    addressLine: '12 Sunbird Walk',
    unitNumber: '',
  });
  expect(updateOf(changeText(open(), 'weight', '71'))).not.toHaveProperty('postalCode');
});

test('an organisation is one that a search has found, and its message waits for the field to be left', () => {
  const halfTyped = changeText(open(), 'workplace', 'Heron');
  expect(messagesOf('workplace', halfTyped)).toBeUndefined();
  const left = leaveFields(halfTyped, ['workplace']);
  expect(messagesOf('workplace', left)).toEqual([NOT_FROM_LIST]);
  // Once a message stands, it follows the typing instead of waiting for the field to be left
  // again.
  expect(messagesOf('workplace', changeText(left, 'workplace', 'Heron H'))).toEqual([NOT_FROM_LIST]);
  expect(messagesOf('workplace', changeText(left, 'workplace', ''))).toBeUndefined();
  const found = learnNames(left, 'workplace', ['Heron']);
  expect([messagesOf('workplace', found), canUpdate(found), updateOf(found).workplace]).toEqual([
    undefined,
    true,
    'Heron',
  ]);
  // Names are learned per field: "Heron" found as a workplace does not count as a cluster.
  expect(messagesOf('workplaceCluster', leaveFields(changeText(found, 'workplaceCluster', 'Heron')))).toEqual(
    [NOT_FROM_LIST],
  );
});

test('each reason of a refusal goes to its field until that is changed; the others are left over', () => {
  const changed = changeText(open(), 'weight', '71');
  const {form, others} = takeRefusal(changed, {
    invalidParams: [
      {name: 'weight', reason: 'Too light'},
      {name: 'postalCode', reason: 'Not shown'},
      {name: 'other', reason: 'Unknown'},
    ],
  });
  // The user is verified, so the postal code is not on the screen and its reason is left over
  // along with the unknown name.
  expect([messagesOf('weight', form), canUpdate(form), others]).toEqual([
    ['Too light'],
    false,
    ['Not shown', 'Unknown'],
  ]);
  expect(canUpdate(changeText(form, 'weight', '72'))).toBe(true);
});

test('the body-mass index follows what is typed', () => {
  // 70 / 1.75² is 22.857, given as "22.9"; 64 / 1.6² is exactly 25, without a decimal.
  expect(bmiText(open().texts)).toBe('22.9');
  expect(bmiText(typed(open(), ['weight', '64'], ['height', '160']).texts)).toBe('25');
  // An empty height counts as 0, which gives no finite index and so an empty text.
  expect(bmiText(typed(open(), ['height', '']).texts)).toBe('');
});
