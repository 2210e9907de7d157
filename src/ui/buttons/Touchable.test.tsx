/*
 * Checks the press handling that a button inherits from its touchable base, on fake timers: a
 * burst must run one action but log each press, and a disabled button must do neither.
 */
import {fireEvent, render, screen} from '@testing-library/react-native';
import React from 'react';
import {TavrRNFirebase} from '../../native/firebase';
import {NormalPrimaryButton} from './buttons';

jest.useFakeTimers();
let logged: jest.SpyInstance;
beforeEach(() => void (logged = jest.spyOn(TavrRNFirebase, 'logAnalyticsEvent')));

test('acts once per burst of presses, as the last press asked, and logs every press', () => {
  const acted: string[] = [];
  const button = (action: string) => (
    <NormalPrimaryButton text="Book" appAnalyticsId="Book" onPress={() => acted.push(action)} />
  );
  const {rerender} = render(button('first'));
  fireEvent.press(screen.getByRole('button'));
  jest.advanceTimersByTime(50);
  // The second press falls inside the first one's 100 ms and carries the new action.
  rerender(button('second'));
  fireEvent.press(screen.getByRole('button'));
  rerender(button('after the presses'));

  // Now 149 ms after the first press but only 99 after the second, which restarted the wait.
  jest.advanceTimersByTime(99);
  expect(acted).toEqual([]);
  jest.advanceTimersByTime(1);
  expect(acted).toEqual(['second']);
  expect(logged.mock.calls).toEqual([
    [{name: 'clicked', params: {eventName: 'Book'}}],
    [{name: 'clicked', params: {eventName: 'Book'}}],
  ]);
});

test('ignores presses while disabled', () => {
  const act = jest.fn();
  render(<NormalPrimaryButton text="Book" appAnalyticsId="Book" onPress={act} disabled />);
  fireEvent.press(screen.getByRole('button', {disabled: true}));
  jest.runAllTimers();
  expect(act).not.toHaveBeenCalled();
  expect(logged).not.toHaveBeenCalled();
});
