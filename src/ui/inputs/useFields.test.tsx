/*
 * Drives useFields through a form of two UserInputs and checks both the screen and what the hook
 * returns. Each rendering of Form stores that result in `form`, so a test reads the state after
 * the latest change. Every test starts with a new form.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import React from 'react';
import {UserInput} from './UserInput';
import {useFields, type Fields} from './useFields';

type Name = 'code' | 'note';
let form: Fields<Name>;
const submit = jest.fn();

function Form() {
  // Lets an empty text pass, since `\d*` also matches nothing. What holds back the empty form
  // below is that `code` isn't optional.
  const isWrong = (text: string) => (/^\d*$/.test(text) ? undefined : ['Digits only']);
  form = useFields({code: {check: isWrong}, note: {isOptional: true}}, {onSubmit: submit});
  return (['code', 'note'] as const).map(name => (
    <UserInput key={name} label={name} inputTestID={name} {...form.field(name)} />
  ));
}
const field = (name: Name) => screen.getByTestId(name);
const type = (name: Name, text: string) => fireEvent.changeText(field(name), text);

beforeEach(() => {
  // Comes before the rendering, so that the pause before a message runs on the fake clock.
  jest.useFakeTimers();
  render(<Form />);
});
afterEach(() => jest.useRealTimers());

test('a message waits for a pause or the next field, and stays until the text is right', () => {
  type('code', 'x');
  expect(screen.queryByText('Digits only')).toBeNull();
  expect(form.isValid).toBe(false);
  type('note', 'hello');
  expect(screen.getByText('Digits only')).toBeVisible();
  type('code', '1');
  expect(screen.queryByText('Digits only')).toBeNull();
  type('code', 'y');
  act(() => jest.advanceTimersByTime(500));
  expect(screen.getByText('Digits only')).toBeVisible();
});

test('Enter in the last field sends only what is right, and a refusal holds until its field changes', () => {
  fireEvent(field('note'), 'submitEditing');
  expect(submit).not.toHaveBeenCalled();
  type('code', '12');
  fireEvent(field('note'), 'submitEditing');
  expect(submit).toHaveBeenCalledWith({code: '12', note: ''});

  // "12" passes the check, so this message can come only from the refusal.
  act(() => form.refuse({code: ['Already used']}));
  type('note', 'hello');
  expect(screen.getByText('Already used')).toBeVisible();
  expect(form.isValid).toBe(false);
  expect(field('code').props.value).toBe('12');
  type('code', '13');
  expect(form.isValid).toBe(true);
});
