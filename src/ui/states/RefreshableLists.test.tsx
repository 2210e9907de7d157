/*
 * Checks what a refreshable scroll view keeps on the screen while its request loads again. The
 * first test follows content that is held briefly and then gives way to the loader, and the second
 * whether held content can still be pressed.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import React from 'react';
import {Text} from 'react-native';
import type {ApiFetchState} from './fetchState';
import {RefreshableScrollView} from './RefreshableLists';

/**
 * Without data or an error the page counts as loading, and its child would read "Nobody". That
 * word on the screen would mean that held content had been drawn anew.
 */
const Page = ({data, isError = false}: {data?: string; isError?: boolean}) => (
  <RefreshableScrollView apiEffect={{isLoading: !data && !isError, isError} as ApiFetchState}>
    <Text>{data ?? 'Nobody'}</Text>
  </RefreshableScrollView>
);

test('content that loads afresh stays for an answer that comes at once, and no longer', () => {
  jest.useFakeTimers();
  render(<Page />);
  expect(screen.getByLabelText('Loading')).toBeVisible();
  screen.rerender(<Page data="Amara" />);

  screen.rerender(<Page />);
  expect(screen.getByText('Amara')).toBeVisible();
  screen.rerender(<Page data="Noel" />);
  expect(screen.getByText('Noel')).toBeVisible();

  screen.rerender(<Page />);
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.getByLabelText('Loading')).toBeVisible();
  expect(screen.queryByText(/Noel|Nobody/)).toBeNull();

  // The error takes the content off the screen, so the next load has nothing to hold and starts
  // with the loader.
  screen.rerender(<Page isError />);
  screen.rerender(<Page />);
  expect(screen.getByLabelText('Loading')).toBeVisible();
  jest.useRealTimers();
});

test('what is held for the answer to another question opens nothing', () => {
  const open = jest.fn();
  const page = (isLoading: boolean, retryCount: number) => (
    <RefreshableScrollView apiEffect={{isLoading, retryCount} as ApiFetchState}>
      <Text onPress={open}>Zumba today</Text>
    </RefreshableScrollView>
  );
  const press = () => fireEvent.press(screen.getByText('Zumba today'));
  render(page(false, 0));
  // Loading with an unchanged retryCount counts as another question, so presses are blocked. With
  // the count raised from 0 to 1, below, the same question is being asked again and the press goes
  // through.
  screen.rerender(page(true, 0));
  press();
  expect(open).not.toHaveBeenCalled();
  screen.rerender(page(false, 0));
  screen.rerender(page(true, 1));
  press();
  expect(open).toHaveBeenCalledTimes(1);
});
