/*
 * Checks how a numeric UserInput turns its value into the text on screen, and a typed or pasted
 * text back into the digits it reports. The two tables keep the value fixed and look at one
 * rendering or one change. The last test holds the value in state, so that what the field reports
 * comes back to it as its next value.
 */
import {fireEvent, render, screen} from '@testing-library/react-native';
import React, {useState, type ComponentProps} from 'react';
import {UserInput} from './UserInput';

type Shown = Omit<ComponentProps<typeof UserInput>, keyof typeof base> & {shown: string};
const base = {label: 'Number', inputTestID: 'number', onChange: () => undefined};

test.each([
  {keyboardType: 'numeric', value: '912345678', shown: '9123 4567 8'},
  {keyboardType: 'numeric', value: '123', shown: '123'},
  {keyboardType: 'numeric', value: '91234567', formatUserInput: false, shown: '91234567'},
  // Blanks don't count towards the limit.
  {keyboardType: 'default', value: '10 Bay Road', shown: '10 Bay Road', maxLength: 11},
] as const)('shows $value as "$shown"', ({shown, maxLength, ...props}: Shown) => {
  // The `maxLength` of a row is the limit expected on the native field, not the one passed: 9,
  // plus the two blanks of "10 Bay Road", makes 11.
  render(<UserInput {...base} {...props} maxLength={9} />);
  expect(screen.getByTestId('number').props).toMatchObject({value: shown, ...(maxLength && {maxLength})});
});

test.each([
  ['digits without their grouping', '9123', '9123 4', '91234'],
  ['no key too many', '91234567', '9123 45678', undefined],
  ['a pasted number', '', '9000 0001', '90000001'],
  ['a pasted number with its country code', '', '+65 9000 0001', '90000001'],
  ['a number pasted over another', '91234567', '+65 9000 0001', '90000001'],
])('reports %s', (_, value, typed, reported) => {
  const onChange = jest.fn();
  render(<UserInput {...base} value={value} keyboardType="numeric" maxLength={8} onChange={onChange} />);
  fireEvent.changeText(screen.getByTestId('number'), typed);
  // A row with `undefined` expects no call whatsoever: "9123 45678" holds nine digits and is one
  // character longer than the "9123 4567" shown, so it counts as a key too many.
  expect(onChange.mock.calls).toEqual(reported ? [[reported]] : []);
});

test('a number mended in the middle is grouped anew only when the field is left', () => {
  const Field = () => {
    const [value, setValue] = useState('91000001');
    return <UserInput {...base} value={value} keyboardType="numeric" maxLength={8} onChange={setValue} />;
  };
  render(<Field />);
  const field = screen.getByTestId('number');
  fireEvent.changeText(field, '900 0001');
  // Another text than the one typed would send the caret to the end.
  expect(field.props.value).toBe('900 0001');
  fireEvent(field, 'blur');
  expect(field.props.value).toBe('9000 001');
});
