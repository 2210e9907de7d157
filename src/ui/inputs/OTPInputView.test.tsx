import {fireEvent, render, screen} from '@testing-library/react-native';
import React from 'react';
import {ColorName} from '../theme/theme';
import {OTPInputView} from './OTPInputView';

const onInputCompletion = jest.fn();
beforeEach(() => onInputCompletion.mockClear());
const field = () => screen.getByTestId('otp-input-test-id', {includeHiddenElements: true});

test.each([
  {text: '1234', digits: '1234', isComplete: true},
  {text: '1a23', digits: '123', isComplete: false},
  {text: '987654', digits: '9876', isComplete: true},
  {text: 'abc', digits: '', isComplete: false},
])('takes $digits from "$text"', ({text, digits, isComplete}) => {
  render(<OTPInputView onInputCompletion={onInputCompletion} />);
  fireEvent.changeText(field(), text);
  expect(field().props.value).toBe(digits);
  expect(onInputCompletion.mock.calls).toEqual(isComplete ? [[digits.split('')]] : []);
});

test('starts afresh with a tap on any box', () => {
  render(<OTPInputView isError onInputCompletion={onInputCompletion} />);
  fireEvent.changeText(field(), '12');
  const refused = {borderBottomColor: ColorName.HotCinnamon};
  expect(screen.getByTestId('OTPInputBox_0')).toHaveStyle(refused);

  fireEvent.press(screen.getByTestId('OTPInputBox_3'));
  expect(field().props.value).toBe('');
  expect(screen.getByTestId('OTPInputBox_0')).not.toHaveStyle(refused);
});
