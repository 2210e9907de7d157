/*
 * Runs the app-wide sheet through `BottomModalBox`, with the host mounted anew for each test and
 * time moved by hand. Opening and closing take 250 ms each, so 100 ms lands within an animation
 * and 400 ms after it. The tests watch what is drawn and in which order the callbacks of
 * successive sheets run.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import React from 'react';
import {Text} from 'react-native';
import {pressBack} from '../../native/backButton.web';
import {BottomModalBox, BottomModalBoxComponent} from './BottomModalBox';

// Host and test must share one back button: `pressBack` reaches the listeners that the host adds
// through `BackHandler`.
jest.mock('../../native/backButton', () => jest.requireActual('../../native/backButton.web'));

beforeEach(() => {
  jest.useFakeTimers();
  render(<BottomModalBoxComponent ref={BottomModalBox.setRef} />);
});
afterEach(() => jest.useRealTimers());

// In small steps, so that what is drawn after one animation can start the next.
const pass = (ms: number) => {
  // Each step has its own `act`, so effects run between steps. Time moves in whole steps: 120
  // would pass 150 ms.
  for (let passed = 0; passed < ms; passed += 50) act(() => jest.advanceTimersByTime(50));
};
const open = (text: string, setup = {}) =>
  act(() => BottomModalBox.setupModal({showModal: true, children: <Text>{text}</Text>, ...setup}));

test('opens, offers its close button once it stands, closes and reports it', () => {
  const hideComplete = jest.fn();
  open('One', {hideComplete, onCancel: BottomModalBox.hideModal});
  pass(100);
  expect(BottomModalBox.isShowComplete()).toBe(false);
  expect(screen.queryByLabelText('Cancel Icon')).toBeNull();
  pass(300);
  expect(BottomModalBox.isShowComplete()).toBe(true);

  fireEvent.press(screen.getByLabelText('Cancel Icon'));
  // The press only starts the way out; `hideComplete` waits for its end.
  expect(hideComplete).not.toHaveBeenCalled();
  pass(400);
  expect(hideComplete).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('One')).toBeNull();
  expect(BottomModalBox.isShowComplete()).toBe(false);
});

test('a hide during the opening animation still closes the sheet', () => {
  open('One');
  pass(100);
  // The sheet is still in its `opening` phase and ignores the change. At 250 ms it is open, sees
  // that `show` is false and closes, done at about 500 ms.
  act(() => BottomModalBox.hideModal());
  pass(1000);
  expect(screen.queryByText('One')).toBeNull();
});

test('a sheet requested while another closes opens after it, and each runs its own end', () => {
  const ends: string[] = [];
  open('One', {hideComplete: () => ends.push('One')});
  pass(400);
  // Both calls come before the next draw. The second is still put in the waiting list, because the
  // host keeps what was requested in a ref, not in state.
  act(() => {
    BottomModalBox.hideModal();
    BottomModalBox.setupModal({
      showModal: true,
      children: <Text>Two</Text>,
      hideComplete: () => ends.push('Two'),
    });
  });
  pass(100);
  expect(screen.queryByText('Two')).toBeNull();
  pass(600);
  // Two's setup was applied only after One's end had run, so it couldn't replace One's
  // `hideComplete`.
  expect(ends).toEqual(['One']);
  expect(screen.getByText('Two')).toBeVisible();

  act(() => BottomModalBox.hideModal());
  pass(400);
  expect(ends).toEqual(['One', 'Two']);
});

test('each sheet opens from the first settings, not with the actions of the last one', () => {
  const last = {onCancel: jest.fn(BottomModalBox.hideModal), hideComplete: jest.fn()};
  open('One', last);
  pass(400);
  fireEvent.press(screen.getByLabelText('Cancel Icon'));
  pass(400);
  open('Two');
  pass(400);
  // Two brought no `onCancel`, so the button falls back to `hideModal`. A leftover from One would
  // raise the count below to two.
  fireEvent.press(screen.getByLabelText('Cancel Icon'));
  pass(400);
  expect(screen.queryByText('Two')).toBeNull();
  expect(last.onCancel).toHaveBeenCalledTimes(1);
  expect(last.hideComplete).toHaveBeenCalledTimes(1);
});

test('the back button closes a sheet that allows it, and then goes back again', () => {
  // Back hides the sheet directly, without `onCancel`; this one fails the test if it is called.
  open('One', {closeOnBackPress: true, onCancel: () => expect('the back button').toBe('no cancel')});
  pass(400);
  act(() => expect(pressBack()).toBe(true));
  pass(400);
  expect(screen.queryByText('One')).toBeNull();
  // The listener went when the sheet was hidden, so nobody takes the press.
  expect(pressBack()).toBe(false);
});
