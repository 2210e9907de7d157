/*
 * Drives the bottom button and its sheet through real presses and checks what a user would see or
 * a caller would be told. Buttons are found by their accessible name, so the name doubles as the
 * sign of which step is reached. Each press waits on fake time until the sheet has settled, and
 * the next press relies on that.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import React, {type ComponentProps} from 'react';
import {Text} from 'react-native';
import {Alert} from '../../native/alert';
import {BottomModalWithActionButton} from './BottomModalWithActionButton';

type Props = ComponentProps<typeof BottomModalWithActionButton>;

const twoSteps = {initial: 'Book now', active: [{text: 'Next'}, {text: 'Confirm'}], submitted: 'Done'};
const sheet = (props: Partial<Props>) => (
  <BottomModalWithActionButton buttonText={twoSteps} content={<Text>Choose a session</Text>} {...props} />
);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Time for the press, the action and a sheet to open or close, each after what the one before has drawn. */
const settle = async () => {
  // One jump of 600 ms would not do: a timer set by an effect exists only after the render before
  // it, so each 50 ms slice gets its own `act`.
  for (let step = 0; step < 12; step++) await act(() => jest.advanceTimersByTimeAsync(50));
};
const press = async (name: string) => {
  fireEvent.press(screen.getByRole('button', {name}));
  await settle();
};
const isShown = (name: string) => !!screen.queryByRole('button', {name});

test('one button leads through the steps, and a closed sheet goes on where it was left', async () => {
  const report = {onShowModal: jest.fn(), onSubmitted: jest.fn(), cancelModal: jest.fn()};
  const confirm = jest.fn();
  render(sheet({...report, onSubmit: [jest.fn(), confirm]}));
  await press('Book now');
  await press('Next');
  await press('Cancel Icon');
  expect(report.cancelModal).toHaveBeenCalled();

  // Closing resets the stage but not the step, so the sheet reopens on step 1 and shows Confirm,
  // not Next.
  await press('Book now');
  await press('Confirm');
  expect(confirm).toHaveBeenCalledTimes(1);
  expect(report.onSubmitted).not.toHaveBeenCalled();
  // `onSubmitted` waits until the sheet has finished hiding, hence not called before this press.
  await press('Done');
  expect(report.onSubmitted).toHaveBeenCalledTimes(1);
  expect(isShown('Book now')).toBe(true);
});

test('a step that fails stays for another try and is never called done', async () => {
  // Rejects once, then resolves: the first Confirm must leave the step unchanged for the second.
  const confirm = jest.fn().mockRejectedValueOnce(new Error('refused')).mockResolvedValue(undefined);
  render(sheet({onSubmit: [jest.fn(), confirm]}));
  await press('Book now');
  await press('Next');
  await press('Confirm');
  expect(isShown('Done')).toBe(false);
  await press('Confirm');
  expect(isShown('Done')).toBe(true);
});

test('a request that asks for another try returns to the last step once it has ended', async () => {
  const props = {onSubmit: [jest.fn(), jest.fn()]};
  const {rerender} = render(sheet(props));
  await press('Book now');
  await press('Next');
  await press('Confirm');
  // While loading, the submitted text is held back, so the button falls back to the last step's
  // text, disabled.
  rerender(sheet({...props, isLoading: true}));
  expect(screen.queryByText('Choose a session')).toBeNull();
  expect(screen.getByRole('button', {name: 'Confirm'})).toBeDisabled();
  rerender(sheet({...props, isRetrySubmissionRequired: true}));
  expect(screen.getByRole('button', {name: 'Confirm'})).toBeEnabled();
  expect(isShown('Cancel Icon')).toBe(true);
});

test.each([
  ['at once without a submitted text', {buttonText: {initial: 'Redeem', active: [{text: 'Confirm'}]}}],
  [
    'by itself after its delay',
    {
      buttonText: {initial: 'Redeem', active: [{text: 'Confirm'}], submitted: 'Done'},
      autoCloseModal: true,
      autoCloseModalDelayInMilliseconds: 10,
    },
  ],
])('closes %s', async (_case, props) => {
  const onHideModal = jest.fn();
  render(sheet({...props, onHideModal, onSubmit: [jest.fn()]}));
  await press('Redeem');
  await press('Confirm');
  expect(onHideModal).toHaveBeenCalledTimes(1);
  expect(isShown('Redeem')).toBe(true);
});

test('asks before a booking that would cost a penalty to cancel', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  // The expiry is the current moment, which already counts as passed because only a time strictly
  // before it skips the question.
  render(sheet({cancellationLeadTimeExpiryDateTime: new Date().toISOString()}));
  await press('Book now');
  expect(isShown('Next')).toBe(false);
  const [, , buttons] = alert.mock.calls[0]!;
  // Index 0 is the cancel choice, index 1 the one that goes on and opens the sheet.
  await act(async () => buttons![1]!.onPress!());
  expect(isShown('Next')).toBe(true);
});
