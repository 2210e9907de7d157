/*
 * Pins down the account rules by example: accepted and refused texts, bounds, the time that long
 * input takes, the pause before a delayed check reports, and two sums over profile data. Ages are
 * turned into years by the same phone clock as the rules use, so the cases hold from year to year.
 */
import {phoneYear} from '../core/dates';
import {debouncedValidateMobileNumber, debouncedValidateNric} from './debouncedValidators';
import {userProfileUtils} from './userProfileUtils';
import * as validators from './validators';

// Puts the real clock back even after a failed test, since one test below swaps it.
afterEach(() => jest.useRealTimers());

const year = (age: number) => String(phoneYear() - age);

// Each row has a name, texts that pass and texts that fail, many of them just either side of a
// bound. Ages 7 and 100 pass while 6 and 101 fail, as long as the app is not set to the higher
// minimum age.
test.each([
  ['nricValidator', ['', 's1234567d', 'M1234567K'], ['S123456D', 'A1234567D', 'S1234567']],
  ['mobileNumberValidator', ['', '91234567'], ['71234567', '9123456']],
  ['mobileAndPhoneNumberValidator', ['61234567'], ['51234567']],
  ['userNameValidator', ['Jo', 'Ann Lee', 'a'.repeat(60)], ['J', "O'Hara", 'a'.repeat(61)]],
  [
    'emailValidator',
    ['', 'a.b-c@x.com', 'A_1@x.co.sg'],
    ['a..b@x.com', 'a+b@x.com', 'a@x.info', 'a@x', '-a@x.com'],
  ],
  ['addressLineValidator', ['', '12 Walk, #08'], ['two\nlines']],
  ['addressValidator', ['a'.repeat(254)], ['a'.repeat(255)]],
  ['unitNoValidator', ['a'.repeat(249)], ['a'.repeat(250)]],
  ['yearOfBirthValidator', ['', year(7), year(100)], ['0990', '199', year(6), year(101)]],
] as const)('%s', (name, good, bad) => {
  const validate = validators[name] as (text: string) => validators.ValidationResult;
  expect(good.filter(text => validate(text))).toEqual([]);
  expect(bad.filter(text => !validate(text))).toEqual([]);
});

test('required forms refuse the empty text, never a missing value', () => {
  expect(validators.mobileNumberValidator('', true)).toEqual(['validation.Mobile']);
  expect(validators.emailValidator('', true)).toEqual(['validation.Email']);
  expect(validators.mobileNumberValidator(undefined, true)).toBeUndefined();
});

// In the first two rows the closing `!` makes the match fail at the very end, where a careless
// pattern would try every split again.
test.each<[string, (length: number) => validators.ValidationResult]>([
  ['name', length => validators.userNameValidator(`${'a'.repeat(length)}!`, true)],
  ['e-mail', length => validators.emailValidator(`${'a'.repeat(length)}!`)],
  ['e-mail of dots', length => validators.emailValidator(`${'a.'.repeat(length)}@${'b.'.repeat(length)}`)],
])('a hostile %s is refused at once, however long it is', (_, refuse) => {
  // What grows with the square of the length takes minutes here, what grows with the length milliseconds. Only this
  // program's own time counts: a busy machine adds none.
  const before = process.cpuUsage();
  expect(refuse(500_000)).toBeDefined();
  // CPU time is counted in microseconds, so the limit is five seconds.
  expect(process.cpuUsage(before).user).toBeLessThan(5_000_000);
});

test('measures and ages name the bound that was passed', () => {
  expect(validators.heightValidator('300', 1, 300)).toBeUndefined();
  expect(validators.heightValidator('300.5', 1, 300)).toEqual(['Enter less than or equal to 300']);
  expect(validators.heightValidator('0', 1, 300)).toEqual(['Enter greater than 1']);
  expect(validators.heightValidator('07', 1, 300)).toEqual(['validation.Number']);
  expect(validators.dependentYearOfBirthValidator(year(17), 18)).toBeUndefined();
  for (const age of [0, 18]) {
    expect(validators.dependentYearOfBirthValidator(year(age), 18)).toEqual([
      'You can only add children under 18 years old',
    ]);
  }
});

test('while typing, the last text counts after a pause; flush asks at once', () => {
  jest.useFakeTimers();
  const report = jest.fn();
  debouncedValidateNric('S1', report);
  jest.advanceTimersByTime(300);
  debouncedValidateNric('S1234567D', report);
  // The second call starts the pause of 500 ms again: nothing at 799 ms in all, one report at 800,
  // and none for `S1`.
  jest.advanceTimersByTime(499);
  expect(report).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(report.mock.calls).toEqual([[undefined]]);

  debouncedValidateMobileNumber('1', report);
  debouncedValidateMobileNumber.flush();
  // Nothing is waiting any more, so the second flush must not report again.
  debouncedValidateMobileNumber.flush();
  expect(report.mock.calls.slice(1)).toEqual([[['validation.Mobile']]]);
});

test('body mass index and year of birth', () => {
  const {calculateBMI, nricToYobGenerator} = userProfileUtils;
  // 70 / 1.7² is 24.22, rounded to 24.2. `toEqual` takes two NaN as equal.
  expect([calculateBMI(70, 170), calculateBMI(80, 175), calculateBMI(0, 170)]).toEqual([24.2, 26.1, NaN]);
  const years = ['S6800000A', 'S6700000A', 'T9900000A', 'TAB00000A', 's6800000A', 'S680000A'].map(
    nricToYobGenerator,
  );
  expect(years).toEqual(['1968', null, '2099', null, null, null]);
});
