import {fireEvent, render, screen} from '@testing-library/react-native';
import React from 'react';
import {UserInput} from './UserInput';

const base = {label: 'Number', inputTestID: 'number', onChange: () => undefined};

test.each([
  {keyboardType: 'numeric', value: '912345678', shown: '9123 4567 8', maxLength: 11},
  {keyboardType: 'numeric', value: '123', shown: '123', maxLength: 9},
  {keyboardType: 'numeric', value: '91234567', formatUserInput: false, shown: '91234567', maxLength: 9},
  {keyboardType: 'default', value: '10 Bay Road', shown: '10 Bay Road', maxLength: 11},
] as const)('shows $value as "$shown"', ({shown, maxLength, ...props}) => {
  render(<UserInput {...base} {...props} maxLength={9} />);
  // Blanks don't count towards the limit.
  expect(screen.getByTestId('number').props).toMatchObject({value: shown, maxLength});
});

test('reports digits without their grouping', () => {
  const onChange = jest.fn();
  render(<UserInput {...base} value="9123" keyboardType="numeric" onChange={onChange} />);
  fireEvent.changeText(screen.getByTestId('number'), '9123 4567 8');
  expect(onChange).toHaveBeenCalledWith('912345678');
});
